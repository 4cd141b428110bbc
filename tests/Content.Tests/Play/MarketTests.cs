/*
 * Plays through trade at the scales, the stall and the sawmill, with the hero walking about as a
 * player would steer him. Each test starts its own HomePlayer, raises the buildings it needs,
 * hands out goods and then watches amounts, stock or customers change while game time runs.
 * Raising comes before delivering, and messages are closed where they would get in the way.
 * Negative checks let time pass and compare with an amount noted before, so the order of reading
 * and playing matters.
 */
using Game.Buildings;
using Game.Controls;
using Game.Goods;
using Game.Missions;
using Game.Rewards;
using Game.Tables;
using Game.Trade;
using Game.World;

namespace Content.Tests.Play;

public sealed class MarketTests
{
    [Fact]
    public void The_scales_pay_once_for_all_goods_even_if_the_computer_sleeps_meanwhile()
    {
        using var player = new HomePlayer();
        player.Give("Wood", 30);
        player.Give("Apple", 12);
        player.Give("Wool", 6);
        var scales = player.Building("BuildingScales");
        scales.LevelUp();
        player.Play(3);

        var coins = player["RegularCoins"];
        var prices = player.GetService<IRewardProvider>();
        // Summed while the hero still carries the goods, because the indexer gives what he has now
        // and would give 0 after the delivery. At a price of 2, for example, 30 wood would add 60.
        var worth = player.GetService<GameData>().GetDataBase<ResDisposeData>().GetAvailableDataByLevelSellFromLevel(scales.Level)
            .Sum(row => prices.GetSellPrice(row) * player[row.ResourceDisposeCur]);

        player.WalkTo(scales.Entity.ResourcesDispose.Data.DropTriggerZone!.Transform.Position);
        player.WaitUntil(() => (player["Wood"], player["Apple"], player["Wool"]) == (0, 0, 0), atMost: 10);
        // Falls right after the goods have left the hero, so the payment has to survive the pause.
        // The exact comparison below fails on a second payment as well as on a missing one.
        player.Sleep(6);
        player.Play(10);
        Assert.Equal(coins + worth, player["RegularCoins"]);
    }

    /// <summary>The goods don't fit all at once, but customers make room for more.</summary>
    [Fact]
    public void The_hero_sells_at_a_stall_until_he_walks_on()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        player.RunInFrame(() => stall.LevelUp());
        player.Play(2);
        player.CloseAllMessages();
        player.Give("Wood", 8);
        player.Give("Apple", 26);

        player.WalkTo(HomePlayer.Zone(stall, "Goods zone"));

        // The price of 8 wood and 20 apples.
        player.Read("76", atMost: 1);
        player.Play(4);
        Assert.Equal(0, player["Wood"]);
        // Of 26 apples 20 go in the first lot, which leaves about 6, or fewer if customers have
        // made room since. At least one must remain, or the rest of the test would have nothing to
        // sell.
        Assert.InRange(player["Apple"], 1, 8);

        player.WalkTo(HomePlayer.Zone(stall, "Goods zone") + new Vector3(0, 0, -4));
        // Read after the walk, since apples may still change hands until he has left the zone.
        var left = player["Apple"];
        player.Play(20);
        Assert.Equal(left, player["Apple"]);

        player.WalkTo(HomePlayer.Zone(stall, "Goods zone"));
        player.WaitUntil(() => player["Apple"] == 0, atMost: 60);
    }

    /// <summary>There is space for the wood, but not for all apples.</summary>
    [Fact]
    public void The_hero_keeps_what_his_next_missions_cost_while_he_has_other_goods_and_then_the_player_is_warned()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        player.RunInFrame(() => stall.LevelUp());

        // The orchard costs coins, and the lumber hut that comes two missions later costs 15 wood, of which 3 are paid.
        player.BeginMission(MissionTypes.BuildBuildingX, "BuildingOrchard1");
        player.RunInFrame(() => player.GetService<IBuildTriggerZoneAddedReactiveSystem>()
            .SetAccumulatedProgressAmount(player.Building("BuildingLumberHut").Entity, 3, "Wood"));
        player.CloseMessagesFor(5);
        player.Give("Wood", 18);
        player.Give("Apple", 26);

        player.WalkTo(HomePlayer.Zone(stall, "Goods zone"));
        player.Play(8);
        Assert.InRange(player["Apple"], 1, 8);
        // Of the 15 wood for the hut 3 are paid, so 12 are kept back and 18 - 12 = 6 are sold.
        Assert.Equal(12, player["Wood"]);

        // With the apples gone, only wood that is kept back remains, and that is what brings up
        // the warning.
        player.Spend("Apple");
        player.Read("You need this for your tasks. Stay to hand it over anyway.", atMost: 1);
        player.Play(1.5);
        // The warning alone must not cost anything yet; only staying longer hands the wood over,
        // as the wait below checks.
        Assert.Equal(12, player["Wood"]);

        player.WaitUntil(() => player["Wood"] < 12, atMost: 5);
    }

    [Fact]
    public void Customers_are_served_while_the_hero_or_a_seller_stands_at_the_stall()
    {
        using var player = new HomePlayer();
        var building = player.Building("BuildingStall1");
        player.RunInFrame(() => building.LevelUp());
        player.Play(2);
        player.CloseAllMessages();
        var stall = building.Object.Get<OcTradeTent>()!;
        var position = HomePlayer.Zone(building, "Goods zone");
        player.Give("Apple", 20);

        player.DeliverTo(position);
        player.WalkTo(position + new Vector3(0, 0, -12));
        player.WaitUntil(() => player.Customers > 0, atMost: 60);
        // Noted once a customer is there and the hero stands 12 units away, so that an unchanged
        // stock means that nobody served, not that nobody came.
        var left = stall.Stock.Sum;
        player.Play(12);
        Assert.Equal(left, stall.Stock.Sum);

        var coins = player["RegularCoins"];
        player.WalkTo(position + new Vector3(4, 0, 3));
        // Not evaluated here but at each use, so the wait below also finds bubbles that appear
        // later. A sign with empty bounds isn't on the screen and can't be clicked.
        var bubbles = player.All<UiMarketTradeView>().Select(static view => view.Object.GetInParents<IWorldSign>()!);
        player.WaitUntil(() => bubbles.Any(static sign => !sign.Bounds.IsEmpty), atMost: 15);
        player.Input.Click(bubbles.First(static sign => !sign.Bounds.IsEmpty).Bounds.Center);
        player.Play(0.1);
        // A click on the bubble has to choose the stall it belongs to, not the ground behind it.
        Assert.Same(building, player.GetService<ClickToMove>().ChosenObject?.Object.GetInParents<BuildingView>());

        player.WaitUntil(() => player["RegularCoins"] > coins, atMost: 15);

        player.RunInFrame(() => player.Building("BuildingLumberHut").LevelUp());
        // The hero goes away again, so that from here on only the seller can empty the stall.
        player.WalkTo(position + new Vector3(0, 0, -12));
        player.WaitUntil(() => stall.HasSeller, atMost: 40);
        // Needs the wait above, because the formation has no seller to push before he has arrived.
        Assert.False(TryPush(player, stall.GetAvailableCharacterFormations()[0].Seller!.Object));

        player.WaitUntil(() => stall.Stock.Sum == 0, atMost: 90);
    }

    [Fact]
    public void Customers_who_have_waited_for_something_else_take_what_comes()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        player.RunInFrame(() => stall.LevelUp());
        player.RunInFrame(() => stall.LevelUp());
        // The customers must come and wait while the stall is still empty, otherwise they could
        // order what is already there.
        player.WaitUntil(() => player.Customers > 1, atMost: 60);
        player.Play(15);

        // Customers who have learned to order more still take the last piece.
        new InstantUpgrades(player).Learn("tech_buyer_orders");

        player.Give("Apple", 12);
        player.DeliverTo(HomePlayer.Zone(stall, "Goods zone"));
        player.WaitUntil(() => player["Apple"] == 0, atMost: 10);
        // A stock of exactly 0 shows that the last pieces find a taker too, even if a customer had
        // hoped for more or for something else.
        player.WaitUntil(() => stall.Object.Get<OcTradeTent>()!.Stock.Sum == 0, atMost: 90);
        // The two checks belong together: the stall must block the way, yet leave each place in
        // the queues free to stand on.
        Assert.False(player.CanReach(stall.Transform.Position, within: 0.5f), "The stall can be walked through");
        Assert.All(player.All<CharacterFormation>().SelectMany(static queue => queue.Object.Children),
            slot => Assert.True(player.CanReach(slot.Transform.Position, within: 0.15f), $"{slot.Transform.Position}"));
    }

    [Fact]
    public void A_workshop_that_opens_under_the_hero_takes_nothing_until_he_takes_a_step()
    {
        using var player = new HomePlayer();
        var sawmill = player.Building("BuildingSawmill");
        var material = HomePlayer.Zone(sawmill, "Material");
        player.Play(6);

        // He has to be in the zone before the workshop opens; coming afterwards would be an
        // ordinary delivery.
        player.WalkTo(material);
        player.RunInFrame(() => sawmill.LevelUp());
        player.Give("Wood", 20);
        player.CloseMessagesFor(6);
        Assert.Equal(20, player["Wood"]);

        // Three units away and back makes him enter the zone anew, and from then on the wood is
        // taken.
        player.WalkTo(material + new Vector3(0, 0, -3));
        player.WalkTo(material);
        player.WaitUntil(() => player["Wood"] < 20, atMost: 4);
    }

    [Fact]
    public void A_sawmill_makes_planks_of_the_wood_that_the_hero_brings()
    {
        using var player = new HomePlayer();
        player.Give("Wood", 9);
        var mill = player.Building("BuildingSawmill");
        mill.LevelUp();
        player.Play(1);
        var workshop = mill.Entity.ResourceConverter.Data;

        player.DeliverTo(workshop.DropTriggerZone!.Transform.Position);
        // Logs must have been seen first, or the count of 0 after the work would also pass if none
        // had ever appeared.
        player.WaitUntil(() => LogsBeside() > 0, atMost: 5);
        player.Play(60);
        Assert.Equal(0, LogsBeside());

        var pile = mill.Entity.BuildingCollectionZone.Data;
        player.WalkTo(pile.CollectTriggerZone!.Transform.Position);
        player.Play(5);
        Assert.True(player["Plank"] > 0, "no planks");
        Assert.True(player["Wood"] < 9, "the wood is still there");

        // Counts only slots with a visible piece; a slot without an animation, or with a hidden
        // one, counts as empty.
        int LogsBeside() => workshop.StockZoneDrop!.StockFormation!.Items
            .Count(static slot => slot.LootAnimation is { IsHide: false });
    }

    /// <summary>Lets another unit walk to the position of this character, and returns whether it pushed him away.</summary>
    private static bool TryPush(HomePlayer player, SceneObject character)
    {
        // The passer-by starts one unit away, ignores others and heads for the very spot. The game
        // runs briefly before he gets his destination, so that he is part of the scene by then. A
        // shift of more than 0.3 units counts as pushed, smaller ones are tolerated. He stays in
        // the scene afterwards.
        var position = character.Transform.Position;
        var agent = new NavigationAgent { AvoidsOthers = false };
        character.Scene!.Add(new SceneObject("Passer-by")
        {
            Transform = { Position = position + Vector3.UnitZ },
            Components = { agent },
        });
        player.Play(0.1);
        Assert.True(agent.SetDestination(position));
        player.Play(3);
        return Vector3.Distance(position, character.Transform.Position) > 0.3f;
    }
}
