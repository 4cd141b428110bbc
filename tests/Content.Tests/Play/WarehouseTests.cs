/*
 * Plays the home level to check how the warehouse empties the piles of other buildings and how its
 * window opens. Each test creates its own HomePlayer and raises the warehouse and the buildings it
 * needs. Collection then starts either with the button of the window or directly through
 * WarehouseCollection, and the effect is awaited within a time limit.
 */
using Game.Rewards;
using Game.Tables;
using Game.UiViews;
using Game.Workshops;

namespace Content.Tests.Play;

public sealed class WarehouseTests
{
    [Fact]
    public void A_pile_that_is_hidden_by_construction_does_not_block_the_others()
    {
        using var player = new HomePlayer();
        var orchard = player.Building("BuildingOrchard1");
        var sawmill = player.Building("BuildingSawmill");
        foreach (var building in new[] { orchard, sawmill, player.Building("BuildingWarehouse") })
            player.RunInFrame(() => building.LevelUp());
        // Wood goes straight into the stock, so the sawmill can fill its pile without a delivery.
        // The pile has to hold goods before the upgrade starts, or nothing would be hidden.
        sawmill.Object.Get<OcResourceConverter>()!.Stock.Add("Wood", 9);
        player.WaitUntil(() => sawmill.Object.Get<OcCollectionZone>()!.StockZone is { IsEmpty: false }, atMost: 60);
        player.RunInFrame(() => sawmill.SetHasUpgradeProcess(true));

        // The second visit shows that the first collection came to an end although the sawmill's
        // pile was hidden. The apples are counted anew each time, before the window opens.
        for (var visit = 1; visit <= 2; visit++)
        {
            player.Play(40);
            var apples = player["Apple"];
            player.RunInFrame(() => player.GetService<IUiRewardedKeepsViewPresenter>().Open(hasSendAnalytics: false));
            player.Press<UiRewardedKeepsView>(static window => window.ButtonReward.Button);
            player.WaitUntil(() => player["Apple"] > apples, atMost: 10);
        }
    }

    [Fact]
    public void A_hero_at_a_pile_that_the_warehouse_empties_gets_the_next_goods_too()
    {
        using var player = new HomePlayer();
        var orchard = player.Building("BuildingOrchard1");
        foreach (var building in new[] { orchard, player.Building("BuildingWarehouse") })
            player.RunInFrame(() => building.LevelUp());
        var pile = orchard.Object.Get<OcCollectionZone>()!;
        player.WaitUntil(() => pile.StockZone is { IsEmpty: false }, atMost: 60);

        player.WalkTo(pile.CollectTriggerZone!.Transform.Position);
        player.WaitUntil(() => pile.StockZone is { IsEmpty: false }, atMost: 60);

        var warehouse = player.GetService<WarehouseCollection>();
        var hasBegun = false;
        // The flag is read in the frame that starts the process, as the process may be over by the
        // time the test looks again.
        player.RunInFrame(() =>
        {
            warehouse.StartCollectProcess();
            hasBegun = warehouse.HasCollectProcess;
        });
        Assert.True(hasBegun);

        player.WaitUntil(() => !warehouse.HasCollectProcess, atMost: 10);
        // The warehouse has just emptied the pile, so waiting for an empty one at once would prove
        // nothing. New goods must arrive first; only then does emptiness show that the hero took
        // them.
        player.WaitUntil(() => pile.StockZone is { IsEmpty: false }, atMost: 60);
        player.WaitUntil(() => pile.StockZone is { IsEmpty: true }, atMost: 10);
    }

    [Fact]
    public void The_warehouse_collects_the_wool_beside_a_hero_who_can_carry_no_more()
    {
        using var player = new HomePlayer();
        var shepherd = player.Building("BuildingShepherd");
        foreach (var building in new[] { shepherd, player.Building("BuildingWarehouse") })
            player.RunInFrame(() => building.LevelUp());
        var wool = player.GetService<GameData>().GetCurrencyData("Wool");

        player.WalkTo(HomePlayer.Zone(shepherd, "Collect zone"));
        player.RunInFrame(() => player.LoadHero("Wool", 99));
        player.WaitUntil(() => !player.Hero.CanStack(), atMost: 5);
        player.RunInFrame(() => player.GetService<ICollectionZoneAddedReactiveSystem>()
            .SetCollectionStockZoneData(shepherd.Entity, [new CurrencyAmount(wool, 5)]));
        player.Play(1);
        var before = player["Wool"];
        player.RunInFrame(player.GetService<WarehouseCollection>().StartCollectProcess);
        // The amount must match exactly: from 40 it has to reach 45, and a gain of 4 or 6 runs
        // into the time limit.
        player.WaitUntil(() => player["Wool"] == before + 5, atMost: 5);
    }

    [Fact]
    public void The_window_is_there_for_a_hero_who_turns_back()
    {
        using var player = new HomePlayer();
        player.RunInFrame(() => player.Building("BuildingWarehouse").LevelUp());
        var presenter = player.GetService<IUiRewardedKeepsViewPresenter>();
        player.RunInFrame(() => presenter.Open(hasSendAnalytics: false));
        player.WaitForScreen<UiRewardedKeepsView>(5);

        // The hero leaves the zone and enters it again before the window has faded out.
        player.RunInFrame(presenter.Close);
        player.Play(0.05);
        player.RunInFrame(() => presenter.Open(hasSendAnalytics: false));
        player.Play(1);
        // If the window is gone, the value is null and the comparison fails, just as it does for a
        // window that is still partly transparent.
        Assert.Equal(1, player.Screen<UiRewardedKeepsView>()?.FadeGroup.Alpha);
    }
}
