using Game.Rewards;
using Game.Tables;

namespace Content.Tests.Play;

public sealed class CartTests
{
    [Fact]
    public void An_overloaded_cart_bursts_into_goods_and_comes_back()
    {
        using var player = new HomePlayer();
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
}
