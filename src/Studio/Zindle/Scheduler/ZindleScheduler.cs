namespace Zindle.Scheduler;

/// <summary>
/// Schedules tasks in game time: for every frame, for the next one, after a delay or at intervals. They continue when
/// another scene is loaded, so the caller must dispose the result when it is disabled or destroyed.
/// </summary>
public static class ZindleScheduler
{
    private static readonly EveryUpdateTaskHandler LateUpdateTaskHandler = new();
    private static readonly EveryUpdateTaskHandler EveryUpdateTaskHandler = new();
    private static readonly NextUpdateTaskHandler NextUpdateTaskHandler = new();
    private static readonly TimerTaskHandler TimerTaskHandler = new();
    private static readonly TimerIntervalTaskHandler TimerIntervalTaskHandler = new();

    public static TaskDisposable EveryUpdate(OnEveryUpdate onUpdate) => WithRuntime(EveryUpdateTaskHandler).AddTask(onUpdate);

    /// <summary>Runs in the late phase of every frame, in which clips are updated.</summary>
    public static TaskDisposable LateUpdate(OnEveryUpdate onUpdate) => WithRuntime(LateUpdateTaskHandler).AddTask(onUpdate);

    /// <summary>Runs once, in the next frame or, if scheduled by a task for every frame, later in the same one.</summary>
    public static TaskDisposable NextUpdate(Action onUpdate) => WithRuntime(NextUpdateTaskHandler).AddTask(onUpdate);

    public static TaskDisposable Timer(float seconds, Action onElapsed) =>
        WithRuntime(TimerTaskHandler).AddTask(seconds, onElapsed);

    /// <summary>Runs at most once in a frame. Each interval starts with the previous call.</summary>
    public static TaskDisposable TimerInterval(float seconds, Action onElapsed) =>
        WithRuntime(TimerIntervalTaskHandler).AddTask(seconds, onElapsed);

    public static void Clear()
    {
        EveryUpdateTaskHandler.Clear();
        NextUpdateTaskHandler.Clear();
        TimerTaskHandler.Clear();
        TimerIntervalTaskHandler.Clear();
        LateUpdateTaskHandler.Clear();
    }

    internal static void OnUpdate(float deltaTime)
    {
        EveryUpdateTaskHandler.Process(deltaTime);
        NextUpdateTaskHandler.Process(deltaTime);
        TimerTaskHandler.Process(deltaTime);
        TimerIntervalTaskHandler.Process(deltaTime);
    }

    internal static void OnLateUpdate(float deltaTime) => LateUpdateTaskHandler.Process(deltaTime);

    /// <summary>Returns the handler after making sure that it is updated in every frame.</summary>
    private static T WithRuntime<T>(T handler)
    {
        _ = ZindleSchedulerRuntime.Instance;
        return handler;
    }
}
