namespace Game.Rewards;

/// <summary>A good moment for an advertisement. Whether one is shown is decided elsewhere.</summary>
public readonly record struct SignalShowInterstitial(string Place);
