using Game.Tables;

namespace Game.Trade;

/// <summary>From which level of the market goods are sold and bought there, and for what.</summary>
public sealed class ResDisposeData : DataContainerBase
{
    /// <summary>The level from which the market opens a window instead of taking what the hero holds.</summary>
    [Setting("fullUIFromLevel")]
    public int FullUIFromLevel { get; private set; }

    public List<ResDisposeScheme> ResDisposeTableData { get; } = [];

    public override void ApplyData()
    {
        ResDisposeTableData.RemoveAll(static row => row.ResourceDisposeCur.Length == 0);
        SettingNames.Apply(this, ResDisposeTableData.Where(static row => row.Key.Length > 0 && row.Value.Length > 0)
            .Select(static row => new ConfigScheme { Key = row.Key, Value = row.Value }));
    }

    public ResDisposeScheme? GetConvertByCurrencyId(string id) =>
        ResDisposeTableData.Find(row => row.ResourceDisposeCur == id);

    public List<ResDisposeScheme> GetAvailableDataByLevelSellFromLevel(int level) =>
        ResDisposeTableData.FindAll(row => row.SellFromLevel <= level);

    public List<ResDisposeScheme> GetAvailableDataByLevelUnusedFromLevel(int level) =>
        ResDisposeTableData.FindAll(row => row.UnusedFromLevel == level);

    /// <summary>All that has fallen out of use up to this level, the earliest first.</summary>
    public List<ResDisposeScheme> GetAvailableDataByLevelAccumulation(int level) =>
        [.. ResDisposeTableData.Where(row => row.UnusedFromLevel >= 1 && row.UnusedFromLevel <= level)
            .OrderBy(static row => row.UnusedFromLevel)];

    public bool AvailableForBuy(string currencyId, int level) =>
        GetConvertByCurrencyId(currencyId) is { } row && row.BuyFromLevel <= level && level < row.UnusedFromLevel;
}

public sealed record ResDisposeScheme
{
    [Unique]
    [Refers(To.Currency)]
    public string ResourceDisposeCur { get; init; } = "";

    public int SellFromLevel { get; init; }

    /// <summary>From here on it is out of use and can't be bought any more.</summary>
    public int UnusedFromLevel { get; init; }

    public int BuyFromLevel { get; init; }

    public float SellPriceMult { get; init; }

    public float BuyPriceMult { get; init; }

    /// <summary>What it is traded for.</summary>
    [Refers(To.Currency)]
    public string CurrencyExchange { get; init; } = "";

    /// <summary>A setting of the table; it counts only in a row that has goods as well.</summary>
    public string Key { get; init; } = "";

    public string Value { get; init; } = "";
}
