namespace Game.Online;

public static class ReportExtensions
{
    /// <summary>Tells the statistics that something has happened.</summary>
    public static void Report(this SignalBus signalBus, string name,
        params ReadOnlySpan<(string Key, object Value)> values) =>
        signalBus.Fire(new SignalAnalyticsCustomSend(name, Analytics.Parameters(values)));
}
