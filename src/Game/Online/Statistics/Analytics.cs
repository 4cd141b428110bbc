using Newtonsoft.Json;

namespace Game.Online;

/// <summary>The way to analytics for code that has no signal bus at hand.</summary>
public sealed class Analytics
{
    private static IReadOnlyList<IAnalyticWrapper> _wrappers = [];

    public Analytics(IReadOnlyList<IAnalyticWrapper> wrappers) => _wrappers = wrappers;

    /// <summary>The values of an event by their keys.</summary>
    public static IReadOnlyDictionary<string, object> Parameters(params ReadOnlySpan<(string Key, object Value)> values)
    {
        var parameters = new Dictionary<string, object>();
        foreach (var (key, value) in values)
            parameters[key] = value;
        return parameters;
    }

    public static void Event(string key, IReadOnlyDictionary<string, object> parameters)
    {
        foreach (var wrapper in _wrappers)
            wrapper.Event(key, parameters);
    }

    /// <summary>Shows an event in the log without sending it.</summary>
    public static void PrintEvent(string key, IReadOnlyDictionary<string, object> parameters) =>
        Log.Info("<color=#00ff91>[Analytics]</color> <color=#e45eff>"
            + $"{key} -> {JsonConvert.SerializeObject(parameters)}</color>");
}
