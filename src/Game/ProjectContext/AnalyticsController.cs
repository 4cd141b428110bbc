using Engine.Composition;
using Engine.Logging;
using Game.Signals;
using Newtonsoft.Json;

namespace ProjectContext;

/// <summary>The end of the way for analytics events. Nobody collects them on a desktop: they only show in the log.</summary>
public sealed class AnalyticsController(SignalBus signalBus) : IInitialize
{
    public void Initialize() => signalBus.Subscribe<SignalAnalyticsCustomSend>(Write);

    private static void Write(SignalAnalyticsCustomSend analyticsEvent)
    {
        if (Log.Minimum <= LogLevel.Info)
            Log.Info($"[Analytics] {analyticsEvent.EventName} -> {JsonConvert.SerializeObject(analyticsEvent.EventData)}");
    }
}
