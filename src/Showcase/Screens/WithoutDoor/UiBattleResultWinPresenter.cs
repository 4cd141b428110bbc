/*
 * Closes the window of a won battle, with its animation, when its close button is clicked.
 */
using Game.Ui;
using Game.UiViews;
using R3;

namespace Showcase.Screens;

/// <summary>Only cheers.</summary>
public sealed class UiBattleResultWinPresenter : UiWindowPresenter<UiBattleResultWin>
{
    public override void Initialize()
    {
        base.Initialize();
        _view.ButtonClose.Clicked.Subscribe(_ => HideWithAnimation()).AddTo(Disposables);
    }
}
