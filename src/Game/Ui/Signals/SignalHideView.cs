/*
 * Fired by UiPresenter.Hide once the view is hidden, before its hide feedback.
 */
namespace Game.Ui;

public readonly record struct SignalHideView(UiView View);
