using Engine.Ui;
using Game.Models.Indicators;
using Libs.OpenUI;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiAccentHandViewPresenter"/>
public sealed class UiAccentHandViewPresenter : UiPresenter<UiAccentHandView>, IUiAccentHandViewPresenter
{
    private readonly SerialDisposable _arrows = new();
    private Action? _closeAction;

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
        _view.ButtonClose.Clicked.Subscribe(_ => Close()).AddTo(Disposables);
    }

    public override void Dispose()
    {
        _arrows.Dispose();
        base.Dispose();
    }

    public void Open(RectTransform target, Action? close)
    {
        _closeAction = close;
        _view.PointTo(target);
        _arrows.Disposable = _view.Loop.Module<ArrowTurns>().Wait();
        Show();
        _view.Object.SetLastSibling();
    }

    public void Close()
    {
        Hide();
        _arrows.Disposable = null;
        _closeAction?.Invoke();
    }
}
