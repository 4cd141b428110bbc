/*
 * Builds two popups: Faster offers to shorten a wait for currency, an ad or a ticket, and
 * NotEnough tells how many gems are missing and leads to the shop. Each method creates its view,
 * fills the view's properties while it nests the parts, and returns the stretched root. PayButton
 * and SavedTime are helpers for the buttons of Faster. No click is handled here; the buttons are
 * only handed to the view.
 */
using Content.Models;
using Content.Theme;
using Content.Units;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Popups that shorten a waiting time.</summary>
internal static class SpeedUpScreens
{
    public static UiTimerSpeedUpPopupView Faster()
    {
        // The fade group is created with the view because the same instance is attached to the
        // root below. It sits on the root, whereas Body refers to the window alone, without the
        // background, the greeter and the balance.
        var view = new UiTimerSpeedUpPopupView { FadeGroup = new FadeGroup() };

        // Only one of these buttons is visible at a time.
        var rewards = new Row().Fitting().With(
            view.ButtonRewardClaim = Elements.AdButton(view, 50).Sized(270, 112),
            view.ButtonTicketsClaim = Elements.TicketButton(50, Labels.Number("1", 46)).Sized(270, 112),
            SavedTime(view.TextSkipCountRw = Labels.Bright("", 28)).Free());
        // The row holds the ad button, the ticket button and the one saved time label that they
        // share, so hiding it leaves only the pay button.
        view.RootRewards = rewards.Object;
        return view.Stretched().And(view.FadeGroup).With(
            Buttons.Background(),
            Elements.Greeter(Figures.Porter),
            Elements.Balance(),
            view.Body = Windows.SmallBeside(340, Labels.Bright("", 50).Localized(view, "ui_popupSpeedUp_caption"),
                view.ButtonClose = Buttons.Close(),
                view.ImageSlider = Bars.Progress(Tone.Neutral, 640, 62,
                    Labels.Icon(UiIcons.Clock, 44).At(Side.Left, 12, 0),
                    view.TextTimer = Labels.Number("", 42).Stretched()).At(Side.Top, 0, -4),
                new Row { Spacing = 24, Alignment = Side.Center }.Along(Side.Bottom, 112).With(
                    PayButton(view).Sized(270, 112),
                    rewards)).RectOf());
    }

    /// <summary>
    /// Fills three properties of the view as a side effect and returns the surrounding box, not the
    /// button. The caller sizes the box, the button stretches to fill it, and the label is a
    /// sibling on top.
    /// </summary>
    private static Box PayButton(UiTimerSpeedUpPopupView view) => new Box().With(
        view.ButtonCurrencyClaim = Buttons.Of(Tone.Buy, view.UiCurrencyViewButtonCurrencyClaim = Elements.Amount(50))
            .Stretched().And(Motions.Press()),
        SavedTime(view.TextSkipCountCurrency = Labels.Bright("", 28)));

    public static UiOfferNotEnoughView NotEnough()
    {
        // The picture and the icon beside the number are both fixed to gems, so
        // TextCurrencyNeedCount has to be an amount of gems. The picture is 200 high and starts 20
        // below the top, so it ends at 220; the line with the number starts at 236. Move them
        // together.
        var view = new UiOfferNotEnoughView { FadeGroup = new FadeGroup() };
        return view.Stretched().And(view.FadeGroup).With(
            Buttons.Background(),
            Elements.Greeter(Figures.Trader),
            Elements.Balance(),
            view.Body = Windows.SmallBeside(560, Labels.Bright("", 50).Localized(view, "ui_notenough_caption"),
                view.ButtonClose = Buttons.Close(),
                RewardEffects.Light(330).At(Side.Top, Side.Center, 0, -124),
                Pictures.WithShadow(ModelIcons.Of(Goods.Gem), 200).At(Side.Top, 0, -20),
                new Row { Spacing = 16, Alignment = Side.Center }.Along(Side.Top, 60, new Margins(0, 0, 236, 0)).With(
                    Labels.Plain("", 36).Localized(view, "ui_notenough_need"),
                    view.TextCurrencyNeedCount = Labels.Plain("", 50),
                    Labels.Icon(ModelIcons.Of(Goods.Gem), 60)),
                view.ButtonGetCurrency = Buttons.Of(Tone.Neutral,
                    Labels.Bright("", 44).Localized(view, "ui_notenough_shop")).Sized(420, 112).At(Side.Bottom)).RectOf());
    }

    /// <summary>A label for a button that tells how much time it saves.</summary>
    private static Image SavedTime(Text time) => Badges.Word(Tone.Neutral, time).At(Side.Top, Side.Center, 0, 4);
}
