using Game.Models.Currency;

namespace Game.Signals;

/// <summary>The player wants to earn the reward.</summary>
public readonly record struct SignalShowRewarded(string Place, CurrencyAmount Reward);
