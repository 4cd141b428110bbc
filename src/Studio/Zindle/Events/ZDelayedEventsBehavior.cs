using Zindle.Scheduler;
using Zindle.Vfx;

namespace Zindle.Events;

/// <summary>Calls named events after a delay.</summary>
public sealed class ZDelayedEventsBehavior : SceneComponent
{
    /// <summary>The event that was invoked last, even if its delay is over. Unused with parallel events.</summary>
    private Event? _activeEvent;

    /// <summary>
    /// Whether invoking the same event again restarts its delay. Otherwise it is ignored until another event is invoked, even
    /// if the delay is over. Only used without <see cref="AllowParallelEvents"/>.
    /// </summary>
    public bool ResetTimer { get; init; } = true;

    /// <summary>Whether several events can wait at the same time. Otherwise invoking one cancels the other.</summary>
    public bool AllowParallelEvents { get; init; }

    public Event[] Events { get; init; } = [];

    public void Invoke(string eventName)
    {
        if (!AllowParallelEvents && _activeEvent is not null)
        {
            if (_activeEvent.EventName == eventName && !ResetTimer)
                return;

            _activeEvent.Stop();
        }

        var invokedEvent = Array.Find(Events, candidate => candidate.EventName == eventName);
        if (invokedEvent is null)
        {
            Log.Error($"No event '{eventName}' on {Object.GetScenePath()}", Object);
            return;
        }

        invokedEvent.Invoke();
        if (!AllowParallelEvents)
            _activeEvent = invokedEvent;
    }

    protected override void OnDisabled()
    {
        foreach (var pending in Events)
            pending.Stop();
    }

    /// <param name="delay">In seconds.</param>
    public sealed class Event(string eventName, float delay, Action onEvent)
    {
        private TaskDisposable _timerDisposable = TaskDisposable.Empty;

        public string EventName { get; } = eventName;

        internal void Invoke() => _timerDisposable = ZindleScheduler.Timer(delay, onEvent);

        internal void Stop() => _timerDisposable.Dispose();
    }
}
