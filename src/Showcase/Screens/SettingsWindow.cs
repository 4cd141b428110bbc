/*
 * Shows the settings window with sample switches, volumes and versions. Fill hides the haptic row
 * and the language list, and the two extra steps reveal them.
 */
using Game.UiViews;

namespace Showcase.Screens;

public sealed class SettingsWindow : ScreenExhibit<UiSettingsView>
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new("With a gamepad", () => View.RootHaptic.Active = true),
        new("Languages", () => View.UiLangSelectView.Show(true)),
    ];

    protected override void Fill(UiSettingsView view)
    {
        // Set although its row is hidden below, so the gamepad step shows the switch turned on.
        view.HapticSettingItem.IsOn = true;
        view.MusicSettingItem.IsOn = true;
        view.RootHaptic.Active = false;
        view.MusicVolume.Value = 0.7f;
        view.SoundVolume.Value = 1;

        view.TextFrameRate.Value = Samples.Text("ui_settings_frames_screen");
        view.TextCurrentLanguage.Value = Title(ExhibitCatalog.Language);
        view.TextVersion.Value = $"{Samples.Text("ui_settings_build")}: 1.0.0";
        view.TextConfigVersion.Value = $"{Samples.Text("ui_settings_config")}: 1.0.0";

        view.UiLangSelectView.Object.Active = false;
        foreach (var language in new[] { "English", "German" })
        {
            var item = view.UiLangSelectView.CollectionUiSettingsItemLang.AddItem();
            item.TextLang.Value = Title(language);
            // Only the entry whose name equals the exhibit's language is marked; with a third
            // language, neither is.
            item.RootSelected.Active = language == ExhibitCatalog.Language;
        }

        // "German" gives the key language_german. Lowering it invariantly keeps the key the same
        // under any system culture.
        static string Title(string language) => Samples.Text("language_" + language.ToLowerInvariant());
    }
}
