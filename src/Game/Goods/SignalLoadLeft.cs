namespace Game.Goods;

/// <summary>The hero has put down what he carried, and will find it there.</summary>
public readonly record struct SignalLoadLeft;
