using Content.Models;
using Content.Theme;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The windows that show the result of a battle.</summary>
internal static class BattleScreens
{
    public static UiVictoryView Victory()
    {
        var view = new UiVictoryView();

        // The stars are next to the title: above it, they would cover the hero.
        BuildResult(view, parts => RewardLayouts.Sheet(
            Panels.Ribbon(Tone.Neutral, RewardLayouts.Title(48).Localized(view, "ui_victory_caption"), Stars(view)), parts));
        return view;
    }

    public static UiDefeatView Defeat()
    {
        var view = new UiDefeatView();

        // A low strip, because the hero stands on his ship right above it.
        var stage = BuildResult(view, parts => RewardLayouts.Strip(
            Panels.Ribbon(Tone.Wood, view.TextCaption = RewardLayouts.Title(40), Stars(view)), parts));

        // The advice is at the top of the screen, where it doesn't cover the hero.
        stage.With(RewardLayouts.Plate(0, (view.TextAdvice = Labels.Bright("", 28)).Fitting()).Fitting().At(Side.Top, 0, -36));
        return view;
    }

    /// <param name="createSheet">Creates the background around the rewards and buttons.</param>
    private static Box BuildResult(UiBattleResultBase view, Func<UiPart[], Row> createSheet)
    {
        view.FadeGroup = new FadeGroup();
        view.CollectionSlotCurrencyView = new() { CollectionTemplate = Slots.CurrencyTemplate(RewardLayouts.CellSize) };
        view.CollectionSlotInventoryCells = new() { CollectionTemplate = Slots.ItemTemplate(RewardLayouts.CellSize) };
        var stage = RewardLayouts.Of(createSheet(
        [
            .. Experience(view),
            Cells().And(view.CollectionSlotCurrencyView),
            Cells().And(view.CollectionSlotInventoryCells),
            new Box().Sized(Celebrations.ButtonWidth, 164).With(RewardButtons(view).Stretched()),
        ]));
        view.Body = stage.Body;
        view.Stretched().And(view.FadeGroup, new FocusScope(), new HidesUiBehind()).With(stage.Root);
        return stage.Root;
    }

    /// <summary>A row of cells. Its padding leaves space for the captions below them.</summary>
    private static Row Cells() => new() { Spacing = 12, Padding = new Margins(0, 0, 0, 22) };

    private static UiStarsView Stars(UiBattleResultBase view)
    {
        view.StarsView = Hud.Stars(58, 2);
        return view.StarsView;
    }

    /// <summary>Progress bars for experience, of which at most one is visible.</summary>
    private static UiPart[] Experience(UiBattleResultBase view) =>
    [
        view.ProgressBarXpRoot = Progress().With(
            view.SliderAddXp = Bars.Progress(Tone.Buy, 200, 34).At(Side.Right),
            view.SliderXp = WithoutBackground(Bars.Progress(Tone.Reward, 200, 34)).At(Side.Right),
            view.TextProgressXp = Labels.Number("", 25).Sized(200, 34).At(Side.Right),
            Star(view.TextLevelXp = Labels.Number("", 27))).Object,
        view.ProgressBarXpNextLevelRoot = Progress().With(
            Bars.Progress(Tone.Buy, 200, 34,
                Labels.Bright("", 23).Localized(view, "ui_levelup_caption").Stretched(new Margins(24, 8, 0, 0)))
                .Filled().At(Side.Right),
            Star(view.TextNextLevelXp = Labels.Number("", 27))).Object,
        view.ProgressBarMaxLevel = Progress().With(
            Bars.Progress(Tone.Reward, 200, 34).Filled().At(Side.Right),
            Star(view.TextMaxLevelXp = Labels.Number("", 27))).Object,
    ];

    private static Box Progress() => new Box().Sized(250, 60);

    private static Box Star(Text level) => new Box().Sized(72, 72).At(Side.Left, 0, 0).With(
        Labels.Icon(ModelIcons.Of(Goods.StarBadge), 72), level.Stretched());

    /// <summary>Hides the background of a progress bar that is placed on another one.</summary>
    private static Slider WithoutBackground(Slider slider)
    {
        slider.Object.Children[0].Active = false;
        return slider;
    }

    private static Slider Filled(this Slider slider)
    {
        slider.Fill = 1;
        return slider;
    }

    /// <summary>The button that takes the plain reward, and below it those that multiply it.</summary>
    private static Column RewardButtons(UiBattleResultBase view)
    {
        var buttons = new Column { Spacing = 8, Alignment = Side.Center }.With(
            // The box reserves the space for the button, which appears later.
            new Box().Sized(Celebrations.TakeButtonWidth, RewardLayouts.ButtonHeight).With(
                view.ButtonClose = Buttons.Free(Labels.Bright("", 32).Localized(view, "general_take")).KeepsColor()
                    .Stretched().And(Motions.Press()).AsDefault()),
            view.ButtonReward = Celebrations.AdButton(out var watchCaption, out var watchAmount),
            view.ButtonTickets = Celebrations.TicketButton(out var ticketCaption, out var ticketAmount));
        view.TextButtonRewardGetX = watchCaption;
        view.CurrencyViewButtonReward = watchAmount;
        view.TextButtonTicketsGetX = ticketCaption;
        view.CurrencyViewButtonTickets = ticketAmount;
        return buttons;
    }
}
