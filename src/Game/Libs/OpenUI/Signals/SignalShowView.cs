/*
 * Signal data that holds the view whose showing is concerned.
 */
namespace Libs.OpenUI.Signals;

public readonly record struct SignalShowView(UiView View);
