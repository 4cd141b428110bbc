using Game.Ui;

namespace Game.UiViews;

/// <summary>Announces the victory, until the player closes it.</summary>
public sealed class UiBattleResultWinPresenter : UiWindowPresenter<UiBattleResultWin>
{
    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonClose, () => HideWithAnimation());
    }
}
