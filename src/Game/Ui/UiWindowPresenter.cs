namespace Game.Ui;

/// <summary>Base class of presenters for windows. A window is closed at first, and appears in front of all others.</summary>
public abstract class UiWindowPresenter<TView> : UiPresenter<TView> where TView : UiViewCanvasGroup
{
    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
        if (_view is IClosableView window)
            On(window.CloseBtn, () => HideWithAnimation());
        if (_view is IClosableBackgroundView background)
            On(background.CloseBackgroundBtn, () => HideWithAnimation());
    }

    public override void ShowWithAnimation(Action? complete = null)
    {
        _view.Object.SetLastSibling();
        _view.ShowAnimation(this, complete);
    }

    /// <param name="complete">Called while the window is still visible.</param>
    public override void HideWithAnimation(Action? complete = null) => _view.HideAnimation(this, complete);
}
