namespace Game.Signals;

/// <summary>The hero and the last soldier have fallen.</summary>
public readonly record struct SignalPlayersSoldiersOver;
