/*
 * Builds a card that contains the parts for asking, for the reward and for thanking at once. Parts
 * that can't be read together share one place: the two titles at the top, and the rate and reward
 * buttons at the bottom. Nothing is hidden here, so the view has to choose between them through
 * the fields that RateUs sets.
 */
using Content.Models;
using Content.Theme;
using Game.Goods;
using Game.UiViews;
using Game.World;

namespace Content.Screens;

/// <summary>
/// Asks the player to rate the game with up to five stars. The card is in an unused corner, and can be ignored.
/// </summary>
internal static class RatingScreens
{
    private const float Width = 430;

    public static UiRateUsView RateUs()
    {
        var view = new UiRateUsView { FadeGroup = new FadeGroup() };
        var stars = new Row { Spacing = 4, Alignment = Side.Center };
        for (var i = 0; i < 5; i++)
        {
            // Reading the star back by index works because the new view's list starts empty, so
            // that the star just added is number i.
            view.Stars.Add(Star());
            stars.With(view.Stars[i]);
        }

        // The height is used up exactly: the stars cover 48 to 112 from the top, and the buttons
        // the lowest 8 + 56 = 64 of 176 units.
        var card = HudStyle.Plate().Sized(Width, 176).At(Side.BottomLeft, HudStyle.Edge, HudStyle.Edge).And(new HudArea()).With(
            Title(view.TextRate = HudStyle.Words("", 26), "ui_rate_caption"),
            Title(view.TextThank = HudStyle.Words("", 26), "ui_rate_thanks"),
            stars.Along(Side.Top, 64, new Margins(0, 0, 48, 0)),
            Gift(view.UiCurrencyViewBase = new UiCurrencyView(), 24).At(Side.Bottom, 0, 18),
            view.RateBtn = Buttons.Of(Tone.Neutral, Labels.Bright("", 27).Localized(view, "ui_rate_tell")).Sized(230, 56)
                .At(Side.Bottom, 0, 8),
            view.ButtonReward = Buttons.Free(Gift(view.UiCurrencyViewBaseButtonReward = new UiCurrencyView(), 28))
                .Sized(230, 56).At(Side.Bottom, 0, 8),
            view.ButtonClose = HudStyle.Button(40, 40, HudStyle.Icon(UiIcons.Close, 22))
                .At(Side.TopRight, -6, -6));
        view.Body = card.RectOf();
        return view.Stretched().And(view.FadeGroup).With(Elements.Edges().With(card));

        // The right margin of 52 keeps the text clear of the close button, which reaches 6 + 40 =
        // 46 units inwards.
        Text Title(Text text, string key) => text.Localized(view, key).Along(Side.Top, 44, new Margins(16, 52, 4, 0));
    }

    private static UiCurrencyView Gift(UiCurrencyView view, float size) => view.Fitting().And(Panels.Row(6, default)).With(
        view.Icon = Elements.Icon(size * 1.4f), view.TextAmount = HudStyle.Words("", size));

    private static ItemButtonIndex Star()
    {
        var view = new ItemButtonIndex();
        // The transparent image fills the square, so that clicks between the points of the star
        // count too. The lit star, 60 in size, covers the faint one of 50, so the faint one
        // needn't be hidden.
        return view.Sized(62, 62).With(view.Button = new Button { GreysWhenLocked = false }.Stretched()
            .And(new Image { Color = Color.Clear }).With(
                HudStyle.Icon(UiIcons.Star, 50, Color.White.WithAlpha(0.3f))
                    .At(Side.Center),
                view.Lit = Labels.Icon(ModelIcons.Of(Goods.StarBadge, pixels: 128), 60).At(Side.Center)));
    }
}
