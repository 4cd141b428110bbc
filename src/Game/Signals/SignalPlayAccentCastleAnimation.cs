/*
 * Switches the accent animation of the castle by a single flag.
 */
namespace Game.Signals;

public readonly record struct SignalPlayAccentCastleAnimation(bool Value);
