namespace Game.Signals;

/// <summary>The last soldier has fallen.</summary>
public readonly record struct SignalPlayersSoldiersOver;
