using System.Numerics;
using Engine.Input;
using Game.Buildings;
using Game.Goods;
using Game.Missions;
using Game.Rewards;
using Game.Tables;
using Game.Trade;

namespace Content.Tests.Play;

public sealed class MarketTests
{
    [Fact]
    public void The_scales_turn_all_that_the_hero_can_spare_into_coins_once_though_his_computer_sleeps_meanwhile()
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
            .Sum(row => prices.GetSellPrice(row) * Math.Max(0, player[row.ResourceDisposeCur] - Kept(row.ResourceDisposeCur)));
        player.Bring(scales.Entity.ResourcesDispose.Data.DropTriggerZone!.Transform.Position);
        player.WaitUntil(() => (player["Wood"], player["Apple"], player["Wool"]) == (Kept("Wood"), 0, 0), atMost: 10);
        player.Sleep(6);
        player.Play(10);
        Assert.Equal(coins + worth, player["RegularCoins"]);
        Assert.InRange(player["Wood"], 12, 29);

        long Kept(string good) => player.Ask<OpenSteps>().Needs(good);
    }

    [Fact]
    public void Who_is_asked_to_sell_apples_keeps_the_wood_that_the_next_task_costs()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        player.Happen(() => stall.LevelUp());
        player.Ask<IMissionsController>().SetNewMissionIndexDebug(7);
        player.WaitUntil(() => player.Task == "Sell: Apples", atMost: 20);
        player.Give("Apple", 4);
        player.Give("Wood", 26);
        player.Bring(HomePlayer.Zone(stall, "Goods zone"));
        player.WaitUntil(() => player["Apple"] == 0, atMost: 10);
        player.Play(3);
        player.PressSign();
        player.Play(3);
        Assert.Equal(player.Building("BuildingLumberHut").BuildingData.PricesBuild
            .Single(static price => price.Id == "Wood").Amount, player["Wood"]);
    }

    [Fact]
    public void Who_is_to_sell_wood_is_offered_no_more_than_his_task_asks_for()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        player.Happen(() => stall.LevelUp());
        player.Ask<IMissionsController>().SetNewMissionIndexDebug(3);
        player.WaitUntil(() => player.Task == "Sell: Wood", atMost: 20);
        player.Give("Wood", 14);
        player.WalkTo(HomePlayer.Zone(stall, "Goods zone"));
        player.Play(5);
        Assert.Equal(14, player["Wood"]);
        var sign = ScriptedInput.PositionOf(player.All<UiGoodsLotView>().Single(static lot => lot.Object.IsActiveInHierarchy));
        // He sees it go, and means nothing new by clicking on.
        for (var click = 0; click < 4; click++)
        {
            player.Finger.Click(sign);
            player.Play(0.4);
        }

        player.WaitUntil(() => player.Task == "Collect: Coins", atMost: 20);
        player.Play(5);
        Assert.Equal(6, player["Wood"]);
        player.PressSign();
        player.WaitUntil(() => player["Wood"] == 0, atMost: 5);
    }

    [Fact]
    public void Fruit_is_sold_with_one_press_and_what_he_could_build_with_only_with_another()
    {
        using var player = new HomePlayer();
        var stall = OpenStall(player, apples: 8);
        var wood = player["Wood"];
        player.WalkTo(HomePlayer.Zone(stall, "Goods zone"));
        player.Play(4);
        Assert.Equal((wood, 8), (player["Wood"], player["Apple"]));
        player.PressSign();
        player.Play(4);
        Assert.Equal((wood, 0), (player["Wood"], player["Apple"]));
        player.PressSign();
        player.WaitUntil(() => player["Wood"] < wood, atMost: 5);
    }

    /// <summary>Customers make room for more meanwhile, and he stands at the rim of the mark.</summary>
    [Fact]
    public void Whoever_clicks_again_and_again_in_one_place_sells_nothing_else()
    {
        using var player = new HomePlayer();
        var stall = OpenStall(player, apples: 30);
        player.WalkTo(HomePlayer.Zone(stall, "Goods zone") + new Vector3(0.8f, 0, 0.9f));
        player.Play(2);
        var (wood, place) = (player["Wood"], player.Hero.Transform.Position);
        var apples = ScriptedInput.PositionOf(player.All<UiGoodsLotView>()
            .Single(static lot => lot.Object.IsActiveInHierarchy && lot.Goods.GetItems()[0].TextAmount.Value == "30"));
        for (var i = 0; i < 40; i++)
        {
            player.Finger.Click(apples);
            player.Play(0.5);
        }

        Assert.InRange(player["Apple"], 0, 9);
        Assert.Equal((wood, place), (player["Wood"], player.Hero.Transform.Position));
    }

    /// <summary>More than fits, but customers make room for it.</summary>
    [Fact]
    public void With_one_press_he_sells_what_the_sign_says_while_he_stands_there_and_no_more()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        player.Happen(() => stall.LevelUp());
        player.Play(2);
        player.AnswerAll();
        player.Give("Apple", 28);
        player.WalkTo(HomePlayer.Zone(stall, "Goods zone"));
        player.PressSign();
        player.Play(4);
        Assert.InRange(player["Apple"], 1, 8);
        player.Give("Apple", 50);
        player.WaitUntil(() => player["Apple"] == 50, atMost: 60);
        player.Play(20);
        Assert.Equal(50, player["Apple"]);

        player.PressSign();
        player.Play(3);
        player.WalkTo(HomePlayer.Zone(stall, "Goods zone") + new Vector3(0, 0, -4));
        var left = player["Apple"];
        player.WalkTo(HomePlayer.Zone(stall, "Goods zone"));
        player.Play(20);
        Assert.InRange(left, 1, 49);
        Assert.Equal(left, player["Apple"]);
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

    /// <summary>The hero has wood, too.</summary>
    private static BuildingView OpenStall(HomePlayer player, int apples)
    {
        var stall = player.Building("BuildingStall1");
        player.Happen(() => stall.LevelUp());
        player.Play(2);
        player.AnswerAll();
        player.Give("Wood", 50);
        player.Give("Apple", apples);
        return stall;
    }
}
