using Game.App;
using Game.Tables;
using R3;

namespace Game.Online;

/// <summary>
/// Forwards analytics events to the publisher's services. Events that occur before these are ready are sent later. Events
/// with missing or wrong parameters are logged and dropped, so that they can't interrupt the game.
/// </summary>
public sealed class AnalyticsController(
    SignalBus signalBus,
    GameData gameData,
    IQuorvoKit quorvoKit,
    ISceneController sceneController,
    IRemoteConfigController remoteConfigController)
    : IAnalyticWrapper, IInitialize
{
    private readonly AnalyticsRoutes _routes = new(gameData, sceneController);
    private readonly List<SignalAnalyticsCustomSend> _waitingEvents = [];

    public void Initialize()
    {
        signalBus.Subscribe<SignalAnalyticsCustomSend>(SendCustomEvent);
        remoteConfigController.OnInitialized.Subscribe(_ => SendWaitingEvents());
    }

    public void Event(string key, IReadOnlyDictionary<string, object> parameters)
    {
        if (!gameData.useQuorvoKit)
            return;

        if (!quorvoKit.IsInitialized)
        {
            _waitingEvents.Add(new SignalAnalyticsCustomSend(key, parameters));
            return;
        }

        try
        {
            foreach (var trackedEvent in _routes.Convert(key, parameters))
                quorvoKit.Track(trackedEvent);
        }
        catch (Exception exception) when (exception is KeyNotFoundException or InvalidCastException or NullReferenceException)
        {
            Log.Error($"the event '{key}' isn't sent: {exception.Message}");
        }
    }

    private void SendCustomEvent(SignalAnalyticsCustomSend eventData) => Event(eventData.EventName, eventData.EventData);

    private void SendWaitingEvents()
    {
        SignalAnalyticsCustomSend[] waitingEvents = [.. _waitingEvents];
        _waitingEvents.Clear();
        foreach (var eventData in waitingEvents)
            SendCustomEvent(eventData);
    }
}
