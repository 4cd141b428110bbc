using Game.Ui;

namespace Game.UiViews;

/// <summary>Offers to heal the hero when he has little health left.</summary>
public sealed class UiBattleResultLose : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public Button ButtonNoThanks { get; set; } = null!;

    public Button ButtonRestoreHp { get; set; } = null!;
}
