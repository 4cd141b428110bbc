using System.Diagnostics;

namespace Engine.Loop;

/// <summary>How long each phase of a frame takes, in milliseconds, smoothed to be readable.</summary>
public sealed class PhaseTimes
{
    private const double Smoothing = 0.05;

    private readonly double[] _milliseconds = new double[Enum.GetValues<LoopPhase>().Length];
    private readonly double[] _thisFrame = new double[Enum.GetValues<LoopPhase>().Length];
    private long _last;

    public double Of(LoopPhase phase) => _milliseconds[(int)phase];

    internal void Begin() => _last = Stopwatch.GetTimestamp();

    /// <summary>Adds the time since the last call to this phase.</summary>
    internal void End(LoopPhase phase)
    {
        var now = Stopwatch.GetTimestamp();
        _thisFrame[(int)phase] += Stopwatch.GetElapsedTime(_last, now).TotalMilliseconds;
        _last = now;
    }

    internal void EndFrame()
    {
        for (var i = 0; i < _thisFrame.Length; i++)
        {
            _milliseconds[i] += (_thisFrame[i] - _milliseconds[i]) * Smoothing;
            _thisFrame[i] = 0;
        }
    }
}
