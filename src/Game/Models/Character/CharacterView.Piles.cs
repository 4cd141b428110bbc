using Game.Models.Formation;
using Game.Models.GameZones;
using Game.ObjectComponents.Buildings;
using Game.UiViews;
using Game.Utils;

namespace Game.Models.Character;

/// <summary>How goods go from the unit's back to the piles before buildings, and from there onto its back.</summary>
public partial class CharacterView
{
    /// <summary>Unloads as much as the pile still takes.</summary>
    /// <param name="uiStorageErrorView">Shown while nothing fits.</param>
    public void DropLootInStockZone(OcCollectionZone collectionZone, UiStorageErrorView? uiStorageErrorView)
    {
        var building = collectionZone.Entity.BuildingView.BuildingView;
        if (building.Level == 0 || building.HasUpgradeProcess || IsEmptyStack()
            || collectionZone is not { CollectTriggerZone: { DropInPlayerSequence: null } zone, StockZone.StockFormation: { } pile })
            return;
        var count = CharactersHelper.GetDropCount(_stack.Count, collectionZone.MaxResourceAmount(building.Level),
            (int)pile.GetSumCurrencyAmountsFromLootAnimations());
        if (uiStorageErrorView is not null)
            uiStorageErrorView.Object.Active = count <= 0;
        if (count > 0 && zone.CurrencyTween is null)
            DropLootInStockZone(count, zone, collectionZone);
    }

    /// <summary>Goods beyond those that can be seen are added to pieces that lie there.</summary>
    public void DropLootInStockZone(int dropCount, TriggerZone triggerZone, OcCollectionZone collectionZone)
    {
        if (_currencyController is not { } currencies
            || collectionZone.StockZone?.StockFormation is not { } pile)
            return;
        HideMaxStackIndicator();
        var visual = collectionZone.MaxVisualAmount(collectionZone.Entity.BuildingView.BuildingView.Level);
        triggerZone.CurrencyTween = currencies.GetSetCurrencyLootListByZone(triggerZone,
            _stack.GetRange(_stack.Count - dropCount, dropCount), null, IsMainPlayer,
            iterationAdd: item =>
            {
                item.SetShouldStack(false);
                item.Object.SetParent(null, keepWorldPlace: true);
                item.SetTarget(pile.Receive(item, visual)?.Indicator);
            },
            iterationFlyComplete: item =>
            {
                StockFormation.Settle(item);
                RemoveLootFromStack(item);
            });
    }

    /// <summary>Takes from the top of a pile what fits on its back.</summary>
    /// <param name="requiredCurrencyAmount">The ids of what it wants; null for everything.</param>
    /// <param name="complete">Not called if there is nothing to take.</param>
    public void DropLootFromStockZone(IReadOnlyList<string>? requiredCurrencyAmount, TriggerZone triggerZone,
        StockZone stockZone, Action? complete)
    {
        if (_currencyController is not { } currencies || stockZone.StockFormation is not { } pile)
            return;
        var taken = pile.LootAnimations.AsEnumerable().Reverse()
            .Where(item => !item.IsComing && requiredCurrencyAmount?.Contains(item.CurrencyAmount?.Id ?? "") != false)
            .Take(MaxStack - _stack.Count - _reservedStackPlace.Count).Reverse().ToList();
        if (taken.Count == 0)
            return;
        triggerZone.CurrencyTween = currencies.GetSetCurrencyLootListByZone(triggerZone, taken, null, IsMainPlayer, complete,
            iterationAdd: item =>
            {
                var amount = item.CurrencyAmount!;
                pile.Take(item);
                item.DropInCharacterStack(amount, this);
                if (requiredCurrencyAmount is not null)
                    pile.ReapplyItems();
            }, drop: false);
    }
}
