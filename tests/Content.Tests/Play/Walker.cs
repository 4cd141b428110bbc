using System.Numerics;
using Engine.Input;
using Engine.Loop;
using Engine.Navigation;
using Engine.Scenes;
using Game.Units;

namespace Content.Tests.Play;

/// <summary>Holds the stick as a person would who wants to get somewhere.</summary>
public sealed class Walker(GameLoop loop) : IInputSource
{
    /// <summary>Corners that are this near have been reached.</summary>
    private const float Near = 0.35f;

    private readonly NavigationPath _path = new();
    private (Vector3 Goal, Vector3 Corner)? _leg;
    private CharacterView? _hero;

    public Vector3? Goal { get; set; }

    /// <summary>What the stick moves in place of the hero. Nothing stands in its way.</summary>
    public Transform? Marker { get; set; }

    // PERF: asked in every frame, and a search takes longer than the frame.
    public CharacterView? Hero => _hero.Exists() && IsHero(_hero) ? _hero : _hero = loop.Stage.FindAll<CharacterView>().Find(IsHero);

    /// <summary>The other hand, which presses buttons.</summary>
    public ScriptedInput Finger { get; } = new();

    public void Read(InputFrame into)
    {
        Finger.PadStick = Direction();
        Finger.Read(into);
    }

    private static bool IsHero(CharacterView unit) =>
        unit is { IsMainPlayer: true, HasInit: true, Object.IsActiveInHierarchy: true };

    private Vector2 Direction()
    {
        if (Goal is not { } goal || (Marker ?? Hero?.Transform) is not { Position: var place })
            return Vector2.Zero;
        var way = Vector2.Zero;
        // Who is shut in sees no way, but he pushes.
        if (Marker is not null || loop.Module<WalkableGround>().IsPocket(place))
            way = Towards([goal]);
        // Between two ways of the same length he would turn back and forth for ever.
        else if (_leg is { } leg && leg.Goal == goal && loop.Module<WalkableGround>().IsStraight(place, leg.Corner))
            way = Towards([leg.Corner]);
        if (way == Vector2.Zero && Marker is null)
            way = Towards(Corners(place, goal));
        if (way == Vector2.Zero)
            Goal = null;
        return way;

        Vector2 Towards(IReadOnlyList<Vector3> corners)
        {
            foreach (var corner in corners)
            {
                var step = new Vector2(corner.X - place.X, corner.Z - place.Z);
                if (step.Length() <= Near)
                    continue;
                _leg = (goal, corner);
                return Vector2.Normalize(step);
            }

            return Vector2.Zero;
        }
    }

    private IReadOnlyList<Vector3> Corners(Vector3 place, Vector3 goal)
    {
        loop.Module<WalkableGround>().FindPath(place, goal, WalkableGround.AllAreas, _path);
        return _path.Corners;
    }
}
