using Game.Ui;

namespace Game.UiViews;

/// <summary>The buttons that start a battle or open the map.</summary>
public sealed class UiBattleActivateView : UiViewCanvasGroup
{
    public Button ButtonBattleActivateBattle { get; set; } = null!;

    public Button ButtonBattleActivateTravel { get; set; } = null!;
}
