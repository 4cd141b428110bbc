using Engine.Loop;
using Engine.Net;
using Game.Balancing;
using Game.Tables;

namespace Tables;

/// <summary>Downloads spreadsheet pages one after the other, and writes the table files that the game ships.</summary>
/// <param name="target">Folder of the table files.</param>
public sealed class ImportQueue(GameLoop loop, GameData gameData, SheetSettings settings, string target)
{
    private const double TimeoutSeconds = 30;

    private bool _hasErrors;

    /// <summary>Receives the progress and all errors, line by line.</summary>
    public Action<string> Output { get; init; } = Console.WriteLine;

    /// <summary>Fraction of the pages that are done, from 0 to 1.</summary>
    public float Progress { get; private set; }

    /// <summary>Stops at the first page that can't be fetched or read. This file and all later ones stay unchanged.</summary>
    /// <returns>False if there was any error, even if the rest of the page was imported.</returns>
    public async Task<bool> Run(IEnumerable<(RowsPage Page, string Location)> pages)
    {
        var queue = pages.ToArray();
        foreach (var (index, (page, location)) in queue.Index())
        {
            Progress = (float)index / queue.Length;
            var source = settings.Resolve(location);
            Output($"{Progress:P0} {page.Name}: {source}");
            var (csv, error) = await Fetch(source);
            if (csv is null)
            {
                Output($"{page.Name}: {error}");
                return false;
            }

            if (!PopulateList(page, new Sheet(csv)))
                return false;
        }

        Progress = 1;
        return !_hasErrors;
    }

    private bool PopulateList(RowsPage page, Sheet sheet)
    {
        var errors = new TableErrors();
        var columns = RowType.Of(page.RowType).Columns;
        var missingColumns = columns.Where(column => !sheet.Columns.Contains(column.Name)).ToArray();

        // If a link has expired, services send a web page instead of the table.
        if (missingColumns.Length * 2 >= columns.Count)
            errors.Add(page.Name, 0, "", $"{missingColumns.Length} of {columns.Count} columns are missing");
        foreach (var column in missingColumns)
            errors.Add(page.Name, 0, column.Name, "this column isn't on the page; it stays empty", isHarmless: true);

        var idColumn = page.RowType == typeof(ConfigScheme) ? nameof(ConfigScheme.Key) : "id";
        var apply = page.Read(gameData, sheet.ToTable(idColumn), errors);
        foreach (var error in errors.All)
            Output($"{error}");

        // Errors in single rows are left to the user. Without keys or any rows, this is a different page.
        if (apply is null || errors.All.Any(static error => error is { Row: 0, IsHarmless: false }))
        {
            Output($"{page.Name}: the source isn't a table of this kind; the file isn't changed");
            return false;
        }

        _hasErrors |= errors.All.Any(static error => !error.IsHarmless);
        apply();
        File.WriteAllText(Path.Combine(target, $"{page.Name}.json"), page.ToFile(gameData));
        return true;
    }

    private async Task<(string? Csv, string Error)> Fetch(string source)
    {
        if (!source.StartsWith("http", StringComparison.Ordinal))
            return File.Exists(source) ? (File.ReadAllText(source), "") : (null, "file not found");

        var response = await loop.Module<Http>().Get(source, TimeoutSeconds);
        if (response.IsOk)
            return (response.Text, "");

        return (null, response.Error.Length > 0 ? response.Error : $"HTTP status {response.Status}");
    }
}
