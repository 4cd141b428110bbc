/*
 * Packs a name and its parameters into a signal, which AnalyticsController handles like an event
 * from Analytics.
 */
namespace Game.Online;

public static class ReportExtensions
{
    /// <summary>Sends an analytics event.</summary>
    public static void Report(this SignalBus signalBus, string name,
        params ReadOnlySpan<(string Key, object Value)> values) =>
        signalBus.Fire(new SignalAnalyticsCustomSend(name, Analytics.Parameters(values)));
}
