using Game.Ui;

namespace Game.UiViews;

/// <summary>Explains how to move the hero or how to aim.</summary>
public sealed class UiJoystickTutorialView : UiViewCanvasGroup
{
    public Text Text { get; set; } = null!;
}
