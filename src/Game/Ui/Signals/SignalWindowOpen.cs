/*
 * Carries the view of a window, which must be a UiViewCanvasGroup.
 */
namespace Game.Ui;

public readonly record struct SignalWindowOpen(UiViewCanvasGroup View);
