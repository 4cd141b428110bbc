/*
 * Switches the accent animation of the tools by a single flag.
 */
namespace Game.Signals;

public readonly record struct SignalPlayAccentToolsAnimation(bool Value);
