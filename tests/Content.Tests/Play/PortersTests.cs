/*
 * Runs the home level with a simulated player and checks which goods porters carry, where they
 * bring them and when they stop. The tests raise buildings with Build, let game time pass in
 * WaitUntil, Until or Play, and mostly read the Progress of a stock entry to see whether something
 * has arrived. The test framework creates a new instance for each test, so _player and its level
 * are not shared between them.
 */
using Game.Buildings;
using Game.Goods;
using Game.Rewards;
using Game.Trade;
using Game.UiViews;
using Game.Workshops;

namespace Content.Tests.Play;

public sealed class PortersTests : IDisposable
{
    private readonly HomePlayer _player = new();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void The_porter_supplies_workshops_and_stalls_with_what_he_has_learned_to_carry()
    {
        Build("BuildingLumberHut", "BuildingQuarryHut", "BuildingSawmill", "BuildingKiln", "BuildingStall1",
            "BuildingPorters");
        var kiln = _player.Building("BuildingKiln").Object.Get<OcResourceConverter>()!.Stock["Stone"];
        var stall = _player.Building("BuildingStall1").Object.Get<OcTradeTent>()!.Stock;

        _player.WaitUntil(() => HasMade("BuildingSawmill"), atMost: 240);
        _player.WaitUntil(() => stall["Wood"].Progress > 0, atMost: 240);
        // This is only meaningful after the two waits above, which show that goods have been
        // moving: wood has arrived, but stone has not.
        Assert.Equal(0, kiln.Progress);

        // The porters were already built above, so this call gives them a further level, after
        // which the kiln must receive stone and work.
        Build("BuildingPorters");
        _player.WaitUntil(() => HasMade("BuildingKiln"), atMost: 240);
    }

    [Fact]
    public void Goods_that_a_porter_takes_arrive_although_construction_hides_their_pile()
    {
        Build("BuildingLumberHut", "BuildingSawmill", "BuildingPorters");
        var pile = _player.Building("BuildingLumberHut").Object.Get<OcCollectionZone>()!;
        // Keeps the amount from the previous check, so that the wait ends as soon as the pile
        // shrinks, that is, when goods have just been taken. Amounts of 0, 3, 5 and 4 end it at 4,
        // because 4 is less than 5.
        var amount = 0L;
        Assert.True(_player.Until(() =>
        {
            var previousAmount = amount;
            amount = Trade.AmountOf(pile);
            return amount < previousAmount;
        }, 240));

        // Hides the pile right after goods have left it, while their transfer may still be
        // running.
        _player.RunInFrame(() => pile.StockZone!.Show(false));
        _player.Play(5);
        Assert.Null(pile.CollectTriggerZone!.CurrencyTween);
    }

    [Fact]
    public void The_porter_of_the_market_hall_takes_no_planks_while_they_are_needed_for_building()
    {
        _player.Building("BuildingOrchard2").LevelUp(setLevel: 3);
        Build("BuildingSawmill", "BuildingCashier", "BuildingMarketHall");
        // Wood put straight into the stock lets the sawmill make planks, although this test builds
        // no lumber hut.
        _player.Building("BuildingSawmill").Object.Get<OcResourceConverter>()!.Stock.Add("Wood", 60);
        var counter = _player.Building("BuildingMarketHall").Object.Get<OcCounter>()!.Stock;

        _player.WaitUntil(() => counter["Cherry"].Progress > 0, atMost: 240);
        // The cherries have shown that the porter works. Another minute gives him time to bring
        // planks as well, so that zero is a result and not just an early look.
        _player.Play(60);
        Assert.Equal(0, counter["Plank"].Progress);

        Build("BuildingMarketHall");
        _player.WaitUntil(() => counter["Plank"].Progress > 0, atMost: 240);
    }

    [Fact]
    public void The_porter_of_the_warehouse_brings_the_stalls_more_kinds_of_goods_with_each_level()
    {
        foreach (var id in new[] { "BuildingOrchard1", "BuildingOrchard2", "BuildingStall1", "BuildingStall2" })
            _player.Building(id).LevelUp(setLevel: 3);
        Build("BuildingWarehouse");
        var pears = Stock("BuildingStall1", "Pear");
        var cherries = Stock("BuildingStall2", "Cherry");

        _player.WaitUntil(() => pears.Progress > 0, atMost: 240);
        // Pears have come with the first level of the warehouse and cherries have not, so the wait
        // below can only be met by the second level.
        Assert.Equal(0, cherries.Progress);

        Build("BuildingWarehouse");
        _player.WaitUntil(() => cherries.Progress > 0, atMost: 240);

        CurrencyWallet Stock(string stall, string good) => _player.Building(stall).Object.Get<OcTradeTent>()!.Stock[good];
    }

    [Fact]
    public void Buildings_without_space_for_the_nearest_goods_do_not_keep_others_waiting()
    {
        Build("BuildingLumberHut", "BuildingQuarryHut", "BuildingSawmill", "BuildingKiln", "BuildingStall1",
            "BuildingPorters");
        // The second level is needed for stone to be carried at all, as the first test of this
        // class shows.
        Build("BuildingPorters");
        var material = _player.Building("BuildingKiln").Object.Get<OcResourceConverter>()!.Stock["Stone"];
        Stock[] full = [_player.Building("BuildingSawmill").Object.Get<OcResourceConverter>()!.Stock,
            _player.Building("BuildingStall1").Object.Get<OcTradeTent>()!.Stock];
        Assert.True(_player.Until(() =>
        {
            // Both buildings are filled up again in each check by exactly what they lack. With
            // wood piled up as well, a porter who insisted on delivering wood first would not get
            // round to the stone.
            foreach (var stock in full)
                stock.Add("Wood", stock["Wood"].Remaining);
            PileUp("BuildingLumberHut", "Wood", 25);
            PileUp("BuildingQuarryHut", "Stone", 15);
            return material.Progress > 0;
        }, atMost: 120), "nobody brings stone");

        void PileUp(string hut, string good, int amount)
        {
            // The pile is only reset while CurrencyTween is null, so that a transfer from it is
            // not disturbed halfway.
            var building = _player.Building(hut);
            if (building.Object.Get<OcCollectionZone>()!.CollectTriggerZone!.CurrencyTween is null)
                _player.SetPile(building, good, amount);
        }
    }

    [Fact]
    public void A_porter_who_is_hired_works_until_his_time_is_over()
    {
        _player.Give("Tickets", 2);
        var post = _player.Building("BuildingPorterPost");
        Assert.Equal(0, post.Level);

        _player.Deserve(5);

        // Four new levels of the castle open many messages.
        _player.CloseMessagesFor(80);
        Build("BuildingStall1", "BuildingOrchard1");
        var stall = _player.Building("BuildingStall1").Object.Get<OcTradeTent>()!;
        var fruit = stall.Stock["Apple"];
        // Twenty seconds without apples show that nobody else supplies the stall. Otherwise their
        // arrival after the hiring would prove nothing.
        _player.Play(20);
        Assert.Equal(0, fruit.Progress);

        _player.WalkTo(HomePlayer.Zone(post, "Hiring zone"));

        // The porter waits until the camera is back, and then for the player's answer.
        _player.RunInFrame(() => _player.GetService<ICameraHighlightController>()
            .MoveCameraToTarget(_player.Building("Castle").Transform));
        _player.Play(2);
        Assert.Null(_player.Screen<UiPorterOfferView>());

        _player.WaitForScreen<UiPorterOfferView>(atMost: 15);
        _player.Play(3);
        // The open offer has not taken a ticket by itself. The same balance is compared again at
        // the end, after the porter's time is over.
        Assert.Equal(2, _player["Tickets"]);

        _player.Press<UiPorterOfferView>(static offer => offer.ButtonReward.Button);
        _player.WaitUntilClosed<UiPorterOfferView>();
        _player.WaitUntil(() => fruit.Progress > 0, atMost: 60);

        // The porter stands there with his apples when his time ends. From then on he must not show that he has no space for
        // them.
        var porter = _player.All<CcResourceTransporter>().Single();
        // Waiting for an empty stack first and then for a filled one finds the moment when he has
        // picked up a new load, whatever he was carrying before.
        _player.WaitUntil(() => porter.Entity.CharacterView.Value.IsEmptyStack(), atMost: 60);
        _player.WaitUntil(() => !porter.Entity.CharacterView.Value.IsEmptyStack(), atMost: 60);
        // Remembers whether the error view was active in any check, since it has to be inactive
        // again at the end. The loop fills the stall each time, so that he can't unload, until the
        // hiring is over; ToList copies the missing goods before Add changes the stock.
        var complained = false;
        Assert.True(_player.Until(() =>
        {
            stall.Stock.SpaceLeft.ToList().ForEach(good => stall.Stock.Add(good.Id, good.Amount));
            complained |= porter.UiStorageErrorView.Object.Active;
            return !post.Object.Get<OcRwBotHiring>()!.IsAtWork;
        }, atMost: 200));

        _player.Play(20);
        Assert.True(complained);
        Assert.False(porter.UiStorageErrorView.Object.Active);

        // He is only hired again if the hero comes back.
        Assert.Equal(2, _player["Tickets"]);
    }

    /// <summary>
    /// Raises the buildings in the given order. Calling it again with the same id gives that
    /// building a further level.
    /// </summary>
    private void Build(params string[] ids)
    {
        foreach (var id in ids)
            _player.Building(id).LevelUp();
    }

    /// <summary>
    /// Looks at the loot that lies in the formation of the workshop's collection zone at this
    /// moment, not at a total of what has been made.
    /// </summary>
    private bool HasMade(string workshop) =>
        _player.Building(workshop).Object.Get<OcCollectionZone>()!.StockZone!.StockFormation!.LootAnimations.Count > 0;
}
