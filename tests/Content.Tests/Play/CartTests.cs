/*
 * Walks a hero into the "Cart zone" of BuildingCart and checks that taking up the offer there
 * makes the zone disappear. The first test follows one offer to its end: button, goods gathered
 * beside the cart, zone hidden, zone active again. The second overwrites the offer type in the
 * building's card data and expects the zone to go as well. Both prepare the player with Deserve
 * and CloseMessagesFor before they use the zone.
 */
using Game.Online;
using Game.Rewards;
using Game.Tables;
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class CartTests
{
    [Fact]
    public void An_overloaded_cart_bursts_into_goods_and_comes_back()
    {
        using var player = new HomePlayer();
        // The cooldown of 60 is shorter than the wait of 70 at the end, so the zone can return in
        // time.
        SettingNames.Apply(player.GetService<AdsData>(), [new ConfigScheme { Key = "rw_cart_cooldown", Value = "60" }]);
        player.Give("Tickets", 1);
        player.Deserve(5);
        player.CloseMessagesFor(80);
        var cart = player.Building("BuildingCart");
        var zone = cart.Object.Find("Cart zone")!;
        Assert.True(zone.IsActiveInHierarchy);

        var load = cart.Entity.RwCard.Data.RewardByLevel!.Id;
        var before = player[load];

        player.WalkTo(zone.Transform.Position);
        player.Press<UiRewardedResourcesButtonView>(static offer => offer.Button, atMost: 5);
        player.Play(3);
        player.WalkTo(cart.Transform.Position + new Vector3(1, 0, -0.5f));
        player.WaitUntil(() => player[load] > before, atMost: 10);
        Assert.Equal(1, player["Tickets"]);
        Assert.False(zone.IsActiveInHierarchy);

        player.WaitUntil(() => zone.IsActiveInHierarchy, atMost: 70);
    }

    [Theory]
    [InlineData(ERwUiType.TRIGGER)]
    [InlineData(ERwUiType.POPUP_FULLSCREEN)]
    public void The_tables_can_choose_other_ways_to_offer_the_goods(ERwUiType way)
    {
        using var player = new HomePlayer();
        player.Deserve(5);
        player.CloseMessagesFor(80);
        var cart = player.Building("BuildingCart");
        var data = cart.Entity.RwCard.Data;
        data.RwUiType = way;
        data.UiRewardedResourcesBase = data.UiRewardedResourcesZoneView;

        player.WalkTo(cart.Object.Find("Cart zone")!.Transform.Position);
        // The popup needs its button pressed, whereas for TRIGGER the walk into the zone has to be
        // enough.
        if (way == ERwUiType.POPUP_FULLSCREEN)
            player.Press<UiChestReward>(static offer => offer.ButtonReward.Button, atMost: 5);
        player.WaitUntil(() => !cart.Object.Find("Cart zone")!.IsActiveInHierarchy, atMost: 5);
    }
}
