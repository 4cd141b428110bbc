using Core;
using Game.World;
using Newtonsoft.Json;

namespace Game.UiViews.Console;

/// <summary>The games that were loaded last: whoever tries something out loads the same one again and again.</summary>
public sealed class SavesHistory(ITimeProvider timeProvider)
{
    private const int Size = 5;

    private readonly StringPrefs _stored = new("Debug.Saves.History", "");

    /// <summary>The last one first.</summary>
    public IReadOnlyList<string> Names =>
        [.. Read().OrderByDescending(static entry => entry.millisecondsTime).Select(static entry => entry.text)];

    public void Push(string name)
    {
        var values = Read().Where(entry => entry.text != name).TakeLast(Size - 1)
            .Append(new SaveInfoHistory(name, timeProvider.UtcNowOffset.ToUnixTimeMilliseconds()));
        _stored.Value = JsonConvert.SerializeObject(new HistoryHolder([.. values]));
    }

    private List<SaveInfoHistory> Read()
    {
        try
        {
            return JsonConvert.DeserializeObject<HistoryHolder>(_stored.Value)?.values ?? [];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    // The names are those in the stored text.
    private sealed record HistoryHolder(List<SaveInfoHistory> values);

    private sealed record SaveInfoHistory(string text, long millisecondsTime);
}
