namespace Game.Ui;

/// <summary>Asks something that only the player can decide.</summary>
public sealed class UiNotificationOkCancel : UiViewCanvasGroup
{
    public Text TextDescription { get; set; } = null!;

    public Button ButtonOk { get; set; } = null!;

    public Button ButtonCancel { get; set; } = null!;

    public sealed class Factory(Container container, Template<UiNotificationOkCancel> template)
        : CopyFactory<UiNotificationOkCancel>(container, template);
}
