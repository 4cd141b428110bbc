using Game.Units;
using Game.World;

namespace Game.Controls;

/// <summary>
/// Sends the hero to the position or object that the player has clicked. Moving the stick or pressing a movement key cancels
/// this.
/// </summary>
public sealed class ClickToMove(VirtualJoystick virtualJoystick, GameLoop loop) : IInitialize, ITick
{
    /// <summary>Distance at which the hero has reached a corner of the path, in world units.</summary>
    private const float ArrivalDistance = 0.3f;

    /// <summary>By how much the remaining path has to become shorter to count as progress, in world units.</summary>
    private const float MinProgress = ArrivalDistance / 4;

    /// <summary>Seconds without progress until the hero searches for another path.</summary>
    private const float MaxIdleSeconds = 0.4f;

    private const int MaxTries = 4;

    /// <summary>Maximum distance between two clicks that mean the same, as a fraction of the screen height.</summary>
    private const float RepeatTolerance = 0.03f;

    /// <summary>
    /// After his arrival, the hero turns to the clicked object by this multiple of the remaining angle per second.
    /// </summary>
    private const float TurnSpeed = 12;

    /// <summary>Seconds for which the hero turns to the clicked object after his arrival.</summary>
    private const float TurnSeconds = 0.5f;

    private readonly WalkableGround _ground = loop.Module<WalkableGround>();
    private readonly ClickResolver _clickResolver = new(loop);
    private readonly ViewHistory _viewHistory = new(loop);
    private readonly NavigationPath _path = new();
    private readonly Holds _holds = new();

    private ViewSnapshot[] _recentViews = [];
    private Vector3? _goal;
    private Vector3? _lookAt;
    private Vector3 _lastPosition;

    /// <summary>Screen position of the last click, and the time until which clicks there are ignored as repetitions.</summary>
    private (Vector2 Position, double EndTime) _lastClick;

    /// <summary>Shortest path that was left since the last click, in world units.</summary>
    private float _shortestRemainingLength;

    /// <summary>Seconds without progress on the path, or after the arrival, for which the hero has been turning.</summary>
    private float _idleSeconds;

    private int _tryCount;

    /// <summary>The clicked object. Null as soon as the player steers the hero elsewhere. It may be destroyed.</summary>
    public SceneComponent? ChosenObject { get; private set; }

    /// <summary>The clicked object or position. Null when the hero has arrived.</summary>
    public Vector3? Target => _goal is null ? null : _lookAt ?? _goal;

    /// <summary>Whether the hero is blocked. He continues when all handles of <see cref="Pause"/> are disposed.</summary>
    public bool IsPaused => _holds.Any;

    /// <summary>Normalized direction in world space. Null while the hero isn't sent anywhere.</summary>
    public Vector3? Direction { get; private set; }

    public void Initialize()
    {
        // The view is stored when the button is pressed, since the camera can move until it is released.
        virtualJoystick.Pressed += () => _recentViews = _viewHistory.Recall();
        virtualJoystick.Clicked += OnClicked;
    }

    /// <summary>Selects a trigger zone, without moving the hero or the camera.</summary>
    public void Choose(TriggerZone zone)
    {
        _goal = null;
        _lookAt = null;
        ChosenObject = zone;
    }

    public IDisposable Pause() => _holds.Take();

    public void Tick()
    {
        _viewHistory.Keep();
        var lastDirection = Direction;
        Direction = null;
        if (virtualJoystick.Axes != default)
        {
            _goal = null;
            _lookAt = null;
            ChosenObject = null;
        }

        // A click elsewhere, such as on the task, ends a series of repeated clicks.
        if (loop.Module<Pointers>() is { IsHeld: true } pointers && !IsAtLastClick(pointers.Position))
            _lastClick = default;

        // While the hero is blocked, the time for repeated clicks doesn't run out. Many players go on clicking when the
        // camera returns.
        if (IsPaused)
        {
            _lastClick.EndTime = loop.Clock.UnscaledTime + Pointers.DoubleClickSeconds;
            return;
        }

        if (loop.Module<HeroLocator>().Hero is not { } hero)
            return;

        var position = hero.Transform.Position;
        if (_goal is { } goal)
            Direction = FollowPath(position, goal, lastDirection ?? default);
        else if (_lookAt is { } lookAt)
            TurnTo(hero.Transform, lookAt);

        _lastPosition = position;
    }

    /// <summary>Turns the hero to the clicked object after his arrival.</summary>
    private void TurnTo(Transform hero, Vector3 lookAt)
    {
        _idleSeconds += loop.Clock.Delta;
        if (_idleSeconds < TurnSeconds)
            Turning.Towards(hero, lookAt - hero.Position, TurnSpeed * loop.Clock.Delta);
    }

    /// <summary>
    /// Returns the direction along the path, or null when the hero has arrived. At a low frame rate he can overshoot a
    /// corner or get stuck at one, so the path is then searched again.
    /// </summary>
    private Vector3? FollowPath(Vector3 position, Vector3 goal, Vector3 lastDirection)
    {
        // At a low frame rate, a single step can lead past a corner. The hero has also reached it if he is hardly more than
        // half a step away. Otherwise, he would walk back and forth.
        var arrivalDistance = MathF.Max(ArrivalDistance, Vector3.Distance(position, _lastPosition) * 0.6f);
        var toCorner = ToNextCorner(position);
        var remainingLength = toCorner.Length() + _path.LengthFrom(1);
        if (remainingLength < _shortestRemainingLength - MinProgress)
        {
            _shortestRemainingLength = remainingLength;
            _idleSeconds = 0;
            _tryCount = 0;
        }
        else
        {
            _idleSeconds += loop.Clock.Delta;
        }

        if (_idleSeconds > MaxIdleSeconds)
        {
            _idleSeconds = 0;
            _tryCount++;
        }
        else if (toCorner.Length() > arrivalDistance && Vector3.Dot(toCorner, lastDirection) >= 0)
        {
            return Vector3.Normalize(toCorner);
        }

        FindPath(position, goal);
        toCorner = ToNextCorner(position);
        if (_tryCount < MaxTries && toCorner.Length() + _path.LengthFrom(1) > arrivalDistance)
            return Vector3.Normalize(toCorner);

        _goal = null;
        _idleSeconds = 0;
        return null;
    }

    private Vector3 ToNextCorner(Vector3 position) =>
        _path.Corners.Count > 1 ? (_path.Corners[1] - position) with { Y = 0 } : default;

    private void FindPath(Vector3 position, Vector3 goal) =>
        _ground.FindPath(position, goal, CharactersHelper.GetPathMaskWalkable, _path);

    private void OnClicked(Vector2 screenPosition)
    {
        if (IsRepeated(screenPosition))
        {
            // Many players click on an object three times or more. The camera moves on meanwhile, so a later click would lead
            // the hero past it. After his arrival, he soon reacts again, even if the player never pauses.
            if (_goal is not null && ChosenObject is not null)
                _lastClick.EndTime = loop.Clock.UnscaledTime + Pointers.DoubleClickSeconds;
            return;
        }

        if (loop.Module<HeroLocator>().Hero is not { } hero || _recentViews.Length == 0
            || _clickResolver.Find(screenPosition, _recentViews) is not { } target)
        {
            return;
        }

        StartWalking(hero.Transform.Position, target);
        _lastClick = (screenPosition, loop.Clock.UnscaledTime + Pointers.DoubleClickSeconds);

        // If the hero already stands there, he doesn't have to leave first to open the window.
        if (target.Chosen is TriggerZone { RequireExit: true } zone)
            zone.Repeat();
        if (target.Chosen is TriggerZone || _path.Corners is not [.., var end])
            return;

        var freeEnd = FindPositionOutsideZones(end);
        if (freeEnd != end)
        {
            _goal = freeEnd;
            FindPath(hero.Transform.Position, freeEnd);
        }
    }

    /// <summary>
    /// Returns the nearest position outside all trigger zones that take something. The hero must not stop there unless the
    /// player has clicked the zone.
    /// </summary>
    private Vector3 FindPositionOutsideZones(Vector3 end)
    {
        var zones = loop.Stage.FindAll<TriggerZone>()
            .FindAll(static zone => zone is { ReactsToStoppingHero: true, UseStopToActivateTimer: true });
        for (var distance = 0f; distance < 2 * CharactersHelper.ZoneClearance; distance += ArrivalDistance)
        {
            for (var degrees = 0; degrees < 360; degrees += 30)
            {
                var position = end + Vector3.Transform(new Vector3(0, 0, distance), Rotations.Euler(0, degrees, 0));
                if (IsOutsideZones(position)
                    && (distance == 0 || _ground.IsOnGround(position, CharactersHelper.GetPathMaskWalkable)))
                {
                    return position;
                }
            }
        }

        return end;

        bool IsOutsideZones(Vector3 position) => zones.TrueForAll(zone =>
            Vector3.Distance(zone.Transform.Position, position) >= CharactersHelper.ZoneClearance);
    }

    private bool IsRepeated(Vector2 screenPosition) => (_goal is not null || ChosenObject is not null)
        && loop.Clock.UnscaledTime < _lastClick.EndTime && IsAtLastClick(screenPosition);

    private bool IsAtLastClick(Vector2 screenPosition) =>
        Vector2.Distance(screenPosition, _lastClick.Position) < RepeatTolerance * loop.Module<Screen>().Size.Y;

    private void StartWalking(Vector3 position, ClickGoal target)
    {
        _goal = target.Position;
        _lookAt = target.LookAt;
        ChosenObject = target.Chosen;
        _shortestRemainingLength = float.MaxValue;
        _idleSeconds = 0;
        _tryCount = 0;
        _lastPosition = position;
        FindPath(position, target.Position);
    }
}
