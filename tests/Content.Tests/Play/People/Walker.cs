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
        foreach (var corner in Marker is null ? Corners(place, goal) : [goal])
        {
            var way = new Vector2(corner.X - place.X, corner.Z - place.Z);
            if (way.Length() > Near)
                return Vector2.Normalize(way);
        }

        Goal = null;
        return Vector2.Zero;
    }

    private IReadOnlyList<Vector3> Corners(Vector3 place, Vector3 goal)
    {
        loop.Module<WalkableGround>().FindPath(place, goal, WalkableGround.AllAreas, _path);
        return _path.Corners;
    }
}
