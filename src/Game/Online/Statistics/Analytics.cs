/*
 * Passes events from static callers to the wrappers of the most recently constructed instance.
 * Until one is constructed, the list is empty and events vanish without an error.
 */
using Newtonsoft.Json;

namespace Game.Online;

/// <summary>Static access to analytics, for code that has no signal bus.</summary>
public sealed class Analytics
{
    private static IReadOnlyList<IAnalyticWrapper> _wrappers = [];

    public Analytics(IReadOnlyList<IAnalyticWrapper> wrappers) => _wrappers = wrappers;

    public static IReadOnlyDictionary<string, object> Parameters(params ReadOnlySpan<(string Key, object Value)> values)
    {
        var parameters = new Dictionary<string, object>();
        // A key that is given twice keeps its last value instead of throwing.
        foreach (var (key, value) in values)
            parameters[key] = value;
        return parameters;
    }

    public static void Event(string key, IReadOnlyDictionary<string, object> parameters)
    {
        // Wrappers run in list order, and an exception from one keeps the event from those after
        // it.
        foreach (var wrapper in _wrappers)
            wrapper.Event(key, parameters);
    }

    /// <summary>Writes an event to the log without sending it.</summary>
    public static void PrintEvent(string key, IReadOnlyDictionary<string, object> parameters) =>
        Log.Info("<color=#00ff91>[Analytics]</color> <color=#e45eff>"
            + $"{key} -> {JsonConvert.SerializeObject(parameters)}</color>");
}
