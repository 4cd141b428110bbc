using Engine.Logging;
using Engine.Loop;
using R3;

namespace Engine.Streams;

/// <summary>
/// Lets streams live on the loop: operators that wait count scaled game time, unless they are given
/// <see cref="Unscaled"/>, and frames are the loop's frames. What a subscriber throws is logged and its stream goes on.
/// </summary>
public sealed class StreamClock : LoopModule
{
    private readonly TaskList<StreamTimer> _timers = new();
    private readonly LoopFrames _frames = new();
    private TimeProvider? _timeBefore;
    private FrameProvider? _framesBefore;

    /// <summary>Goes on while game time is held. For the time argument of any stream operator.</summary>
    public static TimeProvider Unscaled => GameLoop.Current.Module<StreamClock>().UnscaledTime;

    private TimeProvider UnscaledTime { get; set; } = null!;

    protected override void OnAttached()
    {
        _timeBefore = ObservableSystem.DefaultTimeProvider;
        _framesBefore = ObservableSystem.DefaultFrameProvider;
        UnscaledTime = new StreamTime(Loop.Clock, _timers, unscaled: true);
        _frames.Clock = Loop.Clock;
        ObservableSystem.DefaultTimeProvider = new StreamTime(Loop.Clock, _timers, unscaled: false);
        ObservableSystem.DefaultFrameProvider = _frames;
        ObservableSystem.RegisterUnhandledExceptionHandler(static exception => Log.Exception(exception, "Stream"));
        Loop.On(LoopPhase.Streams, Run);
    }

    protected override void OnClosed()
    {
        _timers.KillAll();
        ObservableSystem.DefaultTimeProvider = _timeBefore!;
        ObservableSystem.DefaultFrameProvider = _framesBefore!;
    }

    private void Run()
    {
        _timers.Run(Loop.Clock);
        _frames.Run();
    }
}
