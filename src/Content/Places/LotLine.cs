using Content.Theme;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Goods;

namespace Content.Places;

/// <summary>What the hero gives with one press, and the coins that it brings.</summary>
internal static class LotLine
{
    private static readonly Template<UiCurrencyView> Good = new("Good", static () => Tags.Cell().Object);

    public static readonly Template<UiGoodsLotView> Template = new("Lot", static () => Build().Object);

    private static UiGoodsLotView Build()
    {
        var (coins, hand) = (Tags.Cell(), Inviting.Hand());
        coins.Icon.Picture = Portraits.Of(Models.Goods.Coin);
        var arrow = Labels.Sign(Signs.ArrowRight, 56, Tone.Buy.Light);
        var view = new UiGoodsLotView
        {
            Goods = new() { CollectionTemplate = Good },
            TextCoins = coins.TextAmount,
            Gain = coins.Object,
            Arrow = arrow.Object,
            // Enter presses the last line.
            Button = new Button { IsAnswer = true },
            Hand = hand.Object,
            Fade = new FadeGroup(),
        };
        var strip = Tags.Strip(new Row { Alignment = Side.Center, Spacing = 8 }.Fitting().With(
            new Row { Alignment = Side.Center }.Fitting().And(view.Goods), arrow, coins),
            Inviting.Over(view.Button).With(hand));
        // Whoever clicks once more on what he has given stays where he is.
        strip.CatchesPointer = true;
        return view.Fitting().And(view.Fade, new Row()).With(strip);
    }
}
