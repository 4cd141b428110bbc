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
        var gain = new Row { Alignment = Side.Center }.Fitting().With(
            Labels.Sign(Signs.ArrowRight, 56, Tone.Buy.Light), coins);
        var view = new UiGoodsLotView
        {
            Goods = new() { CollectionTemplate = Good },
            TextCoins = coins.TextAmount,
            Gain = gain.Object,
            // Enter presses the last line.
            Button = new Button { IsAnswer = true },
            Hand = hand.Object,
        };
        return view.Fitting().And(new Row()).With(Tags.Strip(
            new Row { Alignment = Side.Center }.Fitting().And(view.Goods), gain, Inviting.Over(view.Button).With(hand)));
    }
}
