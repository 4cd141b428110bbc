/*
 * Closes and restarts the game while goods are on their way between hero, buildings, customers and
 * balances. Each test brings about such a moment, calls StartAgain and compares the amounts before
 * and after, so that neither a loss nor a double booking goes unnoticed. Player comes from the
 * base class, and buildings are looked up through it again after a restart.
 */
using Game.Daily;
using Game.Goods;
using Game.Harvest;
using Game.Missions;
using Game.Rewards;
using Game.Tables;
using Game.UiViews;

namespace Content.Tests.Play;

/// <summary>After closing the game at an awkward moment, the player still has all his goods.</summary>
public sealed class GoodsAfterRestartTests : StartingAgainTest
{
    [Fact]
    public void Customers_take_goods_from_the_market_hall_and_pay_at_the_desk_before_and_after()
    {
        Player.RiseTo(7);
        Player.MeetLessons();
        Player.Building("BuildingCashier").LevelUp();
        Player.Building("BuildingMarketHall").LevelUp();
        Player.Give("Plank", 150);
        Player.Play(10);

        Player.DeliverTo(HomePlayer.Zone(Player.Building("BuildingMarketHall"), "Goods zone"));
        // All 150 planks have to leave the hero before the sale, so that the counters alone tell
        // how many are left.
        Player.WaitUntil(() => Player["Plank"] == 0, atMost: 20);
        Sell();
        var left = OnCounters();
        StartAgain();
        // Customers may take more planks during the restart, so fewer are fine. More would mean
        // doubled goods, and none would mean that the stock was lost.
        Assert.InRange(OnCounters(), 1, left);

        Sell();
        Assert.NotNull(Player.Building("BuildingCashier").Entity.Cashier.Data.GetAvailableCharacterFormations()[0].Seller);

        long OnCounters() => Player.Building("BuildingMarketHall").Entity.Counter.Data.Stock.Sum;

        void Sell()
        {
            // Both amounts are read first, as the sale then runs in three steps: a customer takes
            // planks, his coins land on the pile at the desk, and the hero collects them there.
            var goods = OnCounters();
            var coins = Player["RegularCoins"];
            var pile = Player.Building("BuildingCashier").Entity.BuildingCollectionZone.Data;
            Player.WaitUntil(() => OnCounters() < goods, atMost: 60);
            Player.WaitUntil(() => pile.StockZone!.StockFormation!.GetSumCurrencyAmountsFromLootAnimations() > 0, atMost: 60);
            Player.WalkTo(pile.CollectTriggerZone!.Transform.Position);
            Player.WaitUntil(() => Player["RegularCoins"] > coins, atMost: 10);
        }
    }

    [Fact]
    public void The_goods_from_a_bursting_cart_are_kept_if_the_game_is_closed_at_once()
    {
        Player.Deserve(5);
        Player.CloseMessagesFor(80);

        Player.WalkTo(Player.PositionOf("Cart zone"));
        // The load is read before the press, as the cart and its zone are gone afterwards.
        var load = Player.Building("BuildingCart").Entity.RwCard.Data.RewardByLevel!;
        var before = Player[load.Id];
        Player.Press<UiRewardedResourcesButtonView>(static offer => offer.Button, atMost: 5);
        // No time is played after the press, so the goods can't have arrived yet. The full amount
        // must be there all the same after the restart.
        StartAgain();
        Assert.Equal(before + load.Amount, Player[load.Id]);
        Assert.False(Player.Has("Cart zone"));
    }

    [Fact]
    public void Goods_that_were_on_their_way_when_the_game_was_closed_count_for_missions_and_wishes()
    {
        Player.RunInFrame(() => Player.Building("BuildingStall2").LevelUp(setLevel: 1));
        Player.RunInFrame(() => Player.BeginMission(MissionTypes.GetXResOfTypeYTutorial, "Wood"));
        var goods = Player.GetService<ICurrencyController>();
        // The transactions are only added here, and nothing in the test completes them. After the
        // restart, the 2 pieces of wood must appear as "2/6" in the mission and the coins in a
        // daily wish.
        goods.AddTransaction(new CurrencyAmount(goods.CurrencyData["RegularCoins"], 100));
        goods.AddTransaction(new CurrencyAmount(goods.CurrencyData["Wood"], 2));

        StartAgain();
        Player.WaitUntil(() => Player.Screen<UiMissionActiveView>()?.TextProgress.Value == "2/6", atMost: 20);
        Assert.Contains(Player.GetService<IDailyMissionsController>().GetMissions(),
            static wish => wish.MissionData.ParamY == "RegularCoins" && wish.GetProgressValue() > 0);
    }

    [Fact]
    public void Apples_that_were_flying_to_the_hero_when_the_game_was_closed_count_for_his_mission()
    {
        Player.Building("BuildingOrchard1").LevelUp(setLevel: 1);
        Player.Play(30);
        Player.BeginMission(MissionTypes.GetXResOfTypeYFromZ, "Apple");
        var mission = Player.GetService<IMissionsController>().GetCurrentMissionIndex();

        Player.WalkTo(HomePlayer.Zone(Player.Building("BuildingOrchard1"), "Collect zone"));
        // Closes the game as soon as the first apple counts, while others can still be in the air.
        // The mission can be completed only if those are added to it.
        Player.WaitUntil(() => Player["Apple"] > 0, atMost: 5);
        StartAgain();
        Player.WaitUntil(() => Player.GetService<IMissionsController>().GetCurrentMissionIndex() > mission, atMost: 10);
    }

    [Fact]
    public void Nothing_is_lost_or_doubled_between_hero_stall_customers_and_pile()
    {
        Player.Building("BuildingStall1").LevelUp();
        Player.Give("Wood", 40);
        var worth = Worth();
        var coins = Player["RegularCoins"];
        // Nine rounds vary the place and the delay. The delay starts at 0.4 seconds and grows by
        // 0.37 per round up to 2.62 in round 6. In round 7 the remainder of 2.59 by 2.3 brings it
        // back to 0.69.
        for (var moment = 0; moment < 9; moment++)
        {
            var stall = Player.Building("BuildingStall1").Entity;
            // Rounds 0 and 1 of each three lead to the counter, where wood is delivered and sold,
            // and round 2 leads to the pile, where the coins are collected.
            var zone = moment % 3 == 2
                ? stall.BuildingCollectionZone.Data.CollectTriggerZone
                : stall.TradeTent.Data.CollectTriggerZone;
            Player.WalkTo(zone!.Transform.Position);

            // Customers are only served while the hero is there.
            var left = stall.TradeTent.Data.Stock.Sum;
            // In rounds 0 and 1 of each three, the condition holds at once. Only in round 2 does
            // it wait for a sale, and a timeout is no failure here, as the check of the coins
            // after the loop covers it.
            Player.Until(() => moment % 3 < 2 || stall.TradeTent.Data.Stock.Sum < left, atMost: 20);

            // Closes the game at another moment of the delivery each time.
            Player.Play(0.4 + moment * 0.37 % 2.3);
            StartAgain();
            Assert.Equal(worth, Worth());
        }

        Assert.True(Player["RegularCoins"] > coins, "nobody has bought anything");

        // Returns the value of everything in coins. A piece of wood sells for two.
        long Worth()
        {
            var stall = Player.Building("BuildingStall1").Entity;
            // A sale only moves value: if 3 of 40 pieces are sold, the wood is worth 74 instead of
            // 80, and 6 coins lie on the pile or belong to the player.
            return Player["RegularCoins"]
                + stall.BuildingCollectionZone.Data.StockZone!.StockFormation!.GetSumCurrencyAmountsFromLootAnimations()
                + 2 * (Player["Wood"] + stall.TradeTent.Data.Stock.Sum);
        }
    }

    [Fact]
    public void Wool_is_carried_from_the_shepherd_to_the_weaver_and_none_is_lost_on_the_way()
    {
        Player.Building("BuildingShepherd").LevelUp();
        Player.Building("BuildingWeaver").LevelUp();
        Player.Play(60);
        Player.CloseAllMessages();

        Player.WalkTo(HomePlayer.Zone(Player.Building("BuildingShepherd"), "Collect zone"));
        Player.WaitUntil(() => Player.Hero.Stack.Count > 2, atMost: 10);
        // With more than two pieces on his back, the game closes a moment later, when some wool
        // may still be flying to him. The balance has to survive, and so does a visible stack.
        Player.Play(0.1);
        var wool = Player["Wool"];
        StartAgain();
        Assert.Equal(wool, Player["Wool"]);
        Assert.NotEmpty(Player.Hero.Stack);

        Player.DeliverTo(HomePlayer.Zone(Player.Building("BuildingWeaver"), "Material"));
        Player.WaitUntil(() => Player["Wool"] == 0, atMost: 10);
        Assert.Empty(Player.Hero.Stack);
        // An empty back alone could also mean lost wool, so the weaver must show that it has
        // arrived.
        Assert.True(Player.Building("BuildingWeaver").Entity.ResourceConverter.Data.Stock["Wool"].AccumulatedProgressAmount > 0);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_hero_picks_up_the_wool_that_he_has_shorn_and_none_is_lost_if_he_does_not(bool picksUp)
    {
        Player.RunInFrame(() => Player.Equip("Scissors_Normal"));
        var sheep = Player.All<InteractiveObject>().First(static one => one.Object.Name == "Sheep");
        // Brings the sheep close to the hero, so that the walk is short and the wool falls where
        // the test expects it.
        sheep.Transform.Position = Player.Hero.Transform.Position + new Vector3(0, 0, -6);
        var wool = sheep.CollectedCurrency!.Amount;

        Player.WalkTo(sheep.Transform.Position + new Vector3(0, 0, 1.6f));
        // One blow with the sheep's full health shears it at once. The wool then lies on the
        // ground and isn't counted yet.
        Player.RunInFrame(() => sheep.ApplyDamage(sheep.Health, Player.Hero, isBaseTarget: true));
        Assert.Equal(0, Player["Wool"]);

        // Walks to 12 points around the sheep, one radian apart at a distance of 1.6, which is
        // almost two circles. If he doesn't pick up, the loop has no rounds.
        for (var i = 0; i < 12 && picksUp; i++)
            Player.WalkTo(sheep.Transform.Position + 1.6f * new Vector3(MathF.Sin(i), 0, MathF.Cos(i)));
        Assert.Equal(picksUp ? wool : 0, Player["Wool"]);

        StartAgain();
        Player.Play(1);
        // Both cases end with the same amount: wool on the ground is credited by the restart, and
        // wool already picked up isn't credited again.
        Assert.Equal(wool, Player["Wool"]);
    }
}
