using Game.Goods;
using Game.Online;
using Game.Tables;
using Game.Units;
using Game.World;

namespace Game.Workshops;

/// <summary>
/// Moves items from a unit's back to the player's balance, the ground or a stock, and from a stock onto its back.
/// </summary>
internal sealed class LootCarrier(CharacterView unit)
{
    /// <summary>Maximum time between two dropped items, in seconds.</summary>
    private const double MaxDropInterval = 0.1;

    [Inject]
    private readonly SignalBus _signalBus = null!;

    [Inject]
    private readonly GameData _gameData = null!;

    [Inject]
    private readonly ICurrencyController _currencyController = null!;

    [Inject]
    private readonly CurrencyFlights _currencyFlights = null!;

    [Inject]
    private readonly GoodsInTransit _goodsInTransit = null!;

    private Sequence? _dropTween;

    public LootStack Stack { get; } = new(() => unit.StackRoot, () => unit.MaxStack);

    /// <summary>Whether the unit carries items and isn't dropping them already.</summary>
    public bool CanDrop => Stack.Items.Count > 0 && _dropTween is null or { HasEnded: true };

    public void Init()
    {
        Stack.ColumnHeight = Math.Max(1, _gameData.playerStackMaxHeight);
        Stack.ColumnWidth = _gameData.stackElementWidth;
        Stack.RowWidth = _gameData.playerStackRowWidth;
        Stack.MaxRows = _gameData.playerStackMaxRows;
    }

    /// <summary>
    /// Drops all items, starting at the top: on the ground at the target, or into the player's balance if there is none.
    /// </summary>
    public void DropLoot(Vector3? target = null)
    {
        _dropTween?.Kill();
        var items = Stack.Items.AsEnumerable().Reverse().ToArray();
        var interval = (float)Math.Min(MaxDropInterval, _gameData.maxDropDuration / Math.Max(1, items.Length));
        var sequence = new Sequence();
        for (var i = 0; i < items.Length; i++)
        {
            var item = items[i];
            sequence.CallAt(i * interval, () => DropItem(item, target));
        }

        _dropTween = sequence;
        sequence.OnComplete(unit.HideMaxStackIndicator).EndWith(unit);
    }

    public void DropLootInResourcePanel(LootAnimation? item)
    {
        if (!item.Exists())
            return;

        item.SetLayer(RenderLayers.AboveUi);
        item.FlyToResourcesPanel(unit.StackRoot, landedItem =>
        {
            Deliver(landedItem);
            if (landedItem.CurrencyAmount is { } amount)
                _currencyController.AddCurrency(amount);
            landedItem.DestroyProcess();
            if (Stack.Items.Count == 0)
                _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialResourceConverted));
        });
    }

    /// <summary>Removes an item that has been delivered. The caller has to add its amount in the same frame.</summary>
    public void Deliver(LootAnimation item)
    {
        if (item.CurrencyAmount is { } amount)
            _goodsInTransit.RemoveTransaction(amount);
        Stack.Remove(item);
    }

    public void DropLootFromStackOnGround(LootAnimation item)
    {
        if (item.CurrencyAmount is { } amount)
            item.DropOnTheGround(amount);
        Stack.LeaveOnGround(item);
    }

    /// <summary>Adds goods to the stack. If there isn't enough space, some items represent a larger amount.</summary>
    public void DropLootInStackWithVisualClamp(CurrencyAmount currencyAmount, Vector3 targetPosition)
    {
        var maxItems = unit.MaxStack - Stack.Items.Count;
        if (maxItems <= 0)
            return;

        var totalAmount = currencyAmount.Amount;
        var itemCount = Math.Min(totalAmount, maxItems);
        for (var i = 0; i < itemCount; i++)
        {
            // The first item gets the rest.
            var itemAmount = totalAmount / itemCount;
            if (i == 0)
                itemAmount += totalAmount % itemCount;

            var part = new CurrencyAmount(currencyAmount.Currency!, itemAmount);
            _currencyFlights.DropInCharacterStack(part, targetPosition, unit);
        }
    }

    /// <summary>Removes all items one after the other when they have been paid for.</summary>
    public void ClearLootFromStack()
    {
        var items = Stack.Items.AsEnumerable().Reverse().ToArray();
        for (var i = 0; i < items.Length; i++)
        {
            var item = items[i];
            unit.Loop.Timers.AfterUnscaled(i * item.LootData.LootDropData.SpendDelayInSequence, () =>
            {
                Stack.Remove(item);
                item.DestroyProcess();
            }).EndWith(item);
        }
    }

    /// <summary>Unloads as much as the stock has space for.</summary>
    /// <param name="uiStorageErrorView">Shown while the stock is full.</param>
    public void DropLootInStockZone(OcCollectionZone collectionZone, UiStorageErrorView? uiStorageErrorView)
    {
        var building = collectionZone.Entity.Building;
        if (building.Level == 0 || building.HasUpgradeProcess || Stack.Items.Count == 0)
            return;

        if (collectionZone is not
            { CollectTriggerZone: { DropInPlayerSequence: null } zone, StockZone.StockFormation: { } pile })
        {
            return;
        }

        var count = CharactersHelper.GetDropCount(Stack.Items.Count, collectionZone.MaxResourceAmount(building.Level),
            (int)pile.GetSumCurrencyAmountsFromLootAnimations());
        uiStorageErrorView?.Object.Active = count <= 0;
        if (count > 0 && zone.CurrencyTween is null)
            DropLootInStockZone(count, zone, collectionZone);
    }

    /// <summary>
    /// Unloads items. Above the visible maximum, their amounts are added to items that are already in the stock.
    /// </summary>
    public void DropLootInStockZone(int dropCount, TriggerZone triggerZone, OcCollectionZone collectionZone)
    {
        if (collectionZone.StockZone?.StockFormation is not { } pile)
            return;

        unit.HideMaxStackIndicator();
        var maxVisibleItems = collectionZone.MaxVisualAmount(collectionZone.Entity.Building.Level);
        LootAnimation[] items = [.. Stack.Items.TakeLast(dropCount)];
        _currencyFlights.GetSetCurrencyLootListByZone(triggerZone, items, unit.IsMainPlayer, StartItem, HandleLanding);

        void StartItem(LootAnimation item)
        {
            item.Drop(isSpend: true);
            item.SetShouldStack(false);
            item.Object.SetParent(null, keepWorldPlace: true);
            item.SetTarget(pile.Receive(item, maxVisibleItems)?.Indicator);
        }

        void HandleLanding(LootAnimation item)
        {
            StockFormation.PutInSlot(item);
            Stack.Remove(item);
        }
    }

    /// <summary>Takes as many items from the top of a stock as the unit can carry.</summary>
    /// <param name="requiredCurrencyAmount">Maximum amount of each currency to take, or null for everything.</param>
    /// <param name="complete">Not called if there is nothing to take.</param>
    /// <param name="onStarted">Called for each item when it leaves the stock.</param>
    public void DropLootFromStockZone(IEnumerable<CurrencyAmount>? requiredCurrencyAmount, TriggerZone triggerZone,
        StockZone stockZone, Action? complete, Action<CurrencyAmount>? onStarted)
    {
        if (stockZone.StockFormation is not { } pile)
            return;

        var missingAmounts = requiredCurrencyAmount?.ToDictionary(static good => good.Id, static good => good.Amount);
        var items = ChooseItems(pile, missingAmounts);
        if (items.Count == 0)
            return;

        _currencyFlights.GetSetCurrencyLootListByZone(triggerZone, items, unit.IsMainPlayer, StartItem, complete: complete);

        void StartItem(LootAnimation item)
        {
            if (!unit.Exists())
            {
                // Changing the hero's skin has replaced his object.
                item.Init();
                return;
            }

            var amount = item.CurrencyAmount!;
            onStarted?.Invoke(amount);
            pile.Take(item);
            _goodsInTransit.AddTransaction(amount);
            item.DropInCharacterStack(amount, unit);
            if (missingAmounts is not null)
                pile.ReapplyItems();
        }
    }

    /// <summary>Returns as many items from the top of a stock as the unit can carry, in the order of the stock.</summary>
    /// <param name="missingAmounts">
    /// Maximum amount of each currency, from which the chosen items are subtracted. Null for everything.
    /// </param>
    private List<LootAnimation> ChooseItems(StockFormation pile, Dictionary<string, long>? missingAmounts)
    {
        var items = new List<LootAnimation>();
        var maxItems = Stack.SpaceLeft;
        foreach (var item in pile.LootAnimations.AsEnumerable().Reverse())
        {
            if (items.Count >= maxItems)
                break;

            if (item.IsFlyingToStock)
                continue;

            if (missingAmounts is null || TrySubtract(missingAmounts, item))
                items.Add(item);
        }

        items.Reverse();
        return items;
    }

    /// <returns>False if less is missing than the item represents. Then nothing is subtracted.</returns>
    private static bool TrySubtract(Dictionary<string, long> missingAmounts, LootAnimation item)
    {
        var id = item.CurrencyAmount?.Id ?? "";
        var amount = item.CurrencyAmount?.Amount ?? 0;
        if (missingAmounts.GetValueOrDefault(id) < amount)
            return false;

        missingAmounts[id] -= amount;
        return true;
    }

    private void DropItem(LootAnimation item, Vector3? target)
    {
        if (target is not { } position)
        {
            DropLootInResourcePanel(item);
            return;
        }

        if (!item.Exists())
            return;

        item.SetFlyPosition(position);
        item.SetNeedCheckPlayerMainDropTriggerZoneActive(true);
        DropLootFromStackOnGround(item);
    }
}
