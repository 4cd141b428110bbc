/*
 * Measures frames of one level in a hidden window, in three variants that share the setup of
 * DrawnFrame. The base constructor opens the window and the level and runs half a virtual second.
 * Only then do the derived constructors limit what the window draws. Each round runs a frame of a
 * thirtieth of a second.
 */
using Engine.Desktop;
using Showcase;
using Showcase.Levels;

namespace Benchmarks.Drawing;

/// <summary>One frame of the busiest scene, drawn into a hidden window.</summary>
public abstract class DrawnFrame : Benchmark
{
    protected DrawnFrame()
    {
        Window = new GameWindow(Loop, "Benchmark", new(1280, 720), isHidden: true);
        new BusyHolm().Open(Loop.Stage);
        Loop.RunVirtual(0.5);
    }

    public override int WarmUps => 30;

    public override int Rounds => 120;

    /// <summary>
    /// The initializer runs before the constructor's body, which needs the loop for the window and
    /// the level.
    /// </summary>
    protected GameLoop Loop { get; } = new(DesktopProgram.VirtualStart);

    protected GameWindow Window { get; }

    public override void Round() => Loop.RunFrame(1 / 30.0);

    public override void Dispose()
    {
        Window.Dispose();
        Loop.Dispose();
        base.Dispose();
    }
}

public sealed class CompleteDrawnFrame : DrawnFrame
{
    public override string Name => "Busy holm: the whole frame";

    public override string ExpectedResult => "under 33 ms without a graphics card, no allocation";
}

public sealed class FrameOfMeshes : DrawnFrame
{
    public FrameOfMeshes() => Window.DrawsOnlyMeshes = true;

    public override string Name => "Busy holm: its meshes and their shadows alone";

    /// <summary>
    /// If the whole frame takes 26 ms, this one should take at least 20, so the rest may add 30
    /// percent at most.
    /// </summary>
    public override string ExpectedResult => "at least 1/1.3 of the whole frame";
}

/// <summary>Everything except the calls to the graphics driver: scene, animation, culling and sorting.</summary>
public sealed class OwnWorkOfFrame : DrawnFrame
{
    private readonly FrameContent _content = new();

    public OwnWorkOfFrame() => Window.IsFrameNeeded = () => false;

    public override string Name => "Busy holm: our own code alone";

    public override string ExpectedResult => "under 3 ms, no allocation";

    public override void Round()
    {
        // This frame isn't drawn, so the content is gathered separately below to be part of the
        // measured time.
        base.Round();
        _content.Gather(Loop.Module<VisualList>().All, Loop.Module<MainCamera>().View, RenderLayers.World,
            Loop.Module<Daylight>().ToSun);
    }
}
