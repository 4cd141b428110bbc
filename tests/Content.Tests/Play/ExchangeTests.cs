/*
 * Plays the exchange at the scales through its windows, with a new player for each test. The
 * building's level decides which of two zones is open, and standing in the market zone brings up
 * the exchange view. Selling and buying one good go through a second window for the amount, so
 * each of these presses depends on the one before it. Results are read from the player's balances
 * after some seconds of play.
 */
using Game.Buildings;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class ExchangeTests
{
    [Fact]
    public void Large_scales_open_a_market_where_goods_are_sold_and_bought()
    {
        using var player = new HomePlayer();
        var scales = player.Building("BuildingScales");
        scales.LevelUp(setLevel: 2);
        Assert.True(IsOpen(scales, "Sale"));
        Assert.False(IsOpen(scales, "Market"));

        scales.LevelUp(setLevel: 4);
        Assert.False(IsOpen(scales, "Sale"));
        Assert.True(IsOpen(scales, "Market"));

        // The button for unused goods must sell all 40 apples and leave the 10 pieces of wood,
        // which are listed among the used items instead.
        player.Give("Apple", 40);
        player.Give("Wood", 10);
        var coins = player["RegularCoins"];

        player.WalkTo(HomePlayer.Zone(scales, "Market"));
        player.Press<UiExchangeView>(static market => market.SellExchangeTabView.SellAllUnusedBtn, atMost: 5);
        player.Play(1);
        Assert.Equal(0, player["Apple"]);
        Assert.Equal(10, player["Wood"]);
        Assert.True(scales.Entity.ResourcesDispose.Data.UiResourcesDisposeView!.RootFullUIFromLevel.IsActiveInHierarchy,
            "the sign of the market is hidden");
        Assert.True(player["RegularCoins"] > coins, "the apples bring nothing");

        // The wood has to be sold on its own: this button only opens the window for the amount,
        // and the next press confirms it.
        player.Press<UiExchangeView>(static market => market.SellExchangeTabView.UsedItemsCollection.GetItems()[0].SellBtn);
        player.Press<UiExchangePopupView>(static amount => amount.SellBtn);
        player.Play(3);
        Assert.Equal(0, player["Wood"]);

        // Without coins, the window for the amount opens on a price that the player can't pay. The
        // 1000 coins arrive while it is open, so the colour of the price is right only if the view
        // follows the balance.
        player.RunInFrame(() => player.GetService<ICurrencyController>().SetCurrency(
            new CurrencyAmount(player.GetService<GameData>().GetCurrencyData("RegularCoins"), 0)));
        player.Press<UiExchangeView>(static market => market.ToggleGroup.GetAllInChildren<ToggleState>()[1].Toggle);
        player.Press<UiExchangeView>(static market => market.BuyExchangeTabView.ItemCollection.GetItems()[0].BuyBtn);
        player.Play(1);
        player.Give("RegularCoins", 1000);
        var wood = player.Screen<UiExchangeView>()!.BuyExchangeTabView.ItemCollection.GetItems()[0];
        Assert.Equal(wood.AvailableColor, wood.SourceCurrencyRateText.Color);

        player.Press<UiExchangePopupView>(static amount => amount.BuyBtn);
        player.Play(3);
        Assert.True(player["Wood"] > 0, "no wood for the coins");
    }

    [Fact]
    public void Wool_that_the_hero_carries_can_be_sold_at_the_market_too()
    {
        using var player = new HomePlayer();
        var scales = player.Building("BuildingScales");
        scales.LevelUp(setLevel: 4);
        player.RunInFrame(() => player.LoadHero("Wool", 6));

        player.WalkTo(HomePlayer.Zone(scales, "Market"));
        // The zone takes the wool off his back first. Only then is it sold from the list like
        // other goods.
        player.WaitUntil(() => player.Hero.Stack.Count == 0, atMost: 5);
        player.Press<UiExchangeView>(static market => market.SellExchangeTabView.UsedItemsCollection.GetItems()[0].SellBtn);
        var coins = player["RegularCoins"];
        player.Press<UiExchangePopupView>(static amount => amount.SellBtn);
        player.WaitUntil(() => player["RegularCoins"] > coins, atMost: 5);
    }

    private static bool IsOpen(BuildingView building, string zone) => building.Object.Find(zone)!.IsActiveInHierarchy;
}
