using Game.Goods;

namespace Game.Workshops;

/// <summary>What a building makes, and how many seconds that takes.</summary>
public sealed record ProductionCurrencyLevelData(float ProduceInterval, CurrencyAmount ProduceValue);
