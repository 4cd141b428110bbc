using Engine.Ui;
using Libs.OpenUI;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiAccentHandViewPresenter"/>
public sealed class UiAccentHandViewPresenter : UiPresenter<UiAccentHandView>, IUiAccentHandViewPresenter
{
    private Action? _closeAction;

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
        _view.ButtonClose.Clicked.Subscribe(_ => Close()).AddTo(Disposables);
    }

    public void Open(RectTransform target, Action? close)
    {
        _closeAction = close;
        _view.Hand.Position = target.Position;
        Show();
        _view.Object.SetLastSibling();
    }

    public void Close()
    {
        Hide();
        _closeAction?.Invoke();
    }
}
