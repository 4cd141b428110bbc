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
        var view = new UiTimerSpeedUpPopupView { FadeGroup = new FadeGroup() };
        view.TextSkipCountRw = Labels.Bright("", 28);
        // The label on the ticket button applies to both buttons, which save the same time.
        var rewards = new Row { Spacing = 16, Alignment = Side.Center }.Fitting().With(
            view.ButtonRewardClaim = Pieces.Watch(view, 50).Sized(270, 112),
            view.ButtonTicketsClaim = Pieces.UseTicket(50, Labels.Number("1", 46)).Sized(270, 112)
                .With(SavedTime(view.TextSkipCountRw).Free()));
        return view.Stretched().And(view.FadeGroup).With(
            Buttons.Background(),
            Pieces.Greeter(Figures.Porter),
            Pieces.Purse(),
            view.Body = Windows.SmallBeside(340, Labels.Bright("", 50).Says(view, "ui_popupSpeedUp_caption"),
                view.ButtonClose = Buttons.Close(),
                view.ImageSlider = Bars.Progress(Tone.Neutral, 640, 62,
                    Labels.Sign(Signs.Clock, 44).At(Side.Left, 12, 0),
                    view.TextTimer = Labels.Number("", 42).Stretched()).At(Side.Top, 0, -4),
                new Row { Spacing = 24, Alignment = Side.Center }.Along(Side.Bottom, 112).With(
                    new Box().Sized(270, 112).With(
                        view.ButtonCurrencyClaim = Buttons.Of(Tone.Buy,
                            view.UiCurrencyViewButtonCurrencyClaim = Pieces.Amount(50)).Stretched()
                            .And(Motions.Press()),
                        SavedTime(view.TextSkipCountCurrency = Labels.Bright("", 28))),
                    rewards)).RectOf());
    }

    public static UiOfferNotEnoughView NotEnough()
    {
        var view = new UiOfferNotEnoughView { FadeGroup = new FadeGroup() };
        return view.Stretched().And(view.FadeGroup).With(
            Buttons.Background(),
            Pieces.Greeter(Figures.Trader),
            Pieces.Purse(),
            view.Body = Windows.SmallBeside(560, Labels.Bright("", 50).Says(view, "ui_notenough_caption"),
                view.ButtonClose = Buttons.Close(),
                Shines.Light(330).At(Side.Top, Side.Center, 0, -124),
                Pictures.Thing(Portraits.Of(Goods.Gem), 200).At(Side.Top, 0, -20),
                new Row { Spacing = 16, Alignment = Side.Center }.Along(Side.Top, 60, new Margins(0, 0, 236, 0)).With(
                    Labels.Plain("", 36).Says(view, "ui_notenough_need"),
                    view.TextCurrencyNeedCount = Labels.Plain("", 50),
                    Labels.Icon(Portraits.Of(Goods.Gem), 60)),
                view.ButtonGetCurrency = Buttons.Of(Tone.Neutral,
                    Labels.Bright("", 44).Says(view, "ui_notenough_shop")).Sized(420, 112).At(Side.Bottom)).RectOf());
    }

    /// <summary>A label for a button that tells how much time it saves.</summary>
    private static Image SavedTime(Text time) => Badges.Word(Tone.Neutral, time).At(Side.Top, Side.Center, 0, 4);
}
