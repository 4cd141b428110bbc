/*
 * Checks when scheduled calls run, and in which order, by writing the frame number and a name into
 * a diary. The calls are registered with the static ZindleScheduler and run by the frames of the
 * loop, so the loop has to exist before anything is scheduled.
 */
using Zindle.Scheduler;

namespace Studio.Tests.Zindle;

public sealed class SchedulerTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly List<string> _diary = [];

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Timers_fire_when_their_time_is_reached_and_intervals_when_it_has_passed()
    {
        ZindleScheduler.Timer(0, Note("none"));
        ZindleScheduler.Timer(0.14f, Note("timer"));
        ZindleScheduler.TimerInterval(0, Note("each"));
        ZindleScheduler.TimerInterval(0.1f, Note("interval"));

        // Game time stands still in the first frame. A timer of 0 is due at once, but an interval
        // of 0 needs time to have passed and starts in frame 2.
        using (_loop.Clock.Hold())
            _loop.RunFrame(0.07);
        for (var i = 0; i < 4; i++)
            _loop.RunFrame(0.07);

        // The interval of 0.1 fires at 0.14 and counts anew from there: frame 4 is 0.07 later, too
        // early, and frame 5 is 0.14 later.
        Assert.Equal(["1 none", "2 each", "3 timer", "3 each", "3 interval", "4 each", "5 each", "5 interval"], _diary);
    }

    [Fact]
    public void Calls_may_cancel_and_schedule_others_while_they_run()
    {
        TaskDisposable later = default;
        var first = ZindleScheduler.EveryUpdate(_ => Write("A"));
        ZindleScheduler.EveryUpdate(_ =>
        {
            Write("B");
            // The variable is assigned further down, before the first frame, so the lambda sees
            // the real handle and cancels that call before its turn.
            later.Dispose();
            // Scheduled during the run, this is still called in the same frame, after the others.
            ZindleScheduler.NextUpdate(Note("next"));
        });
        ZindleScheduler.EveryUpdate(_ => Write("C"));
        later = ZindleScheduler.EveryUpdate(_ => Write("never"));
        _loop.RunFrame(0.01);

        first.Dispose();
        // Disposing twice, or disposing the empty handle, must not remove another call.
        first.Dispose();
        TaskDisposable.Empty.Dispose();
        _loop.RunFrame(0.01);

        // The last call takes the position of the one that was removed.
        Assert.Equal(["1 A", "1 B", "1 C", "1 next", "2 C", "2 B", "2 next"], _diary);
    }

    [Fact]
    public void A_call_that_throws_is_removed_and_does_not_delay_the_others()
    {
        Log.ToConsole = false;
        ZindleScheduler.Timer(0, () =>
        {
            Write("fails");
            throw new InvalidOperationException("no effect");
        });
        ZindleScheduler.Timer(0, Note("follows"));

        _loop.RunFrame(0.01);
        // A second frame shows that the failed timer is not tried again.
        _loop.RunFrame(0.01);

        Assert.Equal(["1 fails", "1 follows"], _diary);
    }

    private Action Note(string text) => () => Write(text);

    private void Write(string text) => _diary.Add($"{_loop.Clock.Frame} {text}");
}
