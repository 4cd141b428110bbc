namespace Engine.Loop;

/// <summary>
/// Calls that come later. Each returns a handle to pause or kill it; <c>EndWith(owner)</c> ties it to an object or
/// component. Untied calls survive the loading of scenes.
/// </summary>
public sealed class Timers : LoopModule
{
    private readonly TaskList<TimedCall> _calls = new();

    /// <summary>Once, in the next frame, after the components' updates.</summary>
    public TimedCall NextFrame(Action call) => Add(call, 0, repeats: false, unscaled: true);

    /// <summary>In every frame from the next one on, while time is held too.</summary>
    public TimedCall EveryFrame(Action call) => Add(call, 0, repeats: true, unscaled: true);

    /// <summary>Once, after so much game time; with no or negative seconds in the next frame.</summary>
    public TimedCall After(double seconds, Action call) => Add(call, seconds, repeats: false, unscaled: false);

    /// <summary>The same in real time: it comes while game time is held, too.</summary>
    public TimedCall AfterUnscaled(double seconds, Action call) => Add(call, seconds, repeats: false, unscaled: true);

    /// <summary>Again and again, for the first time after so much game time.</summary>
    public TimedCall Every(double seconds, Action call) => Add(call, seconds, repeats: true, unscaled: false);

    /// <summary>The same in real time.</summary>
    public TimedCall EveryUnscaled(double seconds, Action call) => Add(call, seconds, repeats: true, unscaled: true);

    protected override void OnAttached() => Loop.On(LoopPhase.Timers, () => _calls.Run(Loop.Clock));

    protected override void OnClosed() => _calls.KillAll();

    private TimedCall Add(Action call, double seconds, bool repeats, bool unscaled)
    {
        var timed = new TimedCall(call, seconds, repeats, unscaled);
        timed.MarkStarted(Loop.Clock);
        _calls.Add(timed);
        return timed;
    }
}
