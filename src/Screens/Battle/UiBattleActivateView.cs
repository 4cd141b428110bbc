using Game.Ui;

namespace Game.UiViews;

/// <summary>Begins a battle, or a journey.</summary>
public sealed class UiBattleActivateView : UiViewCanvasGroup
{
    public Button ButtonBattleActivateBattle { get; set; } = null!;

    public Button ButtonBattleActivateTravel { get; set; } = null!;
}
