using Game.Ui;

namespace Game.UiViews;

/// <summary>The result of a battle that was won without a reward.</summary>
public sealed class UiBattleResultWin : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;
}
