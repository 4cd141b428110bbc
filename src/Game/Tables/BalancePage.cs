namespace Game.Tables;

/// <summary>A text that fills a table: a file that is shipped, a member of a remote configuration, or both.</summary>
/// <param name="key">The member of the remote configuration; empty if it has none.</param>
/// <param name="name">The name of the file, and of the page in messages.</param>
public abstract class BalancePage(string key, string name)
{
    public string Key => key;

    public string Name => name;

    /// <summary>False for a form that people don't write: the game makes it from other pages.</summary>
    public bool IsShipped { get; init; } = true;

    /// <summary>Reads and checks the whole text and changes nothing yet.</summary>
    /// <returns>The step that puts it in place; null if the text is no such page.</returns>
    public abstract Action? Read(GameData gameData, string text, TableFaults faults);

    /// <summary>The page as a remote configuration brings it.</summary>
    public abstract string Export(GameData gameData);
}

/// <summary>A page of rows, which can be looked at without knowing what they are.</summary>
public abstract class RowsPage(string key, string name) : BalancePage(key, name)
{
    public abstract Type RowType { get; }

    public abstract IReadOnlyList<object> GetRows(GameData gameData);

    /// <summary>The file in which the page is shipped.</summary>
    public abstract string ToFile(GameData gameData);
}

public sealed class RowsPage<TRow>(string key, string name, Func<GameData, IReadOnlyList<TRow>> get,
    Action<GameData, IReadOnlyList<TRow>> put) : RowsPage(key, name) where TRow : class
{
    public override Type RowType => typeof(TRow);

    public override IReadOnlyList<object> GetRows(GameData gameData) => get(gameData);

    public override Action? Read(GameData gameData, string text, TableFaults faults) =>
        TableJson.ReadRows<TRow>(text, Name, faults) is { } rows ? () => put(gameData, rows) : null;

    public override string Export(GameData gameData) => TableWriter.Compact(get(gameData));

    public override string ToFile(GameData gameData) => TableWriter.ForPeople(get(gameData));
}
