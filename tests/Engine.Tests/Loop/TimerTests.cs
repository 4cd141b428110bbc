/*
 * Checks when timers call, by means of a diary whose lines begin with the frame number. A virtual
 * frame lasts a thirtieth of a second here, so 0.1 seconds are 3 frames. The constructor silences
 * the console because one test makes a call throw, which is logged.
 */
namespace Engine.Tests.Loop;

public sealed class TimerTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly List<string> _diary = [];

    public TimerTests() => Log.ToConsole = false;

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Calls_come_in_their_frame_and_never_inside_the_call_that_orders_them()
    {
        _loop.Timers.After(-0.5, Note("late already"));
        _loop.Timers.After(0.1, Note("soon"));
        _loop.Timers.AfterUnscaled(0.1, Note("soon, held time or not"));
        _loop.Timers.Every(0.2, Note("beat"));
        _loop.Timers.NextFrame(() =>
        {
            Write("next");
            _loop.Timers.NextFrame(Note("next but one"));
        });
        Assert.Empty(_diary);

        var hold = _loop.Clock.Hold();
        _loop.RunVirtual(0.1);
        hold.Dispose();
        _loop.RunVirtual(0.5);

        // The hold covers frames 1 to 3, so scaled time starts with frame 4: 0.1 seconds end in
        // frame 6, and the beats of 0.2 come in 9 and 15. Calls for the next frame and unscaled
        // ones don't wait.
        Assert.Equal(
            ["1 late already", "1 next", "2 next but one", "3 soon, held time or not", "6 soon", "9 beat", "15 beat"],
            _diary);
    }

    [Fact]
    public void A_handle_pauses_resumes_and_kills_and_an_owner_takes_its_calls_along()
    {
        var owner = _loop.Stage.Add(new SceneObject("owner"));
        var beat = _loop.Timers.Every(0.1, Note("beat"));
        _loop.Timers.Every(0.1, Note("owned")).EndWith(owner);
        _loop.RunVirtual(0.1);

        beat.Pause();
        owner.Destroy();
        _loop.RunVirtual(0.3);

        beat.Resume();
        _loop.RunVirtual(0.1);

        beat.Kill();
        _loop.RunVirtual(0.3);

        // Frames 4 to 12 don't count for the paused beat, so it comes 3 frames after them, in 15.
        Assert.Equal(["3 beat", "3 owned", "15 beat"], _diary);
    }

    [Fact]
    public void A_repeated_call_that_throws_is_logged_and_called_again()
    {
        _loop.Timers.Every(0.1, () =>
        {
            Write("try");
            throw new InvalidOperationException("not yet");
        });
        _loop.Timers.After(0.1, Note("other"));

        _loop.RunVirtual(0.2);
        Assert.Equal(["3 try", "3 other", "6 try"], _diary);
    }

    private Action Note(string text) => () => Write(text);

    private void Write(string text) => _diary.Add($"{_loop.Clock.Frame} {text}");
}
