using System.Numerics;
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class MissingGoodsTests
{
    [Fact]
    public void Whoever_lacks_a_good_is_led_to_it_or_buys_it_for_gems()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        player.Building("BuildingScales").LevelUp(setLevel: 2);
        player.Play(10);
        player.WalkTo(HomePlayer.Zone(stall, "Build zone"));
        player.Play(2);
        var camera = player.Camera;
        player.Press<UiCanvasResourcesMarketInfoItem>(static source => source.Button, atMost: 5);
        player.Play(1.5);
        Assert.True(Vector3.Distance(player.Camera, camera) > 2, "the camera stays where it is");
        player.Play(8);

        player.Give("Gem", 500);
        player.Press<UiCanvasResourcesButtonRwItem>(static offer => offer.Button, atMost: 5);
        player.Press<UiPopupNotEnoughRwView>(static popup => popup.ButtonGems, atMost: 5);
        player.WaitUntil(() => stall.Level == 1, atMost: 20);
        Assert.Equal("", string.Join('\n', player.Errors));
    }
}
