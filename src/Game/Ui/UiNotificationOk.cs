/*
 * Only exposes the text and buttons, and handles no clicks itself. Copies come from the nested
 * factory, which ProjectModalUiInstaller binds with the template.
 */
namespace Game.Ui;

/// <summary>A message with an OK button.</summary>
public sealed class UiNotificationOk : UiViewCanvasGroup
{
    public Text TextDescription { get; set; } = null!;

    public Button ButtonOk { get; set; } = null!;

    public Button ButtonCloseBg { get; set; } = null!;

    public sealed class Factory(Container container, Template<UiNotificationOk> template)
        : CopyFactory<UiNotificationOk>(container, template);
}
