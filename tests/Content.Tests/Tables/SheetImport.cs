using Game.Balancing;
using Game.Tables;
using Tables;

namespace Content.Tests.Tables;

public sealed class SheetImport : IDisposable
{
    /// <summary>
    /// Holds one case per oddity: a number in quotes, a column without a name, and a word where a
    /// number belongs.
    /// </summary>
    private const string Levels = "Level,XPLevels,,CurrencyID,Amount\r\n2,\"40\",a note,RegularCoins,80\r\n3,70,,Gem,many\r\n";

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly string _folder = Directory.CreateTempSubdirectory("tables-").FullName;
    private readonly List<string> _output = [];

    /// <summary>
    /// The folder goes with all that was written to it, so nothing is left for the next case.
    /// </summary>
    public void Dispose()
    {
        _loop.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Pages_come_from_a_service_or_a_file_and_become_the_games_own()
    {
        // The place doc/7 is expected to turn into this path, with doc as the document and 7 as
        // the gid. Other requests get a 404.
        using var service = new LoopbackServer(static request =>
            request.Path.StartsWith("/spreadsheets/d/doc/export?format=csv&id=doc&gid=7") ? (200, Levels) : (404, ""));
        // The quoted 1,5 is one cell with a decimal comma and has to arrive as 1.5.
        File.WriteAllText(Path.Combine(_folder, "houses.csv"), "BuildingID,Lv,PurchaseMult\nBuildingHouse1,1,\"1,5\"");
        // The row without a key is a remark and must not reach the JSON.
        File.WriteAllText(Path.Combine(_folder, "ads.csv"), "Key,Value\n,a note\nad_event_delay_time,120");
        Assert.True(Import(service.Address, ("HousesData", "houses.csv"), ("AdsData", "ads.csv")));
        Assert.DoesNotContain("a note", File.ReadAllText(Path.Combine(_folder, "AdsData.json")));
        // A wrong cell makes the import report failure, yet the page is still written. Only the
        // Amount of that row is left out, as the text below shows.
        Assert.False(Import(service.Address, ("LevelsData", "doc/7")), "The wrong cell isn't reported as an error");
        Assert.Equal("""
            {"list": [
              {"Level": 2, "XPLevels": "40", "CurrencyID": "RegularCoins", "Amount": 80},
              {"Level": 3, "XPLevels": "70", "CurrencyID": "Gem"}
            ]}

            """, File.ReadAllText(Path.Combine(_folder, "LevelsData.json")));
        Assert.Contains("\"PurchaseMult\": 1.5", File.ReadAllText(Path.Combine(_folder, "HousesData.json")));
        // Rows are counted from the first one after the header, so the Gem row on the third line
        // of the CSV is row 2.
        Assert.Contains("[LevelsData] row 2, column Amount: \"many\" is not a number", _output);
        Assert.Contains("[LevelsData] Icon: this column isn't on the page; it stays empty", _output);
    }

    /// <summary>
    /// Covers a page that the service refuses, a file that doesn't exist, and a file whose header
    /// fits neither of two pages. No JSON may appear in the folder.
    /// </summary>
    [Theory]
    [InlineData("SkinsData", "doc/8")]
    [InlineData("SkinsData", "missing.csv")]
    [InlineData("SkinsData", "wrong.csv")]
    [InlineData("MissionsData", "wrong.csv")]
    public void What_is_no_such_page_changes_nothing(string page, string place)
    {
        using var service = new LoopbackServer(static _ => (404, "not here"));
        File.WriteAllText(Path.Combine(_folder, "wrong.csv"), "Something,else\n1,2");
        Assert.False(Import(service.Address, (page, place)));
        Assert.Empty(Directory.GetFiles(_folder, "*.json"));
    }

    /// <summary>
    /// Run starts the queue and returns at its first wait. The loop is then advanced up to 100
    /// times, until isDone has a value. If it has none by then, the result is false, as for a
    /// failed import.
    /// </summary>
    private bool Import(string service, params (string Page, string Place)[] pages)
    {
        var assets = _loop.Module<Assets>();
        GameContent.AddTo(assets);
        var settings = new SheetSettings { Service = service.TrimEnd('/'), Folder = _folder };
        var queue = new ImportQueue(_loop, assets.Get<GameData>(GameData.AssetPath), settings, _folder) { Output = _output.Add };
        bool? isDone = null;
        Run();
        for (var i = 0; i < 100 && isDone is null; i++)
            _loop.RunVirtual(1);
        return isDone == true;

        // Pages are looked up by name among the shipped ones that consist of rows. An unknown name
        // makes First throw.
        async void Run() => isDone = await queue.Run(pages.Select(static page =>
            (BalancePages.Shipped.OfType<RowsPage>().First(known => known.Name == page.Page), page.Place)));
    }
}
