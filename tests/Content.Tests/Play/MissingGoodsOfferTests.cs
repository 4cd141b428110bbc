/*
 * Checks what a player is offered when he lacks goods or gems, and where a search for a good leads
 * him. Most tests bring buildings to a level with RestoreState, let the game settle, try to pay,
 * and then press their way through the offers that appear. OpenOffer does this for the first stall
 * and leaves the popup open for the tests that go on from there. The last two tests need no popup:
 * they ask the target provider and the goods search directly, and compare positions with the zones
 * of buildings.
 */
using Game.Buildings;
using Game.Goods;
using Game.Guide;
using Game.Harvest;
using Game.Saves;
using Game.Tables;
using Game.UiViews;
using Game.Workshops;

namespace Content.Tests.Play;

public sealed class MissingGoodsOfferTests
{
    /// <summary>The missing goods are bricks, which can't be made yet.</summary>
    [Fact]
    public void The_market_is_offered_for_goods_that_the_player_cannot_make_yet()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall2");
        var scales = player.Building("BuildingScales");
        player.Building("Castle").RestoreState(new BuildingVo { Level = 8 });
        stall.RestoreState(new BuildingVo { Level = 2 });
        player.Play(10);
        player.CloseAllMessages();

        player.Pay(stall);
        player.Play(3);
        // Before the scales are raised there is no market to send the player to, so no hint may
        // appear.
        Assert.Null(player.Shown<UiCanvasResourcesMarketInfoItem>());

        player.RunInFrame(() => scales.LevelUp(setLevel: 3));
        player.CloseMessagesFor(5);

        // He steps away and pays again, so that the shortage is met anew now that the scales
        // stand.
        player.WalkTo(player.Hero.Transform.Position + new Vector3(0, 0, -9));
        player.Pay(stall);
        // Remembered before the press, because the button is expected to move the camera towards
        // the market.
        var camera = player.Camera;
        player.Press<UiCanvasResourcesMarketInfoItem>(static market => market.Button, atMost: 5);
        Assert.True(player.Until(() => Vector3.Distance(player.Camera, camera) > 1.5f, 3), "the camera stays where it is");
    }

    [Fact]
    public void Missing_goods_can_be_bought_for_gems()
    {
        using var player = new HomePlayer();
        var stall = OpenOffer(player);
        player.Give("Gem", 500);
        // With the gems at hand, the popup must not show its rewards section as well.
        Assert.False(player.Screen<UiPopupNotEnoughRwView>()!.RootRewards.Active, "a gain without a way to it");

        player.Press<UiPopupNotEnoughRwView>(static popup => popup.ButtonGems, atMost: 5);
        // The bought wood has to reach the player first; the stall then rises to level 1 with it,
        // without another press.
        player.WaitUntil(() => player["Wood"] > 0, atMost: 5);
        player.WaitUntil(() => stall.Level == 1, atMost: 20);
    }

    [Fact]
    public void Goods_that_come_while_they_are_offered_are_not_offered_any_more()
    {
        using var player = new HomePlayer();
        var stall = OpenOffer(player);
        var missing = player.Screen<UiPopupNotEnoughRwView>()!.UiCurrencyViewForGems.Wallet;
        // The wallet is read again after each gift. If 10 are missing, 1 wood leaves 9, and the 9
        // given next close the popup and complete the stall.
        var before = missing.Amount;
        player.Give("Wood", 1);
        player.Play(3);
        Assert.Equal(before - 1, missing.Amount);

        player.Give("Wood", before - 1);
        player.WaitUntilClosed<UiPopupNotEnoughRwView>(atMost: 1);
        player.WaitUntil(() => stall.Level == 1, atMost: 20);
    }

    [Theory]
    [InlineData("BuildingCashier")]
    [InlineData("BuildingWarehouse")]
    public void Missing_goods_are_also_offered_for_buildings_that_are_upgraded_in_a_window(string id)
    {
        using var player = new HomePlayer();
        player.Building("BuildingStall2").RestoreState(new BuildingVo { Level = 1 });
        player.Building("Castle").RestoreState(new BuildingVo { Level = 12 });
        player.Building(id).RestoreState(new BuildingVo { Level = 1 });
        player.Play(10);
        player.CloseAllMessages();

        // Two units in front of the zone: coming near has to be enough for the offer, without a
        // payment.
        player.WalkTo(HomePlayer.Zone(player.Building(id), "Upgrade zone") + new Vector3(0, 0, -2));
        player.Press<UiCanvasResourcesButtonRwItem>(static offer => offer.Button, atMost: 5);
        player.WaitForScreen<UiPopupNotEnoughRwView>();
    }

    [Fact]
    public void A_player_without_gems_to_speed_up_construction_is_offered_some()
    {
        using var player = new HomePlayer();
        var house = player.Building("BuildingHouse1");
        player.Building("Castle").RestoreState(new BuildingVo { Level = 4 });
        house.RestoreState(new BuildingVo { Level = 3 });
        // Pays for the construction itself, so that gems are the only thing lacking later.
        player.GivePriceOf(house);
        player.Play(10);
        player.CloseAllMessages();

        player.Pay(house);
        // The button to speed up sits on the construction timer, so the work must have begun
        // before it can be pressed.
        player.WaitUntil(() => house.HasUpgradeProcess, atMost: 15);
        player.Press<UiTimerBuildingView>(static timer => timer.ButtonSpeedup, atMost: 5);
        player.Press<UiTimerSpeedUpPopupView>(static popup => popup.ButtonCurrencyClaim, atMost: 5);
        player.WaitForScreen<UiOfferNotEnoughView>();
    }

    [Fact]
    public void Each_good_leads_to_its_source_and_coins_to_the_stall_where_most_of_them_lie()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        var greatStall = player.Building("BuildingStall2");
        var sawmill = player.Building("BuildingSawmill");
        // While none of the three buildings is raised, coins and planks have no source, but wood
        // can be had from a tree.
        Assert.Null(SourceOf("RegularCoins"));
        Assert.Null(SourceOf("Plank"));
        Assert.Contains(player.All<InteractiveObject>(), tree => tree.Transform.Position == SourceOf("Wood"));

        foreach (var building in new[] { stall, greatStall, sawmill })
            player.RunInFrame(() => building.LevelUp(setLevel: 1));
        player.Play(10);
        Assert.Equal(HomePlayer.Zone(sawmill, "Material"), SourceOf("Plank"));
        // Neither stall has been given coins yet, and the first one is chosen. Nine coins laid in
        // the second then draw the search there.
        Assert.Equal(HomePlayer.Zone(stall, "Collect zone"), SourceOf("RegularCoins"));

        var coins = new CurrencyAmount(player.GetService<ICurrencyController>().GetCurrencyDataById("RegularCoins"), 9);
        player.RunInFrame(() =>
            player.GetService<ICollectionZoneAddedReactiveSystem>().SetCollectionStockZoneData(greatStall.Entity, [coins]));
        Assert.Equal(HomePlayer.Zone(greatStall, "Collect zone"), SourceOf("RegularCoins"));

        // Null stands for a good without a known source.
        Vector3? SourceOf(string good) =>
            player.GetService<IResourceTargetProvider>().GetResourceTransformForCurrency(good)?.Position;
    }

    [Fact]
    public void A_search_prefers_piles_to_trees_and_leads_from_a_stall_without_coins_to_the_goods_that_it_needs()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        var hut = player.Building("BuildingLumberHut");
        var orchard = player.Building("BuildingOrchard1");
        foreach (var building in new[] { stall, hut, orchard })
            player.RunInFrame(() => building.LevelUp(setLevel: 1));
        player.Play(10);
        player.CloseAllMessages();

        // The steps build on each other, since piles and goods stay. Wood lies at the hut, so the
        // search goes there. Coins need a sale: first it leads to the apples at the orchard, then,
        // with 6 apples in hand, to the stall's goods zone, and at last to the coins that lie at
        // the stall.
        Lay(hut, "Wood");
        AssertSearchLeadsTo("Wood", hut, "Collect zone");

        Lay(orchard, "Apple");
        AssertSearchLeadsTo("RegularCoins", orchard, "Collect zone");

        player.Give("Apple", 6);
        AssertSearchLeadsTo("RegularCoins", stall, "Goods zone");

        Lay(stall, "RegularCoins");
        AssertSearchLeadsTo("RegularCoins", stall, "Collect zone");

        void Lay(BuildingView building, string good) =>
            player.RunInFrame(() => player.SetPile(building, good, 9));

        void AssertSearchLeadsTo(string good, BuildingView building, string mark)
        {
            var source = player.GetService<GoodsSearch>().Find(good)!.Position;
            // The target may lie up to 1 unit from the middle of the zone.
            Assert.True(Vector3.Distance(source, HomePlayer.Zone(building, mark)) < 1, good);
        }
    }

    /// <returns>The stall whose missing goods are offered.</returns>
    private static BuildingView OpenOffer(HomePlayer player)
    {
        // The first stall isn't built yet and the hero can't afford it, so paying brings up the
        // offer. On return the popup is on the screen and the stall still waits for the missing
        // goods.
        var stall = player.Building("BuildingStall1");
        player.Building("BuildingStall2").RestoreState(new BuildingVo { Level = 1 });
        player.Play(10);
        player.Pay(stall);
        player.Press<UiCanvasResourcesButtonRwItem>(static offer => offer.Button, atMost: 5);
        player.WaitForScreen<UiPopupNotEnoughRwView>();
        return stall;
    }
}
