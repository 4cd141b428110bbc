using Game.Tables;

namespace Game.Online;

/// <summary>Raised when the player has chosen to get a reward for an advertisement or a ticket.</summary>
public readonly record struct SignalShowRewarded(string Place, CurrencyAmount Reward);
