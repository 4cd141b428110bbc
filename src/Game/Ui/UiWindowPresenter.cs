namespace Game.Ui;

/// <summary>The presenter of a window that is closed at first, and fades in before all others.</summary>
public abstract class UiWindowPresenter<TView> : UiPresenter<TView> where TView : UiViewCanvasGroup
{
    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
    }

    public override void ShowWithAnimation(Action? complete = null)
    {
        _view.Object.SetLastSibling();
        _view.ShowAnimation(this, complete);
    }

    /// <param name="complete">Called while the window can still be seen.</param>
    public override void HideWithAnimation(Action? complete = null) => _view.HideAnimation(this, complete);
}
