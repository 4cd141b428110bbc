using Engine.Logging;
using Engine.Loop;
using R3;

namespace Engine.Streams;

/// <summary>
/// Runs reactive streams on the game loop: their timers use game time, and their frames are those of the loop. By
/// default they would call back from other threads. Exceptions of subscribers are logged, and the stream continues.
/// </summary>
public sealed class StreamClock : LoopModule
{
    private readonly TaskList<StreamTimer> _timers = new();
    private readonly LoopFrames _frames = new();
    private TimeProvider? _previousTimeProvider;
    private FrameProvider? _previousFrameProvider;

    protected override void OnAttached()
    {
        _previousTimeProvider = ObservableSystem.DefaultTimeProvider;
        _previousFrameProvider = ObservableSystem.DefaultFrameProvider;
        _frames.Clock = Loop.Clock;
        ObservableSystem.DefaultTimeProvider = new StreamTime(Loop.Clock, _timers);
        ObservableSystem.DefaultFrameProvider = _frames;
        ObservableSystem.RegisterUnhandledExceptionHandler(static exception => Log.Exception(exception, "Stream"));
        Loop.On(LoopPhase.Streams, Run);
    }

    protected override void OnClosed()
    {
        _timers.KillAll();
        ObservableSystem.DefaultTimeProvider = _previousTimeProvider!;
        ObservableSystem.DefaultFrameProvider = _previousFrameProvider!;
    }

    private void Run()
    {
        _timers.Run(Loop.Clock);
        _frames.Run();
    }
}
