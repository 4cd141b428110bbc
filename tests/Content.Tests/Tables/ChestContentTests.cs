/*
 * Checks the shipped loot tables by opening chests in bulk and comparing what comes out with what
 * the rows predict. Both sides start from the same GameData: LootCollectionsProvider draws from it
 * with a seeded Random, while Expected works out the average result from the rows alone, cutting
 * out groups of rows with Block. A second test opens one chest on twenty days and checks that the
 * day, not the random seed, decides its content.
 */
using Game.Online;
using Game.Rewards;
using Game.Tables;

namespace Content.Tests.Tables;

public sealed class ChestContentTests : IDisposable
{
    /// <summary>
    /// The sampling loop and Expected both use this number, so their totals compare directly. Fewer
    /// samples make rare items stray further from their average and out of the 15 percent band.
    /// </summary>
    private const int SampleCount = 20_000;

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData("chest_free")]
    [InlineData("chest_silver")]
    [InlineData("chest_gold")]
    [InlineData("daily_small")]
    [InlineData("daily_large")]
    [InlineData("island_first")]
    [InlineData("island_common")]
    [InlineData("island_rare")]
    [InlineData("island_epic")]
    public void Chests_hold_what_their_table_promises(string collection)
    {
        var gameData = LoadTables();
        // The fixed seed makes each run draw the same sequence, so a failure can be repeated.
        var loot = new LootCollectionsProvider(gameData, new AdsData(), Fake.For<IRewardProvider>(), new Random(7));
        var found = new Dictionary<string, double>();
        for (var i = 0; i < SampleCount; i++)
        {
            Assert.True(loot.GetRewardsFromLootCollection(collection, out var items, out var money));
            // The table names items and currencies alike in LootItemID, so both kinds are counted
            // in one dictionary by their id.
            foreach (var (id, count) in items
                .Concat(money.Select(static amount => KeyValuePair.Create(amount.Id, (int)amount.Amount))))
            {
                found[id] = found.GetValueOrDefault(id) + count;
            }
        }

        var rows = gameData.GetDataBase<LootCollectionsData>().TableData;
        var expected = Expected(rows, collection);
        // Comparing the ids first finds things that should have dropped but didn't, and the
        // reverse. It also makes sure that the lookup of found[id] below can't miss a key.
        Assert.Equal(expected.Keys.Order(), found.Keys.Order());

        foreach (var (id, amount) in expected)
            Assert.InRange(found[id] / amount, 0.85, 1.15);
    }

    [Fact]
    public void Each_day_has_another_chest_which_stays_the_same_when_the_game_is_started_again()
    {
        var gameData = LoadTables();
        var chest = new RewardsListWithLootCollection { LootCollections = { new("daily_large", 1) } };
        var first = Enumerable.Range(1, 20).Select(Open(start: 1)).ToArray();
        // The second provider has another seed and has opened nothing yet, as after a restart.
        // Equal lists show that the seed has no influence.
        Assert.Equal(first, Enumerable.Range(1, 20).Select(Open(start: 2)));
        Assert.InRange(first.Distinct().Count(), 5, 20);

        // The provider is made once per call of Open and serves all twenty days. The dictionary is
        // new for each day, so no list from an earlier day can come back through it.
        Func<int, string> Open(int start)
        {
            var loot = new LootCollectionsProvider(gameData, new AdsData(), Fake.For<IRewardProvider>(), new Random(start));
            return day => string.Join(", ",
                loot.GetOrCreateGenerateRewardList(day, chest, new Dictionary<int, RewardsListItem>()).Items);
        }
    }

    private GameData LoadTables()
    {
        var assets = _loop.Module<Assets>();
        GameContent.AddTo(assets);
        return assets.Get<GameData>(GameData.AssetPath);
    }

    /// <summary>
    /// Multiplies averages instead of drawing. With a LootItemChance of 50 and LCMin 1 to LCMax 3,
    /// 20,000 chests make 20,000 * 0.5 * 4 / 2 = 20,000 rolls. A thing with weight 1 of 4 in total
    /// and LIMin 2 to LIMax 4 is then expected 20,000 / 4 * 6 / 2 = 15,000 times.
    /// </summary>
    private static Dictionary<string, double> Expected(List<LootCollectionsScheme> rows, string collection)
    {
        var expected = new Dictionary<string, double>();
        // Block starts at the row that has the wanted name and goes on while the name is blank or
        // the same and the content is filled. Rows named a, blank, b thus give two rows for a. The
        // LCItems of each row found here names a second block, which lists the things to draw
        // from.
        foreach (var draw in Block(rows, static row => row.LootCollection, static row => row.LCItems, collection))
        {
            var group = Block(rows, static row => row.LootItem, static row => row.LootItemID, draw.LCItems);
            var rolls = SampleCount * (draw.LootItemChance / 100.0) * (draw.LCMin + draw.LCMax) / 2;
            foreach (var thing in group)
            {
                // Several draws of one chest can lead to the same thing, so the amounts add up.
                expected[thing.LootItemID] = expected.GetValueOrDefault(thing.LootItemID) + (rolls * thing.LootItemWeight
                    / group.Sum(static row => row.LootItemWeight) * (thing.LIMin + thing.LIMax) / 2);
            }
        }

        return expected;
    }

    /// <summary>The name of a block is only given in its first row.</summary>
    private static List<LootCollectionsScheme> Block(List<LootCollectionsScheme> rows, Func<LootCollectionsScheme, string> name,
        Func<LootCollectionsScheme, string> content, string wanted) => [.. rows.SkipWhile(row => name(row) != wanted)
            .TakeWhile(row => content(row).Length > 0 && (name(row).Length == 0 || name(row) == wanted))];
}
