
using Game.Battle;

namespace Game.UiViews;

/// <summary>The island's castle is taken.</summary>
public sealed class UiVictoryViewPresenter(BattleResultServices services)
    : UiBattleResultPresenterBase<UiVictoryView>(services), IUiVictoryViewPresenter
{
    protected override bool IsVictoryView => true;
}
