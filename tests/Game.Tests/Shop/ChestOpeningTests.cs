using Game.Rewards;
using Game.Shop;
using Game.Tables;
using Game.Tests.Goods;

namespace Game.Tests.Shop;

/// <summary>Uses a chest that opens for a piece of wood or for 20 coins.</summary>
public sealed class ChestOpeningTests : IDisposable
{
    private readonly CurrencyWorld _purse = new(static container =>
    {
        container.Bind<ShopChestController>();
        container.Bind<ChestOpening>();
        container.Bind(Fake.For<ILootCollectionsProvider>(
            (nameof(ILootCollectionsProvider.GetRewardsFromLootCollection), true)));
    });

    public void Dispose() => _purse.Dispose();

    [Theory]
    [InlineData(true, 1, 20, EChestPayment.Free, true, 1, 20)]
    [InlineData(false, 1, 20, EChestPayment.Key, true, 0, 20)]
    [InlineData(false, 0, 20, EChestPayment.Price, true, 0, 0)]
    [InlineData(false, 0, 19, EChestPayment.Price, false, 0, 19)]
    public void A_chest_opens_in_the_cheapest_way_and_takes_nothing_from_a_player_who_cannot_pay(bool isFree, int wood, int coins,
        EChestPayment way, bool isOpened, int woodLeft, int coinsLeft)
    {
        var opening = Place(isFree, wood, coins);
        Assert.Equal(way, opening.GetPayment("chest"));
        Assert.Equal(isOpened, opening.Open("chest", way) is not null);
        Assert.Equal(woodLeft, _purse["Wood"]);
        Assert.Equal(coinsLeft, _purse["Coin"]);
    }

    [Fact]
    public void Opening_a_chest_with_a_key_does_not_delay_the_free_one()
    {
        var opening = Place(isFree: true, wood: 1, coins: 0);
        opening.Open("chest", EChestPayment.Free);
        _purse.Play(300);
        Assert.Equal(EChestPayment.Key, opening.GetPayment("chest"));
        Assert.NotNull(opening.Open("chest", EChestPayment.Key));
        Assert.Equal(EChestPayment.Wait, opening.GetPayment("chest"));
        Assert.Null(opening.Open("chest", EChestPayment.Wait));

        _purse.Play(301);
        Assert.Equal(EChestPayment.Free, opening.GetPayment("chest"));
    }

    private ChestOpening Place(bool isFree, int wood, int coins)
    {
        _purse.Container.Get<GameData>().GetDataBase<IapData>().ConfigIAPTableData.Add(new()
        {
            ChestItemId = "chest",
            IsFree = isFree,
            KeyType = "Wood",
            ChestItemPriceCurrency = "Coin",
            ChestItemPriceAmount = 20,
            ChestCooldownSeconds = 600,
        });
        _purse.Load();
        _purse.Currencies.SetCurrency(_purse.Some("Wood", wood));
        _purse.Currencies.SetCurrency(_purse.Some("Coin", coins));
        return _purse.Container.Get<ChestOpening>();
    }
}
