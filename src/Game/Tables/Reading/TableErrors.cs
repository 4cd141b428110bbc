namespace Game.Tables;

/// <param name="Row">Number of the row, starting at 1. 0 for errors that concern the whole table.</param>
/// <param name="Column">Name of the column, or the id of what the error is about if it concerns no single row.</param>
/// <param name="IsHarmless">Whether the table can be used in spite of the error.</param>
public sealed record TableError(string Table, int Row, string Column, string Text, bool IsHarmless = false)
{
    public override string ToString()
    {
        var position = (Row, Column) switch
        {
            (0, "") => "",
            (0, _) => $"{Column}: ",
            (_, "") => $"row {Row}: ",
            _ => $"row {Row}, column {Column}: ",
        };
        return $"[{Table}] {position}{Text}";
    }
}

/// <summary>Collects the errors in tables.</summary>
public sealed class TableErrors
{
    // A wrong page can have thousands of errors, which are all similar.
    private const int MaxInLog = 50;

    private readonly List<TableError> _all = [];

    public IReadOnlyList<TableError> All => _all;

    public void Add(string table, int row, string column, string text, bool isHarmless = false) =>
        _all.Add(new(table, row, column, text, isHarmless));

    public void WriteToLog()
    {
        foreach (var error in _all.Take(MaxInLog))
            Log.Warning(error.ToString());
        if (_all.Count > MaxInLog)
            Log.Warning($"{_all.Count - MaxInLog} more errors in tables aren't listed");
    }
}
