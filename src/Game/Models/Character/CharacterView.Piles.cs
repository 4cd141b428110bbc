using System.Numerics;
using Engine.Composition;
using Game.Models.Formation;
using Game.Models.GameZones;
using Game.Models.Loot;
using Game.ObjectComponents.Buildings;
using Game.Systems.Buildings;
using Game.UiViews;
using Game.Utils;

namespace Game.Models.Character;

/// <summary>How goods go from the unit's back to the piles before buildings, and from there onto its back.</summary>
public partial class CharacterView
{
    [Inject]
    private readonly ICollectionZoneAddedReactiveSystem? _collectionZones = null;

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
            || collectionZone.StockZone is not { StockFormation: { } pile } stock)
            return;
        HideMaxStackIndicator();
        var visual = collectionZone.MaxVisualAmount(collectionZone.Entity.BuildingView.BuildingView.Level);
        triggerZone.CurrencyTween = currencies.GetSetCurrencyLootListByZone(triggerZone,
            _stack.GetRange(_stack.Count - dropCount, dropCount), null, IsMainPlayer,
            complete: () =>
            {
                triggerZone.CurrencyTween = null;
                _collectionZones?.SetCollectionStockZoneData(collectionZone.Entity,
                    [.. pile.GetCurrencyAmountsFromLootAnimations()]);
            },
            iterationAdd: item => SendToPile(item, pile, visual),
            iterationFlyComplete: item =>
            {
                if (item.StockData is { } place)
                    LayDown(item, place);
                if (item.CurrencyAmount is { } amount)
                    currencies.SaveAddToDropZoneStockData(stock, amount);
                RemoveLootFromStack(item);
            });
    }

    /// <summary>Takes from the top of a pile what fits on its back.</summary>
    /// <param name="requiredCurrencyAmount">The ids of what it wants; null for everything.</param>
    /// <param name="complete">Not called if there is nothing to take.</param>
    public void DropLootFromStockZone(string guildBuilding, IReadOnlyList<string>? requiredCurrencyAmount,
        TriggerZone triggerZone, StockZone stockZone, Action? complete)
    {
        if (_currencyController is not { } currencies || stockZone.StockFormation is not { } pile)
            return;
        var taken = pile.LootAnimations.AsEnumerable().Reverse()
            .Where(item => requiredCurrencyAmount?.Contains(item.CurrencyAmount?.Id ?? "") != false)
            .Take(MaxStack - _stack.Count).Reverse().ToList();
        if (taken.Count == 0)
            return;
        triggerZone.CurrencyTween = currencies.GetSetCurrencyLootListByZone(triggerZone, taken, null, IsMainPlayer, complete,
            iterationAdd: item =>
            {
                var amount = item.CurrencyAmount!;
                pile.FreeItem(item);
                pile.RemoveLootAnimation(item);
                item.DropInCharacterStack(amount, this);
                currencies.ClearDataDropZoneStockData(guildBuilding, amount);
                if (requiredCurrencyAmount is not null)
                    pile.ReapplyItems();
            }, drop: false);
    }

    private static void LayDown(LootAnimation item, StockData place)
    {
        StockFormation.SetPositionInStock(item, place);
        item.Transform.LocalPosition = item.View.LocalPosition = Vector3.Zero;
        item.Transform.LocalRotation = item.View.LocalRotation = Quaternion.Identity;
    }

    private static void SendToPile(LootAnimation item, StockFormation pile, int visual)
    {
        var isSeen = pile.LootAnimations.Count < visual;
        var place = isSeen ? pile.GetFreeItem() : pile.GetLastUsedItem(item);
        if (place is null && isSeen)
            return;
        item.SetBlockDestroy(isSeen);
        if (isSeen)
            pile.Add(item, place!);
        else if (place?.LootAnimation?.CurrencyAmount is { } there && item.CurrencyAmount is { } more)
            there.AddAmount(more.Amount);
        else
            pile.LootAnimations.Add(item);
        place ??= pile.GetItemByIndex(visual - 1);
        if (isSeen)
            item.SetStockData(place);
        item.SetShouldStack(false);
        item.Object.SetParent(null, keepWorldPlace: true);
        item.SetTarget(place.Indicator);
    }
}
