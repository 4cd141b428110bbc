using Content.Screens;
using Content.Theme;
using Game.Goods;

namespace Content.Places;

/// <summary>
/// A line with the goods that the hero delivers, and the coins that he gets for them or a note that the storage is full.
/// Goods that he needs himself come first.
/// </summary>
internal static class LotLine
{
    private static readonly Template<UiCurrencyView> Good = new("Good", static () => WorldBoards.Cell().Object);

    /// <param name="button">Button that covers the whole line.</param>
    public static UiGoodsLotView Build(Button button)
    {
        var coins = WorldBoards.Cell();
        coins.Icon.Picture = ModelIcons.Of(Models.Goods.Coin);
        var arrow = Labels.Sign(UiIcons.ArrowRight, 56, Tone.Buy.Light);
        var hammer = Labels.Icon(ModelIcons.Of(Models.Tools.Hammer, new Vector3(0, 0, -35)), WorldBoards.CellHeight);
        var view = new UiGoodsLotView
        {
            Goods = new() { CollectionTemplate = Good },
            Needed = hammer.Object,
            ColorNeeded = Tone.Lacking,
            TextCoins = coins.TextAmount,
            Gain = [arrow.Object, coins.Object],
        };
        var full = Labels.Number("", 62).Localized(view, "indicator_full");
        full.Color = Tone.Lacking;
        var strip = WorldBoards.Strip(WorldBoards.GoodsBox, new Row { Alignment = Side.Center, Spacing = 8 }.Fitting().With(
            hammer, new Row { Alignment = Side.Center }.Fitting().And(view.Goods), arrow, coins, full), WorldBoards.Over(button));
        view.Full = full.Object;
        // A click on the line must not send the hero elsewhere.
        strip.CatchesPointer = true;
        return view.Fitting().And(new Row()).With(strip);
    }
}
