/*
 * Checks trading at the market, the size of rewards and the contents of chests. The constructor
 * fills the price tables and builds a RewardProvider over fake services. The fake currency
 * controller reads and changes _balance, so a test can set the player's goods there and read the
 * result of a trade from it. A trade has two steps: Evaluate fixes the amounts, and Invoke carries
 * them out and tells whether it did.
 */
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Tables;
using Game.Tests.Tables;
using Game.Trade;
using Game.World;
using R3;

namespace Game.Tests.Trade;

/// <summary>
/// Wood is worth 3 coins. The market buys it for 2 and sells it for 10. The player is at level 2, where rewards of wood are
/// doubled.
/// </summary>
public sealed class MarketTests : TinyGame
{
    private readonly Dictionary<string, long> _balance = new() { ["Wood"] = 7, ["Coin"] = 95 };
    private readonly RewardProvider _rewards;
    private readonly ICurrencyController _currencies;

    public MarketTests()
    {
        FillTable<CurrenciesData>(static table => table.TableData.AddRange(
        [
            new() { CurrencyID = "Wood", BasePrice = 3, SRValue = 4, SRMult = "LevelRewardMultRes" },
            new() { LevelNum = 2, LevelRewardMultRes = 2 },
        ]));
        // The prices are the base price times these factors, rounded: 3 * 0.5 = 1.5 becomes 2, and
        // 3 * 3.5 = 10.5 becomes 10.
        FillTable<ResDisposeData>(static table => table.ResDisposeTableData.Add(new()
        {
            ResourceDisposeCur = "Wood",
            CurrencyExchange = "Coin",
            SellPriceMult = 0.5f,
            BuyPriceMult = 3.5f,
        }));
        // Spending here doesn't check the balance and could make it negative, so a trade has to
        // ask HasCurrency first.
        _currencies = Fake.For<ICurrencyController>(
            (nameof(ICurrencyController.GetAmountWithUpgrade), 3L),
            (nameof(ICurrencyController.GetAmount), (string id) => _balance[id]),
            (nameof(ICurrencyController.HasCurrency), (CurrencyAmount price) => _balance[price.Id] >= price.Amount),
            (nameof(ICurrencyController.SpendCurrency), (CurrencyAmount amount, bool _) => _balance[amount.Id] -= amount.Amount),
            (nameof(ICurrencyController.AddCurrency),
                (CurrencyAmount amount, bool _, bool _, bool _) => _balance[amount.Id] += amount.Amount));
        var player = Fake.For<IPlayer>(
            (nameof(IPlayer.Level), new ReactiveProperty<int>(2).ToReadOnlyReactiveProperty()));
        _rewards = new RewardProvider(GameData, FillTable<AdsData>(static _ => { }),
            Fake.For<IPlayerService>((nameof(IPlayerService.Player), player)), _currencies,
            Fake.For<IUpgradeRWCoinsMultPlusX>());
    }

    /// <summary>
    /// Half of 7 wood is 3.5, of which 3 are sold for 6 coins. A fraction of 0 still sells one
    /// piece. With 95 coins the player can buy 9 pieces at 10, which leaves 5 coins.
    /// </summary>
    [Theory]
    [InlineData(EExchangeType.Sell, 0.5f, 4, 101)]
    [InlineData(EExchangeType.Sell, 0, 6, 97)]
    [InlineData(EExchangeType.Buy, 1, 16, 5)]
    public void The_market_trades_a_fraction_of_what_the_player_has(EExchangeType type, float fraction,
        long expectedWood, long expectedCoins)
    {
        var trade = new ExchangeService(_currencies, GameData, _rewards).Evaluate(type, "Wood", fraction);

        Assert.True(trade.Invoke());
        Assert.Equal(expectedWood, _balance["Wood"]);
        Assert.Equal(expectedCoins, _balance["Coin"]);
    }

    [Fact]
    public void A_trade_that_can_no_longer_be_paid_changes_nothing()
    {
        var trade = new ExchangeService(_currencies, GameData, _rewards).Evaluate(EExchangeType.Sell, "Wood", 1);
        // The trade was made for 7 pieces. Invoke must check the balance again, and must not sell
        // the remaining 6 instead.
        _balance["Wood"] = 6;

        Assert.False(trade.Invoke());
        Assert.Equal(6, _balance["Wood"]);
        Assert.Equal(95, _balance["Coin"]);
    }

    /// <summary>
    /// The values are doubled first: 2.1 is rounded up to 3, 10 stays, and 17.5 becomes 20.
    /// </summary>
    [Theory]
    [InlineData(1.05f, 3)]
    [InlineData(5, 10)]
    [InlineData(8.75f, 20)]
    public void Large_rewards_are_round_numbers(float value, int amount) =>
        Assert.Equal(amount, _rewards.GetSmartRewardAmountByPlayerLevel(value, "Wood", 1));

    [Fact]
    public void The_contents_of_a_chest_are_chosen_once_and_never_include_what_has_no_chance()
    {
        // A row holds two independent halves: the LC columns say what a collection contains, the
        // LI columns what an item group offers. An empty LootCollection or LootItem continues the
        // one above. Every minimum equals its maximum, so the amounts don't depend on the random
        // numbers.
        FillTable<LootCollectionsData>(static table => table.TableData.AddRange(
        [
            new()
            {
                LootCollection = "Chest",
                LCItems = "Caps",
                LootItemChance = 100,
                LCMin = 2,
                LCMax = 2,
                LootItem = "Caps",
                LootItemID = "RedCap",
                LootItemType = "Item",
                LIMin = 1,
                LIMax = 1,
                LootItemWeight = 1,
            },

            // Also puts goods into the chest. Its item belongs to the caps, but is never chosen, since it has no weight.
            new()
            {
                LCItems = "Goods",
                LootItemChance = 100,
                LCMin = 3,
                LCMax = 3,
                LootItemID = "NoCap",
                LootItemType = "Item",
                LIMin = 1,
                LIMax = 1,
            },
            new()
            {
                LootItem = "Goods",
                LootItemID = "Wood",
                LootItemType = "currency",
                LIMin = 5,
                LIMax = 5,
                LootItemWeight = 1,
            },
            new() { LCItems = "Caps", LootItemChance = 0, LCMin = 1000, LCMax = 1000 },
        ]));
        var chests = new LootCollectionsProvider(GameData, new AdsData(), _rewards, new Random(1));

        Assert.True(chests.GetRewardsFromLootCollection("Chest", out var items, out var goods));
        Assert.Equal(["RedCap", "RedCap"], items.Select(static item => item.Key));
        // Goods are drawn 3 times with 5 wood each, and come as one sum of 15.
        Assert.Equal(15, Assert.Single(goods).Amount);

        var createdRewards = new Dictionary<int, RewardsListItem>();
        // The chest is opened twice with 2 caps each, which makes 4 items. The second call finds
        // the list under key 1 in createdRewards and must return that very object, or the player's
        // rewards would change between calls.
        var source = new RewardsListWithLootCollection { LootCollections = { new("Chest", 2) } };
        var first = chests.GetOrCreateGenerateRewardList(1, source, createdRewards);
        Assert.Equal(4, first.Items.Count);
        Assert.Same(first, chests.GetOrCreateGenerateRewardList(1, source, createdRewards));
    }
}
