using Game.Ui;

namespace Game.UiViews;

/// <summary>A battle is won, without anything to take.</summary>
public sealed class UiBattleResultWin : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;
}
