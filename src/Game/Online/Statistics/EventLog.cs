using Engine.Net;
using Game.App;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Online;

/// <summary>
/// Sends analytics events in batches to the address in the settings. Without one, they are only written to the log. If
/// sending fails, events are kept for the next attempt, up to a maximum number.
/// </summary>
public sealed class EventLog(ServiceSettings serviceSettings, GameLoop loop) : IDisposable
{
    private const int MaxWaiting = 500;
    private const float SecondsBetweenBatches = 15;

    /// <summary>Short, so that a slow server doesn't delay closing the game.</summary>
    private const double ExitTimeoutSeconds = 1;

    private static readonly JsonSerializerSettings Format = new()
    {
        NullValueHandling = NullValueHandling.Ignore,
        Converters = { new StringEnumConverter() },
    };

    private readonly Preferences _preferences = loop.Module<Preferences>();
    private readonly List<TrackedEvent> _waitingEvents = [];
    private bool _isScheduled;

    /// <summary>Number of events at the start of the list for which a request is running.</summary>
    private int _sendingCount;

    /// <summary>Whether data is sent that the player may refuse.</summary>
    public bool CanBeRefused =>
        (serviceSettings.Analytics.Length > 0 || serviceSettings.Errors.Length > 0) && !IsRefused(_preferences);

    private bool IsEnabled => serviceSettings.Analytics.Length > 0 && !IsRefused(_preferences);

    public static bool IsRefused(Preferences preferences) => preferences.GetInt(PrefsKeys.AnalyticsRefused) != 0;

    /// <summary>Stops sending data permanently and drops the events that are still waiting.</summary>
    public void Refuse()
    {
        _preferences.Set(PrefsKeys.AnalyticsRefused, 1);
        _waitingEvents.Clear();
    }

    public void Add(TrackedEvent trackedEvent)
    {
        if (Log.Minimum <= LogLevel.Info)
            Log.Info(JsonConvert.SerializeObject(trackedEvent, Format));

        if (!IsEnabled || _waitingEvents.Count >= MaxWaiting)
            return;

        _waitingEvents.Add(trackedEvent);
        ScheduleSend();
    }

    /// <summary>Sends the events that are still waiting. Many are only created when the game is closed.</summary>
    public void Dispose()
    {
        if (!IsEnabled || _waitingEvents.Count <= _sendingCount)
            return;

        var http = loop.Module<Http>();
        var events = JsonConvert.SerializeObject(_waitingEvents.Skip(_sendingCount), Format);
        Background.WaitFor(Task.Run(() => http.Post(serviceSettings.Analytics, events, ExitTimeoutSeconds)));
    }

    private void ScheduleSend()
    {
        if (_isScheduled)
            return;

        _isScheduled = true;
        loop.Timers.AfterUnscaled(SecondsBetweenBatches, () => Background.Watch(nameof(EventLog), Send()));
    }

    private async Task Send()
    {
        var count = _waitingEvents.Count;
        if (count == 0)
        {
            _isScheduled = false;
            return;
        }

        _sendingCount = count;
        var events = JsonConvert.SerializeObject(_waitingEvents, Format);
        var answer = await loop.Module<Http>().Post(serviceSettings.Analytics, events);
        _sendingCount = 0;

        // Events that the server rejects are dropped too, since it would reject them again.
        if (answer.IsOk || answer.Status is >= 400 and < 500)
            _waitingEvents.RemoveRange(0, Math.Min(count, _waitingEvents.Count));

        _isScheduled = false;
        if (_waitingEvents.Count > 0)
            ScheduleSend();
    }
}
