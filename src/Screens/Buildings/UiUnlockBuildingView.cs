using Game.Ui;

namespace Game.UiViews;

/// <summary>Shows the name and description of a new building.</summary>
public sealed class UiUnlockBuildingView : UiViewCanvasGroup
{
    public Text TextBuildingName { get; set; } = null!;

    public Text TextDescription { get; set; } = null!;
}
