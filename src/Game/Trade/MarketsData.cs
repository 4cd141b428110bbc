/*
 * Turns the flat rows of MarketsTableData into three lookups: tents by building and level,
 * counters by id, and cashier desks by id with a list of levels. ApplyData rebuilds them all, so
 * it has to run after the rows are filled or changed, and before the getters are used. The three
 * passes share only the rows, so their order doesn't matter. The tent and counter passes also
 * resolve currency ids through GameData.
 */
using Game.Tables;

namespace Game.Trade;

/// <summary>
/// Table of the market stalls, counters and cashier desks. They share its rows, but each has its own columns, which are
/// independent of the others.
/// </summary>
public sealed class MarketsData : DataContainerBase
{
    private readonly List<TradeTentLevelData> _tradeTentLevelData = [];
    private readonly Dictionary<string, CounterLevelData> _countersLevelData = [];
    private readonly Dictionary<string, List<CashierLevelData>> _cashiersLevelData = [];

    public List<MarketScheme> MarketsTableData { get; } = [];

    public override void ApplyData()
    {
        ApplyTradeTentLevelData();
        ApplyCountersLevelData();
        ApplyCashiersLevelData();
    }

    /// <summary>
    /// Tent levels aren't clamped like those of cashier desks: a level without a row gives null, as
    /// does 0 or less.
    /// </summary>
    public TradeTentLevelData? GetDataByLevel(string buildingId, int level) =>
        level <= 0 ? null : FindTent(buildingId, level);

    /// <summary>
    /// Counters have one entry for all levels. An unknown id is logged and gives null, which
    /// callers have to handle.
    /// </summary>
    public CounterLevelData? GetCounterData(string buildingId)
    {
        if (!_countersLevelData.TryGetValue(buildingId, out var counter))
            Log.Error($"{GetType().Name} GetCounterData error not found data for buildingId = {buildingId}");
        return counter;
    }

    /// <summary>Returns the data of a level. Levels beyond the last one in the table use that.</summary>
    public CashierLevelData GetCashierLevelData(string buildingId, int level)
    {
        // Level n is at index n - 1. With 3 rows, level 0 uses the first and level 5 the third.
        // Clamp needs at least one entry, which holds because a list is only created along with
        // its first level.
        if (_cashiersLevelData.TryGetValue(buildingId, out var levels))
            return levels[Math.Clamp(level, 1, levels.Count) - 1];

        Log.Error($"{GetType().Name} GetCashierLevelData error not found data for buildingId = {buildingId}");
        return new CashierLevelData(0, 0);
    }

    private TradeTentLevelData? FindTent(string buildingId, int level) =>
        _tradeTentLevelData.Find(tent => tent.BuildingID == buildingId && tent.BuildingLevel == level);

    private void ApplyTradeTentLevelData()
    {
        _tradeTentLevelData.Clear();
        // The first row without a BuildingID ends the tents, even if later rows have one.
        foreach (var row in MarketsTableData.TakeWhile(static row => row.BuildingID.Length > 0))
        {
            var goods = ReadSlots(row);
            // Rows with the same building and level are merged. Only their goods are added, while
            // service speeds and queue size stay those of the first row.
            if (FindTent(row.BuildingID, row.BuildLV) is { } existingTent)
                existingTent.AddResourceLevelData(goods);
            else
                _tradeTentLevelData.Add(new TradeTentLevelData(row, goods));
        }
    }

    private List<TradeTentResourceLevelData> ReadSlots(MarketScheme row)
    {
        var goods = new List<TradeTentResourceLevelData>();
        for (var group = 0; group < row.Slots.Length; group++)
        {
            var slot = row.Slots[group];
            // Goods need both a known currency and a price. A skipped slot still uses up its
            // index, so if slot 1 is empty, the goods of slot 2 stay in group 2.
            if (GameData.GetCurrencyData(slot.Currency) is { } currency
                && GameData.DeserializeCurrencyAmount(slot.PayCurrency, slot.PayCurrencyAmount) is { } price)
            {
                goods.Add(new(currency, price, slot.MaxCapacity, (slot.MinOrder, slot.MaxOrder), group));
            }
        }

        return goods;
    }

    private void ApplyCountersLevelData()
    {
        _countersLevelData.Clear();
        // Kept across rows, so that a row without a CounterID adds its goods to the counter named
        // last.
        CounterLevelData? counter = null;
        foreach (var row in MarketsTableData.InRecords(static row => row.CounterID, static row => row.AllowedCurrencies))
        {
            // A row with an id starts a new counter, with the service speed of that row, and
            // replaces any entry with the same id.
            if (row.CounterID.Length > 0)
            {
                counter = new CounterLevelData(row.ServiceSpeedBotCounter);
                _countersLevelData[row.CounterID] = counter;
            }

            if (GameData.GetCurrencyData(row.AllowedCurrencies) is { } currency)
            {
                // Goods that the counter already has are ignored, so the capacity and order range
                // of their first row count. All goods of a counter share shelf 0 and have no price
                // here.
                counter?.Add(new(currency, CurrencyAmount: null, row.MaxCapacity, (row.MinOrder, row.MaxOrder),
                    CurrencyGroup: 0));
            }
            else
            {
                Log.Error("MarketsData ParseItemsCollectionsDataStruct error : not found currencyData for AllowedCurrencies "
                    + $"field : {row.AllowedCurrencies}; CounterID = {_countersLevelData.Last().Key}");
            }
        }
    }

    private void ApplyCashiersLevelData()
    {
        _cashiersLevelData.Clear();
        foreach (var row in MarketsTableData.TakeWhile(static row => row.CashierId.Length > 0))
        {
            if (!_cashiersLevelData.TryGetValue(row.CashierId, out var levels))
            {
                levels = [];
                _cashiersLevelData.Add(row.CashierId, levels);
            }

            // The level is the position among the rows of the same desk: rows A, B, A give desk A
            // levels 1 and 2, and desk B level 1.
            levels.Add(new CashierLevelData(row.ServiceSpeedBotCashier, row.MaxQueueCashier));
        }
    }
}

public sealed record MarketScheme
{
    [Refers(ReferenceKind.Building)]
    public string BuildingID { get; init; } = "";

    public int BuildLV { get; init; }

    /// <summary>
    /// The position of a slot becomes the CurrencyGroup of its goods, so reordering slots moves
    /// goods to other shelves.
    /// </summary>
    [Column("Slots")]
    public MarketSlot[] Slots { get; } = [new(), new(), new(), new()];

    /// <summary>Duration of an order that the hero serves, in seconds.</summary>
    public int ServiceSpeedPlayer { get; init; }

    /// <summary>Duration of an order that a seller serves, in seconds.</summary>
    public int ServiceSpeedBot { get; init; }

    public int MaxQueue { get; init; }

    [Refers(ReferenceKind.Building)]
    public string CounterID { get; init; } = "";

    /// <summary>Id of the goods. A counter has a row for each kind.</summary>
    [Refers(ReferenceKind.Currency)]
    public string AllowedCurrencies { get; init; } = "";

    public int MaxCapacity { get; init; }

    public int MinOrder { get; init; }

    /// <summary>
    /// Exclusive, unless it is no larger than MinOrder, which is then the amount. With enough
    /// goods, 1 and 4 give orders of 1 to 3, while 2 and 2 give 2.
    /// </summary>
    public int MaxOrder { get; init; }

    /// <summary>Duration of an order at the counter, in seconds.</summary>
    public float ServiceSpeedBotCounter { get; init; }

    [Refers(ReferenceKind.Building)]
    public string CashierId { get; init; } = "";

    /// <summary>Not used, since the rows of a desk are its levels, in order and starting with 1.</summary>
    public int CashierBuildLV { get; init; }

    public int MaxQueueCashier { get; init; }

    /// <summary>Duration of a payment, in seconds.</summary>
    public float ServiceSpeedBotCashier { get; init; }
}

public sealed record MarketSlot
{
    [Refers(ReferenceKind.Currency)]
    public string Currency { get; init; } = "";

    public int MaxCapacity { get; init; }

    public int MinOrder { get; init; }

    public int MaxOrder { get; init; }

    [Refers(ReferenceKind.Currency)]
    public string PayCurrency { get; init; } = "";

    public int PayCurrencyAmount { get; init; }
}
