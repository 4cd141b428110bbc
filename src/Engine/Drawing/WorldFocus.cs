using Engine.Loop;
using Engine.Ui;

namespace Engine.Drawing;

/// <summary>Blurs the world while the player looks at a window in front of it.</summary>
public sealed class WorldFocus : LoopModule
{
    private const double BlurSeconds = 0.2;

    /// <summary>Seconds until the world is sharp again. Short, as players who close a window want to play on.</summary>
    private const double SharpenSeconds = 0.05;

    /// <summary>From 0 (sharp) to 1.</summary>
    public float Blur { get; private set; }

    protected override void OnAttached() => Loop.On(LoopPhase.Layout, () =>
    {
        var seconds = Loop.Module<Canvases>().IsWorldBlurred ? BlurSeconds : -SharpenSeconds;
        Blur = Math.Clamp(Blur + (float)(Loop.Clock.UnscaledDelta / seconds), 0, 1);
    });
}
