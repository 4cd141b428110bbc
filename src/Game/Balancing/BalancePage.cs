using Game.Tables;

namespace Game.Balancing;

/// <summary>
/// A text with data for a balance table, from a file of the game, from the remote configuration, or from either.
/// </summary>
/// <param name="key">Name of the member in the remote configuration, or empty if it isn't part of that.</param>
/// <param name="name">Name of the file. Also used in messages.</param>
public abstract class BalancePage(string key, string name)
{
    public string Key => key;

    public string Name => name;

    /// <summary>Whether the game has a file with this page. Otherwise its data is generated from other pages.</summary>
    public bool IsShipped { get; init; } = true;

    /// <summary>Reads and checks the text without changing the game data.</summary>
    /// <returns>An action that applies the data. Null if the text can't be read.</returns>
    public abstract Action? Read(GameData gameData, string text, TableErrors errors);

    /// <summary>Returns the page as text for a remote configuration.</summary>
    public abstract string GetExportData(GameData gameData);
}

/// <summary>A page that is a list of rows, with access to them without knowing their type.</summary>
public abstract class RowsPage(string key, string name) : BalancePage(key, name)
{
    public abstract Type RowType { get; }

    public abstract IReadOnlyList<object> GetRows(GameData gameData);

    /// <summary>Returns the content of the page's file.</summary>
    public abstract string ToFile(GameData gameData);
}

public sealed class RowsPage<TRow>(string key, string name, Func<GameData, IReadOnlyList<TRow>> getRows,
    Action<GameData, IReadOnlyList<TRow>> setRows) : RowsPage(key, name) where TRow : class
{
    public override Type RowType => typeof(TRow);

    public override IReadOnlyList<object> GetRows(GameData gameData) => getRows(gameData);

    public override Action? Read(GameData gameData, string text, TableErrors errors)
    {
        var rows = TableJson.DeserializeList<TRow>(text, Name, errors);
        return rows is null ? null : () => setRows(gameData, rows);
    }

    public override string GetExportData(GameData gameData) => TableWriter.ToCompactText(getRows(gameData));

    public override string ToFile(GameData gameData) => TableWriter.ToReadableText(getRows(gameData));
}
