/*
 * Raises all buildings to their last level and then uses their components one by one as a player
 * would. The steps depend on each other: goods and experience come first, then the plots are
 * cleared, then the settler builds until nothing is left to do. After that, Serves picks a check
 * by the type of the component, and each check compares the player's goods or the open window
 * before and after a visit. Player and settler are shared by all steps.
 */
using Game.Battle;
using Game.Buildings;
using Game.Harvest;
using Game.Trade;
using Game.Ui;
using Game.UiViews;
using Game.Upgrades;
using Game.Workshops;
using Game.World;

namespace Content.Tests.Play;

public sealed class FullHolmTests : IDisposable
{
    private readonly HomePlayer _player = new();
    private readonly Settler _settler;

    public FullHolmTests() => _settler = new Settler(_player) { IsRich = true };

    public void Dispose() => _player.Dispose();

    [Fact]
    public void Every_building_can_reach_its_last_level_and_then_works()
    {
        BecomeRich();
        ClearPlots();
        BuildAll();
        // This technology is learnt between two rounds of building, so that the second round can
        // take up whatever the first one couldn't.
        new InstantUpgrades(_player).Learn("tech_smithy");
        BuildAll();
        var buildings = _player.All<BuildingView>();
        // Collects all buildings below their maximum, with id and level, so that one run names
        // each of them.
        Faults.None(buildings.Where(static building => building.Level < building.BuildingData.MaxLevel)
            .Select(static building => $"{building.BuildingData.Id} {building.Level}"));

        // Supplies come first, as workshops and customers need them.
        foreach (var isSupply in new[] { true, false })
        {
            foreach (var building in buildings)
            {
                // In the first round this picks the parts that take goods, in the second round the
                // others. A pile, for example, is visited only after the workshops have had their
                // material.
                foreach (var part in building.Object.Components.Where(part => IsSupplied(part) == isSupply))
                {
                    _player.CloseAllMessages();
                    // Parts of a type for which Serves has no rule count as useful, so a new kind
                    // of component is checked only once it has a case there.
                    Assert.True(Serves(part),
                        $"{building.BuildingData.Id}'s {part.GetType().Name} is of no use. {_player.Situation}");
                }
            }
        }
    }

    private void BecomeRich()
    {
        foreach (var good in new[] { "Wood", "Stone", "Wool", "Plank", "Brick", "Cloth", "Pear" })
            _player.Give(good, 100_000);
        new InstantUpgrades(_player).Learn("tech_kitchen");
        _player.Give("Xp", 4000);
        // The level and the castle rise while time is played, and messages are closed each second
        // so that none stays open. Both have to reach 12 before the loop ends.
        while (_settler.Level < 12 || _player.Building("Castle").Level < 12)
        {
            _player.CloseAllMessages();
            _player.Play(1);
        }
    }

    private void ClearPlots()
    {
        foreach (var tool in new[] { "PickupAxe", "PickupPickaxe" })
        {
            _player.WalkToPickup(tool);
            _player.Play(3);
            _player.CloseAllMessages();
        }

        // The tools must be in hand by now, since the barriers are removed by harvesting them from
        // a place 1.2 units in front.
        foreach (var barrier in _player.All<OcUnlockBuildingByDestroyResources>().SelectMany(static plot => plot.Resources))
        {
            _player.WalkTo(barrier.Transform.Position + new Vector3(0, 0, -1.2f));

            // Each new level opens a message.
            _player.WaitUntil(() => !_player.CloseMessage() && !barrier.CanCollect, atMost: 20);
        }
    }

    private void BuildAll()
    {
        // Build returns false when there is nothing more to start. Until then, each round sleeps
        // long enough for what it has begun, so the next one meets finished buildings.
        while (_settler.Build())
        {
            // The longest construction takes two hours.
            _player.Sleep(7200);

            // What is finished is only shown in the next frame.
            _player.Play(0.1);
        }
    }

    private static bool IsSupplied(SceneComponent part) => part is OcResourceConverter or ICurrencyGroupDataProvider;

    /// <summary>Whether the player gets what this part of a building is for.</summary>
    private bool Serves(SceneComponent part) => part switch
    {
        OcResourceConverter workshop => Takes(workshop.DropTriggerZone!, workshop.Stock),
        ICurrencyGroupDataProvider shop => Takes(shop.CollectTriggerZone!, shop.Stock),
        OcCollectionZone pile => Gives(pile),
        BotCreatorBase home => home.BotsCount > 0,
        OcProductionAdvancedCharacter barracks =>
            _player.Until(() => barracks.GetSquadFormation()!.GetFreeIndicator() is null, 60),
        OcCharacterUpgrade smithy => Opens<UiUpgradesSkillsView>(smithy.ActivateTriggerZone!),
        OcWarehouse warehouse => Opens<UiRewardedKeepsView>(warehouse.ActivateTriggerZone!),
        OcCurrenciesExchange market => Opens<UiExchangeView>(market.Component.triggerZone),
        OcResourceRecipes kitchen => Cooks(kitchen),
        _ => true,
    };

    private bool Takes(TriggerZone zone, Stock stock)
    {
        // Adds up all goods that the stock accepts, so it doesn't matter which of them is taken.
        // With 100,000 wool and as many planks, a sum of 199,999 is already enough.
        var goods = stock.Goods.Select(static good => good.CurrencyId).ToArray();
        var owned = goods.Sum(good => _player[good]);
        _player.DeliverTo(zone.Transform.Position);
        return _player.Until(() => goods.Sum(good => _player[good]) < owned, 20);
    }

    private bool Gives(OcCollectionZone pile)
    {
        // A pile may still be empty when its turn comes, so production gets a minute to fill it.
        if (!_player.Until(() => Trade.AmountOf(pile) > 0, 60))
            return false;

        // The kind of good is read from the first piece before the hero comes, because he empties
        // the pile.
        var good = pile.StockZone!.StockFormation!.LootAnimations[0].CurrencyAmount!.Id;
        var owned = _player[good];
        _player.WalkTo(pile.CollectTriggerZone!.Transform.Position);
        return _player.Until(() => _player[good] > owned, 10);
    }

    private bool Opens<T>(TriggerZone zone) where T : UiView
    {
        _player.WalkTo(zone.Transform.Position);
        return _player.Until(() => _player.Screen<T>() is not null, 5);
    }

    private bool Cooks(OcResourceRecipes kitchen)
    {
        _player.WalkTo(kitchen.ActivateUiTriggerZone!.Transform.Position);
        // Bread is counted before the craft. The check therefore needs the first recipe in the
        // window to be the one for bread.
        var bread = _player["Bread"];
        _player.Press<UiCraftProgressView>(static sign => sign.ButtonCraft, atMost: 5);
        _player.Press<UiCraftView>(static window => window.CollectionItemCraft.GetItems()[0].ButtonCraft, atMost: 5);
        // Sleeps through the baking. The same cell then offers its claim button instead of the
        // craft button.
        _player.Sleep(7200);
        _player.CloseAllMessages();
        _player.Press<UiCraftProgressView>(static sign => sign.ButtonCraft, atMost: 5);
        _player.Press<UiCraftView>(static window => window.CollectionItemCraft.GetItems()[0].ButtonClaim, atMost: 5);
        return _player.Until(() => _player["Bread"] > bread, 5);
    }
}
