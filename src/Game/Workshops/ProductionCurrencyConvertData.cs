using Game.Goods;

namespace Game.Workshops;

/// <param name="Capacity">How much of it can wait inside.</param>
/// <param name="RequiredCurrency">What one product takes.</param>
public sealed record ProductionCurrencyConvertData(int Capacity, CurrencyAmount RequiredCurrency);

/// <summary>What a workshop of one level takes in.</summary>
public sealed record ProductionCurrencyConvertLevelData(IReadOnlyList<ProductionCurrencyConvertData> RequiredCurrency);
