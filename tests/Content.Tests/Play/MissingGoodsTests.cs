/*
 * Follows a player who is short of something: to the market, to a purchase for gems, to an offer
 * of gems, or to the place where the good can be found. Each test sets up its buildings, lets time
 * pass until the state has taken effect, and answers messages where they could cover the buttons.
 * The first four then pay or walk up to a building and press what appears. The last two press
 * nothing: they put goods into piles and compare the position that the guide services return with
 * the zones of buildings.
 */
using Game.Buildings;
using Game.Goods;
using Game.Guide;
using Game.Harvest;
using Game.Saves;
using Game.UiViews;
using Game.Workshops;

namespace Content.Tests.Play;

public sealed class MissingGoodsTests
{
    /// <summary>Bricks: there is no kiln yet.</summary>
    [Fact]
    public void Whoever_lacks_what_nobody_makes_is_shown_the_market()
    {
        using var player = new HomePlayer();
        var (stall, scales) = (player.Building("BuildingStall2"), player.Building("BuildingScales"));
        player.Building("Castle").RestoreState(new BuildingVo { Level = 8 });
        stall.RestoreState(new BuildingVo { Level = 2 });
        player.Play(10);
        player.AnswerAll();
        player.Pay(stall);
        player.Play(3);
        // The scales aren't raised yet, so the shortage alone must not bring up the market hint.
        Assert.Null(player.Shown<UiCanvasResourcesMarketInfoItem>());

        player.Happen(() => scales.LevelUp(setLevel: 3));
        player.AnswerFor(5);
        // Nine units away and back to the stall, so that the second payment starts afresh with the
        // scales in place.
        player.WalkTo(player.Hero.Transform.Position + new Vector3(0, 0, -9));
        player.Pay(stall);
        var camera = player.Camera;
        player.Press<UiCanvasResourcesMarketInfoItem>(static market => market.Button, atMost: 5);
        // The button is judged by its effect: within the time limit the camera must move more than
        // 1.5 units from where it was before the press.
        Assert.True(player.Until(() => Vector3.Distance(player.Camera, camera) > 1.5f, 3), "the camera stays where it is");
    }

    [Fact]
    public void Whoever_lacks_a_good_buys_it_for_gems()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        player.Building("BuildingStall2").RestoreState(new BuildingVo { Level = 1 });
        player.Play(10);
        player.Pay(stall);
        // Given after the payment has failed for lack of wood but before the offer is opened, so
        // the popup already finds enough gems for the purchase.
        player.Give("Gem", 500);
        player.Press<UiCanvasResourcesButtonRwItem>(static offer => offer.Button, atMost: 5);
        player.WaitForScreen<UiPopupNotEnoughRwView>();
        Assert.False(player.Screen<UiPopupNotEnoughRwView>()!.RootRewards.Active, "a gain without a way to it");
        player.Press<UiPopupNotEnoughRwView>(static popup => popup.ButtonGems, atMost: 5);
        // Two stages with limits of their own: a failure here means that the purchase brought
        // nothing, one below that the wood didn't go into the stall.
        player.WaitUntil(() => player["Wood"] > 0, atMost: 5);
        player.WaitUntil(() => stall.Level == 1, atMost: 20);
    }

    [Theory]
    [InlineData("BuildingCashier")]
    [InlineData("BuildingWarehouse")]
    public void Who_comes_to_a_building_that_is_raised_in_a_window_is_offered_what_he_lacks(string id)
    {
        using var player = new HomePlayer();
        // Levels are restored before time runs, so that the building is already standing, and can
        // be raised further, when the hero comes.
        player.Building("BuildingStall2").RestoreState(new BuildingVo { Level = 1 });
        player.Building("Castle").RestoreState(new BuildingVo { Level = 12 });
        player.Building(id).RestoreState(new BuildingVo { Level = 1 });
        player.Play(10);
        player.AnswerAll();
        // He stops 2 units short of the zone's middle and doesn't pay; the offer has to come from
        // his approach alone.
        player.WalkTo(HomePlayer.Zone(player.Building(id), "Upgrade zone") + new Vector3(0, 0, -2));
        player.Press<UiCanvasResourcesButtonRwItem>(static offer => offer.Button, atMost: 5);
        player.WaitForScreen<UiPopupNotEnoughRwView>();
    }

    [Fact]
    public void Whoever_has_no_gems_to_hurry_the_work_with_is_shown_where_there_are_some()
    {
        using var player = new HomePlayer();
        var house = player.Building("BuildingHouse1");
        player.Building("Castle").RestoreState(new BuildingVo { Level = 4 });
        house.RestoreState(new BuildingVo { Level = 3 });
        // Meant for the house, so that its construction can begin. No gems are given, which is
        // what the end of the test relies on.
        player.Give("RegularCoins", 650);
        player.Give("Plank", 20);
        player.Play(10);
        player.AnswerAll();
        player.Pay(house);
        // The timer with its button belongs to the running construction, so this must come before
        // the press.
        player.WaitUntil(() => house.HasUpgradeProcess, atMost: 15);
        player.Press<UiTimerBuildingView>(static timer => timer.ButtonSpeedup, atMost: 5);
        player.Press<UiTimerSpeedUpPopupView>(static popup => popup.ButtonCurrencyClaim, atMost: 5);
        player.WaitForScreen<UiOfferNotEnoughView>();
    }

    [Fact]
    public void Every_good_leads_to_where_it_comes_from_and_coins_to_the_fullest_till()
    {
        using var player = new HomePlayer();
        var (stall, great, sawmill) =
            (player.Building("BuildingStall1"), player.Building("BuildingStall2"), player.Building("BuildingSawmill"));
        // Nothing is raised yet: no place yields coins or planks, while wood already leads to a
        // tree.
        Assert.Null(SourceOf("RegularCoins"));
        Assert.Null(SourceOf("Plank"));
        Assert.Contains(player.All<InteractiveObject>(), tree => tree.Transform.Position == SourceOf("Wood"));
        foreach (var building in new[] { stall, great, sawmill })
            player.Happen(() => building.LevelUp(setLevel: 1));
        player.Play(10);
        // Planks are looked for where the sawmill lays out its finished goods.
        Assert.Equal(HomePlayer.Zone(sawmill, "Collect zone"), SourceOf("Plank"));
        // No coins have been laid in either till, and the first stall is expected. With 9 coins in
        // the second, the answer has to change to that one.
        Assert.Equal(HomePlayer.Zone(stall, "Collect zone"), SourceOf("RegularCoins"));
        var coins = new CurrencyAmount(player.Ask<ICurrencyController>().GetCurrencyDataById("RegularCoins"), 9);
        player.Happen(() => player.Ask<ICollectionZoneAddedReactiveSystem>().SetCollectionStockZoneData(great.Entity, [coins]));
        Assert.Equal(HomePlayer.Zone(great, "Collect zone"), SourceOf("RegularCoins"));

        // Gives null if the provider knows no place for the good.
        Vector3? SourceOf(string good) =>
            player.Ask<IResourceTargetProvider>().GetResourceTransformForCurrency(good)?.Position;
    }

    [Fact]
    public void Who_searches_is_led_to_his_pile_before_a_tree_and_from_an_empty_till_to_what_the_bare_stall_needs()
    {
        using var player = new HomePlayer();
        var (stall, hut, orchard) =
            (player.Building("BuildingStall1"), player.Building("BuildingLumberHut"), player.Building("BuildingOrchard1"));
        foreach (var building in new[] { stall, hut, orchard })
            player.Happen(() => building.LevelUp(setLevel: 1));
        player.Play(10);
        player.AnswerAll();
        // Keep this order, because each step leaves its goods in place for the next. The search
        // for coins moves along the trade: the apples at the orchard while the hero has none, the
        // stall's goods zone once he carries 6, and the stall's till as soon as 9 coins lie there.
        Lay(hut, "Wood");
        Leads("Wood", hut, "Collect zone");
        Lay(orchard, "Apple");
        Leads("RegularCoins", orchard, "Collect zone");
        player.Give("Apple", 6);
        Leads("RegularCoins", stall, "Goods zone");
        Lay(stall, "RegularCoins");
        Leads("RegularCoins", stall, "Collect zone");

        // Fills the pile directly with 9 pieces, so that no time has to pass for production or
        // sales.
        void Lay(BuildingView building, string good) =>
            player.Happen(() => player.Ask<ICollectionZoneAddedReactiveSystem>().SetCollectionStockZoneData(building.Entity,
                [new CurrencyAmount(player.Ask<ICurrencyController>().GetCurrencyDataById(good), 9)]));

        // Less than 1 unit from the zone's middle counts as led there; a failure names the good
        // that was searched for.
        void Leads(string good, BuildingView building, string mark) =>
            Assert.True(Vector3.Distance(player.Ask<GoodsSearch>().Find(good)!.Position, HomePlayer.Zone(building, mark)) < 1, good);
    }
}
