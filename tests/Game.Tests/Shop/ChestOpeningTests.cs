/*
 * Checks how a chest is paid for, using a CurrencyWorld with the chest services and a fake source
 * of loot. AddChest writes the chest into the shop table, loads the world and sets the balances.
 * The tests then ask GetPayment for the way to pay, pass it to Open, and compare the balances or
 * the next way to pay.
 */
using Game.Rewards;
using Game.Shop;
using Game.Tables;
using Game.Tests.Goods;

namespace Game.Tests.Shop;

/// <summary>Uses a chest that opens for a piece of wood or for 20 coins.</summary>
public sealed class ChestOpeningTests : IDisposable
{
    private readonly CurrencyWorld _world = new(static container =>
    {
        container.Bind<ShopChestController>();
        container.Bind<ChestOpening>();
        container.Bind(Fake.For<ILootCollectionsProvider>(
            (nameof(ILootCollectionsProvider.GetRewardsFromLootCollection), true)));
    });

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(true, 1, 20, EChestPayment.Free, true, 1, 20)]
    [InlineData(false, 1, 20, EChestPayment.Key, true, 0, 20)]
    [InlineData(false, 0, 20, EChestPayment.Price, true, 0, 0)]
    [InlineData(false, 0, 19, EChestPayment.Price, false, 0, 19)]
    public void A_chest_opens_in_the_cheapest_way_and_takes_nothing_from_a_player_who_cannot_pay(bool isFree, int wood, int coins,
        EChestPayment payment, bool isOpened, int expectedWood, int expectedCoins)
    {
        var opening = AddChest(isFree, wood, coins);
        Assert.Equal(payment, opening.GetPayment("chest"));

        // Open returns null if the player can't pay. With 19 coins GetPayment still answers Price,
        // but the chest stays shut and the 19 coins remain.
        var rewards = opening.Open("chest", payment);
        Assert.Equal(isOpened, rewards is not null);
        Assert.Equal(expectedWood, _world.GetBalance("Wood"));
        Assert.Equal(expectedCoins, _world.GetBalance("Coin"));
    }

    [Fact]
    public void Opening_a_chest_with_a_key_does_not_delay_the_free_one()
    {
        var opening = AddChest(isFree: true, wood: 1, coins: 0);
        opening.Open("chest", EChestPayment.Free);
        // Half of the cooldown of 600 seconds has passed since the free opening, so the piece of
        // wood is the next way to pay.
        _world.Play(300);
        Assert.Equal(EChestPayment.Key, opening.GetPayment("chest"));
        Assert.NotNull(opening.Open("chest", EChestPayment.Key));

        Assert.Equal(EChestPayment.Wait, opening.GetPayment("chest"));
        Assert.Null(opening.Open("chest", EChestPayment.Wait));

        // 300 + 301 = 601 seconds after the free opening the chest is free again. Had the key
        // restarted the cooldown, 299 seconds would still be left.
        _world.Play(301);
        Assert.Equal(EChestPayment.Free, opening.GetPayment("chest"));
    }

    /// <summary>Adds a chest that is free once in ten minutes, and gives the player wood and coins.</summary>
    private ChestOpening AddChest(bool isFree, int wood, int coins)
    {
        _world.Container.Get<GameData>().GetDataBase<IapData>().ConfigIAPTableData.Add(new()
        {
            ChestItemId = "chest",
            IsFree = isFree,
            KeyType = "Wood",
            ChestItemPriceCurrency = "Coin",
            ChestItemPriceAmount = 20,
            ChestCooldownSeconds = 600,
        });
        // The table row is added before the world loads, and the balances are set on the loaded
        // game.
        _world.Load();
        _world.Currencies.SetCurrency(_world.Amount("Wood", wood));
        _world.Currencies.SetCurrency(_world.Amount("Coin", coins));
        return _world.Container.Get<ChestOpening>();
    }
}
