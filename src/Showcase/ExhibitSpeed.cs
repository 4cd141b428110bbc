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
        if (exhibit is null)
            throw new FormatException("--measure needs the name of an exhibit.");

        exhibit.Open(loop.Stage);
        for (var i = 0; i < WarmUpFrames; i++)
            loop.RunFrame(FrameSeconds);

        using var process = Process.GetCurrentProcess();
        var start = Stopwatch.GetTimestamp();
        var processorTimeBefore = process.TotalProcessorTime;
        var allocatedBytesBefore = GC.GetAllocatedBytesForCurrentThread();

        for (var i = 0; i < frames; i++)
            loop.RunFrame(FrameSeconds);

        var allocatedBytes = GC.GetAllocatedBytesForCurrentThread() - allocatedBytesBefore;
        process.Refresh();
        var processorTime = process.TotalProcessorTime - processorTimeBefore;
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;

        Console.WriteLine($"{exhibit.Name}: {processorTime.TotalMilliseconds / frames:0.0} ms of processor time per frame,"
            + $" {frames / seconds:0} frames per second, {allocatedBytes / frames} bytes allocated per frame");
    }
}
