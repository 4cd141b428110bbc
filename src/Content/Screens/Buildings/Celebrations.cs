using Content.Models;
using Content.Theme;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;

namespace Content.Screens;

/// <summary>What the player has earned.</summary>
internal static class Celebrations
{
    private static readonly Template<UiLevelUpUnlockedGenericUpgradeItem> NewsTemplate = new("News", () => News().Object);

    public static UiLevelUpView LevelUp()
    {
        var view = new UiLevelUpView { FadeGroup = new FadeGroup { IsOnePicture = true } };
        view.CollectionLevelUpUnlockedGenericUpgradeItem = new() { CollectionTemplate = NewsTemplate };
        view.Stretched().And(view.FadeGroup, new FocusScope()).With(
            Buttons.Background(0.68f),
            view.Body = new Box().Stretched().With(
                Shines.Light(1300).At(Side.Center, 0, 240),
                Shines.Confetti().At(Side.Center, 0, 260),
                Star(view).At(Side.Center, 0, 292),
                Panels.Ribbon(Tone.Reward, 720, Labels.Bright("", 56).Says(view, "ui_levelup_caption"))
                    .At(Side.Center, 0, 126),
                new Column { Spacing = 30, Alignment = Side.Top }.Fitting().At(Side.Center, Side.Top, 0, 52).With(
                    new Row { Spacing = 20, Alignment = Side.Center }.And(view.CollectionLevelUpUnlockedGenericUpgradeItem),
                    Reward(view),
                    Choice(view))).RectOf());
        return view;
    }

    /// <summary>Takes a multiplied reward for an advertisement or for a ticket.</summary>
    public static ButtonRewardSmart Watch(out Text caption, out UiCurrencyView amount) =>
        Pieces.Watch(54, caption = Labels.Bright("", 34), amount = Pieces.Amount(36)).Sized(500, 112);

    public static Button UseTicket(out Text caption, out UiCurrencyView amount) =>
        Pieces.UseTicket(56, caption = Labels.Bright("", 34), amount = Pieces.Amount(36)).Sized(500, 112);

    private static Box Star(UiLevelUpView view)
    {
        var star = Labels.Icon(Portraits.Of(Goods.StarBadge, pixels: 384), 320).At(Side.Center);
        return new Box().Sized(270, 270).With(star, view.TextLevel = Labels.Number("", 104).Stretched());
    }

    private static Row Reward(UiLevelUpView view)
    {
        UiCurrencyView amount = Pieces.Amount(54);
        view.RewardUiCurrencyViewBase = amount;
        return new Row { Spacing = 22, Alignment = Side.Center }.With(
            view.TextReward = Labels.Bright("", 42).Says(view, "ui_levelup_reward"), amount);
    }

    private static Row Choice(UiLevelUpView view)
    {
        var row = new Row { Spacing = 36, Alignment = Side.Center }.With(
            view.ButtonNoThanks = Buttons.Of(Tone.Buy, Labels.Bright("", 40).Says(view, "general_take"))
                .Sized(300, 112).And(Motions.Press()).AsAnswer(),
            view.ButtonContinue = Buttons.Of(Tone.Buy, Labels.Bright("", 40).Says(view, "general_continue"))
                .Sized(340, 112).AsAnswer(),
            view.ButtonRewardSmart = Watch(out var watchCaption, out var watchAmount),
            view.ButtonTickets = UseTicket(out var ticketCaption, out var ticketAmount));
        (view.TextButtonRewardCaption, view.CurrencyViewButtonReward) = (watchCaption, watchAmount);
        (view.TextButtonTicketsCaption, view.CurrencyViewButtonTickets) = (ticketCaption, ticketAmount);
        return row;
    }

    private static UiLevelUpUnlockedGenericUpgradeItem News()
    {
        var view = new UiLevelUpUnlockedGenericUpgradeItem();
        return view.Sized(230, 226).And(new Image(Panels.CardBox)).With(
            view.Icon = Pieces.Icon(144).At(Side.Top, 0, -10),
            view.TextCaption = Pieces.Centred(Labels.Plain("", 27), wraps: true)
                .Along(Side.Bottom, 62, new Margins(10, 10, 0, 14)));
    }
}
