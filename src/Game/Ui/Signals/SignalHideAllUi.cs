namespace Game.Ui;

/// <param name="UiPresenter">The screen that stays, if one does.</param>
public readonly record struct SignalHideAllUi(IUiPresenter? UiPresenter);
