using Content.Models;
using Content.Theme;
using Game.UiViews;

namespace Content.Screens;

/// <summary>How a battle ends.</summary>
internal static class BattleScreens
{
    public static UiVictoryView Victory()
    {
        var view = new UiVictoryView();
        // Side by side: higher up the stars would hide who has won.
        Result(view, parts => Feasts.Sheet(
            Panels.Ribbon(Tone.Neutral, Feasts.Title(48).Says(view, "ui_victory_caption"), Stars(view)), parts));
        return view;
    }

    public static UiDefeatView Defeat()
    {
        var view = new UiDefeatView();
        // He has come back to his ship and stands right above it.
        var stage = Result(view, parts => Feasts.Strip(
            Panels.Ribbon(Tone.Wood, view.TextCaption = Feasts.Title(40), Stars(view)), parts));
        // In the sky: lower down it would hide him.
        stage.With(Feasts.Plate(0, (view.TextAdvice = Labels.Number("", 28)).Fitting()).Fitting().At(Side.Top, 0, -36));
        return view;
    }

    /// <param name="sheet">With all that the battle has brought.</param>
    private static Box Result(UiBattleResultBase view, Func<UiPart[], Row> sheet)
    {
        view.FadeGroup = new FadeGroup { IsOnePicture = true };
        view.CollectionSlotCurrencyView = new() { CollectionTemplate = Slots.Gains(Feasts.CellSize) };
        view.CollectionSlotInventoryCells = new() { CollectionTemplate = Slots.Finds(Feasts.CellSize) };
        var stage = Feasts.Of(sheet(
        [
            .. Experience(view),
            Cells().And(view.CollectionSlotCurrencyView),
            Cells().And(view.CollectionSlotInventoryCells),
            new Box().Sized(Celebrations.Width, 164).With(Choice(view).Stretched()),
        ]));
        view.Body = stage.Body;
        view.Stretched().And(view.FadeGroup, new FocusScope(), new Alone()).With(stage.Root);
        return stage.Root;
    }

    /// <summary>With room for the words below them.</summary>
    private static Row Cells() => new() { Spacing = 12, Padding = new Margins(0, 0, 0, 22) };

    private static UiStarsView Stars(UiBattleResultBase view) => view.StarsView = Hud.Stars(58, 2);

    /// <summary>One of them at most.</summary>
    private static UiPart[] Experience(UiBattleResultBase view) =>
    [
        view.ProgressBarXpRoot = Progress().With(
            view.SliderAddXp = Bars.Progress(Tone.Buy, 200, 34).At(Side.Right),
            view.SliderXp = Overlay(Bars.Progress(Tone.Reward, 200, 34)).At(Side.Right),
            view.TextProgressXp = Labels.Number("", 25).Sized(200, 34).At(Side.Right),
            Star(view.TextLevelXp = Labels.Number("", 27))).Object,
        view.ProgressBarXpNextLevelRoot = Progress().With(
            Bars.Progress(Tone.Buy, 200, 34, Labels.Bright("", 23).Says(view, "ui_levelup_caption").Stretched(new Margins(24, 8, 0, 0)))
                .Full().At(Side.Right),
            Star(view.TextNextLevelXp = Labels.Number("", 27))).Object,
        view.ProgressBarMaxLevel = Progress().With(
            Bars.Progress(Tone.Reward, 200, 34).Full().At(Side.Right),
            Star(view.TextMaxLevelXp = Labels.Number("", 27))).Object,
    ];

    private static Box Progress() => new Box().Sized(250, 60);

    private static Box Star(Text level) => new Box().Sized(72, 72).At(Side.Left, 0, 0).With(
        Labels.Icon(Portraits.Of(Goods.StarBadge), 72), level.Stretched());

    /// <summary>Lies on another bar, whose track is seen.</summary>
    private static Slider Overlay(Slider slider)
    {
        slider.Object.Children[0].Active = false;
        return slider;
    }

    private static Slider Full(this Slider slider)
    {
        slider.Fill = 1;
        return slider;
    }

    private static Column Choice(UiBattleResultBase view)
    {
        var ways = Celebrations.Ways(
            // It comes later, and its place waits for it.
            new Box().Sized(Celebrations.TakeWidth, Feasts.ButtonHeight).With(
                view.ButtonClose = Buttons.Free(Labels.Bright("", 32).Says(view, "general_take")).Alive()
                    .Stretched().And(Motions.Press()).AsAnswer()),
            view.ButtonReward = Celebrations.Watch(out var watchCaption, out var watchAmount),
            view.ButtonTickets = Celebrations.UseTicket(out var ticketCaption, out var ticketAmount));
        (view.TextButtonRewardGetX, view.CurrencyViewButtonReward) = (watchCaption, watchAmount);
        (view.TextButtonTicketsGetX, view.CurrencyViewButtonTickets) = (ticketCaption, ticketAmount);
        return ways;
    }
}
