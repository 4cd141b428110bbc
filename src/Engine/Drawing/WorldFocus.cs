using Engine.Loop;
using Engine.Ui;

namespace Engine.Drawing;

/// <summary>Lets the world blur while the player looks at something before it.</summary>
public sealed class WorldFocus : LoopModule
{
    /// <summary>Seconds until it is out of focus, and until it is sharp again: whoever has closed a window plays on.</summary>
    private const double Leaving = 0.2, Returning = 0.05;

    /// <summary>From 0, sharp, to 1.</summary>
    public float Blur { get; private set; }

    protected override void OnAttached() => Loop.On(LoopPhase.Layout, () =>
    {
        var seconds = Loop.Module<Canvases>().IsWorldBlurred ? Leaving : -Returning;
        Blur = Math.Clamp(Blur + (float)(Loop.Clock.UnscaledDelta / seconds), 0, 1);
    });
}
