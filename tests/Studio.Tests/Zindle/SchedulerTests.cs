using Engine.Logging;
using Engine.Loop;
using Zindle.Scheduler;

namespace Studio.Tests.Zindle;

public sealed class SchedulerTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly List<string> _diary = [];

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Late_calls_may_cancel_and_order_others_and_one_that_throws_keeps_nobody_waiting()
    {
        Log.ToConsole = false;
        IDisposable? later = null;
        var first = ZindleScheduler.LateUpdate(Note("A"));
        ZindleScheduler.LateUpdate(() =>
        {
            Note("B")();
            later!.Dispose();
            ZindleScheduler.LateUpdate(Note("new"));
            throw new InvalidOperationException("no clip");
        });
        later = ZindleScheduler.LateUpdate(Note("never"));
        ZindleScheduler.LateUpdate(Note("C"));
        _loop.RunFrame(0.01);
        first.Dispose();
        first.Dispose();
        _loop.RunFrame(0.01);
        Assert.Equal(["1 A", "1 B", "1 C", "2 B", "2 C", "2 new"], _diary);
    }

    [Fact]
    public void Timers_wait_with_the_game_unless_told_otherwise()
    {
        ZindleScheduler.Timer(0.14f, Note("timer"));
        ZindleScheduler.Timer(0.14f, Note("window"), isUnscaled: true);
        using (_loop.Clock.Hold())
            _loop.RunFrame(0.07);
        _loop.RunFrame(0.07);
        _loop.RunFrame(0.07);
        Assert.Equal(["2 window", "3 timer"], _diary);
    }

    private Action Note(string text) => () => _diary.Add($"{_loop.Clock.Frame} {text}");
}
