namespace Game.Signals;

/// <summary>Something worth keeping has changed.</summary>
public readonly record struct SignalSaveGame;
