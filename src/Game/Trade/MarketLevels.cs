using Game.Tables;

namespace Game.Trade;

/// <summary>Data of a market stall at one level.</summary>
public sealed class TradeTentLevelData(MarketScheme row, IEnumerable<TradeTentResourceLevelData> goods)
{
    private readonly List<TradeTentResourceLevelData> _resources = [.. goods];

    public string BuildingID { get; } = row.BuildingID;

    public int BuildingLevel { get; } = row.BuildLV;

    /// <summary>Duration of an order that the hero serves, in seconds.</summary>
    public float ServiceSpeedPlayer { get; } = row.ServiceSpeedPlayer;

    /// <summary>Duration of an order that a seller serves, in seconds.</summary>
    public float ServiceSpeedBot { get; } = row.ServiceSpeedBot;

    public int MaximumQueueSize { get; } = row.MaxQueue;

    public IReadOnlyList<TradeTentResourceLevelData> ResourceLevelData => _resources;

    public void AddResourceLevelData(IEnumerable<TradeTentResourceLevelData> resources) =>
        _resources.AddRange(resources);

    public int GetMaxCapacity(CurrencyData currency) =>
        _resources.Find(resource => resource.Currency.Id == currency.Id)?.MaxCapacity ?? 0;
}

/// <param name="MinMaxOrder">Range of the amount that a customer orders. The maximum is exclusive.</param>
/// <param name="CurrencyAmount">Price of one unit. Null for counters.</param>
/// <param name="CurrencyGroup">Index of the shelf.</param>
public sealed record TradeTentResourceLevelData(
    CurrencyData Currency,
    CurrencyAmount? CurrencyAmount,
    int MaxCapacity,
    (int Min, int Max) MinMaxOrder,
    int CurrencyGroup)
{
    /// <summary>Returns a random amount for an order.</summary>
    /// <param name="availableAmount">Orders don't exceed this.</param>
    public int DrawOrder(Random random, long availableAmount = int.MaxValue)
    {
        var min = (int)Math.Min(availableAmount, MinMaxOrder.Min);
        var max = (int)Math.Min(availableAmount, MinMaxOrder.Max);
        return max > min ? random.Next(min, max) : min;
    }
}

/// <summary>Goods on a shelf, and the maximum amount of them.</summary>
public sealed record CurrencyGroupLevelData(CurrencyData Currency, int CurrencyGroup, int MaxCapacity);

public sealed class CounterLevelData(float serviceSpeedBot)
{
    private readonly List<TradeTentResourceLevelData> _resources = [];

    /// <summary>Duration of an order, in seconds.</summary>
    public float ServiceSpeedBot => serviceSpeedBot;

    public IReadOnlyList<TradeTentResourceLevelData> ResourceLevelData => _resources;

    /// <summary>Adds goods, unless the counter already has them.</summary>
    internal void Add(TradeTentResourceLevelData resource)
    {
        if (_resources.All(other => other.Currency.Id != resource.Currency.Id))
            _resources.Add(resource);
    }
}

/// <param name="ServiceSpeedBot">Duration of a payment, in seconds.</param>
public sealed record CashierLevelData(float ServiceSpeedBot, int MaximumQueueSize);
