/*
 * Carries the rectangle of a button, not the button itself.
 */
namespace Game.Ui;

public readonly record struct SignalButtonClick(RectTransform Button);
