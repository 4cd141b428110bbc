using Game.Tables;

namespace Game.Workshops;

/// <summary>The product of a building, and the time for it in seconds.</summary>
public sealed record ProductionCurrencyLevelData(float ProduceInterval, CurrencyAmount ProduceValue);
