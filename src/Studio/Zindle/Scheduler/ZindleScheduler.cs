namespace Zindle.Scheduler;

/// <summary>
/// Calls in every frame, in the next one, after a time or again and again, all in game time. They survive the loading
/// of scenes: whoever schedules one disposes its handle when it is switched off or destroyed.
/// </summary>
public static class ZindleScheduler
{
    private static readonly EveryUpdateTaskHandler LateUpdateTaskHandler = new();
    private static readonly EveryUpdateTaskHandler EveryUpdateTaskHandler = new();
    private static readonly NextUpdateTaskHandler NextUpdateTaskHandler = new();
    private static readonly TimerTaskHandler TimerTaskHandler = new();
    private static readonly TimerIntervalTaskHandler TimerIntervalTaskHandler = new();

    public static TaskDisposable EveryUpdate(OnEveryUpdate onUpdate) => Ready(EveryUpdateTaskHandler).AddTask(onUpdate);

    /// <summary>In the late part of every frame, where clips advance.</summary>
    public static TaskDisposable LateUpdate(OnEveryUpdate onUpdate) => Ready(LateUpdateTaskHandler).AddTask(onUpdate);

    public static TaskDisposable NextUpdate(Action onUpdate) => Ready(NextUpdateTaskHandler).AddTask(onUpdate);

    public static TaskDisposable Timer(float seconds, Action onElapsed) =>
        Ready(TimerTaskHandler).AddTask(seconds, onElapsed);

    /// <summary>At most once a frame, and counted anew from each call.</summary>
    public static TaskDisposable TimerInterval(float seconds, Action onElapsed) =>
        Ready(TimerIntervalTaskHandler).AddTask(seconds, onElapsed);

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

    private static T Ready<T>(T handler)
    {
        _ = ZindleSchedulerRuntime.Instance;
        return handler;
    }
}
