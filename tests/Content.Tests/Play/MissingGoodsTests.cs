using System.Numerics;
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
        player.PressSign();
        player.WaitUntil(() => stall.Level == 1, atMost: 20);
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
