namespace Game.Online;

/// <summary>Requests an interstitial at a suitable moment. <see cref="IAdController"/> decides whether one is shown.</summary>
public readonly record struct SignalShowInterstitial(string Place);
