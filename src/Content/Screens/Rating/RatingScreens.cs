using Content.Models;
using Content.Theme;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Five stars for the game.</summary>
internal static class RatingScreens
{
    public static UiRateUsView RateUs()
    {
        var view = new UiRateUsView { FadeGroup = new FadeGroup() };
        var stars = new Row { Spacing = 14, Alignment = Side.Center };
        for (var i = 0; i < 5; i++)
        {
            view.Stars.Add(Star());
            stars.With(view.Stars[i]);
        }

        return view.Stretched().And(view.FadeGroup).With(
            Buttons.Background(),
            view.Body = Windows.Small(Labels.Bright("", 50).Says(view, "ui_rate_caption"), view.ButtonClose = Buttons.Close(),
                Pieces.Centred(view.TextRate = Labels.Plain("", 36).Says(view, "ui_rate_question"), wraps: true)
                    .Along(Side.Top, 96),
                Pieces.Centred(view.TextThank = Labels.Plain("", 36).Says(view, "ui_rate_thanks"), wraps: true)
                    .Along(Side.Top, 96),
                stars.Along(Side.Top, 140, new Margins(0, 0, 110, 0)),
                (view.UiCurrencyViewBase = Pieces.DarkAmount(40)).At(Side.Bottom, 0, 126),
                (view.RateBtn = Buttons.Of(Tone.Neutral, Labels.Bright("", 42).Says(view, "ui_rate_tell"))).Sized(420, 104)
                    .At(Side.Bottom),
                (view.ButtonReward = Buttons.Of(Tone.Buy, view.UiCurrencyViewBaseButtonReward = Pieces.Amount(46)).AsAnswer())
                    .Sized(340, 104).At(Side.Bottom)).RectOf());
    }

    private static ItemButtonIndex Star()
    {
        var view = new ItemButtonIndex();
        return view.Sized(136, 136).With(view.Button = new Button { GreysWhenLocked = false }.Stretched()
            .And(new Image { Color = Engine.Drawing.Color.Clear }).With(
                Labels.Sign(Signs.Star, 126, Tone.Ink.WithAlpha(0.3f)).At(Side.Center),
                view.Lit = Labels.Icon(Portraits.Of(Goods.StarBadge, pixels: 256), 142).At(Side.Center)));
    }
}
