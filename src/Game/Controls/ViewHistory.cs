using Game.World;

namespace Game.Controls;

/// <param name="ArrowArea">Screen area of the guide arrow. Empty if it wasn't visible.</param>
/// <param name="ShownPlace">What the camera showed instead of the hero.</param>
/// <param name="End">Time from which the view is forgotten.</param>
internal readonly record struct ViewSnapshot(
    CameraView View,
    TargetIndicatorBase? Arrow,
    Rect ArrowArea,
    Vector3? ShownPlace,
    double Time,
    double End)
{
    /// <summary>
    /// Whether the view is old, or from a camera flight. Clicks can then only refer to the arrow and to
    /// <see cref="ShownPlace"/>.
    /// </summary>
    public bool IsPast { get; init; }

    /// <summary>
    /// Whether the player has asked to see this and is waiting for the camera. Clicks then mean this, unless there is an
    /// object right under the pointer.
    /// </summary>
    public bool IsAwaited { get; init; }
}

/// <summary>
/// Keeps the latest views. Objects move on between aiming and clicking, so a click is compared with what was visible while
/// the player aimed. During a camera flight, the player can't aim at anything.
/// </summary>
internal sealed class ViewHistory(GameLoop loop)
{
    /// <summary>Maximum time between aiming and clicking, in seconds.</summary>
    private const double ReactionSeconds = 0.3;

    /// <summary>Minimum time between two views that are kept, in seconds.</summary>
    private const double IntervalSeconds = 0.07;

    /// <summary>
    /// Seconds for which the player may still click on an arrow that the camera has shown, although the camera has moved on.
    /// </summary>
    private const double ArrowSeconds = 1.5;

    /// <summary>Seconds until the view is steady after a camera flight.</summary>
    private const double SettlingSeconds = 1.5;

    private readonly List<ViewSnapshot> _snapshots = [];
    private double _lastFlightTime = double.NegativeInfinity;
    private TargetCameraView? _camera;

    // PERF: cached, since the search goes through all objects.
    private TargetCameraView? Camera
    {
        get
        {
            if (!_camera.Exists())
                _camera = loop.Stage.Find<TargetCameraView>();
            return _camera;
        }
    }

    /// <summary>Stores the current view.</summary>
    public void Keep()
    {
        var camera = Camera;
        var now = loop.Clock.UnscaledTime;
        if (camera is { IsFlying: true })
            _lastFlightTime = now;
        else if (_snapshots.Count == 0 || now - _snapshots[^1].Time >= IntervalSeconds)
            _snapshots.Add(Capture(camera));

        _snapshots.RemoveAll(snapshot => now > snapshot.End);
    }

    /// <returns>
    /// The stored views, the latest first. If the camera is flying, its target comes last. Empty if this click is the second
    /// half of the double click that has started the flight.
    /// </returns>
    public ViewSnapshot[] Recall()
    {
        var camera = Camera;
        var now = loop.Clock.UnscaledTime;
        if (camera is { RequestedAt: { } requestTime } && now - requestTime < Pointers.DoubleClickSeconds)
            return [];

        if (camera is not { IsFlying: true })
            _snapshots.Add(Capture(camera));

        // PERF: the views of a camera that doesn't move are identical.
        var snapshots = _snapshots.Where(snapshot => now <= snapshot.End).Reverse()
            .DistinctBy(static snapshot => (snapshot.View.ViewProjection, snapshot.ArrowArea))
            .Select(snapshot => now - snapshot.Time > ReactionSeconds
                ? snapshot with { IsPast = true, ShownPlace = null }
                : snapshot);
        if (camera is null || !camera.IsFlying && (camera.Goal is null || now - _lastFlightTime > SettlingSeconds))
            return [.. snapshots];

        // Clicks on a visible arrow also count during a flight.
        var isAwaited = camera.RequestedAt is not null;
        return [.. snapshots, Capture(camera) with { ShownPlace = camera.Goal, IsPast = true, IsAwaited = isAwaited }];
    }

    private ViewSnapshot Capture(TargetCameraView? camera)
    {
        var arrow = loop.Module<ArrowPriority>().Visible;
        var now = loop.Clock.UnscaledTime;
        var keptSeconds = camera?.VisibleGoal is null ? ReactionSeconds : ArrowSeconds;
        return new ViewSnapshot(loop.Module<MainCamera>().View, arrow, arrow?.VisibleBounds ?? default,
            camera?.VisibleGoal, now, now + keptSeconds);
    }
}
