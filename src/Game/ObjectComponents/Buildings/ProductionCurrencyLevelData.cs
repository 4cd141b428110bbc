using Game.Models.Currency;

namespace Game.ObjectComponents.Buildings;

/// <summary>What a building makes, and how many seconds that takes.</summary>
public sealed record ProductionCurrencyLevelData(float ProduceInterval, CurrencyAmount ProduceValue);
