using Game.Ui;

namespace Showcase.Screens;

/// <summary>A message window with the longest text of the game.</summary>
public sealed class MessageWindow : ScreenExhibit<UiNotificationOk>
{
    protected override void Fill(UiNotificationOk view) => view.TextDescription.Value = $"{Samples.Text("ui_settings_help")}\n\n"
        + Samples.Text("ui_settings_support_device", "0123456789abcdef0123456789abcdef");
}

/// <summary>The question of the sample store before a purchase.</summary>
public sealed class QuestionWindow : ScreenExhibit<UiNotificationOkCancel>
{
    protected override void Fill(UiNotificationOkCancel view) =>
        view.TextDescription.Value = Samples.Text("ui_store_sample", "1.99 EUR");
}
