using Engine.Scenes;
using Game.Models.Currency;
using Game.Models.Loot;

namespace Game.Models.Formation;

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

    public IReadOnlyList<StockData> Items => _items;

    /// <summary>In the order in which they came.</summary>
    public List<LootAnimation> LootAnimations => _lootAnimations;

    public void Init() => _items.AddRange(TakePlaces().Select(static place => new StockData(place)));

    public void Add(LootAnimation lootAnimation, StockData freeItem)
    {
        freeItem.LootAnimation = lootAnimation;
        _lootAnimations.Add(lootAnimation);
    }

    public static void SetPositionInStock(LootAnimation lootAnimation, StockData freeItem) =>
        lootAnimation.Object.SetParent(freeItem.Indicator.Object, keepWorldPlace: false);

    public void FreeItem(LootAnimation lootAnimation) => GetItemByLootAnimation(lootAnimation)?.Free();

    public void RemoveLootAnimation(LootAnimation lootAnimation) => _lootAnimations.Remove(lootAnimation);

    /// <summary>Forgets what lies here; the pieces themselves stay.</summary>
    public void Clear()
    {
        _items.ForEach(static item => item.Free());
        _lootAnimations.Clear();
    }

    public StockData? GetFreeItem() => _items.Find(static item => item.IsFree);

    /// <summary>The last place for whatever comes after it.</summary>
    public StockData GetItemByIndex(int index) => _items[Math.Min(index, _items.Count - 1)];

    public int GetFreeItemsCount() => _items.Count - _lootAnimations.Count;

    /// <summary>Closes the gaps.</summary>
    public void ReapplyItems()
    {
        for (var i = 0; i < _items.Count; i++)
        {
            _items[i].LootAnimation = i < _lootAnimations.Count ? _lootAnimations[i] : null;
            if (_items[i].LootAnimation is { } moved)
                SetPositionInStock(moved, _items[i]);
        }
    }

    public StockData? GetItemByLootAnimation(LootAnimation lootAnimation) =>
        _items.Find(item => item.LootAnimation == lootAnimation);

    public StockData? GetItemByLootAnimationCurrencyType(LootAnimation lootAnimation) =>
        _items.Find(item => HasSameCurrency(item, lootAnimation));

    public StockData GetLastItem() => _items[^1];

    public StockData GetFirsItem() => _items[0];

    /// <summary>The last place with the same currency.</summary>
    public StockData? GetLastUsedItem(LootAnimation lootAnimation) =>
        _items.FindLast(item => HasSameCurrency(item, lootAnimation));

    public long GetSumCurrencyAmountsFromLootAnimations() =>
        _lootAnimations.Sum(static item => item.CurrencyAmount?.Amount ?? 0);

    /// <summary>Good until the next call.</summary>
    public IReadOnlyList<CurrencyAmount> GetCurrencyAmountsFromLootAnimations()
    {
        _currencyAmountsCache.Clear();
        _currencyAmountsCache.AddRange(_lootAnimations.Select(static item => item.CurrencyAmount)
            .OfType<CurrencyAmount>().Select(static amount => amount.Copy()));
        return _currencyAmountsCache;
    }

    private static bool HasSameCurrency(StockData item, LootAnimation other) =>
        item.LootAnimation?.CurrencyAmount?.Id is { } id && id == other.CurrencyAmount?.Id;
}
