namespace Game.Ui;

/// <summary>A question with an OK and a Cancel button.</summary>
public sealed class UiNotificationOkCancel : UiViewCanvasGroup
{
    public Text TextDescription { get; set; } = null!;

    public Button ButtonOk { get; set; } = null!;

    public Button ButtonCancel { get; set; } = null!;

    public sealed class Factory(Container container, Template<UiNotificationOkCancel> template)
        : CopyFactory<UiNotificationOkCancel>(container, template);
}
