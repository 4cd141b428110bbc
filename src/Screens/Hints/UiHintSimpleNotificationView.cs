using Game.Ui;

namespace Game.UiViews;

/// <summary>A hint that consists of a text.</summary>
public sealed class UiHintSimpleNotificationView : UiViewCanvasGroup
{
    public Text TextCaption { get; set; } = null!;
}
