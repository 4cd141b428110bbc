using Content.Screens;
using Content.Theme;
using Game.Goods;
using Game.Trade;
using Game.Ui;
using Game.World;
using Zindle.Animator;

namespace Content.Buildings;

/// <summary>The goods on the counters of shops, and the boards that show them.</summary>
internal static class ShopGoods
{
    /// <summary>Scale of goods on a counter, so that they fit beside each other.</summary>
    private const float GoodsSize = 0.6f;

    /// <summary>Height of the top of a counter, in world units.</summary>
    private const float CounterHeight = 0.97f;

    /// <summary>
    /// Position of the board with the wanted goods, relative to the goods zone. While there are goods, the hall shows there that
    /// its cash desk is full.
    /// </summary>
    public static readonly Vector3 WantedBoardOffset = new(-2, WorldSigns.GroundedHeight, 0.1f);

    private static readonly Template<UiCurrencyView> StockCell = new("Stock", static () => WorldBoards.Cell().Object);

    private static readonly Template<UiCurrencyView> LockedGoods = new("Too early", static () =>
    {
        var view = WorldBoards.Cell();
        view.TextAmount.Hidden();
        return view.With(Labels.Icon(UiIcons.Lock, 56)).Object;
    });

    /// <summary>Adds a board beside the goods zone that shows the wanted goods while the counter is empty.</summary>
    public static ZindleAnimator AddWantedBoard(BuildingPlan plan, TriggerZone goodsZone)
    {
        var wantedAnimator = Motions.Beckoning();
        var board = WorldSigns.Board(0).With(new Image(WorldBoards.GoodsBox) { CatchesPointer = false }
            .Sized(WorldBoards.Width, WorldBoards.LineHeight + 20).At(Side.Bottom)
            .And(new Row { Spacing = 2, Alignment = Side.Center }, wantedAnimator, new WantedGoods()));
        board.Transform.LocalPosition = goodsZone.Transform.LocalPosition + WantedBoardOffset;
        plan.Parts.Add(board.Object);
        return wantedAnimator;
    }

    /// <summary>
    /// Creates the positions for goods on the two counters of the hall. There are many kinds of goods, so none are stacked.
    /// </summary>
    public static StockFormation CreateCounterTops()
    {
        var shelf = new StockFormation { Scale = new Vector3(GoodsSize) };
        var shelfObject = new SceneObject("Counters") { Components = { shelf } };
        const int positionsPerCounter = 10;
        const float counterDistance = 2.28f;
        for (var i = 0; i < 2 * positionsPerCounter; i++)
        {
            var isOnLeftCounter = i < positionsPerCounter;
            var column = i / 2 % 5;
            var row = i % 2;
            var x = 0.36f + column * 0.39f;
            shelfObject.Children.Add(CreatePosition(isOnLeftCounter ? x - counterDistance : x,
                CounterHeight, -2.3f + row * 0.42f));
        }

        return shelf;
    }

    /// <summary>Creates the positions for goods on a counter: four on the counter itself, the others on top of them.</summary>
    public static StockFormation CreateShelf(float x)
    {
        var shelf = new StockFormation { Scale = new Vector3(GoodsSize) };
        var shelfObject = new SceneObject("Shelf") { Components = { shelf } };
        for (var i = 0; i < 7; i++)
        {
            var column = i % 2;
            var row = i / 2 % 2;
            var layer = i / 4;
            shelfObject.Children.Add(CreatePosition(
                x + (column - 0.5f) * 0.37f, CounterHeight + layer * 0.22f, -0.8f + row * 0.4f));
        }

        return shelf;
    }

    private static SceneObject CreatePosition(float x, float y, float z) =>
        new("Place") { Transform = { LocalPosition = new Vector3(x, y, z) } };

    /// <summary>Creates the list of goods in stock. Above them are goods that the shop only takes at a higher level.</summary>
    public static UiBuildingMarketCapacityView CreateStockView()
    {
        var view = new UiBuildingMarketCapacityView
        {
            CollectionCurrencyView = new UiCollection<UiCurrencyView> { CollectionTemplate = StockCell },
            CollectionNeedUpgradeCurrencyView = new UiCollection<UiCurrencyView> { CollectionTemplate = LockedGoods },
        };
        return view.Sized(WorldBoards.Width, 400).At(Side.Bottom).With(
            new Column { Spacing = 10, Alignment = Side.Center }.Fitting().At(Side.Bottom).With(
                WorldBoards.Strip().And(view.CollectionNeedUpgradeCurrencyView),
                WorldBoards.Strip().And(view.CollectionCurrencyView)));
    }
}
