using Content.Models;
using Content.Theme;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;

namespace Content.Screens;

/// <summary>How a battle ends.</summary>
internal static class BattleScreens
{
    public static UiVictoryView Victory() =>
        Result(new UiVictoryView { FadeGroup = new FadeGroup { IsOnePicture = true } }, Tone.Reward,
            "ui_victory_caption", Shines.Light(1400), Shines.Confetti());

    public static UiDefeatView Defeat() =>
        Result(new UiDefeatView { FadeGroup = new FadeGroup { IsOnePicture = true } }, Tone.Danger, "ui_defeat_caption");

    private static T Result<T>(T view, Tone tone, string caption, params ReadOnlySpan<UiPart> glory) where T : UiBattleResultBase
    {
        view.CollectionSlotCurrencyView = new() { CollectionTemplate = Slots.Gains(176) };
        view.CollectionSlotInventoryCells = new() { CollectionTemplate = Slots.Finds(176) };
        view.Stretched().And(view.FadeGroup, new FocusScope()).With(
            Buttons.Background(0.48f),
            new Box().At(Side.Center, 0, 260).With(glory),
            view.Body = new Box().Stretched().With(
                view.StarsView = Hud.Stars(150, 30).Fitting().At(Side.Center, 0, 330),
                Panels.Ribbon(tone, 800, Labels.Bright("", 58).Says(view, caption)).At(Side.Center, 0, 182),
                new Column { Spacing = 34, Alignment = Side.Top }.Fitting().At(Side.Center, Side.Top, 0, 112).With(
                    new Row { Spacing = 24, Alignment = Side.Center }.With(
                        new Row { Spacing = 24 }.And(view.CollectionSlotCurrencyView),
                        new Row { Spacing = 24 }.And(view.CollectionSlotInventoryCells)).High(176),
                    Experience(view),
                    Choice(view))).RectOf());
        return view;
    }

    private static Box Experience(UiBattleResultBase view) => new Box().Sized(760, 84).With(
        view.ProgressBarXpRoot = new Box().Stretched().With(
            view.SliderAddXp = Bars.Progress(Tone.Buy, 640, 48).At(Side.Right),
            view.SliderXp = Overlay(Bars.Progress(Tone.Reward, 640, 48)).At(Side.Right),
            view.TextProgressXp = Labels.Number("", 34).Sized(640, 48).At(Side.Right),
            Star(view.TextLevelXp = Labels.Number("", 38))).Object,
        view.ProgressBarXpNextLevelRoot = new Box().Stretched().With(
            Bars.Progress(Tone.Buy, 640, 48, Labels.Bright("", 32).Says(view, "ui_levelup_caption").Stretched())
                .Full().At(Side.Right),
            Star(view.TextNextLevelXp = Labels.Number("", 38))).Object,
        view.ProgressBarMaxLevel = new Box().Stretched().With(
            Bars.Progress(Tone.Reward, 640, 48).Full().At(Side.Right),
            Star(view.TextMaxLevelXp = Labels.Number("", 38))).Object);

    private static Box Star(Text level) => new Box().Sized(96, 96).At(Side.Left, 30, 0).With(
        Labels.Icon(Portraits.Of(Goods.StarBadge), 96), level.Stretched(new Margins(8, 0)));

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

    private static Row Choice(UiBattleResultBase view)
    {
        var row = new Row { Spacing = 36, Alignment = Side.Center }.With(
            view.ButtonClose = Buttons.Of(Tone.Buy, Labels.Bright("", 40).Says(view, "general_take")).Sized(300, 112)
                .And(Motions.Press()).AsAnswer(),
            view.ButtonReward = Celebrations.Watch(out var watchCaption, out var watchAmount),
            view.ButtonTickets = Celebrations.UseTicket(out var ticketCaption, out var ticketAmount)).High(112);
        (view.TextButtonRewardGetX, view.CurrencyViewButtonReward) = (watchCaption, watchAmount);
        (view.TextButtonTicketsGetX, view.CurrencyViewButtonTickets) = (ticketCaption, ticketAmount);
        return row;
    }
}
