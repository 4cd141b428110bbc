using Game.Goods;

namespace Game.Trade;

/// <summary>A trade tent at one of its levels.</summary>
public sealed class TradeTentLevelData(MarketScheme row, IEnumerable<TradeTentResourceLevelData> goods)
{
    private readonly List<TradeTentResourceLevelData> _resources = [.. goods];

    public string BuildingID { get; } = row.BuildingID;

    public int BuildingLevel { get; } = row.BuildLV;

    public float ServiceSpeedPlayer { get; } = row.ServiceSpeedPlayer;

    public float ServiceSpeedBot { get; } = row.ServiceSpeedBot;

    public int MaximumQueueSize { get; } = row.MaxQueue;

    public IReadOnlyList<TradeTentResourceLevelData> ResourceLevelData => _resources;

    public void AddResourceLevelData(IEnumerable<TradeTentResourceLevelData> more) => _resources.AddRange(more);

    public int GetMaxCapacity(CurrencyData currency) =>
        _resources.Find(resource => resource.Currency.Id == currency.Id)?.MaxCapacity ?? 0;
}

/// <param name="MinMaxOrder">The smallest and the largest number that a customer asks for.</param>
/// <param name="CurrencyAmount">The price; counters have none.</param>
/// <param name="CurrencyGroup">The shelf.</param>
public sealed record TradeTentResourceLevelData(CurrencyData Currency, CurrencyAmount? CurrencyAmount, int MaxCapacity,
    (int Min, int Max) MinMaxOrder, int CurrencyGroup)
{
    /// <summary>From the smallest number on, but less than the largest.</summary>
    /// <param name="free">Nobody asks for more.</param>
    public int DrawOrder(Random random, long free = int.MaxValue)
    {
        var (least, most) = ((int)Math.Min(free, MinMaxOrder.Min), (int)Math.Min(free, MinMaxOrder.Max));
        return most > least ? random.Next(least, most) : least;
    }
}

/// <summary>What lies on a shelf, and how much of it fits.</summary>
public sealed record CurrencyGroupLevelData(CurrencyData Currency, int CurrencyGroup, int MaxCapacity);

public sealed class CounterLevelData(float serviceSpeedBot)
{
    private readonly List<TradeTentResourceLevelData> _resources = [];

    public float ServiceSpeedBot => serviceSpeedBot;

    public IReadOnlyList<TradeTentResourceLevelData> ResourceLevelData => _resources;

    internal void Add(TradeTentResourceLevelData resource) => _resources.Add(resource);
}

public sealed record CashierLevelData(float ServiceSpeedBot, int MaximumQueueSize);
