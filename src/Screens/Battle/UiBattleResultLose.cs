using Game.Ui;

namespace Game.UiViews;

/// <summary>The hero can hardly stand any more, and may be healed.</summary>
public sealed class UiBattleResultLose : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public Button ButtonNoThanks { get; set; } = null!;

    public Button ButtonRestoreHp { get; set; } = null!;
}
