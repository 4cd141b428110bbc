/*
 * Builds the view for a building's gains: a ribbon with the level, a plate with advice and a
 * continue button, and a row of gains. Card wires these parts into one view, and the collection
 * creates its entries in the row through GainTemplate, which calls Gain. The continue button is
 * the single way out: a click on the background confirms it, and the focus scope uses it for
 * cancelling.
 */
using Content.Theme;
using Game.UiViews;
using R3;

namespace Content.Screens;

/// <summary>Presents a new or upgraded building while the camera shows it.</summary>
internal static class BuildingCard
{
    /// <summary>
    /// Static because Gain captures nothing from a card, so one template serves every card.
    /// </summary>
    private static readonly Template<UiItemBuildingUpgradeView> GainTemplate = new("Gain", () => Gain().Object);

    public static UiBuildingAccentView Card()
    {
        var view = new UiBuildingAccentView
        {
            FadeGroup = new FadeGroup(),
            // A light fog: the castle in the background stays visible.
            FogStart = 24,
            FogEnd = 130,
        };
        var gains = new Row { Spacing = 16, Alignment = Side.Center };
        view.CollectionUiItemBuildingUpgradeView = new()
        {
            CollectionTemplate = GainTemplate,
            CollectionRoot = gains.InRect().Object,
        };
        // The level word is localized, while the number beside it is a separate text that the view
        // can set on its own.
        var heading = Panels.Ribbon(Tone.Reward,
            view.TextCaption = RewardLayouts.Title(),
            new Row { Spacing = 8, Alignment = Side.Center }.Fitting().With(
                Labels.Bright("", 32).Localized(view, "general_level"),
                view.TextLevel = Labels.Bright("", 32)));
        // This must run before the return statement, which reads ButtonCloseBack at once for the
        // focus scope.
        var advice = RewardLayouts.Plate(28,
            view.TextCaptionUpgradeTitle = Elements.Advice(30, 1000),
            view.ButtonCloseBack = NewsScreens.ContinueButton(view));
        var stage = RewardLayouts.Of(heading, advice, gains);
        stage.Background.Clicked.Subscribe(_ => view.ButtonCloseBack.Confirm());
        view.Body = stage.Body;
        return view.Stretched().And(view.FadeGroup, view.CollectionUiItemBuildingUpgradeView,
            new FocusScope { Cancel = view.ButtonCloseBack }).With(stage.Root);
    }

    private static UiItemBuildingUpgradeView Gain()
    {
        var view = new UiItemBuildingUpgradeView();
        return view.High(56).Fitting(Axes.Horizontal)
            .And(new Row { Spacing = 12, Alignment = Side.Center, Padding = new Margins(20, 20, 0, 0) }).With(
            HudStyle.Plate().Stretched().Free(),
            view.TextCaptionUpgradeTitle = Labels.Bright("", 28),
            view.TextValueBefore = Labels.Bright("", 34),
            Labels.Icon(UiIcons.ArrowRight, 34, Tone.Buy.Light),
            view.TextValueAfter = Labels.Bright("", 40));
    }
}
