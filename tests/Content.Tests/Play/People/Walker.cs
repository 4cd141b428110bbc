using Game.Units;

namespace Content.Tests.Play;

/// <summary>Moves the stick like a person who wants to get to a position.</summary>
public sealed class Walker(GameLoop loop) : IInputSource
{
    /// <summary>Distance from which on a corner of the path counts as reached, in world units.</summary>
    private const float CornerTolerance = 0.35f;

    /// <summary>Maximum distance that the hero can walk in a frame. If he moves farther, he was placed somewhere else.</summary>
    private const float MaxStride = 1;

    /// <summary>Seconds in which the hero has to come closer to the next corner, at least by the distance below.</summary>
    private const float MaxSecondsWithoutProgress = 0.7f;

    private const float MinProgress = 0.05f;

    private readonly NavigationPath _path = new();
    private List<Vector3> _corners = [];
    private Vector3? _goal;
    private Vector3 _previousPosition;
    private float _nearest;
    private float _stuckSeconds;
    private CharacterView? _hero;

    public Vector3? Goal { get; set; }

    /// <summary>If set, the stick moves this object instead of the hero. There are no obstacles for it.</summary>
    public Transform? Marker { get; set; }

    // PERF: needed in every frame, and a search takes longer than the rest of the frame.
    public CharacterView? Hero => _hero.Exists() && IsHero(_hero) ? _hero : _hero = loop.Stage.FindAll<CharacterView>().Find(IsHero);

    /// <summary>Input of the player's other hand, which presses buttons.</summary>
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

        var ground = loop.Module<WalkableGround>();

        // There is no path out of an enclosed position, but the hero pushes in the right direction.
        if (Marker is not null || ground.IsPocket(place))
        {
            _corners = [goal];
            _goal = null;
        }

        // Keeps the path as long as it leads on: between two paths of equal length he would turn back and forth.
        else if (_goal != goal || _corners.Count == 0 || _stuckSeconds > MaxSecondsWithoutProgress)
        {
            _corners = Corners(ground, place, goal);
            _goal = goal;
            _nearest = float.MaxValue;
            _stuckSeconds = 0;
        }

        // With the fastest boots, the hero would run around a corner forever.
        var stride = Vector3.Distance(place, _previousPosition);
        var tolerance = stride < MaxStride ? MathF.Max(CornerTolerance, 1.05f * stride) : CornerTolerance;
        _previousPosition = place;
        while (_corners.Count > 0)
        {
            var step = new Vector2(_corners[0].X - place.X, _corners[0].Z - place.Z);
            if (step.Length() > tolerance)
            {
                (_nearest, _stuckSeconds) = step.Length() < _nearest - MinProgress
                    ? (step.Length(), 0)
                    : (_nearest, _stuckSeconds + loop.Clock.UnscaledDelta);

                // The direction of the stick is relative to the camera.
                var seen = loop.Module<MainCamera>().View.ToViewDirection(new Vector3(step.X, 0, step.Y));
                return Vector2.Normalize(new Vector2(seen.X, seen.Z));
            }

            _corners.RemoveAt(0);
            _nearest = float.MaxValue;
            _stuckSeconds = 0;
        }

        Goal = null;
        return Vector2.Zero;
    }

    private List<Vector3> Corners(WalkableGround ground, Vector3 place, Vector3 goal)
    {
        ground.FindPath(place, goal, WalkableGround.AllAreas, _path);
        return [.. _path.Corners];
    }
}
