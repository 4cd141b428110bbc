/*
 * Signal data for an opened window, limited to `UiViewCanvasGroup` views.
 */
namespace Libs.OpenUI.Signals;

public readonly record struct SignalWindowOpen(UiViewCanvasGroup View);
