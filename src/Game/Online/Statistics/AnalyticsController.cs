using Game.Tables;
using Game.World;
using R3;

namespace Game.Online;

/// <summary>
/// Hands the game's events to the publisher's services. What happens before those are ready waits for them. An event that
/// lacks something is dropped: no statistics are worth a broken game.
/// </summary>
public sealed class AnalyticsController(SignalBus signalBus, GameData gameData, IQuorvoKit quorvoKit,
    ISceneController sceneController, IRemoteConfigController remoteConfigController)
    : IAnalyticWrapper, IInitialize
{
    private readonly AnalyticsRoutes _routes = new(gameData, sceneController);
    private readonly List<SignalAnalyticsCustomSend> _signalAnalyticsCustomSend = [];

    public void Initialize()
    {
        signalBus.Subscribe<SignalAnalyticsCustomSend>(SendCustomEvent);
        remoteConfigController.OnInitialized.Subscribe(_ => RemoteConfigControllerInitialized());
    }

    public void Event(string key, IReadOnlyDictionary<string, object> parameters)
    {
        if (!gameData.useQuorvoKit)
            return;
        if (!quorvoKit.IsInitialized)
        {
            _signalAnalyticsCustomSend.Add(new SignalAnalyticsCustomSend(key, parameters));
            return;
        }

        try
        {
            foreach (var tracked in _routes.Find(key, parameters))
                quorvoKit.Track(tracked);
        }
        catch (Exception exception) when (exception is KeyNotFoundException or InvalidCastException or NullReferenceException)
        {
            Log.Error($"'{key}' is dropped: {exception.Message}");
        }
    }

    private void SendCustomEvent(SignalAnalyticsCustomSend eventData) => Event(eventData.EventName, eventData.EventData);

    private void RemoteConfigControllerInitialized()
    {
        SignalAnalyticsCustomSend[] waiting = [.. _signalAnalyticsCustomSend];
        _signalAnalyticsCustomSend.Clear();
        foreach (var eventData in waiting)
            SendCustomEvent(eventData);
    }
}
