using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Loop;
using Engine.Navigation;
using Engine.Scenes;
using Game.Buildings;
using Game.Harvest;
using Game.Workshops;
using Game.World;

namespace Game.Units;

/// <summary>What a click means: of all that lies under the pointer what is nearest to the eye, or else the ground.</summary>
internal sealed class ClickTargets(GameLoop loop)
{
    private const float MarkRadius = 1.1f;

    /// <summary>Whoever clicks on a bush, a log or an anvil mostly sees the ground behind it.</summary>
    private const float LowThing = 0.5f;

    /// <summary>How high one clicks on a tree itself, and how far behind its crown something else is meant.</summary>
    private const float Trunk = 1.2f, BehindCrown = 5;

    /// <summary>So far beside a trunk one still clicks on it.</summary>
    private const float Slip = 0.2f;

    /// <summary>What is so low covers no ground.</summary>
    private const float Grass = 0.1f;

    /// <summary>From the middle of a tree to him who fells it.</summary>
    private const float BesideIt = 1.3f;

    /// <summary>Over the ground, while looking for what lies under the pointer. There is nothing below the sea.</summary>
    private const float SightStep = 0.1f, Deepest = -3;

    /// <returns>Where he shall go, and what he looks at there.</returns>
    public (Vector3 Goal, Vector3? Thing)? Find(Vector2 screen, List<TriggerZone> marks)
    {
        var view = loop.Module<MainCamera>().View;
        var (eye, sight) = (view.Position, view.DirectionThrough(screen));
        if (sight.Y >= 0)
            return null;
        var (found, nearest) = (((Vector3, Vector3?)?)null, float.MaxValue);
        var (place, isOpen) = Ground();
        if (!isOpen)
            LookAtThings();

        // Signs stand on theirs, and are clicked. Nobody is led onto a price from beside it.
        foreach (var mark in marks)
            Look(mark, mark.UseStopToActivateTimer ? 0.5f : 1.1f, MarkRadius, mark);
        return found ?? place;

        void LookAtThings()
        {
            SceneComponent[] things = [.. loop.Stage.FindAll<CollectedResource>(), .. loop.Stage.FindAll<CollectableObject>()];
            foreach (var thing in things)
                Look(thing, thing is CollectedResource { FurtherReach: > 0 } ? LowThing : 3, 0.8f);
            foreach (var building in loop.Stage.FindAll<BuildingView>().Where(static building => building.Level > 0))
                Look(building, 6, 1.8f);
            foreach (var pile in loop.Stage.FindAll<OcCollectionZone>())
            {
                if (pile is { StockZone: { } goods, CollectTriggerZone: { } mark })
                    Look(goods, 1, 1, mark);
            }
        }

        void Look(SceneComponent thing, float height, float radius, TriggerZone? mark = null)
        {
            var foot = thing.Transform.Position;
            var flat = new Vector2(sight.X, sight.Z);
            var distance = Vector2.Dot(new Vector2(foot.X - eye.X, foot.Z - eye.Z), flat) / flat.LengthSquared();
            var passed = eye + sight * distance - foot;
            // Past a crown one mostly sees what lies behind it.
            if (thing is CollectedResource && passed.Y > Trunk)
                distance += BehindCrown;
            if (distance > 0 && distance < nearest && passed.Y > radius * sight.Y / flat.Length() && passed.Y < height
                && new Vector2(passed.X, passed.Z).Length() < radius
                && (height < Trunk
                    || IsCovered(foot + passed + sight * radius, thing.Object.GetAllInChildren<MeshRenderer>())))
                (found, nearest) = (mark is null ? (Beside(thing), foot) : (mark.Transform.Position, null), distance);
        }

        // What has made way for the view covers nothing.
        bool IsCovered(Vector3 place, List<MeshRenderer> parts)
        {
            var aside = Vector3.Transform(new Vector3(Slip, 0, 0), view.Heading);
            return parts.Exists(part => part is { IsThere: true, Ground: GroundPart.None } && part.MarkHidden(
                stackalloc bool[3], [place - aside, place, place + aside], new SeenPlace(place, 1), view.Position) > 0);
        }

        // Between the player and a tree he would only show his back while he fells it, and a rock would hide him.
        Vector3 Beside(SceneComponent thing)
        {
            var foot = thing.Transform.Position;
            if (thing is not CollectedResource { FurtherReach: 0 } || loop.Module<HeroOnStage>().Hero is not { } hero)
                return foot;
            var aside = view.Seen(hero.Transform.Position - foot).X < 0 ? -BesideIt : BesideIt;
            var side = foot + Vector3.Transform(new Vector3(aside, 0, 0), view.Heading);
            return loop.Module<WalkableGround>().IsOnGround(side, CharactersHelper.GetPathMaskWalkable) ? side : foot;
        }

        // Open is where one sees the ground itself and can stand on it: whoever clicks there means it.
        ((Vector3, Vector3?)? Place, bool IsOpen) Ground()
        {
            var ground = loop.Module<WalkableGround>();
            var step = sight * (SightStep / new Vector2(sight.X, sight.Z).Length());
            // People and hens move on. A sheep is shorn.
            var cover = loop.Stage.FindAll<MeshRenderer>().FindAll(static part =>
                !part.Roams || part.Object.GetInParents<CollectedResource>() is not null);
            Vector3? thing = null;
            for (var point = eye; point.Y > Deepest; point += step)
            {
                var height = point.Y - ground.HeightAt(point);
                if (height < LowThing && !ground.IsOnGround(point, CharactersHelper.GetPathMaskWalkable))
                    thing ??= point;
                if (height >= 0)
                    continue;
                var isOpen = ground.IsOnGround(point, CharactersHelper.GetPathMaskWalkable)
                    && !IsCovered(point with { Y = point.Y - height + Grass }, cover);
                return isOpen || thing is null ? ((point, null), isOpen) : ((thing.Value, point), false);
            }

            return default;
        }
    }
}
