/*
 * Builds the settings window with its language list, and the window for choosing a saved game.
 * Elements are assigned to the view's fields in the same expressions that place them in the tree,
 * so moving a line in the layout also moves an assignment. Settings combines lines from
 * SettingLine with two rows of fixed height and puts the language window from Languages on the
 * same view. ChooseSave stands apart and builds its two choices with SavedGame.
 */
using Content.Theme;
using Game.Ui;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The settings window, and the window in which the player chooses between two saved games.</summary>
internal static class SettingsScreens
{
    /// <summary>
    /// Holds the factory and not an element, so one template serves any number of language windows.
    /// </summary>
    private static readonly Template<UiSettingsItemLang> LanguageTemplate = new("Language", () => Language().Object);

    public static UiSettingsView Settings()
    {
        var view = new UiSettingsView { FadeGroup = new FadeGroup() };
        // Built first but placed last, as a sibling of the body, so the language window isn't
        // bound to the size of the settings window.
        view.UiLangSelectView = Languages(view);
        // This line is built ahead of the others because its object is needed as RootHaptic. With
        // it, the whole line can be hidden, with its icon and text, and not just the switch.
        var haptic = SettingLine(view, UiIcons.Bolt, "ui_settings_haptic", view.HapticSettingItem = Bars.Switch());
        view.RootHaptic = haptic.Object;
        return view.Stretched().And(view.FadeGroup).With(
            view.ButtonCloseBack = Buttons.Background(),
            view.Body = Windows.Of(1080, 858, Labels.Bright("", 50).Localized(view, "ui_settings_caption"),
                view.ButtonClose = Buttons.Close(),
                new Column { Spacing = 14, Stretches = true, Alignment = Side.Top }.Stretched().With(
                    SettingLine(view, UiIcons.Music, "ui_settings_music",
                        view.MusicVolume = Bars.Adjustable(Tone.Buy, 380), view.MusicSettingItem = Bars.Switch()),
                    SettingLine(view, UiIcons.Sound, "ui_settings_sound",
                        view.SoundVolume = Bars.Adjustable(Tone.Buy, 380), view.SoundSettingItem = Bars.Switch()),
                    haptic,
                    SettingLine(view, UiIcons.Screen, "ui_settings_screen", view.FullScreenSettingItem = Bars.Switch()),
                    SettingLine(view, UiIcons.Film, "ui_settings_frames", view.ButtonFrameRate = Buttons.Of(Tone.Neutral,
                        view.TextFrameRate = Labels.Bright("", 34)).Sized(290, 78)),
                    SettingLine(view, UiIcons.Flag, "ui_settings_language", view.ButtonSelectLanguage = Buttons.Of(Tone.Neutral,
                        view.TextCurrentLanguage = Labels.Bright("", 34)).Sized(290, 78)),
                    ActionButtons(view),
                    VersionNumbers(view))).RectOf(),
            view.UiLangSelectView);
    }

    /// <summary>Buttons that do something else than change a setting.</summary>
    private static Row ActionButtons(UiSettingsView view)
    {
        // Four buttons of 240 and three gaps of 20 take 1020 of the window's 1080 units, so a
        // fifth of this width wouldn't fit.
        return new Row { Spacing = 20, Alignment = Side.Center }.High(96).With(
            view.ButtonSupport = TextButton(Tone.Neutral, "ui_settings_support"),
            view.ButtonWithdrawConsent = TextButton(Tone.Neutral, "ui_settings_consent"),
            view.ButtonRetreat = TextButton(Tone.Wood, "ui_settings_retreat"),
            view.ButtonQuit = TextButton(Tone.Wood, "ui_settings_quit"));

        Button TextButton(Tone tone, string key) =>
            Buttons.Narrow(tone, Labels.Bright("", 30).Localized(view, key)).Sized(240, 78);
    }

    private static Row VersionNumbers(UiSettingsView view) =>
        new Row { Spacing = 30, Alignment = Side.Center }.High(26).With(
            view.TextVersion = Labels.Plain("", 24, Tone.Faint),
            view.TextConfigVersion = Labels.Plain("", 24, Tone.Faint));

    /// <summary>
    /// The window in which the player chooses a saved game. It has no close button, since the player must choose.
    /// </summary>
    public static UiChooseSaveView ChooseSave()
    {
        // The focus scope gets no Cancel, and the background button isn't stored in the view,
        // unlike in Settings. The two choices are thus the buttons that the view knows.
        var view = new UiChooseSaveView { FadeGroup = new FadeGroup() };
        // The two cards need 380 + 40 + 380 = 800 of the 820 units between the side margins, and
        // 400 of the 620 - 160 - 46 = 414 units in height.
        return view.Stretched().And(view.FadeGroup, new FocusScope()).With(
            Buttons.Background(),
            view.Body = new Box().With(new Image(Panels.SheetBox).Stretched(),
                Elements.Centred(Labels.Plain("", 34).Localized(view, "ui_chooseSave_question"), wraps: true)
                    .Along(Side.Top, 100, new Margins(40, 40, 40, 0)),
                new Row { Spacing = 40, Alignment = Side.Center }.Stretched(new Margins(40, 40, 160, 46)).With(
                    view.ChooseSaveCurrent = SavedGame(view, UiIcons.Home, "ui_chooseSave_here"),
                    view.ChooseSaveAlternative = SavedGame(view, UiIcons.Cloud, "ui_chooseSave_cloud"))).Sized(900, 620)
                .At(Side.Center).RectOf());
    }

    /// <summary>
    /// The texts are localized through the owner, the window, and not through the item created
    /// here. The parts are stacked by their top margins: icon from 24, name from 128, level from
    /// 176, date from 232 to 268. The button's upper edge is at 400 - 22 - 92 = 286, so 18 units
    /// are left for another change.
    /// </summary>
    private static UiChooseSaveItem SavedGame(UiView owner, VectorIcon icon, string name)
    {
        var view = new UiChooseSaveItem();
        return view.Sized(380, 400).With(new Image(Panels.CardBox).Stretched(),
            Labels.Icon(icon, 96, Tone.Neutral.Color).At(Side.Top, 0, -24),
            Elements.Centred(Labels.Plain("", 34).Localized(owner, name)).Along(Side.Top, 44, new Margins(0, 0, 128, 0)),
            Elements.Centred(view.TextLevel = Labels.Plain("", 40)).Along(Side.Top, 50, new Margins(0, 0, 176, 0)),
            new Row { Spacing = 14, Alignment = Side.Center }.Along(Side.Top, 36, new Margins(0, 0, 232, 0)).With(
                view.TextDate = Labels.Plain("", 28, Tone.Faint), view.TextTime = Labels.Plain("", 28, Tone.Faint)),
            view.ButtonChoose = Buttons.Of(Tone.Neutral, Labels.Bright("", 38).Localized(owner, "ui_chooseSave_choose"))
                .Sized(300, 92).At(Side.Bottom, 0, 22));
    }

    /// <summary>
    /// The growing label takes the free width and pushes the controls to the right edge, however
    /// many there are. Growing downwards lets the lines share the height that the rows of fixed
    /// height leave in the column, so an added or hidden line changes the height of the others.
    /// </summary>
    private static Image SettingLine(UiView view, VectorIcon icon, string key, params ReadOnlySpan<UiPart> controls) =>
        Panels.Card(new Row { Spacing = 28, Padding = new Margins(26, 12), Alignment = Side.Left }.Stretched().With(
            Labels.Icon(icon, 56, Tone.Writing),
            Labels.Plain("", 38).Localized(view, key).Growing()).With(controls)).Growing(down: 1);

    private static UiLangSelectView Languages(UiSettingsView settings)
    {
        var view = new UiLangSelectView();
        // No CollectionRoot is set here, unlike in the other collections. The collection is added
        // to the column itself instead, which lays out the languages.
        view.CollectionUiSettingsItemLang = new() { CollectionTemplate = LanguageTemplate };
        // The lower margin of 120 keeps the list above the row with the buttons, which is 100
        // high.
        return view.Stretched().With(
            Buttons.Background(),
            Windows.Of(720, 560, Labels.Bright("", 46).Localized(settings, "ui_settings_language"),
                view.ButtonClose = Buttons.Close(),
                new Column { Spacing = 16, Stretches = true }.Stretched(new Margins(0, 0, 0, 120))
                    .And(view.CollectionUiSettingsItemLang),
                new Row { Spacing = 30, Alignment = Side.Center }.Along(Side.Bottom, 100).With(
                    view.ButtonCancel = Buttons.Of(Tone.Wood, Labels.Icon(UiIcons.Close, 54)).Sized(190, 92),
                    view.ButtonOk = Buttons.Free(Labels.Icon(UiIcons.Check, 58)).Sized(190, 92))));
    }

    private static UiSettingsItemLang Language()
    {
        var view = new UiSettingsItemLang();
        // The button fills the row, so a click anywhere on it selects the language. The text stops
        // 90 units before the right edge, since the check mark takes 28 + 54 = 82 there.
        return view.High(92).With(
            view.ButtonSelect = new Button { ScalesOnHover = false }.Stretched().And(new Image(Panels.CardBox)).With(
                view.TextLang = Labels.Plain("", 38).Stretched(new Margins(32, 90, 0, 0)),
                view.RootSelected = Labels.Icon(UiIcons.Check, 54, Tone.Buy.Color).At(Side.Right, -28).Object));
    }
}
