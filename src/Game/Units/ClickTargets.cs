using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Loop;
using Engine.Navigation;
using Engine.Scenes;
using Game.Buildings;
using Game.Goods;
using Game.Harvest;
using Game.Rewards;
using Game.Workshops;
using Game.World;

namespace Game.Units;

/// <param name="Place">Where he shall go.</param>
/// <param name="Thing">What he looks at there.</param>
/// <param name="Chosen">What he takes to there, whatever else is beside him.</param>
internal readonly record struct ClickGoal(Vector3 Place, Vector3? Thing = null, SceneComponent? Chosen = null);

/// <summary>What a click means: of all that lies under the pointer what is nearest to the eye, or else the ground.</summary>
internal sealed class ClickTargets(GameLoop loop)
{
    /// <summary>How high one clicks on signs and prices, and how far from the middle of their mark.</summary>
    private const float Sign = 1.1f, Price = 0.5f, MarkRadius = 1.1f;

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

    /// <summary>Units from the middle of a building within which there is room before it.</summary>
    private const float DeepestHouse = 6, HouseStep = 0.5f;

    /// <summary>Half the width of a heap of goods, and how far beside a coin one still clicks on it.</summary>
    private const float Heap = 1.2f, Coin = 0.5f;

    /// <summary>With its open lid; a tool in its block is as high.</summary>
    private const float Chest = 1.6f;

    /// <summary>Over the ground, while looking for what lies under the pointer. There is nothing below the sea.</summary>
    private const float SightStep = 0.1f, Deepest = -3;

    private static readonly int Walkable = CharactersHelper.GetPathMaskWalkable;

    private readonly WalkableGround _ground = loop.Module<WalkableGround>();

    /// <param name="view">What the player saw as he clicked there.</param>
    public ClickGoal? Find(Vector2 screen, CameraView view, List<TriggerZone> marks)
    {
        var sight = view.DirectionThrough(screen);
        if (sight.Y >= 0)
            return null;
        var (ground, isOpen) = FindGround(view, sight);
        // Nobody is led onto a price from beside it.
        var targets = marks.Select(static mark =>
            new Target(mark, mark.UseStopToActivateTimer ? Price : Sign, MarkRadius, mark)).Concat(Finds());
        if (!isOpen)
            targets = Things().Concat(targets);
        var (goal, nearest) = (ground, float.MaxValue);
        foreach (var target in targets)
        {
            var distance = DistanceTo(target, view, sight);
            if (distance < nearest)
                (goal, nearest) = (GoalOf(target, view), distance);
        }

        return goal;
    }

    /// <summary>Whoever clicks on a coin or an axe mostly sees the ground beside it.</summary>
    private IEnumerable<Target> Finds()
    {
        foreach (var loot in loop.Stage.FindAll<LootAnimation>().Where(static loot => loot.IsForHero))
            yield return new Target(loot, Coin, Coin);
        foreach (var thing in loop.Stage.FindAll<CollectableObject>())
            yield return new Target(thing, Chest, 0.8f);
        foreach (var chest in loop.Stage.FindAll<OcRwChest>())
        {
            if (chest is { IsActive: true, PlacementView: { } look, ActivateTriggerZone: { } mark }
                && look.Object.GetInChildren<MeshRenderer>() is { } box)
                yield return new Target(box, Chest, Heap, mark);
        }
    }

    private IEnumerable<Target> Things()
    {
        foreach (var resource in loop.Stage.FindAll<CollectedResource>())
            yield return new Target(resource, resource.FurtherReach > 0 ? LowThing : 3, 0.8f);
        foreach (var building in loop.Stage.FindAll<BuildingView>().Where(static building => building.Level > 0))
            yield return new Target(building, 6, 1.8f);
        foreach (var pile in loop.Stage.FindAll<OcCollectionZone>())
        {
            if (pile is { StockZone: { } goods, CollectTriggerZone: { } mark })
                yield return new Target(goods, 1 + goods.Height, Heap, mark);
        }
    }

    /// <returns>From the eye; the greatest number if the pointer misses it.</returns>
    private static float DistanceTo(Target target, CameraView view, Vector3 sight)
    {
        var (foot, flat) = (target.Thing.Transform.Position, new Vector2(sight.X, sight.Z));
        var way = foot - view.Position;
        var distance = Vector2.Dot(new Vector2(way.X, way.Z), flat) / flat.LengthSquared();
        var passed = sight * distance - way;
        // Before its foot one clicks on it as well, as far as it reaches.
        var lowest = target.Radius * sight.Y / flat.Length();
        if (distance <= 0 || passed.Y <= lowest || passed.Y >= target.Height
            || new Vector2(passed.X, passed.Z).Length() >= target.Radius)
            return float.MaxValue;
        if (target is { Thing: CollectedResource or BuildingView, Height: >= Trunk }
            && !IsCovered(foot + passed + sight * target.Radius, target.Thing.Object.GetAllInChildren<MeshRenderer>(), view,
                target.Thing is BuildingView ? 0 : Slip))
            return float.MaxValue;
        // Past a crown one mostly sees what lies behind it.
        return target.Thing is CollectedResource && passed.Y > Trunk ? distance + BehindCrown : distance;
    }

    /// <summary>What has made way for the view covers nothing.</summary>
    private static bool IsCovered(Vector3 place, List<MeshRenderer> parts, CameraView view, float slip = Slip)
    {
        var aside = Vector3.Transform(new Vector3(slip, 0, 0), view.Heading);
        return parts.Exists(part => part is { IsThere: true, Ground: GroundPart.None } && part.MarkHidden(
            stackalloc bool[3], [place - aside, place, place + aside], new SeenPlace(place, 1), view.Position) > 0);
    }

    private ClickGoal GoalOf(Target target, CameraView view) => target.Mark is { } mark
        ? new ClickGoal(mark.Transform.Position)
        : new ClickGoal(target.Thing is BuildingView { IsEnemy: false } ? Before(target.Thing, view) : Beside(target.Thing, view),
            target.Thing.Transform.Position, target.Thing);

    /// <summary>Behind a stall he would seem to stand on its counter, and behind a house he can't be seen.</summary>
    private Vector3 Before(SceneComponent house, CameraView view)
    {
        var foot = house.Transform.Position;
        var step = Vector3.Transform(new Vector3(0, 0, -HouseStep), view.Heading);
        for (var (place, gone) = (foot, 0f); gone < DeepestHouse; (place, gone) = (place + step, gone + HouseStep))
        {
            if (_ground.IsOnGround(place, Walkable))
                return place;
        }

        return foot;
    }

    /// <summary>
    /// Between the player and a tree he would only show his back while he fells it, and a rock would hide him.
    /// </summary>
    private Vector3 Beside(SceneComponent thing, CameraView view)
    {
        var foot = thing.Transform.Position;
        if (thing is not CollectedResource { FurtherReach: 0 } || loop.Module<HeroOnStage>().Hero is not { } hero)
            return foot;
        var aside = view.Seen(hero.Transform.Position - foot).X < 0 ? -BesideIt : BesideIt;
        var side = foot + Vector3.Transform(new Vector3(aside, 0, 0), view.Heading);
        return _ground.IsOnGround(side, Walkable) ? side : foot;
    }

    /// <returns>
    /// Open is where one sees the ground itself and can stand on it: whoever clicks there means it. Elsewhere he goes to
    /// what stands before it.
    /// </returns>
    private (ClickGoal? Goal, bool IsOpen) FindGround(CameraView view, Vector3 sight)
    {
        var step = sight * (SightStep / new Vector2(sight.X, sight.Z).Length());
        Vector3? thing = null;
        for (var point = view.Position; point.Y > Deepest; point += step)
        {
            var height = point.Y - _ground.HeightAt(point);
            var isWalkable = height >= LowThing || _ground.IsOnGround(point, Walkable);
            if (!isWalkable)
                thing ??= point;
            if (height >= 0)
                continue;
            var isOpen = isWalkable && !IsCovered(point with { Y = point.Y - height + Grass }, Cover(), view);
            return (isOpen || thing is null ? new ClickGoal(point) : new ClickGoal(thing.Value, point), isOpen);
        }

        return default;
    }

    /// <summary>People and hens move on. A sheep is shorn, and what lies in a heap is fetched.</summary>
    private List<MeshRenderer> Cover() => loop.Stage.FindAll<MeshRenderer>().FindAll(static part =>
        !part.Roams || part.Object.GetInParents<CollectedResource>() is not null
            || part.Object.GetInParents<LootAnimation>() is not null);

    /// <param name="Mark">Where he goes for it.</param>
    private sealed record Target(SceneComponent Thing, float Height, float Radius, TriggerZone? Mark = null);
}
