using System.Numerics;
using Game.Buildings;
using Game.Guide;
using Game.Saves;
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class MissingGoodsTests
{
    [Fact]
    public void Whoever_lacks_a_good_is_led_to_it_or_buys_it_for_gems()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        player.Building("BuildingStall2").RestoreState(new BuildingVo { Level = 1 });
        player.Play(10);
        player.WalkTo(HomePlayer.Zone(stall, "Build zone"));
        player.Play(2);
        var camera = player.Camera;
        player.Press<UiCanvasResourcesMarketInfoItem>(static source => source.Button, atMost: 5);
        Assert.True(player.Until(() => Vector3.Distance(player.Camera, camera) > 1.5f, 3), "the camera stays where it is");
        player.Play(8);

        player.Give("Gem", 500);
        player.Press<UiCanvasResourcesButtonRwItem>(static offer => offer.Button, atMost: 5);
        player.WaitForScreen<UiPopupNotEnoughRwView>();
        Assert.False(player.Screen<UiPopupNotEnoughRwView>()!.RootRewards.Active, "a gain without a way to it");
        player.Press<UiPopupNotEnoughRwView>(static popup => popup.ButtonGems, atMost: 5);
        player.WaitUntil(() => player["Wood"] > 0, atMost: 5);
        Assert.Null(player.Screen<UiCanvasResourcesMarketInfoItem>());
        player.WaitUntil(() => stall.Level == 1, atMost: 20);
    }

    [Fact]
    public void Whoever_has_no_gems_to_hurry_the_work_with_is_shown_where_there_are_some()
    {
        using var player = new HomePlayer();
        var house = player.Building("BuildingHouse1");
        player.Building("Castle").RestoreState(new BuildingVo { Level = 4 });
        house.RestoreState(new BuildingVo { Level = 3 });
        player.Give("RegularCoins", 650);
        player.Give("Plank", 20);
        player.Play(10);
        player.AnswerAll();
        player.Pay(house);
        player.WaitUntil(() => house.HasUpgradeProcess, atMost: 15);
        player.Press<UiTimerBuildingView>(static timer => timer.ButtonSpeedup, atMost: 5);
        player.Press<UiTimerSpeedUpPopupView>(static popup => popup.ButtonCurrencyClaim, atMost: 5);
        player.WaitForScreen<UiOfferNotEnoughView>();
    }

    /// <summary>Trees stand nearer.</summary>
    [Fact]
    public void Whoever_asks_for_wood_is_led_to_his_own_pile_until_he_has_enough()
    {
        using var player = new HomePlayer();
        var (hut, stall) = (player.Building("BuildingLumberHut"), player.Building("BuildingStall1"));
        hut.LevelUp(setLevel: 1);
        var logs = hut.Entity.BuildingCollectionZone.Data.StockZone!;
        player.WaitUntil(() => logs.StockFormation!.LootAnimations.Count > 9, atMost: 120);
        player.AnswerAll();
        player.WalkTo(HomePlayer.Zone(stall, "Build zone"));
        player.Play(2);
        player.Press<UiCanvasResourcesMarketInfoItem>(static source => source.Button, atMost: 5);
        player.Play(20);
        var pile = HomePlayer.Zone(hut, "Collect zone");
        Assert.Equal(pile, player.Arrow);
        player.WalkTo(pile);
        player.WaitUntil(() => player["Wood"] > 0 && player.Arrow != pile, atMost: 20);
    }

    [Fact]
    public void Whoever_lacks_coins_is_led_to_whatever_brings_most()
    {
        using var player = new HomePlayer();
        var (small, great) = (player.Building("BuildingStall1"), player.Building("BuildingStall2"));
        small.LevelUp(setLevel: 1);
        player.Play(10);
        player.Give("Wood", 8);
        Assert.Equal(HomePlayer.Zone(small, "Goods zone"), Coins());
        player.Bring(Coins());
        player.WaitUntil(() => player["Wood"] == 0, atMost: 10);
        player.WaitUntil(() => Coins() == HomePlayer.Zone(small, "Collect zone"), atMost: 60);

        great.LevelUp(setLevel: 1);
        player.Happen(() => small.SetHasUpgradeProcess(true));
        Assert.NotEqual(HomePlayer.Zone(small, "Collect zone"), Coins());
        player.Give("Plum", 8);
        Assert.Equal(HomePlayer.Zone(great, "Goods zone"), Coins());

        Vector3 Coins() => player.Ask<IResourceTargetProvider>().GetResourceTransformForCurrency("RegularCoins")!.Position;
    }
}
