/*
 * Checks what the game's tables make of their rows: which rows count, which are skipped, and what
 * a lookup outside the table returns. Most tests pass rows to FillTable of TinyGame, which
 * registers the table, fills it and calls ApplyData, and then query the result. ApplyData has to
 * follow the filling, because it turns the raw rows into the data that the lookups use. TinyGame
 * knows only the currencies Wood and Coin and the buildings Hut and Mill, so a row with Gold names
 * an unknown currency. The two Create methods at the end build rows with their first slots filled.
 */
using Game.Buildings;
using Game.Tables;
using Game.Trade;
using Game.Upgrades;
using Game.Workshops;
using Game.World;

namespace Game.Tests.Tables;

public sealed class TableTests : TinyGame
{
    [Fact]
    public void Settings_are_set_by_name_and_bad_ones_do_no_harm()
    {
        // Key is the name of a GameData member. A value that can't be read, such as "many" for a
        // number, leaves 0, and an unknown key is passed over. Names of enum values may differ in
        // case, as "never" does. Of the two rows for Shop the first one counts, so Hut is required
        // and not Mill.
        GameData.ConfigTableData.AddRange(
        [
            new() { Key = "missionsEnable", Value = "Yes" },
            new() { Key = "cameraIncrementFov", Value = "1,5" },
            new() { Key = "playerMaxLevel", Value = "many" },
            new() { Key = "showHealthBars", Value = "never" },
            new() { Key = "nothing", Value = "1" },
            new() { Key = "gameMapEnable", Value = "" },
            new() { FeatureUnlock = "Shop", ReqBuilding = "Hut", ReqBuildingLv = 2 },
            new() { FeatureUnlock = "Shop", ReqBuilding = "Mill" },
        ]);
        GameData.ApplyData();

        Assert.True(GameData.missionsEnable);
        Assert.Equal(1.5f, GameData.cameraIncrementFov);
        Assert.Equal(0, GameData.playerMaxLevel);
        Assert.Equal(EShowHealthBars.Never, GameData.showHealthBars);
        Assert.True(GameData.gameMapEnable);
        Assert.Equal(new FeatureUnlockData("Hut", 2, ShowTutorialUI: false, UnlockIcon: ""), GameData.FeatureUnlockData["Shop"]);
    }

    [Fact]
    public void Each_level_of_the_player_needs_its_own_experience()
    {
        // The list of experience gets a 0 in front, and rows without XPLevels add nothing to it.
        // Both reward rows are for level 2, and the one in Coin must supply the reward.
        var levels = FillTable<LevelsData>(static table => table.LevelsConfigData.AddRange(
        [
            new() { XPLevels = "100" },
            new() { XPLevels = "" },
            new() { XPLevels = "200", Level = 2, CurrencyID = "Gold", Amount = 1 },
            new() { Level = 2, CurrencyID = "Coin", Amount = 7 },
        ]));

        Assert.Equal([0, 100, 200], levels.XpLevels);
        // 50 lies below 100 and gives level 1, and 150 lies between 100 and 200 and gives level 2.
        // 400 is beyond the last entry, which gives 0 and not the highest level.
        Assert.Equal(1, levels.GetLevelByExperience(50));
        Assert.Equal(2, levels.GetLevelByExperience(150));
        Assert.Equal(0, levels.GetLevelByExperience(400));

        // Level n reads entry n - 1, so level 2 needs 100. Levels outside the list take its
        // nearest end: -1 gives 0, and 9 gives 200.
        Assert.Equal(0, levels.GetExperienceForLevel(-1));
        Assert.Equal(100, levels.GetExperienceForLevel(2));
        Assert.Equal(200, levels.GetExperienceForLevel(9));

        Assert.True(levels.HasLevelReward(2, out var reward));
        Assert.Equal("Coin", reward!.Id);
        Assert.Equal(7, reward.Amount);
        Assert.False(levels.HasLevelReward(3, out _));
    }

    [Fact]
    public void The_buildings_table_fills_definitions_and_their_steps()
    {
        Log.ToConsole = false;
        // The rows are out of order on purpose, since the level of a row decides its use and not
        // its place. The row without a building must not count.
        var buildings = FillTable<BuildingsData>(static table => table.BuildingTable.AddRange(
        [
            CreateBuildingRow("Hut", 3, ("Coin", 30), name: "big", displayedLevel: 2),
            CreateBuildingRow("Hut", 1, ("Wood", 10)),
            CreateBuildingRow("", 1, ("Wood", 1)),
            CreateBuildingRow("Hut", 2, ("Gold", 5), requirement: ("Mill", 0), name: "better", displayedLevel: 2),
            CreateBuildingRow("Mill", 1, ("Coin", 1), requirement: ("Hut", -1)),
        ]));

        var hut = GameData.GetBuildingData("Hut")!;
        // The row of level 1 holds the price for building the Hut. The requirement of Mill has
        // level -1 and is dropped, while level 0 further down is a real requirement.
        Assert.Equal("Wood : 10", hut.PricesBuild.Single().ToString());
        Assert.Equal(3, hut.MaxLevel);
        Assert.Empty(GameData.GetBuildingData("Mill")!.RequiredBuildings);

        var steps = GameData.GetUpgradeBuildingData().First(static data => data.Id == "HutUpgradeData");
        // A step is stored under the level it starts from: key 1 holds the row of level 2, and key
        // 2 that of level 3. Level 3 is the highest and has no step. The price in Gold is left out
        // of step 1, but its requirement stays.
        Assert.Equal([1, 2], steps.ResourceLevels.Keys);
        Assert.Empty(steps.GetDataForLevel(1).UpgradePrices);
        Assert.Equal("BuildingId: Mill, Level: 0", steps.GetDataForLevel(1).RequiredBuildings.Single().ToString());
        Assert.False(steps.HasDataForLevel(3, out _));

        Assert.Equal(2, buildings.GetMaxOverrideLevel("Hut", 2));
        Assert.True(buildings.TryGetBuildingOverrideData("Hut", 2, out var overrideData));
        Assert.Equal(new BuildingOverrideData("Hut", "better", "", 2), overrideData);
    }

    /// <summary>The levels 4 to 6 have their own name, and are counted from 1.</summary>
    [Theory]
    [InlineData(1, 3, 1, 3)]
    [InlineData(3, 4, 0, 1)]
    [InlineData(4, 6, 1, 3)]
    [InlineData(4, 5, 1, 2)]
    [InlineData(6, 6, 3, 3)]
    [InlineData(6, 7, 6, 7)]
    public void Levels_with_a_new_name_are_counted_anew(int level, int target, int shownLevel, int shownTarget)
    {
        var buildings = FillTable<BuildingsData>(static table =>
        {
            for (var rowLevel = 1; rowLevel <= 7; rowLevel++)
            {
                table.BuildingTable.Add(rowLevel is >= 4 and <= 6
                    ? CreateBuildingRow("Hut", rowLevel, ("Coin", 1), name: "Hall", displayedLevel: rowLevel - 3)
                    : CreateBuildingRow("Hut", rowLevel, ("Coin", 1)));
            }
        });

        Assert.Equal((shownLevel, shownTarget), buildings.CountShownLevels("Hut", level, target));
    }

    [Fact]
    public void Tents_counters_and_cashiers_are_read_separately_from_one_table()
    {
        Log.ToConsole = false;
        // One row can describe a tent, a counter and a cashier at once. The rows below the first
        // have no CounterID and so continue the counter of Mill.
        var markets = FillTable<MarketsData>(static table => table.MarketsTableData.AddRange(
        [
            CreateTentRow("Hut", 1, "Wood", queue: 4) with
            {
                CounterID = "Mill",
                AllowedCurrencies = "Wood",
                CashierId = "Mill",
                MaxQueueCashier = 1,
            },
            CreateTentRow("Hut", 1, "Coin", queue: 9) with
            {
                AllowedCurrencies = "Gold",
                CashierId = "Mill",
                MaxQueueCashier = 2,
            },
            new() { AllowedCurrencies = "Coin" },
            new() { AllowedCurrencies = "Wood" },
            CreateTentRow("Mill", 1, "Wood", queue: 1),
        ]));

        var tent = markets.GetDataByLevel("Hut", 1)!;
        // Rows of the same tent and level add up their goods, but the queue size comes from the
        // first one: 4, not 9.
        Assert.Equal(4, tent.MaximumQueueSize);
        Assert.Equal(["Wood", "Coin"], tent.ResourceLevelData.Select(static slot => slot.Currency.Id));
        Assert.Null(markets.GetDataByLevel("Mill", 1));

        var counter = markets.GetCounterData("Mill")!;
        // The four rows allow Wood, Gold, Coin and Wood. Gold is unknown and the second Wood is a
        // repeat, so two remain.
        Assert.Equal(["Wood", "Coin"], counter.ResourceLevelData.Select(static slot => slot.Currency.Id));

        // The cashier's rows carry no level of their own, so their order counts: the first is
        // level 1, the second level 2. Level 7 uses the last row.
        Assert.Equal(1, markets.GetCashierLevelData("Mill", 1).MaximumQueueSize);
        Assert.Equal(2, markets.GetCashierLevelData("Mill", 7).MaximumQueueSize);
    }

    [Theory]
    [InlineData(2, 1.5f)]
    [InlineData(3, 2f)]
    [InlineData(9, 2f)]
    public void House_levels_without_a_row_buy_like_the_highest_level(int level, float factor)
    {
        // Level 2 appears twice and the first row counts, so its factor is 1.5 and not 9. Level 3
        // is a gap between 2 and 4, and takes the factor of level 4, not that of level 2. A
        // building without rows has the factor 1.
        var houses = FillTable<HousesData>(static table => table.HousesTableData.AddRange(
        [
            new() { BuildingID = "Hut", Lv = 1, PurchaseMult = 1 },
            new() { BuildingID = "Hut", Lv = 2, PurchaseMult = 1.5f },
            new() { BuildingID = "Hut", Lv = 2, PurchaseMult = 9 },
            new() { BuildingID = "Hut", Lv = 4, PurchaseMult = 2 },
        ]));

        Assert.Equal(factor, houses.GetBuildingsPurchaseMult("Hut", level));
        Assert.Equal(1, houses.GetBuildingsPurchaseMult("Mill", level));
        Assert.Equal(4, houses.GetMaxLevel("Hut"));
    }

    [Fact]
    public void Recipes_span_rows_and_keep_the_level_of_the_row_above()
    {
        // The second row has no RecipeId, so its Coin becomes another ingredient of Soup. It also
        // has no UnlockBldLevel, so Mill gets the recipe at level 3, like Hut.
        var recipes = FillTable<RecipesData>(static table => table.TableData.AddRange(
        [
            new()
            {
                RecipeId = "Soup",
                InRes = "Wood",
                InResAmount = 1,
                OutRes = "Coin",
                OutResAmount = 2,
                BuildingId = "Hut",
                UnlockBldLevel = 3,
                RecipeBld = "Soup",
            },
            new() { InRes = "Coin", InResAmount = 4, BuildingId = "Mill", RecipeBld = "Soup", RequiredTechnology2 = "fire" },
        ]));

        Assert.Equal(["Wood : 1", "Coin : 4"], recipes.Recipes["Soup"].InResources.Select(static amount => amount.ToString()));

        var (level, recipesOfLevel) = Assert.Single(recipes.BuildingsRecipeData["Mill"].RecipesByLevel);
        Assert.Equal(3, level);
        // Only the second technology column is filled, and the empty first one must not leave an
        // entry.
        Assert.Equal("fire", recipesOfLevel.Single().RequiredTechnology.Single());
    }

    /// <summary>
    /// A text that can't be read gives 0. As a whole number "1,25" is also 0, so it isn't cut to 1.
    /// </summary>
    [Theory]
    [InlineData("1,25", 1.25f, 0)]
    [InlineData("7", 7f, 7)]
    [InlineData("1.25", 0f, 0)]
    public void Technologies_are_written_with_a_decimal_comma(string text, float number, int whole)
    {
        Log.ToConsole = false;
        var level = new TechnoSequencesData { ValueX = text };

        Assert.Equal(number, level.GetFloatParseValueX());
        Assert.Equal(whole, level.GetIntParseValueX());
    }

    private static MarketScheme CreateTentRow(string id, int level, string goods, int queue)
    {
        var row = new MarketScheme { BuildingID = id, BuildLV = level, MaxQueue = queue };
        row.Slots[0] = new() { Currency = goods, PayCurrency = "Coin", PayCurrencyAmount = 1 };
        return row;
    }

    private static BuildingScheme CreateBuildingRow(string id, int level, (string Currency, int Amount) price,
        (string Building, int Level)? requirement = null, string name = "", int displayedLevel = 0)
    {
        var row = new BuildingScheme
        {
            BuildingID = id,
            BuildLV = level,
            OverrideDisplayName = name,
            OverrideDisplayLv = displayedLevel,
        };
        row.Prices[0] = new() { Currency = price.Currency, Value = price.Amount };
        // Without a requirement the slot keeps its initial content. Level 0 and -1 are passed on
        // as they are, because the tests need both.
        if (requirement is { } building)
            row.Requirements[0] = new() { Building = building.Building, Level = building.Level };

        return row;
    }
}
