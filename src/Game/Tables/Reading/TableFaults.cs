namespace Game.Tables;

/// <param name="Row">From 1; 0 for a fault of the whole table.</param>
/// <param name="IsHarmless">The table is as good as it would be without it.</param>
public sealed record TableFault(string Table, int Row, string Column, string Text, bool IsHarmless = false)
{
    public override string ToString()
    {
        var place = (Row, Column) switch
        {
            (0, "") => "",
            (0, _) => $"column {Column}: ",
            (_, "") => $"row {Row}: ",
            _ => $"row {Row}, column {Column}: ",
        };
        return $"[{Table}] {place}{Text}";
    }
}

/// <summary>What is wrong with tables, each with its place.</summary>
public sealed class TableFaults
{
    // A wrong page has thousands of them, and they all say the same.
    private const int MostInLog = 50;

    private readonly List<TableFault> _all = [];

    public IReadOnlyList<TableFault> All => _all;

    public void Add(string table, int row, string column, string text, bool isHarmless = false) =>
        _all.Add(new(table, row, column, text, isHarmless));

    public void WriteToLog()
    {
        foreach (var fault in _all.Take(MostInLog))
            Log.Warning(fault.ToString());
        if (_all.Count > MostInLog)
            Log.Warning($"and {_all.Count - MostInLog} more");
    }
}
