/*
 * Plays the first minutes of a new game and checks how the hero moves and when a price is paid.
 * Each test has its own HomePlayer, which Dispose closes. The payment tests share one pattern:
 * they fix the hero's balance, put him on or beside the position that HomePlayer.Zone returns, let
 * some seconds pass and compare the balance. The balance must be set before he steps into the
 * zone, since standing there already spends it.
 */
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class NewPlayerTests : IDisposable
{
    private readonly HomePlayer _player = new();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void The_first_trees_become_the_first_stall_and_customers_come()
    {
        _player.WaitForScreen<UiJoystickTutorialView>();
        _player.WalkToPickup("PickupAxe");
        _player.WaitUntilClosed<UiJoystickTutorialView>();
        Assert.True(_player.Until(() => !_player.Has("PickupAxe"), 4), "the axe stays in its stump");
        // The axe leaves its stump before its message appears, so the two are awaited one after
        // the other.
        Assert.True(_player.Until(() => _player.Screen<UiCharItemReceivedInfoView>() is not null, 4), "nobody shows the axe");

        _player.Press<UiCharItemReceivedInfoView>(static received => received.ButtonClose);
        _player.Harvest("Wood", 12, atMost: 60);
        Assert.True(_player["Wood"] >= 12, $"only {_player["Wood"]} wood after a minute");

        var stall = _player.Building("BuildingStall1");
        _player.Pay(stall);
        Assert.True(_player.Until(() => stall.Level == 1, 10), "the stall isn't built");

        _player.Play(8);
        Assert.True(_player.Customers > 0, "nobody queues");
    }

    [Fact]
    public void A_click_on_an_object_moves_the_hero_there_until_the_player_uses_the_stick()
    {
        _player.WaitForScreen<UiJoystickTutorialView>();
        _player.Play(3);
        // Aims one unit above the position, so that the click hits the axe and not the ground
        // beneath it.
        _player.ClickAt(_player.PositionOf("PickupAxe") + Vector3.UnitY);
        Assert.True(_player.Until(() => !_player.Has("PickupAxe"), 8), "he doesn't come to the axe");

        _player.WaitForScreen<UiCharItemReceivedInfoView>(atMost: 5);
        _player.Play(0.5);

        // The message about the new tool is still open.
        var start = _player.Hero.Transform.Position;
        var goal = start + new Vector3(-6, 0, 0);
        _player.ClickAt(goal);
        _player.Play(0.4);
        Assert.True(_player.DistanceTo(start) > 1, "he doesn't set out");

        // Walking with the stick must cancel the clicked goal. In the two seconds without input
        // that follow, a goal that was still valid would draw him within 3 of it.
        _player.WalkTo(_player.Hero.Transform.Position + new Vector3(0, 0, -2));
        _player.Play(2);
        Assert.True(_player.DistanceTo(goal) > 3, "he goes on against the stick");
    }

    [Fact]
    public void Nothing_is_paid_at_the_edge_of_a_trigger_zone()
    {
        _player.Play(6);
        var stall = _player.Building("BuildingStall1");
        var zone = HomePlayer.Zone(_player.Building("BuildingStall1"), "Build zone");
        // He owns the full price before he goes to the edge, so unchanged wood can only be due to
        // where he stands. Pay then shows that the same price is accepted inside the zone.
        _player.GivePriceOf(stall);
        var wood = _player["Wood"];

        _player.WalkTo(zone + new Vector3(-1.7f, 0, 0));
        _player.Play(3);
        Assert.Equal(wood, _player["Wood"]);

        _player.Pay(stall);
        _player.WaitUntil(() => stall.Level == 1, atMost: 10);
    }

    [Fact]
    public void A_click_on_a_building_pays_nothing_and_one_on_its_price_does()
    {
        var cottage = _player.Building("BuildingHouse1");
        var price = HomePlayer.Zone(cottage, "Upgrade zone");
        _player.Play(6);

        _player.WalkTo(price + new Vector3(0, 0, -4));
        // Empties the purse before the price is given, so that he owns just this amount. He stands
        // 4 away from the zone meanwhile, so nothing is paid early.
        _player.Spend("RegularCoins");
        _player.GivePriceOf(cottage);
        var coins = _player["RegularCoins"];
        _player.ClickAt(cottage.Transform.Position + Vector3.UnitY);
        _player.Play(6);
        Assert.Equal(coins, _player["RegularCoins"]);

        // Starts outside the zone again, so the click on the price must itself bring him there.
        _player.WalkTo(price + new Vector3(0, 0, -5));
        _player.ClickAt(price);
        _player.WaitUntil(() => cottage.Level == 2, atMost: 9);
    }

    [Fact]
    public void A_price_is_paid_bit_by_bit_and_only_while_the_hero_stands_there()
    {
        var cottage = _player.Building("BuildingHouse1");
        var price = HomePlayer.Zone(cottage, "Upgrade zone");
        _player.Play(6);
        // Tops the balance up to exactly 50, which is 10 less than the upgrade costs.
        _player.Give("RegularCoins", 50 - _player["RegularCoins"]);

        _player.WalkTo(price);
        // A stay of 0.4 seconds is too short for a payment to begin, so crossing the zone costs
        // nothing.
        _player.Play(0.4);
        _player.WalkTo(price + new Vector3(4, 0, 0));
        _player.Play(1);
        Assert.Equal(50, _player["RegularCoins"]);

        _player.WalkTo(price);
        _player.WaitUntil(() => _player["RegularCoins"] < 40, atMost: 8);
        _player.WalkTo(price + new Vector3(4, 0, 0));
        _player.Play(1);
        var left = _player["RegularCoins"];
        Assert.InRange(left, 1, 39);
        var shownPrice = cottage.Entity.UpgradeTrigger.Data.GetCanvasUpgrade()!.Currencies["RegularCoins"];
        // Of the price of 60 he has paid 50 - left, so 60 - (50 - left) = 10 + left remains. With
        // 35 coins left, for example, he has paid 15 and the sign shows 45.
        Assert.Equal(10 + left, shownPrice.Wallet.Remaining);

        _player.WalkTo(price);
        _player.WaitUntil(() => _player["RegularCoins"] == 0, atMost: 12);

        // Coins that the hero receives while he stands there are paid, too.
        _player.Give("RegularCoins", 10);
        _player.WaitUntil(() => cottage.Level == 2, atMost: 6);
    }

    /// <summary>A tree beside the price has grown back.</summary>
    [Fact]
    public void A_hero_who_fells_a_tree_beside_a_price_pays_it_meanwhile()
    {
        var cottage = _player.Building("BuildingHouse1");
        _player.Play(6);

        // He needs the axe first, as he couldn't fell the tree without it.
        _player.WalkToPickup("PickupAxe");
        _player.Press<UiCharItemReceivedInfoView>(static received => received.ButtonClose, atMost: 10);
        _player.Play(5);

        var tree = _player.FindResource("Wood");
        _player.Give("RegularCoins", 60);
        var coins = _player["RegularCoins"];
        var price = HomePlayer.Zone(cottage, "Upgrade zone");
        // Moves a tree so close to the price that he reaches it while standing in the zone.
        _player.RunInFrame(() => tree.Transform.Position = price + new Vector3(0.9f, 0, 0.9f));

        _player.WalkTo(price);
        _player.WaitUntil(() => _player["RegularCoins"] < coins, atMost: 3);
        // Checked at the moment when the first coins are gone, so paying and felling must happen
        // at the same time.
        Assert.True(_player.Hero.IsHarvesting);
    }
}
