/*
 * Lets Analytics hand events to AnalyticsController without knowing that class.
 */
namespace Game.Online;

/// <summary>Receives analytics events.</summary>
public interface IAnalyticWrapper
{
    void Event(string key, IReadOnlyDictionary<string, object> parameters);
}
