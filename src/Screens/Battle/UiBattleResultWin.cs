using Engine.Ui;
using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>A battle is won, without anything to take.</summary>
public sealed class UiBattleResultWin : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;
}
