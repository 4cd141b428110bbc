/*
 * Signal data that holds the view whose hiding is concerned.
 */
namespace Libs.OpenUI.Signals;

public readonly record struct SignalHideView(UiView View);
