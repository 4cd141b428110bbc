using Game.Ui;

namespace Game.UiViews;

/// <summary>A piece of advice.</summary>
public sealed class UiHintSimpleNotificationView : UiViewCanvasGroup
{
    public Text TextCaption { get; set; } = null!;
}
