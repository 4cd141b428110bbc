namespace Game.Buildings;

public readonly record struct SignalPlayAccentCastleAnimation(bool Value);
