using System.Diagnostics;
using Engine.Loop;

namespace Showcase;

/// <summary>What the next frames of a scene cost: their time, and the memory that they ask for.</summary>
internal sealed record FrameCosts(double Milliseconds, int Frames, int Frugal, long Worst)
{
    /// <summary>Bytes that a frame may take and still count as one without new memory.</summary>
    private const long Crumbs = 256;

    public static FrameCosts Of(GameLoop loop, int frames)
    {
        var watch = Stopwatch.StartNew();
        var bytes = new long[frames];
        for (var i = 0; i < frames; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            loop.RunVirtual(1 / 30.0);
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        return new FrameCosts(watch.Elapsed.TotalMilliseconds / frames, frames, bytes.Count(static one => one < Crumbs), bytes.Max());
    }

    public override string ToString() => FormattableString.Invariant(
        $"{Milliseconds:0.0} ms a frame; {Frugal} of {Frames} without new memory, the worst takes {Worst / 1024} KB");
}
