using Game.UiViews;

namespace Showcase.Screens;

public sealed class SettingsWindow : ScreenExhibit<UiSettingsView>
{
    public override IEnumerable<ExhibitStep> Steps() =>
        base.Steps().Append(new ExhibitStep("Languages", () => View.UiLangSelectView.Show(true)));

    protected override void Fill(UiSettingsView view)
    {
        view.MusicSettingItem.IsOn = true;
        (view.TextCurrentLanguage.Value, view.TextVersion.Value, view.TextConfigVersion.Value) =
            ("English", "Version: 1.0.0", "Settings: 1.0.0");
        view.UiLangSelectView.Object.Active = false;
        foreach (var language in new[] { "English", "Deutsch" })
        {
            var item = view.UiLangSelectView.CollectionUiSettingsItemLang.AddItem();
            item.TextLang.Value = language;
            item.RootSelected.Active = language == "English";
        }
    }
}
