using Engine.Loop;
using Engine.Ui;

namespace Engine.Drawing;

/// <summary>Blurs the world while the player looks at a window in front of it.</summary>
public sealed class WorldFocus : LoopModule
{
    /// <summary>
    /// Seconds to blur the world and to make it sharp again. The latter is fast, as players who close a window want to play on.
    /// </summary>
    private const double BlurSeconds = 0.2, SharpenSeconds = 0.05;

    /// <summary>From 0 (sharp) to 1.</summary>
    public float Blur { get; private set; }

    protected override void OnAttached() => Loop.On(LoopPhase.Layout, () =>
    {
        var seconds = Loop.Module<Canvases>().IsWorldBlurred ? BlurSeconds : -SharpenSeconds;
        Blur = Math.Clamp(Blur + (float)(Loop.Clock.UnscaledDelta / seconds), 0, 1);
    });
}
