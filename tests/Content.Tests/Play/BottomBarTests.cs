using Game.UiViews;
using Support;

namespace Content.Tests.Play;

public sealed class BottomBarTests
{
    [Fact]
    public void A_building_opens_a_door_that_introduces_itself_and_leads_into_its_window()
    {
        var visits = 0;
        var shop = StandIn.For<IUiShopViewPresenter>((nameof(IWindowWithDoor.Open), () => visits++));
        using var player = new HomePlayer(bind: container => container.Bind(shop));
        player.Play(2);
        Assert.Null(player.Screen<UiBottomButtonsView>());

        player.Building("BuildingScales").LevelUp(setLevel: 1);
        Assert.True(player.Until(() => player.Screen<UiNewFeatureView>() is not null, 20), "nobody introduces the shop");
        var bar = player.Screen<UiBottomButtonsView>()!;
        Assert.False(bar.ButtonShop.Visual.Active);
        Assert.False(bar.ButtonInventory.Object.Active);
        player.Press<UiNewFeatureView>(static news => news.ButtonClose);
        Assert.True(player.Until(() => player.Screen<UiAccentHandView>() is not null, 5), "no hand points at the door");
        Assert.True(bar.ButtonShop.Visual.Active);
        player.Press<UiAccentHandView>(static hand => hand.ButtonClose);
        player.Press<UiBottomButtonsView>(static doors => doors.ButtonShop.Button);
        Assert.Equal(2, visits);
        Assert.Equal("", string.Join('\n', player.Errors));
    }
}
