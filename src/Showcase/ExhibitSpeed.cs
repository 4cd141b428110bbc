using System.Diagnostics;
using Engine.Desktop;

namespace Showcase;

/// <summary>
/// Measures how long it takes to draw an exhibit. Processor time is the sum of all cores and so, unlike the frame rate, can
/// also be compared on a busy machine.
/// </summary>
internal static class ExhibitSpeed
{
    private const double FrameSeconds = 1 / 60.0;

    /// <summary>Frames before the measurement, in which everything is loaded and compiled.</summary>
    private const int WarmUpFrames = 200;

    public static void Measure(Exhibit? exhibit, int frames, Vector2 size)
    {
        using var loop = new GameLoop(DesktopProgram.VirtualStart);
        using var window = new GameWindow(loop, "Holmward Showcase", size);
        (exhibit ?? throw new FormatException("--measure needs the name of an exhibit.")).Open(loop.Stage);
        for (var i = 0; i < WarmUpFrames; i++)
            loop.RunFrame(FrameSeconds);

        using var process = Process.GetCurrentProcess();
        var begin = Stopwatch.GetTimestamp();
        var work = process.TotalProcessorTime;
        var memory = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < frames; i++)
            loop.RunFrame(FrameSeconds);
        memory = GC.GetAllocatedBytesForCurrentThread() - memory;
        process.Refresh();
        Console.WriteLine($"{exhibit.Name}: {(process.TotalProcessorTime - work).TotalMilliseconds / frames:0.0} ms of processor"
            + $" time per frame, {frames / Stopwatch.GetElapsedTime(begin).TotalSeconds:0} frames per second,"
            + $" {memory / frames} bytes allocated per frame");
    }
}
