using System.Diagnostics;
using Engine.Desktop;

namespace Showcase;

/// <summary>
/// Draws pictures of an exhibit as fast as the machine can, and tells what one costs. Processor time counts the work of
/// all cores, and so can be compared on a busy machine, where frames a second can't.
/// </summary>
internal static class ExhibitSpeed
{
    private const double Step = 1 / 60.0;

    /// <summary>Frames until everything is loaded, compiled and grown.</summary>
    private const int Warming = 200;

    public static void Measure(Exhibit? exhibit, int frames, Vector2 size)
    {
        using var loop = new GameLoop(DesktopProgram.VirtualStart);
        using var window = new GameWindow(loop, "Holmward Showcase", size);
        (exhibit ?? throw new FormatException("--measure needs the name of an exhibit.")).Open(loop.Stage);
        for (var i = 0; i < Warming; i++)
            loop.RunFrame(Step);

        using var process = Process.GetCurrentProcess();
        var (begin, work, memory) = (Stopwatch.GetTimestamp(), process.TotalProcessorTime,
            GC.GetAllocatedBytesForCurrentThread());
        for (var i = 0; i < frames; i++)
            loop.RunFrame(Step);
        memory = GC.GetAllocatedBytesForCurrentThread() - memory;
        process.Refresh();
        Console.WriteLine($"{exhibit.Name}: {(process.TotalProcessorTime - work).TotalMilliseconds / frames:0.0} ms of processor"
            + $" time a frame, {frames / Stopwatch.GetElapsedTime(begin).TotalSeconds:0} frames a second,"
            + $" {memory / frames} new bytes a frame");
    }
}
