using Engine.Loop;
using Engine.Ui;

namespace Engine.Drawing;

/// <summary>Lets the world blur while the player looks at something before it.</summary>
public sealed class WorldFocus : LoopModule
{
    private const double Seconds = 0.2;

    /// <summary>From 0, sharp, to 1.</summary>
    public float Blur { get; private set; }

    protected override void OnAttached() => Loop.On(LoopPhase.Layout, () =>
    {
        var step = (float)(Loop.Clock.UnscaledDelta / Seconds);
        Blur = Math.Clamp(Blur + (Loop.Module<Canvases>().IsWorldBlurred ? step : -step), 0, 1);
    });
}
