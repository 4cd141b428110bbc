/*
 * Command line tool that imports spreadsheet pages into the game's table files or exports the
 * tables as JSON. Both commands work on the one gameData loaded at the start, and their result is
 * the exit code of the process. Import chooses the pages, lets an ImportQueue run on the game
 * loop, and then checks the references in the resulting data.
 */
using Content;
using Engine.Loop;
using Engine.Storage;
using Game.Balancing;
using Game.Tables;
using Newtonsoft.Json.Linq;
using Tables;

const string help = """
    import                     imports all pages that are listed in sheets.json
    import PAGE [FILE|URL]     imports one page, from the file or URL if given
    export FOLDER              writes the tables as a remote configuration
    """;

var root = AppContext.BaseDirectory;
while (!File.Exists(Path.Combine(root, "Holmward.slnx")))
{
    root = Path.GetDirectoryName(root)
        ?? throw new DirectoryNotFoundException("Holmward.slnx isn't in any folder above this program");
}

using var loop = new GameLoop(DateTime.UnixEpoch);
var assets = loop.Module<Assets>();
GameContent.AddTo(assets);
var gameData = assets.Get<GameData>(GameData.AssetPath);
return args switch
{
    ["import", .. var names] => await Import(names),
    ["export", var folder] => Export(folder),
    _ => PrintHelp(),
};

async Task<int> Import(string[] names)
{
    var settings = SheetSettings.Read(Path.Combine(root, "tools", "Tables", "sheets.json"));
    var pages = GetLocations(settings, names)
        .Select(static page => (Page: FindPage(page.Name), page.Location)).ToArray();
    // A single unknown page stops the whole import here, before any file is written.
    if (pages.Length == 0 || Array.Exists(pages, static page => page.Page is null))
    {
        Console.WriteLine("This page is missing in sheets.json, or the game doesn't have it. Pages of the game:");
        Console.WriteLine(string.Join(' ', BalancePages.Shipped.Select(static page => page.Name)));
        return 1;
    }

    var queue = new ImportQueue(loop, gameData, settings, Path.Combine(root, "src", "Content", "Tables"));
    var import = queue.Run(pages!);
    // The queue downloads through the loop's Http module, so the loop has to be advanced until the
    // task ends. A failed task also counts as completed; its exception is thrown by the await
    // below.
    while (!import.IsCompleted)
        loop.RunVirtual(1);

    // The check also runs after a failed import, on the data as it is by then. Its errors affect
    // the exit code but don't undo files that are already written.
    var errors = new TableErrors();
    ReferenceCheck.Run(gameData, new KnownNames(gameData, assets), errors);
    foreach (var error in errors.All)
        Console.WriteLine(error);
    return await import && errors.All.All(static error => error.IsHarmless) ? 0 : 1;
}

// Returns the given page, or all pages in the settings.
static (string Name, string Location)[] GetLocations(SheetSettings settings, string[] names)
{
    // With a location given, sheets.json isn't searched for the page. An existing file gets its
    // full path here, relative to the working directory, because Resolve would look for a relative
    // path in the settings folder.
    if (names is [var name, var location, ..])
        return [(name, File.Exists(location) ? Path.GetFullPath(location) : location)];

    // An unknown name gives an empty array, which Import reports.
    return [.. settings.Pages.Where(page => names.Length == 0 || page.Key == names[0])
        .Select(static page => (page.Key, page.Value))];
}

static RowsPage? FindPage(string name) => BalancePages.Shipped.OfType<RowsPage>().FirstOrDefault(page => page.Name == name);

int Export(string folder)
{
    Directory.CreateDirectory(folder);
    var config = new JObject();
    foreach (var page in BalancePages.Remote)
    {
        var text = page.GetExportData(gameData);
        File.WriteAllText(Path.Combine(folder, $"{page.Key}.json"), text);
        // The table is stored as a string value, not as nested JSON, so a reader of
        // game_settings.json has to parse each entry again.
        config[page.Key] = text;
    }

    File.WriteAllText(Path.Combine(folder, "game_settings.json"), config.ToString());
    Console.WriteLine($"{config.Count} tables written to {Path.GetFullPath(folder)}");
    return 0;
}

// Returns 1, so that a mistyped command counts as a failure for calling scripts.
int PrintHelp()
{
    Console.WriteLine(help);
    return 1;
}
