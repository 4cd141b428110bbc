/*
 * Subtracts the clock's delta from a countdown in each step and calls back when it is due. Change
 * sets or pauses the countdown, and disposal kills the task for good.
 */
using Engine.Loop;

namespace Engine.Streams;

/// <summary>A timer that uses game time. It is paused while no time is set.</summary>
internal sealed class StreamTimer(Clock clock, TimerCallback call, object? state) : LoopTask, ITimer
{
    private Countdown _countdown;
    private bool _repeats;

    public bool Change(TimeSpan dueTime, TimeSpan period)
    {
        if (HasEnded)
            return false;

        if (dueTime == Timeout.InfiniteTimeSpan)
        {
            Pause();
            return true;
        }

        // A period of zero or Timeout.InfiniteTimeSpan, which is negative, means a single call.
        _repeats = period > TimeSpan.Zero;
        _countdown = new Countdown(dueTime.TotalSeconds, _repeats ? period.TotalSeconds : null);
        MarkStarted(clock);
        Resume();
        return true;
    }

    public ValueTask DisposeAsync()
    {
        Kill();
        return ValueTask.CompletedTask;
    }

    protected override void OnStep(Clock _)
    {
        var isDue = _countdown.Pass(clock.Delta);
        if (!isDue)
            return;

        // Pauses before the call, because the callback may set a new time with Change. Pausing
        // afterwards would stop that new countdown.
        if (!_repeats)
            Pause();
        call(state);
    }
}
