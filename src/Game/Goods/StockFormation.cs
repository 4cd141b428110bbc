using Game.Tables;
using R3;

namespace Game.Goods;

/// <summary>A position in a stock.</summary>
public sealed class StockData(Transform indicator)
{
    public Transform Indicator { get; } = indicator;

    public LootAnimation? LootAnimation { get; set; }

    /// <summary>An item that has reserved the position, but isn't there.</summary>
    public LootAnimation? ReservedLootAnimation { get; set; }

    public bool IsFree => LootAnimation is null && ReservedLootAnimation is null;

    public void Free()
    {
        LootAnimation = null;
        ReservedLootAnimation = null;
    }
}

/// <summary>
/// The items of a stock. If there are more items than positions, the others are only in <see cref="LootAnimations"/>.
/// </summary>
public sealed class StockFormation : StockFormationBase
{
    private readonly List<StockData> _slots = [];
    private readonly List<LootAnimation> _lootAnimations = [];
    private readonly List<CurrencyAmount> _currencyAmountsCache = [];
    private readonly Subject<Unit> _changed = new();
    private long? _totalAmount;

    /// <summary>Raised when the contents have changed.</summary>
    public Observable<Unit> Changed => _changed;

    public IReadOnlyList<StockData> Items => _slots;

    /// <summary>All items, in the order in which they were added.</summary>
    public IReadOnlyList<LootAnimation> LootAnimations => _lootAnimations;

    public void Init()
    {
        HidePreviews();
        _slots.AddRange(Positions.Select(static position => new StockData(position)));
    }

    public void Add(LootAnimation item, StockData freeSlot)
    {
        freeSlot.LootAnimation = item;
        _lootAnimations.Add(item);
        Change();
    }

    /// <summary>
    /// Adds an item that is flying here. Above the visible maximum, its amount is added to another item of the same currency
    /// instead.
    /// </summary>
    /// <returns>The target of the flight, or null if the stock has no positions.</returns>
    public StockData? Receive(LootAnimation item, int maxVisibleItems)
    {
        if (_lootAnimations.Count < maxVisibleItems && GetFreeItem() is { } freeSlot)
            return AddFlyingItem(item, freeSlot);

        // The smallest one, because carriers can't take items whose amount is too large.
        var sameCurrencySlot = _slots.Where(slot => HasSameCurrency(slot, item))
            .MinBy(static slot => slot.LootAnimation!.CurrencyAmount!.Amount);
        if (sameCurrencySlot is not null)
        {
            sameCurrencySlot.LootAnimation!.CurrencyAmount!.AddAmount(item.CurrencyAmount!.Amount);
            Change();
            return sameCurrencySlot;
        }

        if (_slots.Count == 0)
            return null;

        return AddFlyingItem(item, GetFreeItem() ?? new StockData(GetLastItem().Indicator));
    }

    /// <summary>Puts an item that has arrived into its position, if it has one.</summary>
    public static void PutInSlot(LootAnimation item)
    {
        if (item.StockData is { } slot)
            PutInSlot(item, slot);
    }

    public static void PutInSlot(LootAnimation item, StockData slot)
    {
        SetPositionInStock(item, slot);
        item.View.LocalPosition = Vector3.Zero;
        item.Transform.LocalPosition = Vector3.Zero;
        item.View.LocalRotation = Quaternion.Identity;
        item.Transform.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Removes an item and detaches it from the stock, which may be hidden while the item is still flying.</summary>
    public void Take(LootAnimation item)
    {
        item.Object.SetParent(null, keepWorldPlace: true);
        FreeItem(item);
        RemoveLootAnimation(item);
    }

    public static void SetPositionInStock(LootAnimation item, StockData slot) =>
        item.Object.SetParent(slot.Indicator.Object, keepWorldPlace: false);

    /// <summary>Frees the position of an item. It still counts as part of the stock.</summary>
    public void FreeItem(LootAnimation item) => GetItemByLootAnimation(item)?.Free();

    public void RemoveLootAnimation(LootAnimation item)
    {
        if (_lootAnimations.Remove(item))
            Change();
    }

    /// <summary>Removes all items without destroying them.</summary>
    public void Clear()
    {
        _slots.ForEach(static slot => slot.Free());
        _lootAnimations.Clear();
        Change();
    }

    public StockData? GetFreeItem() => _slots.Find(static slot => slot.IsFree);

    /// <summary>Returns the number of free positions. Negative if there are more items than positions.</summary>
    public int GetFreeItemsCount() => _slots.Count - _lootAnimations.Count;

    public StockData GetLastItem() => _slots[^1];

    /// <summary>Returns the position with this index, or the last one if there are fewer.</summary>
    public StockData GetItemByIndex(int index) => _slots[Math.Min(index, _slots.Count - 1)];

    /// <summary>Assigns the items to the positions again, which closes gaps.</summary>
    public void ReapplyItems()
    {
        for (var i = 0; i < _slots.Count; i++)
        {
            var slot = _slots[i];
            var item = i < _lootAnimations.Count ? _lootAnimations[i] : null;
            slot.LootAnimation = item;
            if (item is null)
                continue;

            if (item.IsFlyingToStock)
                Redirect(item, slot);
            else
                SetPositionInStock(item, slot);
        }
    }

    public StockData? GetItemByLootAnimation(LootAnimation item) => _slots.Find(slot => slot.LootAnimation == item);

    /// <summary>Returns the first position with an item of the same currency.</summary>
    public StockData? GetItemByLootAnimationCurrencyType(LootAnimation item) =>
        _slots.Find(slot => HasSameCurrency(slot, item));

    /// <summary>Returns the last position with an item of the same currency.</summary>
    public StockData? GetLastUsedItem(LootAnimation item) => _slots.FindLast(slot => HasSameCurrency(slot, item));

    public long GetSumCurrencyAmountsFromLootAnimations() =>
        _totalAmount ??= _lootAnimations.Sum(static item => item.CurrencyAmount?.Amount ?? 0);

    /// <summary>Returns copies of the amounts of all items. The list is reused by the next call.</summary>
    public IReadOnlyList<CurrencyAmount> GetCurrencyAmountsFromLootAnimations()
    {
        _currencyAmountsCache.Clear();
        _currencyAmountsCache.AddRange(_lootAnimations.Select(static item => item.CurrencyAmount)
            .OfType<CurrencyAmount>().Select(static amount => amount.Copy()));
        return _currencyAmountsCache;
    }

    private StockData AddFlyingItem(LootAnimation item, StockData slot)
    {
        Add(item, slot);
        item.SetBlockDestroy(true);
        Redirect(item, slot);
        return slot;
    }

    private static void Redirect(LootAnimation item, StockData slot)
    {
        item.SetStockData(slot);
        item.SetTarget(slot.Indicator);
    }

    private void Change()
    {
        _totalAmount = null;
        _changed.OnNext(Unit.Default);
    }

    private static bool HasSameCurrency(StockData slot, LootAnimation item) =>
        slot.LootAnimation?.CurrencyAmount?.Id is { } id && id == item.CurrencyAmount?.Id;
}
