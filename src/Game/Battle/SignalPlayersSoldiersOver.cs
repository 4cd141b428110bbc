namespace Game.Battle;

/// <summary>The last soldier has fallen. The hero alone holds no island.</summary>
public readonly record struct SignalPlayersSoldiersOver;
