namespace Zindle.Scheduler;

/// <summary>Updates the scheduler in every frame. It is created when the first task is scheduled.</summary>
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
