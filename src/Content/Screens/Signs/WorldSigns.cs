using Content.Models;
using Content.Places;
using Content.Theme;
using Game.Buildings;
using Game.Goods;
using Game.Trade;
using Game.Workshops;

namespace Content.Screens;

/// <summary>The signs above plots, piles and people. The levels place them.</summary>
public static class WorldSigns
{
    private const float BoardScale = WorldBoards.Scale;

    private const float Width = 900;
    private const float Height = 500;

    /// <summary>Height at which a board touches the ground, in world units.</summary>
    public const float GroundedHeight = Height / 2 * Canvas.WorldScale * BoardScale + 0.1f;

    /// <summary>Distance to the hero up to which simple markers are visible, in world units.</summary>
    private const float MarkerDistance = 8;

    public static readonly Template<UiTimerBuildingView> Timer = CreateTemplate("Timer", CreateTimer);
    public static readonly Template<UiBuildingCapacityView> GrowingGoods = CreateTemplate("Capacity", CreateGrowingGoods);
    public static readonly Template<UiBuildingFullWarningView> FullPile =
        CreateTemplate("Full", static () => CreateFullWarning("indicator_pile_full"));

    /// <summary>
    /// The sign that the till of a shop is full. Customers don't buy anything until the player has taken the coins.
    /// </summary>
    public static readonly Template<UiBuildingFullWarningView> FullTill =
        CreateTemplate("Full till", static () =>
            CreateFullWarning("indicator_full", Labels.Icon(ModelIcons.Of(Goods.Coin), WorldBoards.CellHeight)));

    /// <summary>The sign at the market hall that its cash desk is full. The desk can't be seen from there.</summary>
    public static readonly Template<UiBuildingFullWarningView> FullDesk =
        CreateTemplate("Full desk", static () => CreateFullWarning("indicator_desk_full"));

    public static readonly Template<UiBotOrderView> Order = CreateTemplate("Order", CreateOrder);
    public static readonly Template<UiStockErrorView> MissingGoods = CreateTemplate("Missing", CreateMissingGoods);
    public static readonly Template<UiStorageErrorView> StorageFull = CreateTemplate("No room", CreateStorageFull);
    public static readonly Template<UiTradeProgressView> TradeProgress = CreateTemplate("Trade", CreateTradeProgress);
    public static readonly Template<UiMarketTradeView> Purchase = CreateTemplate("Counter", CreatePurchase);
    public static readonly Template<UiCraftProgressView> Craft = CreateTemplate("Craft", KitchenSigns.Craft);
    public static readonly Template<UiCurrencyConverterView> Workshop = CreateTemplate("Workshop", WorkshopSigns.Converter);
    public static readonly Template<UiResourcesDisposeView> Prices = CreateTemplate("Prices", MarketSigns.Prices);

    /// <summary>A canvas for signs above a building.</summary>
    public static Canvas Board(float height) => Board(height, isPersonal: false, isMark: false);

    /// <summary>A canvas for simple markers, which don't need to be read.</summary>
    /// <param name="isVisibleFromAfar">Whether the marker is visible regardless of the distance to the hero.</param>
    public static Canvas Mark(float height, bool isVisibleFromAfar = false) =>
        Board(height, isPersonal: false, isMark: true, isVisibleFromAfar);

    /// <summary>
    /// A canvas for signs above a person. It stays close to the person, so that it doesn't seem to belong to somebody else.
    /// </summary>
    public static Canvas BoardOver(float head) => Board(head, isPersonal: true, isMark: false);

    private static Canvas Board(float height, bool isPersonal, bool isMark, bool isVisibleFromAfar = false)
    {
        var canvas = Canvas.InWorld("Signs", Width, Height);
        canvas.IsAlwaysOnTop = !isPersonal;
        canvas.Transform.LocalPosition = new Vector3(0, height, 0);
        canvas.Transform.LocalScale *= BoardScale;
        var fade = new FadeGroup();

        return canvas.And(new FacesCamera(), fade, new HangingBoard(canvas, fade)
        {
            StaysClose = isPersonal,
            IsMark = isMark,
            MaxDistance = isVisibleFromAfar ? float.MaxValue : MarkerDistance,
        });
    }

    /// <summary>The sign at a locked plot that tells what is required. The text is only visible when the hero is near.</summary>
    public static CanvasRequiredLevel RequiredLevel()
    {
        var level = Labels.Number("", 52);
        var caption = Labels.Bright("", 38);
        caption.Wraps = true;
        caption.Alignment = Side.Center;
        caption.MinSize = 30;
        var star = Labels.Icon(ModelIcons.Of(Goods.StarBadge), 128).InPlaceOfNumber().With(level.Stretched());
        var padlock = Labels.Icon(UiIcons.Lock, 76).InPlaceOfNumber();

        var board = WorldBoards.Board(
            WorldBoards.Line(new Image(ModelIcons.Of(Tools.Hammer)) { CatchesPointer = false }, padlock, star),
            caption.Wide(WorldBoards.Width - 40)).At(Side.Bottom);
        var canvas = Canvas.InWorld("Locked", 560, 560, board);
        canvas.Transform.LocalPosition = new Vector3(0, 1.3f, 0.5f);
        canvas.Transform.LocalScale *= BoardScale;

        var sign = new CanvasRequiredLevel { TextLevel = level, TextCaption = caption, IconLevelStar = star.Object };
        var fade = new FadeGroup();
        canvas.And(new FacesCamera(), sign, fade,
            new NearbyText(sign, board.Object, padlock.Object, caption.Object), new HangingBoard(canvas, fade));
        return sign;
    }

    internal static Image Clock(float size, Tone tone) => Bars.Clockwise(
        new RoundedBox { Radius = size / 2, Fill = Color.White, BorderWidth = size * 0.11f },
        tone.Color, Color.White.WithAlpha(0.85f)).Sized(size, size);

    internal static Box Ring(Image clock, Image icon) => new Box().Sized(clock.Rect.Width, clock.Rect.Height).With(
        Disc(clock.Rect.Width), clock, icon);

    private static Template<T> CreateTemplate<T>(string name, Func<T> create) where T : SceneComponent =>
        new(name, () => create().Object);

    private static Image Disc(float size) => new Image(new RoundedBox
    {
        Radius = size / 2,
        Fill = Tone.Ink.WithAlpha(0.62f),
    })
    {
        CatchesPointer = false,
    }.Sized(size, size);

    /// <summary>A single line with the remaining time, and buttons that speed up the work or complete it.</summary>
    private static UiTimerBuildingView CreateTimer()
    {
        var view = new UiTimerBuildingView();
        var height = WorldBoards.CellHeight + 24;
        return view.Sized(WorldBoards.Width, WorldBoards.CellHeight).At(Side.Bottom).With(
            new Row { Spacing = 10, Alignment = Side.Center }.Fitting().At(Side.Bottom).With(
                WorldBoards.Timed(view.ImageSliderProgress = new Image(Tone.Neutral.Bar),
                    Labels.Icon(UiIcons.Clock, 58), view.TextTimer = Labels.Number("", 58)),
                view.ButtonSpeedup =
                    HudStyle.Button(WorldBoards.Box, 120, height, HudStyle.Icon(UiIcons.Bolt, 66).At(Side.Center))
                    .And(Motions.Pop()),
                view.ButtonClaim = Buttons.Free(Labels.Icon(UiIcons.Hammer, 80)).Sized(170, height).And(Motions.Press())));
    }

    /// <summary>The product that is growing, with its progress.</summary>
    private static UiBuildingCapacityView CreateGrowingGoods()
    {
        var view = new UiBuildingCapacityView();
        return view.Sized(WorldBoards.Width, 170).And(Motions.Pop()).With(
            WorldBoards.Board(WorldBoards.Line(view.IconCurrency = new Image { CatchesPointer = false },
                WorldBoards.Progress(view.ImageProgress = new Image(Tone.Buy.Bar)).Sized(170, 44).InPlaceOfNumber(),
                view.IsFullRoot = Labels.Icon(UiIcons.Check, 84, Tone.Buy.Light).At(Side.Left, 165, 0).Object)).At(Side.Bottom),
            view.IsOnRoot = new Box().InRect().Object);
    }

    /// <summary>A pile that has to be emptied. Without the plate, the icon would look like an object in the world.</summary>
    private static UiBuildingFullWarningView CreateFullWarning(string text, params ReadOnlySpan<UiPart> icon)
    {
        var view = new UiBuildingFullWarningView();
        return view.Sized(WorldBoards.Width, 150).And(Motions.Pop()).With(
            WorldBoards.Strip([.. icon, Labels.Bright("", 56).Localized(view, text)]).At(Side.Bottom));
    }

    private static UiBotOrderView CreateOrder()
    {
        var view = new UiBotOrderView { CurrencyView = Elements.Amount(80) };
        return view.Sized(330, 200).And(Motions.Pop()).With(Panels.Bubble(view.CurrencyView).At(Side.Bottom));
    }

    private static UiStockErrorView CreateMissingGoods()
    {
        var view = new UiStockErrorView();
        return view.Sized(300, 200).And(Motions.Pop()).With(Panels.Bubble(view.Icon = Elements.Icon(110)).At(Side.Bottom));
    }

    /// <summary>The sign above a worker who can't unload because the storage is full.</summary>
    private static UiStorageErrorView CreateStorageFull()
    {
        var view = new UiStorageErrorView();
        return view.Sized(420, 200).And(Motions.Pop()).With(
            Panels.Bubble(Labels.Plain("", 62).Localized(view, "indicator_pile_full")).At(Side.Bottom));
    }

    private static UiTradeProgressView CreateTradeProgress()
    {
        var view = new UiTradeProgressView();
        return view.Sized(170, 170).And(Motions.Pop()).With(
            Ring(view.ImageProgress = Clock(170, Tone.Buy), Labels.Icon(UiIcons.Clock, 90)));
    }

    /// <summary>
    /// The goods that a customer wants. A progress bar fills while he is being served, and a clock appears while nobody
    /// serves him.
    /// </summary>
    private static UiMarketTradeView CreatePurchase()
    {
        var view = new UiMarketTradeView { CurrencyView = Elements.Amount(80), CurrencyViewError = Elements.Amount(80) };
        return view.Sized(330, 200).With(
            view.IsOkRoot = Bubble(view.CurrencyView).With(
                new Box().Along(Side.Bottom, 22, new Margins(22, 22, 0, 12)).Free().With(
                    view.ImageProgress = new Image(Tone.Buy.Bar) { CatchesPointer = false, Fill = 0 }.Stretched()),
                view.WaitingRoot = new Box().Sized(100, 100).At(Side.TopRight, 58, 50).Free()
                    .With(Disc(100), Labels.Icon(UiIcons.Clock, 76).At(Side.Center)).Object).Object,
            view.IsErrorRoot = Bubble(view.CurrencyViewError).Object);

        static Box Bubble(UiCurrencyView wish) => Panels.Bubble(wish).At(Side.Bottom).And(Motions.Pop());
    }
}
