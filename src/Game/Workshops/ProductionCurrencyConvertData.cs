using Game.Tables;

namespace Game.Workshops;

/// <param name="Capacity">Maximum amount in stock.</param>
/// <param name="RequiredCurrency">The amount for one product.</param>
public sealed record ProductionCurrencyConvertData(int Capacity, CurrencyAmount RequiredCurrency);

/// <summary>The material that a workshop uses at one level.</summary>
public sealed record ProductionCurrencyConvertLevelData(IReadOnlyList<ProductionCurrencyConvertData> RequiredCurrency);
