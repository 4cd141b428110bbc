namespace Game.Ui;

/// <param name="UiPresenter">The screen that stays visible, or null.</param>
public readonly record struct SignalHideAllUi(IUiPresenter? UiPresenter);
