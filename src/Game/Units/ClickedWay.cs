using System.Numerics;
using Engine.Cameras;
using Engine.Composition;
using Engine.Loop;
using Engine.Navigation;
using Engine.Scenes;
using Engine.Ui;
using Game.Buildings;
using Game.Harvest;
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

    private const float ZoneRadius = 1.1f;

    private readonly WalkableGround _ground = loop.Module<WalkableGround>();
    private readonly NavigationPath _path = new();
    private int _corner;
    private float _nearest;
    private float _held;

    /// <summary>In the world, of length 1, or zero.</summary>
    public Vector3 Direction { get; private set; }

    public void Initialize() => stick.Clicked += Begin;

    public void Tick()
    {
        Direction = default;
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
        if (loop.Module<HeroOnStage>().Hero is not { } hero || FindPlace(screen) is not { } place)
            return;
        _ground.FindPath(hero.Transform.Position, place, CharactersHelper.GetPathMaskWalkable, _path);
        Aim(0);
    }

    private void Aim(int corner) => (_corner, _nearest, _held) = (corner, float.MaxValue, 0);

    /// <summary>Of all that lies under the pointer what is nearest to the eye, or else the ground.</summary>
    private Vector3? FindPlace(Vector2 screen)
    {
        var view = loop.Module<MainCamera>().View;
        var (eye, sight) = (view.Position, view.DirectionThrough(screen));
        if (sight.Y >= 0)
            return null;
        var (found, nearest) = ((Vector3?)null, float.MaxValue);
        foreach (var zone in loop.Stage.FindAll<TriggerZone>().Where(IsMark))
            Look(zone.Transform.Position, 0.5f, ZoneRadius, zone.Transform.Position);
        foreach (var thing in loop.Stage.FindAll<CollectedResource>().Concat<SceneComponent>(loop.Stage.FindAll<CollectableObject>()))
            Look(thing.Transform.Position, 3, 0.8f, thing.Transform.Position);
        foreach (var building in loop.Stage.FindAll<BuildingView>().Where(static building => building.Level > 0))
            Look(building.Transform.Position, 3, 1.8f, DoorOf(building));
        return found ?? Ground();

        void Look(Vector3 foot, float height, float radius, Vector3 goal)
        {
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

    /// <summary>Something happens there for whoever stops.</summary>
    private static bool IsMark(TriggerZone zone) => zone is { StopToActivate: true, ActivateTag: TriggerZone.HeroTag };

    private static Vector3 DoorOf(BuildingView building) =>
        (building.Object.GetAllInChildren<TriggerZone>().FirstOrDefault(IsMark)?.Transform ?? building.Transform).Position;
}
