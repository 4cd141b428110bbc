namespace Game.Upgrades;

/// <summary>Highlights the button that opens the hero's upgrades.</summary>
/// <param name="Value">False ends it.</param>
public readonly record struct SignalPlayAccentToolsAnimation(bool Value);
