/*
 * Collects rows under fixed headers and prints them in aligned columns. Push brings each row to
 * the number of headers, and Print first measures the widths over all rows, then writes headers,
 * separator and rows.
 */
using System.Text;

namespace Utils;

/// <summary>Formats a table as plain text, for logs.</summary>
public sealed class TablePrinter(params string[] headers)
{
    private readonly List<string[]> _rows = [];

    /// <summary>Adds a row. Values without a header are ignored.</summary>
    public void Push(params string[] values)
    {
        // Cells without a value stay null, which GetWidth counts as 0 and Align turns into spaces.
        var row = new string[headers.Length];
        values.AsSpan(0, Math.Min(values.Length, row.Length)).CopyTo(row);
        _rows.Add(row);
    }

    public string Print()
    {
        var text = new StringBuilder();
        var widths = headers.Select((header, column) => GetWidth(column, header)).ToArray();
        AppendRow(headers);
        // The 2 extra dashes stand for the spaces around a cell: a column of width 3 gets 5
        // dashes, which puts each + below a | of the header.
        text.Append('|').AppendJoin('+', widths.Select(static width => new string('-', width + 2))).Append('\n');
        foreach (var row in _rows)
            AppendRow(row);
        return text.ToString();

        void AppendRow(string[] cells)
        {
            text.Append("| ");
            for (var column = 0; column < cells.Length; column++)
                text.Append(Align(cells[column], widths[column])).Append(" | ");
            text.Append('\n');
        }
    }

    private int GetWidth(int column, string header) =>
        _rows.Select(row => row[column]?.Length ?? 0).Append(header.Length).Max();

    public static string Align(string? text, int width) => (text ?? "").PadRight(width);
}
