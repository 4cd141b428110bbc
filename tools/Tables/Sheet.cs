using Game.Tables;
using Newtonsoft.Json.Linq;

namespace Tables;

/// <summary>A page of a spreadsheet that was saved as comma-separated text.</summary>
public sealed class Sheet
{
    private readonly string[] _lines;

    public Sheet(string csv)
    {
        _lines = csv.Split(["\r\n", "\r", "\n"], StringSplitOptions.None);
        Columns = Utilities.Split(_lines[0]);
    }

    /// <summary>Column names. Columns without a name contain notes.</summary>
    public IReadOnlyList<string> Columns { get; }

    /// <summary>Returns the page in the format of the table files.</summary>
    /// <param name="idColumn">If the page has this column, rows with an empty cell there are left out.</param>
    public string ToTable(string idColumn)
    {
        var idIndex = Columns.ToList().FindIndex(name => name.Equals(idColumn, StringComparison.OrdinalIgnoreCase));
        var rows = new JArray();
        foreach (var line in _lines.Skip(1).Where(static line => line.Length > 0))
        {
            var cells = Utilities.Split(line);
            if (idIndex >= 0 && cells.ElementAtOrDefault(idIndex) is null or "")
                continue;

            var row = new JObject();
            foreach (var (name, cell) in Columns.Zip(cells).Where(static cell => cell.First.Length > 0))
                row[name] = cell;
            rows.Add(row);
        }

        return new JObject { ["list"] = rows }.ToString();
    }
}
