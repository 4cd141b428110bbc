using System.Numerics;
using Engine.Cameras;
using Engine.Loop;
using Engine.Ui;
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

    private readonly List<Glimpse> _latest = [];

    /// <summary>Keeps the picture that is on the screen now.</summary>
    public void Keep()
    {
        if (_latest.Count == 0 || loop.Clock.UnscaledTime - _latest[^1].Time >= Between)
            Add();
        _latest.RemoveAll(glimpse => loop.Clock.UnscaledTime > glimpse.End);
    }

    /// <returns>The newest first; none if all went by too fast.</returns>
    public Glimpse[] Recall()
    {
        Add();
        // PERF: a camera that stands still shows the same all the time.
        return [.. _latest.Where(glimpse => loop.Clock.UnscaledTime <= glimpse.End).Reverse()
            .DistinctBy(static glimpse => (glimpse.View.ViewProjection, glimpse.ArrowPlace))
            .Select(glimpse => glimpse with { IsPast = loop.Clock.UnscaledTime - glimpse.Time > Reaction })];
    }

    private void Add()
    {
        var (camera, now) = (loop.Stage.Find<TargetCameraView>(), loop.Clock.UnscaledTime);
        if (camera is { IsFlying: true })
            return;
        var arrow = loop.Module<ArrowTurns>().Seen;
        _latest.Add(new Glimpse(loop.Module<MainCamera>().View, arrow, arrow?.SeenPlace ?? default,
            camera?.Shown, now, now + (camera is { Shown: not null } ? Memory : Reaction)));
    }
}
