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
    /// <summary>Units: a corner that is so near lies behind him.</summary>
    private const float Near = 0.3f;

    /// <summary>Seconds in which he gets nearer to the next corner, or gives up.</summary>
    private const float Patience = 0.5f;

    private const float MarkRadius = 1.1f;

    /// <summary>From the middle of a mark that takes something: there he is well off it.</summary>
    private const float Clear = 1.9f;

    private readonly WalkableGround _ground = loop.Module<WalkableGround>();
    private readonly NavigationPath _path = new();
    private int _corner;
    private float _nearest;
    private float _held;

    /// <summary>In the world, of length 1; null while he goes nowhere.</summary>
    public Vector3? Direction { get; private set; }

    public void Initialize() => stick.Clicked += Begin;

    public void Tick()
    {
        Direction = null;
        if (stick.Axes != default)
            _path.Clear();
        if (loop.Module<HeroOnStage>().Hero is not { } hero)
            return;
        for (; _corner < _path.Corners.Count; Aim(_corner + 1))
        {
            var way = (_path.Corners[_corner] - hero.Transform.Position) with { Y = 0 };
            var distance = way.Length();
            if (distance <= Near)
                continue;
            (_nearest, _held) = distance < _nearest - Near / 4 ? (distance, 0) : (_nearest, _held + loop.Clock.Delta);
            if (_held > Patience)
                _path.Clear();
            else
                Direction = way / distance;
            return;
        }
    }

    private void Begin(Vector2 screen)
    {
        var marks = loop.Stage.FindAll<TriggerZone>().FindAll(static zone =>
            zone is { StopToActivate: true, ActivateTag: TriggerZone.HeroTag });
        if (loop.Module<HeroOnStage>().Hero is not { } hero || FindPlace(screen, marks) is not { } place)
            return;
        Find(place);
        // Who hasn't clicked on a price doesn't come to stand on it.
        if (_path.Corners is [.., var end] && marks.Find(mark => mark.UseStopToActivateTimer
                && mark.Transform.Position != place && Vector3.Distance(mark.Transform.Position, end) < Clear) is { } price)
        {
            var away = (end - price.Transform.Position) with { Y = 0 };
            Find(price.Transform.Position + (away == default ? Vector3.UnitX : Vector3.Normalize(away)) * Clear);
        }

        Aim(0);

        void Find(Vector3 goal) =>
            _ground.FindPath(hero.Transform.Position, goal, CharactersHelper.GetPathMaskWalkable, _path);
    }

    private void Aim(int corner) => (_corner, _nearest, _held) = (corner, float.MaxValue, 0);

    /// <summary>Of all that lies under the pointer what is nearest to the eye, or else the ground.</summary>
    private Vector3? FindPlace(Vector2 screen, List<TriggerZone> marks)
    {
        var view = loop.Module<MainCamera>().View;
        var (eye, sight) = (view.Position, view.DirectionThrough(screen));
        if (sight.Y >= 0)
            return null;
        var (found, nearest) = ((Vector3?)null, float.MaxValue);
        SceneComponent[] things = [.. loop.Stage.FindAll<CollectedResource>(), .. loop.Stage.FindAll<CollectableObject>()];
        foreach (var thing in things)
            Look(thing, 3, 0.8f, thing.Transform.Position);
        foreach (var building in loop.Stage.FindAll<BuildingView>().Where(static building => building.Level > 0))
            Look(building, 3, 1.8f, building.Transform.Position);
        foreach (var pile in loop.Stage.FindAll<OcCollectionZone>())
        {
            if (pile is { StockZone: { } goods, CollectTriggerZone: { } mark })
                Look(goods, 1, 1, mark.Transform.Position);
        }

        foreach (var mark in marks)
            Look(mark, 0.5f, MarkRadius, mark.Transform.Position);
        return found ?? Ground();

        void Look(SceneComponent thing, float height, float radius, Vector3 goal)
        {
            var foot = thing.Transform.Position;
            // What stands below the picture's edge is a roof at most, and mostly clear.
            if (view.WorldToScreen(foot).Y < 0)
                return;
            var flat = new Vector2(sight.X, sight.Z);
            var distance = Vector2.Dot(new Vector2(foot.X - eye.X, foot.Z - eye.Z), flat) / flat.LengthSquared();
            var passed = eye + sight * distance - foot;
            if (distance > 0 && distance < nearest && passed.Y > -radius && passed.Y < height
                && new Vector2(passed.X, passed.Z).Length() < radius)
                (found, nearest) = (goal, distance);
        }

        Vector3 Ground()
        {
            var point = eye;
            for (var (i, height) = (0, 0f); i < 4; i++, height = _ground.HeightAt(point))
                point = eye + sight * ((height - eye.Y) / sight.Y);
            return point;
        }
    }
}
