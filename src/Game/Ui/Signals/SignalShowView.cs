/*
 * Fired by UiPresenter.Show once the view is visible, before its show feedback.
 */
namespace Game.Ui;

public readonly record struct SignalShowView(UiView View);
