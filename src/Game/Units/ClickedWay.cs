using System.Numerics;
using Engine.Cameras;
using Engine.Composition;
using Engine.Loop;
using Engine.Navigation;
using Engine.Scenes;
using Engine.Ui;
using Game.Buildings;
using Game.Harvest;
using Game.Workshops;
using Game.World;

namespace Game.Units;

/// <summary>
/// Whoever clicks on the ground or on something that stands there sends the hero to it. Stick and keys call him off.
/// </summary>
public sealed class ClickedWay(Stick stick, GameLoop loop) : IInitialize, ITick
{
    /// <summary>Units: what is so near lies behind him.</summary>
    private const float Near = 0.3f;

    /// <summary>Seconds in which he gets nearer to his goal, or looks for another way.</summary>
    private const float Patience = 0.4f;

    private const int MostTries = 4;

    private const float MarkRadius = 1.1f;

    /// <summary>From the middle of a mark that takes something: there he is well off it.</summary>
    private const float Clear = 1.9f;

    /// <summary>Whoever clicks on a bush, a log or an anvil mostly sees the ground behind it.</summary>
    private const float LowThing = 0.5f;

    /// <summary>How high one clicks on a tree itself, and how far behind its crown something else is meant.</summary>
    private const float Trunk = 1.2f, BehindCrown = 5;

    /// <summary>Over the ground, while looking for what lies under the pointer. There is nothing below the sea.</summary>
    private const float SightStep = 0.1f, Deepest = -3;

    /// <summary>How fast he turns to what he was sent to, and for how many seconds.</summary>
    private const float Turn = 12, TurnSeconds = 0.5f;

    private readonly WalkableGround _ground = loop.Module<WalkableGround>();
    private readonly NavigationPath _path = new();
    private Vector3? _goal;
    private Vector3? _thing;
    private Vector3 _last;
    private float _nearest;
    private float _held;
    private int _tries;

    /// <summary>In the world, of length 1; null while he goes nowhere.</summary>
    public Vector3? Direction { get; private set; }

    public void Initialize() => stick.Clicked += Begin;

    public void Tick()
    {
        var before = Direction;
        Direction = null;
        if (stick.Axes != default)
            (_goal, _thing) = (null, null);
        if (loop.Module<HeroOnStage>().Hero is not { } hero)
            return;
        var place = hero.Transform.Position;
        if (_goal is { } goal)
            Direction = Lead(place, goal, before ?? default);
        else if (_thing is { } thing && (_held += loop.Clock.Delta) < TurnSeconds)
            Turning.Towards(hero.Transform, thing - place, Turn * loop.Clock.Delta);
        _last = place;
    }

    /// <summary>
    /// On a slow machine a step is long, and he may come past a corner or into another one. From there he looks for his way
    /// anew.
    /// </summary>
    private Vector3? Lead(Vector3 place, Vector3 goal, Vector3 before)
    {
        var near = MathF.Max(Near, Vector3.Distance(place, _last) * 0.6f);
        var way = ToNextCorner(place);
        var left = way.Length() + _path.LengthFrom(1);
        (_nearest, _held, _tries) = left < _nearest - Near / 4 ? (left, 0, 0) : (_nearest, _held + loop.Clock.Delta, _tries);
        if (_held > Patience)
            (_held, _tries) = (0, _tries + 1);
        else if (way.Length() > near && Vector3.Dot(way, before) >= 0)
            return Vector3.Normalize(way);
        Find(place, goal);
        way = ToNextCorner(place);
        if (_tries < MostTries && way.Length() + _path.LengthFrom(1) > near)
            return Vector3.Normalize(way);
        (_goal, _held) = (null, 0);
        return null;
    }

    private Vector3 ToNextCorner(Vector3 place) =>
        _path.Corners.Count > 1 ? (_path.Corners[1] - place) with { Y = 0 } : default;

    private void Find(Vector3 place, Vector3 goal) =>
        _ground.FindPath(place, goal, CharactersHelper.GetPathMaskWalkable, _path);

    private void Begin(Vector2 screen)
    {
        var marks = loop.Stage.FindAll<TriggerZone>().FindAll(static zone =>
            zone is { StopToActivate: true, ActivateTag: TriggerZone.HeroTag });
        if (loop.Module<HeroOnStage>().Hero is not { } hero || FindPlace(screen, marks) is not { } place)
            return;
        (_goal, _thing) = place;
        Find(hero.Transform.Position, place.Goal);
        // Who hasn't clicked on a price doesn't come to stand on it.
        if (_path.Corners is [.., var end] && marks.Find(mark => mark.UseStopToActivateTimer
                && mark.Transform.Position != place.Goal && Vector3.Distance(mark.Transform.Position, end) < Clear) is { } price)
        {
            var away = (end - price.Transform.Position) with { Y = 0 };
            _goal = price.Transform.Position + (away == default ? Vector3.UnitX : Vector3.Normalize(away)) * Clear;
            Find(hero.Transform.Position, _goal.Value);
        }

        (_nearest, _held, _tries, _last) = (float.MaxValue, 0, 0, hero.Transform.Position);
    }

    /// <summary>Of all that lies under the pointer what is nearest to the eye, or else the ground.</summary>
    /// <returns>Where he shall go, and what he looks at there.</returns>
    private (Vector3 Goal, Vector3? Thing)? FindPlace(Vector2 screen, List<TriggerZone> marks)
    {
        var view = loop.Module<MainCamera>().View;
        var (eye, sight) = (view.Position, view.DirectionThrough(screen));
        if (sight.Y >= 0)
            return null;
        var (found, nearest) = (((Vector3, Vector3?)?)null, float.MaxValue);
        SceneComponent[] things = [.. loop.Stage.FindAll<CollectedResource>(), .. loop.Stage.FindAll<CollectableObject>()];
        foreach (var thing in things)
            Look(thing, 3, 0.8f);
        foreach (var building in loop.Stage.FindAll<BuildingView>().Where(static building => building.Level > 0))
            Look(building, 3, 1.8f);
        foreach (var pile in loop.Stage.FindAll<OcCollectionZone>())
        {
            if (pile is { StockZone: { } goods, CollectTriggerZone: { } mark })
                Look(goods, 1, 1, mark);
        }

        // Signs stand on theirs, and are clicked. Nobody is led onto a price from beside it.
        foreach (var mark in marks)
            Look(mark, mark.UseStopToActivateTimer ? 0.5f : 1.1f, MarkRadius, mark);
        return found ?? Ground();

        void Look(SceneComponent thing, float height, float radius, TriggerZone? mark = null)
        {
            var foot = thing.Transform.Position;
            // What stands below the picture's edge is a roof at most, and mostly clear.
            if (view.WorldToScreen(foot).Y < 0)
                return;
            var flat = new Vector2(sight.X, sight.Z);
            var distance = Vector2.Dot(new Vector2(foot.X - eye.X, foot.Z - eye.Z), flat) / flat.LengthSquared();
            var passed = eye + sight * distance - foot;
            // Past a crown one mostly sees what lies behind it.
            if (thing is CollectedResource && passed.Y > Trunk)
                distance += BehindCrown;
            if (distance > 0 && distance < nearest && passed.Y > -radius && passed.Y < height
                && new Vector2(passed.X, passed.Z).Length() < radius)
                (found, nearest) = (mark is null ? (foot, foot) : (mark.Transform.Position, null), distance);
        }

        (Vector3, Vector3?)? Ground()
        {
            var step = sight * (SightStep / new Vector2(sight.X, sight.Z).Length());
            Vector3? thing = null;
            for (var point = eye; point.Y > Deepest; point += step)
            {
                var height = point.Y - _ground.HeightAt(point);
                if (height < LowThing && !_ground.IsOnGround(point, CharactersHelper.GetPathMaskWalkable))
                    thing ??= point;
                if (height < 0)
                    return (thing ?? point, thing is null ? null : point);
            }

            return null;
        }
    }
}
