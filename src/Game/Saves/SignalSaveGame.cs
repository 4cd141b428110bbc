namespace Game.Saves;

/// <summary>Requests a save after a change.</summary>
public readonly record struct SignalSaveGame;
