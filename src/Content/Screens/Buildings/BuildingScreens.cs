using Content.Theme;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The card that is shown while the hero stands next to a building.</summary>
internal static class BuildingScreens
{
    /// <summary>The background of the card without its border. It covers the buttons.</summary>
    private static readonly RoundedBox CoverBox = new()
    {
        Radius = 32,
        Top = Color.Lerp(Panels.SheetBox.Top, Panels.SheetBox.Bottom, 0.4f),
        Bottom = Panels.SheetBox.Bottom,
    };

    public static UiButtonsUpgradeView UpgradeCard()
    {
        var view = new UiButtonsUpgradeView { FadeGroup = new FadeGroup() };
        var fade = new FadeGroup();

        // The card is at the left of the hero, who stands in the middle of the screen.
        return view.Stretched().And(view.FadeGroup).With(
            view.Body = Panels.Sheet(640, 300).At(Side.Bottom, -400, 40).And(fade, new HidesDuringShow(fade)).With(
                Stat(view).Along(Side.Top, 96, new Margins(30, 30, 20, 0)),
                (view.TextGain = Elements.Centred(Labels.Plain("", 28))).Along(Side.Top, 40, new Margins(30, 30, 108, 0)),
                UpgradeButtons(view).Along(Side.Bottom, 110, new Margins(30, 30, 0, 32)),
                view.MaxLevel = Requirement(view).Along(Side.Bottom, 142, new Margins(8, 8, 0, 18)).Object).RectOf());
    }

    /// <summary>The current value of the building's main stat, and the one after the upgrade.</summary>
    private static Row Stat(UiButtonsUpgradeView view) => new Row { Spacing = 20, Alignment = Side.Center }.With(
        view.StatCaption = Labels.Plain("", 40),
        view.StatCurrent = Labels.Plain("", 52),
        Labels.Icon(UiIcons.ArrowRight, 44, Tone.Buy.Color),
        view.StatNext = Labels.Plain("", 52, Tone.Buy.Dark));

    private static Row UpgradeButtons(UiButtonsUpgradeView view) => new Row { Spacing = 24, Alignment = Side.Center }.With(
        view.ButtonUpgrade = Buttons.Of(Tone.Buy, view.CurrencyView = Elements.Amount(44)).Sized(320, 104).AsDefault(),
        view.ButtonUpgradeFree = Elements.AdButton(view, 48).Sized(250, 104));

    /// <summary>Covers the buttons with what is required for the next level.</summary>
    private static Image Requirement(UiButtonsUpgradeView view) => new Image(CoverBox).With(
        new Row { Spacing = 14, Alignment = Side.Center }.Stretched().With(
            Labels.Icon(UiIcons.Lock, 48, Tone.Locked.Dark),
            view.TextNeed = Labels.Plain("", 30),
            view.TextLevelNumber = Labels.Plain("", 36)));
}
