using Content.Screens;
using Content.Theme;
using Game.Goods;

namespace Content.Places;

/// <summary>
/// A line with the goods that the hero delivers, and the coins that he gets for them or a note that the storage is full.
/// Above it is a warning if the current task requires them.
/// </summary>
internal static class LotLine
{
    /// <summary>Width of the warning, which has two or three lines.</summary>
    private const float WarningWidth = 640;

    private static readonly Template<UiCurrencyView> GoodCell = new("Good", static () => WorldBoards.Cell().Object);

    /// <param name="button">Button that covers the whole line.</param>
    public static UiGoodsLotView Build(Button button)
    {
        var coinCell = WorldBoards.Cell();
        coinCell.Icon.Picture = ModelIcons.Of(Models.Goods.Coin);
        var arrow = Labels.Icon(UiIcons.ArrowRight, 56, Tone.Buy.Light);
        var view = new UiGoodsLotView
        {
            Goods = new() { CollectionTemplate = GoodCell },
            TextCoins = coinCell.TextAmount,
            Gain = [arrow.Object, coinCell.Object],
        };

        var fullText = Labels.Bright("", 62).Localized(view, "indicator_full");
        fullText.Color = Tone.Lacking;
        var parts = new Row { Alignment = Side.Center, Spacing = 8 }.Fitting().With(
            new Row { Alignment = Side.Center }.Fitting().And(view.Goods), arrow, coinCell, fullText);
        var line = WorldBoards.Strip(WorldBoards.GoodsBox, parts, WorldBoards.CoverParent(button));
        view.Full = fullText.Object;

        // A click on the line must not send the hero elsewhere.
        line.CatchesPointer = true;

        var warning = Labels.Bright("", 46).Localized(view, "indicator_for_task");
        warning.Wraps = true;
        warning.Alignment = Side.Center;
        var warningStrip = WorldBoards.Strip(WorldBoards.GoodsBox, warning.Wide(WarningWidth));
        view.TaskWarning = warningStrip.Object;

        return view.Fitting().And(new Column { Alignment = Side.Center, Spacing = 8 }).With(warningStrip, line);
    }
}
