using System.Numerics;
using Game.Missions;
using Game.Rewards;
using Game.Tables;
using Game.Trade;

namespace Content.Tests.Play;

public sealed class MarketTests
{
    [Fact]
    public void The_scales_turn_all_that_the_hero_brings_into_coins_once_though_his_computer_sleeps_meanwhile()
    {
        using var player = new HomePlayer();
        player.Give("Wood", 30);
        player.Give("Apple", 12);
        player.Give("Wool", 6);
        var scales = player.Building("BuildingScales");
        scales.LevelUp();
        player.Play(3);
        var (coins, prices) = (player["RegularCoins"], player.Ask<IRewardProvider>());
        var worth = player.Ask<GameData>().GetDataBase<ResDisposeData>().GetAvailableDataByLevelSellFromLevel(scales.Level)
            .Sum(row => prices.GetSellPrice(row) * player[row.ResourceDisposeCur]);
        player.WalkTo(scales.Entity.ResourcesDispose.Data.DropTriggerZone!.Transform.Position);
        player.WaitUntil(() => (player["Wood"], player["Apple"], player["Wool"]) == (0, 0, 0), atMost: 10);
        player.Sleep(6);
        player.Play(10);
        Assert.Equal(coins + worth, player["RegularCoins"]);
    }

    /// <summary>More than fits, but customers make room for it.</summary>
    [Fact]
    public void Whoever_stands_at_a_stall_sells_there_until_he_walks_on()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        player.Happen(() => stall.LevelUp());
        player.Play(2);
        player.AnswerAll();
        player.Give("Wood", 8);
        player.Give("Apple", 26);
        player.WalkTo(HomePlayer.Zone(stall, "Goods zone"));
        player.Play(4);
        Assert.Equal(0, player["Wood"]);
        Assert.InRange(player["Apple"], 1, 8);
        player.WalkTo(HomePlayer.Zone(stall, "Goods zone") + new Vector3(0, 0, -4));
        var left = player["Apple"];
        player.Play(20);
        Assert.Equal(left, player["Apple"]);
        player.WalkTo(HomePlayer.Zone(stall, "Goods zone"));
        player.WaitUntil(() => player["Apple"] == 0, atMost: 60);
    }

    [Fact]
    public void Wood_for_the_planks_of_his_task_is_for_the_sawmill_alone()
    {
        using var player = new HomePlayer();
        var (stall, sawmill) = (player.Building("BuildingStall1"), player.Building("BuildingSawmill"));
        player.Happen(() => stall.LevelUp());
        player.Happen(() => sawmill.LevelUp());
        player.Ask<IMissionsController>().SetNewMissionIndexDebug(37);
        player.WaitUntil(() => player.Task == "Collect: Planks", atMost: 20);
        player.AnswerFor(5);
        player.Give("Wood", 50);
        player.Bring(HomePlayer.Zone(stall, "Goods zone"));
        player.Play(2);
        Assert.Equal(45, player["Wood"]);
        player.Bring(HomePlayer.Zone(sawmill, "Material"));
        player.WaitUntil(() => player["Wood"] < 30, atMost: 10);
    }

    [Fact]
    public void Customers_who_have_waited_for_something_else_take_what_comes()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        player.Happen(() => stall.LevelUp());
        player.Happen(() => stall.LevelUp());
        player.WaitUntil(() => player.Customers > 1, atMost: 60);
        player.Play(15);
        // Who has learnt to order more still takes the last piece.
        new Scholar(player).Learn("tech_buyer_orders");

        player.Give("Apple", 12);
        player.Bring(HomePlayer.Zone(stall, "Goods zone"));
        player.WaitUntil(() => player["Apple"] == 0, atMost: 10);
        player.WaitUntil(() => stall.Object.Get<OcTradeTent>()!.Stock.Sum == 0, atMost: 90);
        Assert.False(player.CanReach(stall.Transform.Position, within: 0.5f), "The stall can be walked through");
        Assert.All(player.All<CharacterFormation>().SelectMany(static queue => queue.Object.Children),
            place => Assert.True(player.CanReach(place.Transform.Position, within: 0.15f), $"{place.Transform.Position}"));
    }

    [Fact]
    public void A_workshop_that_opens_under_his_feet_takes_nothing_until_he_takes_a_step()
    {
        using var player = new HomePlayer();
        var sawmill = player.Building("BuildingSawmill");
        var material = HomePlayer.Zone(sawmill, "Material");
        player.Play(6);
        player.WalkTo(material);
        player.Happen(() => sawmill.LevelUp());
        player.Give("Wood", 20);
        player.AnswerFor(6);
        Assert.Equal(20, player["Wood"]);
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
        player.Bring(workshop.DropTriggerZone!.Transform.Position);
        player.WaitUntil(() => LogsBeside() > 0, atMost: 5);
        player.Play(60);
        Assert.Equal(0, LogsBeside());
        var pile = mill.Entity.BuildingCollectionZone.Data;
        player.WalkTo(pile.CollectTriggerZone!.Transform.Position);
        player.Play(5);
        Assert.True(player["Plank"] > 0, "no planks");
        Assert.True(player["Wood"] < 9, "the wood is still there");

        int LogsBeside() => workshop.StockZoneDrop!.StockFormation!.Items.Count(static place => place.LootAnimation is { IsHide: false });
    }
}
