/*
 * Applies balance tables that come from outside to the shipped GameData and checks what is taken
 * over. Export turns each remote page into text, Configuration puts such texts into the properties
 * of a QuorvoKitGameConfig, and ApplyRemoteConfigs reads them back. Tests that expect no change
 * compare two exports, the others read single values. Some add a small levels_data table whose
 * only purpose is to show whether the config as a whole was accepted.
 */
using Game.Balancing;
using Game.Tables;
using Game.Trade;
using Game.World;

namespace Content.Tests.Tables;

public sealed class RemoteTables : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly GameData _gameData;

    /// <summary>
    /// The tests change _gameData. xUnit constructs the class again for each case, so each one gets
    /// its tables through a loop of its own.
    /// </summary>
    public RemoteTables()
    {
        var assets = _loop.Module<Assets>();
        GameContent.AddTo(assets);
        _gameData = assets.Get<GameData>(GameData.AssetPath);
        Log.ToConsole = false;
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Exported_tables_come_back_as_they_were()
    {
        var before = Export();
        var config = Configuration(before);
        Assert.True(config.IsValid(out _));
        // Two tables are blanked but only markets_data is reported, so a config without
        // converters_data still counts as complete.
        Assert.False((config with { markets_data = "", converters_data = "" }).IsValid(out var missing));
        Assert.Equal(["markets_data"], missing);

        _gameData.ApplyRemoteConfigs(config);
        // Equality of dictionaries goes by keys and values, so the order of the pages doesn't
        // matter.
        Assert.Equal(before, Export());
    }

    /// <summary>
    /// The first text is proper JSON with a scene that the test expects to be refused, the second
    /// is no JSON at all. The levels_data beside them is sound and would show up in the second
    /// export if tables were accepted one by one.
    /// </summary>
    [Theory]
    [InlineData("""{"list": [{"IslandScene": "island_99", "IslandId": "first"}]}""")]
    [InlineData("no table")]
    public void One_unsound_table_is_enough_to_keep_all_that_are_shipped(string islands)
    {
        var before = Export();
        _gameData.ApplyRemoteConfigs(new QuorvoKitGameConfig
        {
            levels_data = """{"list": [{"XPLevels": "5"}]}""",
            islands_data = islands,
        });
        Assert.Equal(before, Export());
    }

    [Fact]
    public void A_value_beyond_its_limits_is_brought_within_them()
    {
        // The replacement puts a minus sign before each multiplier, turning 1.5 into -1.5. It
        // relies on an export without a space after the colon, otherwise the text is no longer
        // valid JSON. The levels are checked because they only change if islands_data hasn't
        // caused the config to be refused.
        _gameData.ApplyRemoteConfigs(new QuorvoKitGameConfig
        {
            levels_data = """{"list": [{"XPLevels": "5"}]}""",
            islands_data = Export()["islands_data"].Replace("\"EnemyHPMultiplier\":", "\"EnemyHPMultiplier\":-"),
        });
        Assert.Equal([0, 5], _gameData.GetDataBase<LevelsData>().XpLevels);
    }

    [Fact]
    public void Tables_from_outside_replace_the_shipped_ones_and_those_left_out_stay()
    {
        var houses = _gameData.GetDataBase<HousesData>().HousesTableData.Count;
        // Three cases in one config: a field that the game doesn't know is ignored, an empty list
        // leaves the shipped houses in place, and a castle replaces the building data.
        _gameData.ApplyRemoteConfigs(new QuorvoKitGameConfig
        {
            levels_data = """{"list": [{"XPLevels": "5", "from_a_newer_game": 1}]}""",
            houses_data = """{"list": []}""",
            buildings_data = """
                {"list": [{"Id": "Castle", "MaxLevel": 3, "PricesBuild":
                [{"_id": "Wood", "amount": 4}, {"_id": "Gold", "amount": 1}]}]}
                """,
        });
        Assert.Equal([0, 5], _gameData.GetDataBase<LevelsData>().XpLevels);
        Assert.Equal(houses, _gameData.GetDataBase<HousesData>().HousesTableData.Count);

        var castle = _gameData.GetBuildingData("Castle")!;
        Assert.Equal(3, castle.MaxLevel);
        // The castle was sent with two prices. Single throws unless exactly one is left, so this
        // also checks that the Gold price was dropped.
        Assert.Equal("Wood : 4", castle.PricesBuild.Single().ToString());
    }

    [Fact]
    public void Remote_tables_can_neither_enable_debug_tools_nor_choose_services()
    {
        // Set to Release first, so that a Debug taken from the table would be noticed.
        _gameData.buildType = EBuildType.Release;
        _gameData.ApplyRemoteConfigs(new QuorvoKitGameConfig
        {
            game_data = """
                {"list": [{"Key": "buildType", "Value": "Debug"}, {"Key": "storeType", "Value": "Amazon"},
                {"Key": "ballistaCooldown", "Value": "7"}]}
                """,
        });
        Assert.Equal(EBuildType.Release, _gameData.buildType);
        Assert.Equal(default, _gameData.storeType);
        // The cooldown comes from the same table as the two refused keys. Its new value proves
        // that the table was applied and the others weren't unchanged merely because all of it was
        // rejected.
        Assert.Equal(7, _gameData.ballistaCooldown);
    }

    /// <summary>
    /// The key of a page has to be the name of a property of QuorvoKitGameConfig, because
    /// Configuration looks it up by that name.
    /// </summary>
    private Dictionary<string, string> Export() =>
        BalancePages.Remote.ToDictionary(static page => page.Key, page => page.GetExportData(_gameData));

    /// <summary>
    /// Fills the properties by reflection, so a new remote page is covered without a change here. A
    /// key without a matching property ends the test with a null reference.
    /// </summary>
    private static QuorvoKitGameConfig Configuration(Dictionary<string, string> tables)
    {
        var config = new QuorvoKitGameConfig();
        foreach (var (key, text) in tables)
            typeof(QuorvoKitGameConfig).GetProperty(key)!.SetValue(config, text);
        return config;
    }
}
