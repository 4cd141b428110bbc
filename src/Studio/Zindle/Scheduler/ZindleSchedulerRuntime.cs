namespace Zindle.Scheduler;

/// <summary>Gives the scheduler its two passes in every frame of the loop, from the first scheduled call on.</summary>
public sealed class ZindleSchedulerRuntime : LoopModule
{
    public static ZindleSchedulerRuntime Instance => GameLoop.Current.Module<ZindleSchedulerRuntime>();

    protected override void OnAttached()
    {
        Loop.On(LoopPhase.Timers, () => ZindleScheduler.OnUpdate(Loop.Clock.Delta));
        Loop.On(LoopPhase.Clips, () => ZindleScheduler.OnLateUpdate(Loop.Clock.Delta));
    }

    protected override void OnClosed() => ZindleScheduler.Clear();
}
