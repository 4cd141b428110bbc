namespace Engine.Loop;

/// <summary>
/// Delayed calls. Each returns a handle to pause or kill it. <c>EndWith(owner)</c> ends it together with an
/// object or component; otherwise it survives the loading of scenes.
/// </summary>
public sealed class Timers : LoopModule
{
    private readonly TaskList<TimedCall> _calls = new();

    /// <summary>Calls once, in the next frame, after the components' updates.</summary>
    public TimedCall NextFrame(Action call) => Add(call, seconds: 0, repeats: false, unscaled: true);

    /// <summary>Calls in each frame from the next one on, even while game time is paused.</summary>
    public TimedCall EveryFrame(Action call) => Add(call, seconds: 0, repeats: true, unscaled: true);

    /// <summary>Calls once, after this many seconds of game time. With 0 or less, that is in the next frame.</summary>
    public TimedCall After(double seconds, Action call) => Add(call, seconds, repeats: false, unscaled: false);

    /// <summary>Calls once, after this many seconds of real time, even while game time is paused.</summary>
    public TimedCall AfterUnscaled(double seconds, Action call) => Add(call, seconds, repeats: false, unscaled: true);

    /// <summary>Calls repeatedly, each time after this many seconds of game time.</summary>
    public TimedCall Every(double seconds, Action call) => Add(call, seconds, repeats: true, unscaled: false);

    /// <summary>Calls repeatedly, each time after this many seconds of real time.</summary>
    public TimedCall EveryUnscaled(double seconds, Action call) => Add(call, seconds, repeats: true, unscaled: true);

    protected override void OnAttached() => Loop.On(LoopPhase.Timers, () => _calls.Run(Loop.Clock));

    protected override void OnClosed() => _calls.KillAll();

    private TimedCall Add(Action call, double seconds, bool repeats, bool unscaled)
    {
        var timedCall = new TimedCall(call, seconds, repeats, unscaled);
        timedCall.MarkStarted(Loop.Clock);
        _calls.Add(timedCall);
        return timedCall;
    }
}
