using Game.Tables;

namespace Game.Goods;

/// <summary>Table of the goods that can be sold and bought at the market, with their levels and prices.</summary>
public sealed class ResDisposeData : DataContainerBase
{
    /// <summary>
    /// The building level from which the market has a window. Below it, the hero sells goods by standing there.
    /// </summary>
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

    /// <summary>Returns the goods that have become obsolete up to this level, in the order of their levels.</summary>
    public List<ResDisposeScheme> GetAvailableDataByLevelAccumulation(int level) =>
        [.. ResDisposeTableData.Where(row => row.UnusedFromLevel >= 1 && row.UnusedFromLevel <= level)
            .OrderBy(static row => row.UnusedFromLevel)];

    public bool AvailableForBuy(string currencyId, int level) =>
        GetConvertByCurrencyId(currencyId) is { } row && row.BuyFromLevel <= level && level < row.UnusedFromLevel;
}

/// <summary>Goods that a building trades. The levels are those of this building.</summary>
public sealed record ResDisposeScheme
{
    [Unique]
    [Refers(ReferenceKind.Currency)]
    public string ResourceDisposeCur { get; init; } = "";

    public int SellFromLevel { get; init; }

    /// <summary>The level from which these goods are obsolete and can't be bought any more.</summary>
    public int UnusedFromLevel { get; init; }

    public int BuyFromLevel { get; init; }

    public float SellPriceMult { get; init; }

    public float BuyPriceMult { get; init; }

    /// <summary>The currency in which these goods are paid.</summary>
    [Refers(ReferenceKind.Currency)]
    public string CurrencyExchange { get; init; } = "";

    /// <summary>Name of a setting. It is ignored in rows without goods.</summary>
    public string Key { get; init; } = "";

    public string Value { get; init; } = "";
}
