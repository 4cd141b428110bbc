using Core;
using Game.App;
using Newtonsoft.Json;

namespace Game.UiViews.Console;

/// <summary>The names of the most recently loaded games, which are often loaded again.</summary>
public sealed class SavesHistory(ITimeProvider timeProvider)
{
    private const int MaxEntries = 5;

    private readonly StringPrefs _storedHistory = new("Debug.Saves.History", "");

    /// <summary>The most recent one comes first.</summary>
    public IReadOnlyList<string> Names =>
        [.. Read().OrderByDescending(static entry => entry.millisecondsTime).Select(static entry => entry.text)];

    public void Push(string name)
    {
        var otherEntries = Read().Where(entry => entry.text != name).TakeLast(MaxEntries - 1);
        var newEntry = new SaveInfoHistory(name, timeProvider.UtcNowOffset.ToUnixTimeMilliseconds());
        _storedHistory.Value = JsonConvert.SerializeObject(new HistoryHolder([.. otherEntries, newEntry]));
    }

    private List<SaveInfoHistory> Read()
    {
        try
        {
            return JsonConvert.DeserializeObject<HistoryHolder>(_storedHistory.Value)?.values ?? [];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    // The names are part of the JSON that is stored in the preferences.
    private sealed record HistoryHolder(List<SaveInfoHistory> values);

    private sealed record SaveInfoHistory(string text, long millisecondsTime);
}
