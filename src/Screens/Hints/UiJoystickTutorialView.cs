using Game.Ui;

namespace Game.UiViews;

/// <summary>How to walk.</summary>
public sealed class UiJoystickTutorialView : UiViewCanvasGroup
{
    public Text Text { get; set; } = null!;
}
