/*
 * Gives the player the price of a house upgrade and shows that standing at the price for one
 * second takes nothing, while up to five seconds are enough to start the upgrade.
 */
using Game.Saves;

namespace Content.Tests.Play;

public sealed class FirstCoinsTests
{
    [Fact]
    public void A_short_stop_at_a_price_costs_nothing_and_a_longer_one_soon_pays_it()
    {
        using var player = new HomePlayer();
        var house = player.Building("BuildingHouse1");
        player.Building("Castle").RestoreState(new BuildingVo { Level = 4 });
        house.RestoreState(new BuildingVo { Level = 3 });
        player.Spend("RegularCoins");
        player.GivePriceOf(house);
        // Both balances are kept as one pair, so a single missing coin or plank fails the
        // comparison after the short stop.
        var owned = (player["RegularCoins"], player["Plank"]);
        player.Play(10);
        player.CloseAllMessages();

        var price = HomePlayer.Zone(house, "Upgrade zone");

        player.WalkTo(price);
        player.Play(1);
        player.WalkTo(price - 4 * Vector3.UnitZ);
        Assert.Equal(owned, (player["RegularCoins"], player["Plank"]));

        player.WalkTo(price);
        player.Play(5);
        Assert.True(house.HasUpgradeProcess, $"{player["RegularCoins"]} coins are left");
    }
}
