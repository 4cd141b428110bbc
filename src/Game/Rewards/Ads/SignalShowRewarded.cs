using Game.Goods;

namespace Game.Rewards;

/// <summary>The player wants to earn the reward.</summary>
public readonly record struct SignalShowRewarded(string Place, CurrencyAmount Reward);
