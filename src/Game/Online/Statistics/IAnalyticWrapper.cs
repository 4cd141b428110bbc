namespace Game.Online;

/// <summary>Takes analytics events on.</summary>
public interface IAnalyticWrapper
{
    void Event(string key, IReadOnlyDictionary<string, object> parameters);
}
