/*
 * Waits for the offer of goods beside the game, pays for it with the only ticket and checks that
 * coins arrive, the ticket is gone and the offer has withdrawn without errors.
 */
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class GoodsOfferTests
{
    [Fact]
    public void Goods_are_offered_again_and_again_for_a_ticket()
    {
        using var player = new HomePlayer();
        player.Give("Tickets", 1);
        player.Building("BuildingLumberHut").LevelUp();
        var before = player["RegularCoins"];
        // The offer comes by itself after some time, hence the long limit.
        player.Press<UiOfferResourcesButtonView>(static offer => offer.ButtonSelect, atMost: 1000);
        player.Press<UiChestReward>(static popup => popup.ButtonTickets, atMost: 5);
        player.WaitUntil(() => player["RegularCoins"] > before, atMost: 5);
        player.Play(2);
        Assert.Equal(0, player["Tickets"]);
        Assert.False(player.Screen<UiOfferResourcesButtonView>()!.IsWanted);
        Assert.Equal("", string.Join('\n', player.Errors));
    }
}
