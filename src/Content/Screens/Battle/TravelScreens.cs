using Content.Models;
using Content.Theme;
using Game.Goods;
using Game.Ui;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Screens that lead to a battle.</summary>
internal static class TravelScreens
{
    private static Picture Booty =>
        field ??= Pictures.Group(128, 128, 28, 18, static () => [Pictures.Chest(Props.ChestBox, Props.ChestLid)]);

    /// <summary>
    /// The buttons that start a battle or a journey. They are at the bottom of the screen, where they don't cover the
    /// hero.
    /// </summary>
    public static UiBattleActivateView Start()
    {
        var view = new UiBattleActivateView { FadeGroup = new FadeGroup() };
        var fade = new FadeGroup();
        return view.Stretched().And(view.FadeGroup).With(
            view.Body = new Box().Stretched().And(fade, new HidesDuringShow(fade)).With(
                view.ButtonBattleActivateBattle = StartButton(Tone.Danger, UiIcons.Swords, "ui_battle_start"),
                view.ButtonBattleActivateTravel = StartButton(Tone.Neutral, UiIcons.Map, "ui_battle_travel")).RectOf());

        Button StartButton(Tone tone, VectorIcon icon, string key) => Buttons.Of(tone, Labels.Icon(icon, 54),
            Labels.Bright("", 36).Localized(view, key)).Sized(290, 88).At(Side.Bottom, 0, HudStyle.Edge).AsDefault();
    }

    /// <summary>The controls that are shown on the map.</summary>
    public static UiBattleActivateMapView Journey()
    {
        var view = new UiBattleActivateMapView
        {
            FadeGroup = new FadeGroup(),
            ButtonClose = Buttons.Close(),
            CollectionReward = new() { CollectionTemplate = new("Reward", static () => Elements.Amount(28).Object) },
            CollectionArmy = new() { CollectionTemplate = new("Soldiers", static () => Elements.Amount(28).Object) },
        };
        view.UiResourceItemEnergyView = Energy(view);

        var story = new Image(HudStyle.Box) { CatchesPointer = false }.And(Panels.Row(0, new Margins(22, 10))).Fitting()
            .With(view.TextStory = Elements.Advice(28, 1180));
        view.RootStory = story.Object;

        var aloneNotice = new Image(Tone.Danger.Plate) { CatchesPointer = false }.High(56).Fitting(Axes.Horizontal)
            .And(Panels.Row(12, new Margins(20, 22, 0, 0))).With(
            Labels.Icon(UiIcons.Swords, 40), Labels.Bright("", 30).Localized(view, "ui_map_alone"));
        view.RootAlone = aloneNotice.Object;

        var training = HudStyle.Plate(HudStyle.Icon(UiIcons.Clock, 34), view.TextTraining = HudStyle.Words("", 26)).High(48)
            .Fitting(Axes.Horizontal).And(Panels.Row(10, new Margins(14, 20, 0, 0)));
        view.RootTraining = training.Object;

        var army = Plate(view.CollectionArmy, Labels.Icon(UiIcons.Swords, 38, Tone.Reward.Color));
        view.RootArmy = army.Object;

        // The safe area is only needed for its margins on very wide screens. The buttons have no space to grow.
        var edges = new SafeArea { MaxScale = 1 };
        return view.Stretched().And(view.FadeGroup, new FocusScope { Cancel = view.ButtonClose }).With(view.Body = edges.With(
            Panels.Ribbon(Tone.Neutral, 560, view.TextIsland = Labels.Bright("", 50)).At(Side.Top, 0, -24),
            // The notices are above the castle, since the attack button on the map is below it.
            new Column { Spacing = 10, Alignment = Side.Center }.Fitting().At(Side.Top, 0, -124)
                .With(story, aloneNotice, training),
            view.ButtonClose.At(Side.TopRight, -34, -28),
            view.UiResourceItemEnergyView.At(Side.Bottom, 0, 138),
            JourneyButtons(view).At(Side.Bottom, 0, 26),
            Plate(view.CollectionReward, Labels.Icon(Booty, 50), HudStyle.Words("", 26).Localized(view, "ui_map_least"))
                .At(Side.BottomRight, -34, 36),
            army.At(Side.BottomLeft, 34, 36)).RectOf());
    }

    /// <summary>The buttons that start the journey or lead home. Two others give energy.</summary>
    private static Row JourneyButtons(UiBattleActivateMapView view) =>
        new Row { Spacing = 16, Alignment = Side.Center }.Fitting().With(
            view.HomeBtn = Buttons.Of(Tone.Neutral, Labels.Icon(UiIcons.Home, 54)).Sized(96, 84),
            view.ButtonBattleActivateMap = Buttons.Of(Tone.Neutral, Labels.Icon(UiIcons.Swords, 48),
                Labels.Bright("", 38).Localized(view, "ui_battle_attack")).Sized(270, 84).AsDefault().AsPayButton(),
            view.ButtonReward = Elements.AdButton(48, view.UiCurrencyViewButtonReward = Elements.Amount(34)).Sized(280, 84),
            view.ButtonTickets = Elements.TicketExchangeButton(48, view.UiCurrencyViewButtonTicket = Elements.Amount(34))
                .Sized(330, 84));

    /// <summary>A plate for the soldiers or the rewards.</summary>
    private static Image Plate(UiCollection<UiCurrencyView> items, params ReadOnlySpan<UiPart> heading) =>
        new Image(HudStyle.Box) { CatchesPointer = false }.High(60).Fitting(Axes.Horizontal)
            .And(Panels.Row(14, new Margins(18, 4))).With(heading)
            .With(new Row { Spacing = 22, Alignment = Side.Center }.Fitting().And(items));

    /// <summary>The available energy, and what a journey costs.</summary>
    private static UiResourceEnergyItemView Energy(UiBattleActivateMapView journey)
    {
        var view = new UiResourceEnergyItemView();

        // The waiting time is less prominent than the rest, since the player shouldn't wait for it.
        view.TextCaptionTimerReset = HudStyle.Words("", 22);
        view.TextCaptionTimerReset.Color = Color.White.WithAlpha(0.7f);
        return view.High(48).Fitting(Axes.Horizontal).And(Panels.Row(10, new Margins(14, 20, 0, 0)),
            new Image(HudStyle.Box) { CatchesPointer = false }).With(
            view.ImageIcon = Elements.Icon(42), HudStyle.Words("", 26).Localized(journey, "currency_caption_BattleEnergy"),
            view.TextAmount = HudStyle.Words("", 26),
            journey.UiCurrencyViewBattleCost = Cost(journey), view.TextCaptionTimerReset);
    }

    private static UiCurrencyView Cost(UiBattleActivateMapView journey)
    {
        var view = new UiCurrencyView();
        return view.Fitting().And(new Row { Spacing = 8, Alignment = Side.Center }).With(
            view.Icon = Elements.Icon(42), view.TextAmount = HudStyle.Words("", 26),
            HudStyle.Words("", 26).Localized(journey, "ui_map_cost"));
    }
}
