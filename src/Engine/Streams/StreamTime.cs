/*
 * Gives users of TimeProvider the time of the loop's clock, and puts their timers into the shared
 * task list, which steps them.
 */
using Engine.Loop;

namespace Engine.Streams;

/// <summary>Game time as a <see cref="TimeProvider"/>.</summary>
internal sealed class StreamTime(Clock clock, TaskList<StreamTimer> timers) : TimeProvider
{
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    /// <summary>
    /// Ticks match TimestampFrequency: 1.5 seconds become 15,000,000.
    /// </summary>
    public override long GetTimestamp() => (long)(clock.Time * TimeSpan.TicksPerSecond);

    public override DateTimeOffset GetUtcNow() => new(clock.UtcNow, TimeSpan.Zero);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new StreamTimer(clock, callback, state);
        timers.Add(timer);
        // With an infinite dueTime this pauses the timer, which stays listed until a later Change.
        timer.Change(dueTime, period);
        return timer;
    }
}
