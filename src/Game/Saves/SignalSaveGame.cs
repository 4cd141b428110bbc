namespace Game.Saves;

/// <summary>Something worth keeping has changed.</summary>
public readonly record struct SignalSaveGame;
