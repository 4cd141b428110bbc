using Game.Units;

namespace Content.Tests.Play;

/// <summary>Moves the stick like a person who wants to get to a position.</summary>
public sealed class Walker(GameLoop loop) : IInputSource
{
    /// <summary>Distance from which on a corner of the path counts as reached, in world units.</summary>
    private const float CornerTolerance = 0.35f;

    /// <summary>Maximum distance that the hero can walk in a frame. If he moves farther, he was placed somewhere else.</summary>
    private const float MaxStride = 1;

    /// <summary>A new path is searched if the hero hasn't come closer to the next corner for so many seconds.</summary>
    private const float MaxSecondsWithoutProgress = 0.7f;

    /// <summary>The hero has to come closer by this distance, in world units.</summary>
    private const float MinProgress = 0.05f;

    private readonly NavigationPath _path = new();
    private List<Vector3> _corners = [];

    /// <summary>The goal for which the corners were found, or null if they have to be found again.</summary>
    private Vector3? _goalOfPath;

    private Vector3 _previousPosition;

    /// <summary>Shortest distance to the next corner until now, in world units.</summary>
    private float _nearestDistance;

    private float _stuckSeconds;
    private CharacterView? _hero;

    public Vector3? Goal { get; set; }

    /// <summary>If set, the stick moves this object instead of the hero. There are no obstacles for it.</summary>
    public Transform? Marker { get; set; }

    // PERF: needed in every frame, and a search takes longer than the rest of the frame.
    public CharacterView? Hero
    {
        get
        {
            if (!_hero.Exists() || !IsHero(_hero))
                _hero = loop.Stage.FindAll<CharacterView>().Find(IsHero);
            return _hero;
        }
    }

    /// <summary>Input of the player's other hand, which presses buttons.</summary>
    public ScriptedInput Finger { get; } = new();

    public void Read(InputFrame into)
    {
        Finger.PadStick = Steer();
        Finger.Read(into);
    }

    private static bool IsHero(CharacterView unit) =>
        unit is { IsMainPlayer: true, HasInit: true, Object.IsActiveInHierarchy: true };

    /// <summary>
    /// Returns the position of the stick that leads to the next corner, and removes the goal when it is reached.
    /// </summary>
    private Vector2 Steer()
    {
        if (Goal is not { } goal || (Marker ?? Hero?.Transform) is not { Position: var position })
            return Vector2.Zero;

        UpdatePath(position, goal);

        // With the fastest boots, the hero would run around a corner forever.
        var stride = Vector3.Distance(position, _previousPosition);
        var tolerance = stride < MaxStride ? MathF.Max(CornerTolerance, 1.05f * stride) : CornerTolerance;
        _previousPosition = position;
        while (_corners.Count > 0)
        {
            var toCorner = new Vector2(_corners[0].X - position.X, _corners[0].Z - position.Z);
            if (toCorner.Length() > tolerance)
            {
                MeasureProgress(toCorner.Length());

                // The direction of the stick is relative to the camera.
                var direction = loop.Module<MainCamera>().View.ToViewDirection(new Vector3(toCorner.X, 0, toCorner.Y));
                return Vector2.Normalize(new Vector2(direction.X, direction.Z));
            }

            _corners.RemoveAt(0);
            ResetProgress();
        }

        Goal = null;
        return Vector2.Zero;
    }

    private void UpdatePath(Vector3 position, Vector3 goal)
    {
        var ground = loop.Module<WalkableGround>();

        // There is no path out of an enclosed position, but the hero pushes in the right direction.
        if (Marker is not null || ground.IsPocket(position))
        {
            _corners = [goal];
            _goalOfPath = null;
        }

        // Keeps the path as long as it leads on: between two paths of equal length he would turn back and forth.
        else if (_goalOfPath != goal || _corners.Count == 0 || _stuckSeconds > MaxSecondsWithoutProgress)
        {
            ground.FindPath(position, goal, WalkableGround.AllAreas, _path);
            _corners = [.. _path.Corners];
            _goalOfPath = goal;
            ResetProgress();
        }
    }

    private void MeasureProgress(float distance)
    {
        if (distance < _nearestDistance - MinProgress)
        {
            _nearestDistance = distance;
            _stuckSeconds = 0;
        }
        else
        {
            _stuckSeconds += loop.Clock.UnscaledDelta;
        }
    }

    private void ResetProgress()
    {
        _nearestDistance = float.MaxValue;
        _stuckSeconds = 0;
    }
}
