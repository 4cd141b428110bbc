using Game.World;

namespace Game.Controls;

/// <param name="ArrowPlace">Screen area of the guide arrow. Empty if it wasn't visible.</param>
/// <param name="Shown">What the camera showed instead of the hero.</param>
/// <param name="End">Time from which the view is forgotten.</param>
internal readonly record struct ViewSnapshot(
    CameraView View,
    TargetIndicatorBase? Arrow,
    Rect ArrowPlace,
    Vector3? Shown,
    double Time,
    double End)
{
    /// <summary>Whether the view is so old that only clicks on the arrow refer to it.</summary>
    public bool IsPast { get; init; }

    /// <summary>
    /// Whether the player has asked to see this and is waiting for the camera. Clicks then mean this, unless there is an
    /// object right under the pointer.
    /// </summary>
    public bool IsAwaited { get; init; }
}

/// <summary>
/// Keeps the latest views. Objects move on between aiming and clicking, so a click is compared with what was visible while
/// the player aimed. During a camera flight, nobody can aim at anything.
/// </summary>
internal sealed class ViewHistory(GameLoop loop)
{
    /// <summary>Seconds between aiming and clicking, and between two views that are kept.</summary>
    private const double ReactionSeconds = 0.3, IntervalSeconds = 0.07;

    /// <summary>
    /// Seconds for which the player may still click on an arrow that the camera has shown, although the camera has moved on.
    /// </summary>
    private const double ArrowSeconds = 1.5;

    /// <summary>Seconds until the view is steady after a camera flight.</summary>
    private const double SettlingSeconds = 1.5;

    private readonly List<ViewSnapshot> _latest = [];
    private double _lastFlight = double.NegativeInfinity;
    private TargetCameraView? _camera;

    // PERF: cached, since the search goes through all objects.
    private TargetCameraView? Camera =>
        _camera.Exists() ? _camera : _camera = loop.Stage.Find<TargetCameraView>();

    /// <summary>Stores the current view.</summary>
    public void Keep()
    {
        var camera = Camera;
        var now = loop.Clock.UnscaledTime;
        if (camera is { IsFlying: true })
            _lastFlight = now;
        else if (_latest.Count == 0 || now - _latest[^1].Time >= IntervalSeconds)
            _latest.Add(Capture(camera));
        _latest.RemoveAll(glimpse => now > glimpse.End);
    }

    /// <returns>
    /// The stored views, the latest first. If the camera is flying, its target comes last. Empty if this click is the second
    /// half of the double click that has started the flight.
    /// </returns>
    public ViewSnapshot[] Recall()
    {
        var camera = Camera;
        var now = loop.Clock.UnscaledTime;
        if (camera is { RequestedAt: { } asked } && now - asked < Pointers.DoubleClickSeconds)
            return [];

        if (camera is not { IsFlying: true })
            _latest.Add(Capture(camera));

        // PERF: the views of a camera that doesn't move are identical.
        var seen = _latest.Where(glimpse => now <= glimpse.End).Reverse()
            .DistinctBy(static glimpse => (glimpse.View.ViewProjection, glimpse.ArrowPlace))
            .Select(glimpse => now - glimpse.Time > ReactionSeconds ? glimpse with { IsPast = true, Shown = null } : glimpse);

        // Clicks on a visible arrow also count during a flight.
        return camera is not { IsFlying: true } && (camera?.Goal is null || now - _lastFlight > SettlingSeconds)
            ? [.. seen]
            : [.. seen, Capture(camera) with { Shown = camera.Goal, IsPast = true, IsAwaited = camera.RequestedAt is not null }];
    }

    private ViewSnapshot Capture(TargetCameraView? camera)
    {
        var arrow = loop.Module<ArrowPriority>().Visible;
        var now = loop.Clock.UnscaledTime;
        return new ViewSnapshot(loop.Module<MainCamera>().View, arrow, arrow?.VisibleBounds ?? default, camera?.VisibleGoal, now,
            now + (camera?.VisibleGoal is null ? ReactionSeconds : ArrowSeconds));
    }
}
