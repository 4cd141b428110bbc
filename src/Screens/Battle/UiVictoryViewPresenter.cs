using Game.Battle;

namespace Game.UiViews;

/// <summary>Shown when the castle of the island was captured.</summary>
public sealed class UiVictoryViewPresenter(BattleResultServices services)
    : UiBattleResultPresenterBase<UiVictoryView>(services), IUiVictoryViewPresenter
{
    protected override bool IsVictoryView => true;
}
