namespace Game.Buildings;

/// <summary>Starts or stops the animation that draws attention to the button of the castle.</summary>
/// <param name="Value">Whether the animation plays.</param>
public readonly record struct SignalPlayAccentCastleAnimation(bool Value);
