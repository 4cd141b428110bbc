using Game.Guide;
using Game.World;

namespace Game.Units;

/// <param name="ArrowPlace">Where the guide arrow hung; empty while there was none to be seen.</param>
/// <param name="Shown">What a camera had left the hero for.</param>
/// <param name="End">From then on he doesn't remember it.</param>
internal readonly record struct Glimpse(CameraView View, TargetIndicatorBase? Arrow, Rect ArrowPlace, Vector3? Shown,
    double Time, double End)
{
    /// <summary>It is so long ago that he only means the arrow.</summary>
    public bool IsPast { get; init; }

    /// <summary>He has asked for it and waits: whatever he clicks means that, unless he sees something well.</summary>
    public bool IsAwaited { get; init; }
}

/// <summary>
/// The pictures that the player has just seen. By the time he presses what he has aimed at it has moved on a little, and
/// while the camera flies off nobody can aim at anything.
/// </summary>
internal sealed class Glimpses(GameLoop loop)
{
    /// <summary>Seconds from aiming to pressing, and between two pictures that are kept.</summary>
    private const double Reaction = 0.3, Between = 0.07;

    /// <summary>
    /// Seconds from the sight of an arrow to which the camera has led him until he clicks there, though it has left already.
    /// </summary>
    private const double Memory = 1.5;

    /// <summary>Seconds from a flight until the picture has come to rest.</summary>
    private const double Settling = 1.5;

    private readonly List<Glimpse> _latest = [];
    private double _flown = double.NegativeInfinity;
    private TargetCameraView? _camera;

    // PERF: to look for it goes through the whole scene.
    private TargetCameraView? Camera =>
        _camera.Exists() ? _camera : _camera = loop.Stage.Find<TargetCameraView>();

    /// <summary>Keeps the picture that is on the screen now.</summary>
    public void Keep()
    {
        var (camera, now) = (Camera, loop.Clock.UnscaledTime);
        if (camera is { IsFlying: true })
            _flown = now;
        else if (_latest.Count == 0 || now - _latest[^1].Time >= Between)
            _latest.Add(Look(camera));
        _latest.RemoveAll(glimpse => now > glimpse.End);
    }

    /// <returns>
    /// The newest first, and at last the place that a flying camera shows, wherever that is on the screen. None if he has
    /// only clicked twice to see it.
    /// </returns>
    public Glimpse[] Recall()
    {
        var (camera, now) = (Camera, loop.Clock.UnscaledTime);
        if (camera is { AskedAt: { } asked } && now - asked < Pointers.DoubleClick)
            return [];
        if (camera is not { IsFlying: true })
            _latest.Add(Look(camera));
        // PERF: a camera that stands still shows the same all the time.
        var seen = _latest.Where(glimpse => now <= glimpse.End).Reverse()
            .DistinctBy(static glimpse => (glimpse.View.ViewProjection, glimpse.ArrowPlace))
            .Select(glimpse => now - glimpse.Time > Reaction ? glimpse with { IsPast = true, Shown = null } : glimpse);
        // While it flies he still means an arrow that he sees.
        return camera is not { IsFlying: true } && (camera?.Goal is null || now - _flown > Settling) ? [.. seen]
            : [.. seen, Look(camera) with { Shown = camera.Goal, IsPast = true, IsAwaited = camera.AskedAt is not null }];
    }

    private Glimpse Look(TargetCameraView? camera)
    {
        var (arrow, now) = (loop.Module<ArrowTurns>().Seen, loop.Clock.UnscaledTime);
        return new Glimpse(loop.Module<MainCamera>().View, arrow, arrow?.SeenPlace ?? default, camera?.Shown, now,
            now + (camera?.Shown is null ? Reaction : Memory));
    }
}
