using System.Diagnostics;

namespace Engine.Loop;

/// <summary>How long each phase of a frame takes, in milliseconds, smoothed to be readable.</summary>
public sealed class PhaseTimes
{
    private const double Smoothing = 0.05;

    private readonly double[] _milliseconds = new double[Enum.GetValues<LoopPhase>().Length];
    private readonly double[] _millisecondsOfFrame = new double[Enum.GetValues<LoopPhase>().Length];
    private long _lastTimestamp;

    public double Of(LoopPhase phase) => _milliseconds[(int)phase];

    internal void Begin() => _lastTimestamp = Stopwatch.GetTimestamp();

    /// <summary>Adds the time since the last call to this phase.</summary>
    internal void End(LoopPhase phase)
    {
        var now = Stopwatch.GetTimestamp();
        _millisecondsOfFrame[(int)phase] += Stopwatch.GetElapsedTime(_lastTimestamp, now).TotalMilliseconds;
        _lastTimestamp = now;
    }

    internal void EndFrame()
    {
        for (var i = 0; i < _millisecondsOfFrame.Length; i++)
        {
            _milliseconds[i] += (_millisecondsOfFrame[i] - _milliseconds[i]) * Smoothing;
            _millisecondsOfFrame[i] = 0;
        }
    }
}
