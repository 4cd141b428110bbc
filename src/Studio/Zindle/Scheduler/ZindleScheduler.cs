using Engine.Logging;
using Engine.Loop;

namespace Zindle.Scheduler;

/// <summary>
/// Calls after a time, or in every frame. They survive the loading of scenes: whoever schedules one disposes its handle
/// when it is switched off or destroyed.
/// </summary>
public sealed class ZindleScheduler : LoopModule
{
    private readonly List<LateCall> _lateCalls = [];

    /// <param name="isUnscaled">It comes while game time is held, too.</param>
    public static IDisposable Timer(float seconds, Action onElapsed, bool isUnscaled = false) => isUnscaled
        ? GameLoop.Current.Timers.AfterUnscaled(seconds, onElapsed)
        : GameLoop.Current.Timers.After(seconds, onElapsed);

    /// <summary>In the late part of every frame, where clips advance.</summary>
    public static IDisposable LateUpdate(Action onUpdate)
    {
        var call = new LateCall(onUpdate);
        GameLoop.Current.Module<ZindleScheduler>()._lateCalls.Add(call);
        return call;
    }

    protected override void OnAttached() => Loop.On(LoopPhase.Clips, () =>
    {
        // What is scheduled meanwhile begins in the next frame.
        for (int i = 0, count = _lateCalls.Count; i < count; i++)
            _lateCalls[i].Run();
        _lateCalls.RemoveAll(static call => call.IsOver);
    });

    private sealed class LateCall(Action onUpdate) : IDisposable
    {
        public bool IsOver { get; private set; }

        public void Dispose() => IsOver = true;

        public void Run()
        {
            if (IsOver)
                return;
            try
            {
                onUpdate();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, this);
            }
        }
    }
}
