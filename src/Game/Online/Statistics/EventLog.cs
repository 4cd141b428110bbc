using Engine.Net;
using Game.Saves;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Online;

/// <summary>
/// Sends analytics events some at a time to the address of the settings; without one they are only written to the log.
/// What can't be sent is tried again, up to a limit: statistics never grow into a burden.
/// </summary>
public sealed class EventLog(ServiceSettings settings, GameLoop loop) : IDisposable
{
    private const int MostWaiting = 500;
    private const float SecondsBetween = 15;

    /// <summary>Whoever has left the game doesn't wait longer for a server.</summary>
    private const double PatienceAtEnd = 1;

    private static readonly JsonSerializerSettings Format = new()
    {
        NullValueHandling = NullValueHandling.Ignore,
        Converters = { new StringEnumConverter() },
    };

    private readonly Preferences _preferences = loop.Module<Preferences>();
    private readonly List<TrackedEvent> _waiting = [];
    private bool _isPlanned;
    private int _onWay;

    /// <summary>Something is sent that the player may refuse.</summary>
    public bool CanBeRefused => (settings.Analytics.Length > 0 || settings.Errors.Length > 0) && !IsRefused(_preferences);

    private bool IsSending => settings.Analytics.Length > 0 && !IsRefused(_preferences);

    public static bool IsRefused(Preferences preferences) => preferences.GetInt(PrefsKeys.AnalyticsRefused) != 0;

    /// <summary>For good. What waits to be sent is forgotten too.</summary>
    public void Refuse()
    {
        _preferences.Set(PrefsKeys.AnalyticsRefused, 1);
        _waiting.Clear();
    }

    public void Add(TrackedEvent tracked)
    {
        if (Log.Minimum <= LogLevel.Info)
            Log.Info(JsonConvert.SerializeObject(tracked, Format));
        if (!IsSending || _waiting.Count >= MostWaiting)
            return;
        _waiting.Add(tracked);
        Plan();
    }

    /// <summary>Much is only told when the game is left.</summary>
    public void Dispose()
    {
        if (!IsSending || _waiting.Count <= _onWay)
            return;
        var (http, events) = (loop.Module<Http>(), JsonConvert.SerializeObject(_waiting.Skip(_onWay), Format));
        Background.Finish(Task.Run(() => http.Post(settings.Analytics, events, PatienceAtEnd)));
    }

    private void Plan()
    {
        if (_isPlanned)
            return;
        _isPlanned = true;
        loop.Timers.AfterUnscaled(SecondsBetween, () => Background.Watch(nameof(EventLog), Send()));
    }

    private async Task Send()
    {
        var count = _waiting.Count;
        if (count == 0)
        {
            _isPlanned = false;
            return;
        }

        _onWay = count;
        var answer = await loop.Module<Http>().Post(settings.Analytics, JsonConvert.SerializeObject(_waiting, Format));
        _onWay = 0;
        // What the server refuses for good would only come back for ever.
        if (answer.IsOk || answer.Status is >= 400 and < 500)
            _waiting.RemoveRange(0, Math.Min(count, _waiting.Count));
        _isPlanned = false;
        if (_waiting.Count > 0)
            Plan();
    }
}
