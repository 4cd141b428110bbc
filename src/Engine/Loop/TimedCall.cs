/*
 * Counts down by the frame's scaled or unscaled delta each time LoopTask.Step reaches it, and
 * invokes the delegate when due, at most once per step.
 */
namespace Engine.Loop;

public sealed class TimedCall : LoopTask
{
    private readonly Action _call;
    private readonly bool _repeats;
    private readonly bool _unscaled;
    private Countdown _countdown;

    internal TimedCall(Action call, double seconds, bool repeats, bool unscaled)
    {
        _call = call;
        _repeats = repeats;
        _unscaled = unscaled;
        _countdown = new Countdown(seconds, repeats ? seconds : null);
    }

    protected override void OnStep(Clock clock)
    {
        var isDue = _countdown.Pass(_unscaled ? clock.UnscaledDelta : clock.Delta);
        if (!isDue)
            return;

        // Ending comes first because OnFailed doesn't kill: a single call that throws must still
        // leave the task list.
        if (!_repeats)
            Kill();
        _call();
    }

    protected override void OnFailed(Exception exception)
    {
        // A repeated call may succeed the next time. A single one has already ended.
    }
}
