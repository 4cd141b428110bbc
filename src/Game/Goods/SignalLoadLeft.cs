namespace Game.Goods;

/// <summary>Fired when the hero has left the items that he carried on the ground, where he can pick them up again.</summary>
public readonly record struct SignalLoadLeft;
