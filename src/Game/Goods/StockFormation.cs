using R3;

namespace Game.Goods;

/// <summary>One place of a pile.</summary>
public sealed class StockData(Transform indicator)
{
    public Transform Indicator { get; } = indicator;

    public LootAnimation? LootAnimation { get; set; }

    /// <summary>Holds the place without lying there.</summary>
    public LootAnimation? ReservedLootAnimation { get; set; }

    public bool IsFree => LootAnimation is null && ReservedLootAnimation is null;

    public void Free() => LootAnimation = ReservedLootAnimation = null;
}

/// <summary>
/// A pile. It may hold more than can be seen: what has no place of its own is only in <see cref="LootAnimations"/>.
/// </summary>
public sealed class StockFormation : StockFormationBase
{
    private readonly List<StockData> _items = [];
    private readonly List<LootAnimation> _lootAnimations = [];
    private readonly List<CurrencyAmount> _currencyAmountsCache = [];
    private readonly Subject<Unit> _changed = new();
    private long? _sum;

    /// <summary>There is more or less in the pile.</summary>
    public Observable<Unit> Changed => _changed;

    public IReadOnlyList<StockData> Items => _items;

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<LootAnimation> LootAnimations => _lootAnimations;

    public void Init() => _items.AddRange(TakePlaces().Select(static place => new StockData(place)));

    public void Add(LootAnimation lootAnimation, StockData freeItem)
    {
        freeItem.LootAnimation = lootAnimation;
        _lootAnimations.Add(lootAnimation);
        Change();
    }

    /// <summary>
    /// A piece is on its way here, and counts from now on. Beyond what can be seen it makes another of its kind worth more.
    /// </summary>
    /// <returns>Where it is to fly; null if nothing has a place here.</returns>
    public StockData? Receive(LootAnimation item, int visible)
    {
        if (_lootAnimations.Count < visible && GetFreeItem() is { } free)
            return Await(item, free);
        // The least of them: carriers can't lift what is worth too much.
        var alike = _items.Where(place => HasSameCurrency(place, item))
            .MinBy(static place => place.LootAnimation!.CurrencyAmount!.Amount);
        if (alike is not null)
        {
            alike.LootAnimation!.CurrencyAmount!.AddAmount(item.CurrencyAmount!.Amount);
            Change();
            return alike;
        }

        return _items.Count == 0 ? null : Await(item, GetFreeItem() ?? new StockData(_items[^1].Indicator));
    }

    /// <summary>The piece has arrived, and stays if it has a place.</summary>
    public static void Settle(LootAnimation item)
    {
        if (item.StockData is { } place)
            Settle(item, place);
    }

    public static void Settle(LootAnimation item, StockData place)
    {
        SetPositionInStock(item, place);
        item.Transform.LocalPosition = item.View.LocalPosition = Vector3.Zero;
        item.Transform.LocalRotation = item.View.LocalRotation = Quaternion.Identity;
    }

    /// <summary>The piece leaves the pile, which may be hidden before it has arrived elsewhere.</summary>
    public void Take(LootAnimation item)
    {
        item.Object.SetParent(null, keepWorldPlace: true);
        FreeItem(item);
        RemoveLootAnimation(item);
    }

    public static void SetPositionInStock(LootAnimation lootAnimation, StockData freeItem) =>
        lootAnimation.Object.SetParent(freeItem.Indicator.Object, keepWorldPlace: false);

    public void FreeItem(LootAnimation lootAnimation) => GetItemByLootAnimation(lootAnimation)?.Free();

    public void RemoveLootAnimation(LootAnimation lootAnimation)
    {
        if (_lootAnimations.Remove(lootAnimation))
            Change();
    }

    /// <summary>Forgets what lies here; the pieces themselves stay.</summary>
    public void Clear()
    {
        _items.ForEach(static item => item.Free());
        _lootAnimations.Clear();
        Change();
    }

    public StockData? GetFreeItem() => _items.Find(static item => item.IsFree);

    /// <summary>The last place for whatever comes after it.</summary>
    public StockData GetItemByIndex(int index) => _items[Math.Min(index, _items.Count - 1)];

    /// <summary>Closes the gaps.</summary>
    public void ReapplyItems()
    {
        for (var i = 0; i < _items.Count; i++)
        {
            _items[i].LootAnimation = i < _lootAnimations.Count ? _lootAnimations[i] : null;
            if (_items[i].LootAnimation is not { } moved)
                continue;
            if (!moved.IsComing)
                SetPositionInStock(moved, _items[i]);
            else
                Redirect(moved, _items[i]);
        }
    }

    public StockData? GetItemByLootAnimation(LootAnimation lootAnimation) =>
        _items.Find(item => item.LootAnimation == lootAnimation);

    public long GetSumCurrencyAmountsFromLootAnimations() =>
        _sum ??= _lootAnimations.Sum(static item => item.CurrencyAmount?.Amount ?? 0);

    /// <summary>Good until the next call.</summary>
    public IReadOnlyList<CurrencyAmount> GetCurrencyAmountsFromLootAnimations()
    {
        _currencyAmountsCache.Clear();
        _currencyAmountsCache.AddRange(_lootAnimations.Select(static item => item.CurrencyAmount)
            .OfType<CurrencyAmount>().Select(static amount => amount.Copy()));
        return _currencyAmountsCache;
    }

    private StockData Await(LootAnimation item, StockData place)
    {
        Add(item, place);
        item.SetBlockDestroy(true);
        Redirect(item, place);
        return place;
    }

    private static void Redirect(LootAnimation item, StockData place)
    {
        item.SetStockData(place);
        item.SetTarget(place.Indicator);
    }

    private void Change()
    {
        _sum = null;
        _changed.OnNext(Unit.Default);
    }

    private static bool HasSameCurrency(StockData item, LootAnimation other) =>
        item.LootAnimation?.CurrencyAmount?.Id is { } id && id == other.CurrencyAmount?.Id;
}
