namespace Game.Upgrades;

public readonly record struct SignalPlayAccentToolsAnimation(bool Value);
