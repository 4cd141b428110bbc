using Game.Ui;

namespace Game.Buildings;

/// <summary>A new building, in words.</summary>
public sealed class UiUnlockBuildingView : UiViewCanvasGroup
{
    public Text TextBuildingName { get; set; } = null!;

    public Text TextDescription { get; set; } = null!;
}
