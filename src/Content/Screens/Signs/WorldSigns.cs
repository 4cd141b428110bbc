using System.Numerics;
using Content.Places;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Models.GameZones;
using Game.UiViews;
using Libs.OpenUI;

namespace Content.Screens;

/// <summary>What stands in the world over plots, piles and people. Levels put it where it belongs.</summary>
public static class WorldSigns
{
    /// <summary>Leans back like the camera, so that it is seen as it is drawn.</summary>
    private static readonly Vector3 FacingCamera = new(Levels.PlayCameras.Pitch, 0, 0);

    /// <summary>What hangs in the air is farther from the eye's attention than what lies at the hero's feet.</summary>
    private const float BoardScale = 1.35f;

    public static readonly Template<UiTimerBuildingView> Timer = New("Timer", BuildingTimer);
    public static readonly Template<UiBuildingCapacityView> Capacity = New("Capacity", Pile);
    public static readonly Template<UiBuildingFullWarningView> Full = New("Full", FullWarning);
    public static readonly Template<UiBotOrderView> Order = New("Order", Wish);
    public static readonly Template<UiStockErrorView> Missing = New("Missing", MissingGoods);
    public static readonly Template<UiStorageErrorView> NoRoom = New("No room", Stuck);
    public static readonly Template<UiTradeProgressView> Trade = New("Trade", TradeRing);
    public static readonly Template<UiMarketTradeView> Counter = New("Counter", Purchase);
    public static readonly Template<UiCraftProgressView> Craft = New("Craft", Kitchen);
    public static readonly Template<UiCurrencyConverterView> Workshop = New("Workshop", WorkshopSigns.Converter);
    public static readonly Template<UiResourcesDisposeView> Prices = New("Prices", MarketSigns.Prices);

    /// <summary>Where signs over a building hang.</summary>
    public static Canvas Board(float height) => Board(height, isPersonal: false);

    /// <summary>Over a person: beside others one would take his sign for theirs.</summary>
    public static Canvas BoardOver(float head) => Board(head, isPersonal: true);

    private static Canvas Board(float height, bool isPersonal)
    {
        var canvas = Canvas.InWorld("Signs", 900, 500);
        canvas.Transform.LocalPosition = new Vector3(0, height, 0);
        canvas.Transform.LocalEulerAngles = FacingCamera;
        canvas.Transform.LocalScale *= BoardScale;
        var fade = new FadeGroup();
        return canvas.And(fade, new BoardInView(canvas, fade) { StaysClose = isPersonal });
    }

    /// <summary>
    /// Says at a locked plot what has to come first: a small badge, and words only for a hero who is near.
    /// </summary>
    /// <param name="building">What comes here.</param>
    public static CanvasRequiredLevel RequiredLevel(Picture? building = null)
    {
        var (level, caption) = (Labels.Number("", 70), Labels.Plain("", 60));
        (caption.Wraps, caption.Alignment) = (true, Side.Center);
        var star = Labels.Icon(Portraits.Of(Models.Goods.StarBadge), 190);
        var number = new Box().Sized(150, 150).At(Side.Bottom, 94, -30)
            .With(star.At(Side.Center), level.Sized(150, 100).At(Side.Center)).RectOf();
        var end = new Box().Sized(120, 1);
        var words = new Image(Panels.SheetBox) { CatchesPointer = false }.Sized(540, 230).At(Side.Bottom, 0, 200)
            .With(new Row { Spacing = 12, Padding = new Margins(20, 16), Alignment = Side.Center }.Stretched()
                .With(Labels.Icon(building ?? Portraits.Of(Models.Tools.Hammer), 170), caption.Growing().High(190), end));
        var badge = new Image(Badge) { CatchesPointer = false }.Sized(190, 190).At(Side.Bottom)
            .With(Labels.Sign(Signs.Lock, 104, Color.Hex("#8C7B6A")));
        var canvas = Canvas.InWorld("Locked", 560, 560, badge, words, number);
        canvas.Transform.LocalPosition = new Vector3(0, 1.3f, 0.5f);
        canvas.Transform.LocalEulerAngles = FacingCamera;
        var sign = new CanvasRequiredLevel { TextLevel = level, TextCaption = caption, IconLevelStar = star.Object };
        var fade = new FadeGroup();
        canvas.And(sign, fade, new WordsForHero(words.Object, badge.Object, number, star.Object, end.Object),
            new BoardInView(canvas, fade) { Farthest = 9 });
        return sign;
    }

    private static readonly RoundedBox Badge = new()
    {
        Radius = 95,
        Top = Tone.Cream,
        Bottom = Color.Hex("#F3DDB4"),
        Rim = 12,
        RimColor = Color.Hex("#B98552"),
    };

    internal static Image Clock(float size, Tone tone) => new Image(new RoundedBox
    {
        Radius = size / 2,
        Fill = Color.White,
        Rim = size * 0.11f,
    })
    {
        Color = tone.Color,
        RestColor = Color.White.WithAlpha(0.85f),
        FillStyle = FillStyle.Clock,
        CatchesPointer = false,
        Fill = 0,
    }.Sized(size, size);

    internal static Box Ring(Image clock, Image icon) => new Box().Sized(clock.Rect.Width, clock.Rect.Height).With(
        Disc(clock.Rect.Width), clock, icon);

    /// <summary>How long the hero has stood there, along the lower edge of a sign. Its track shows that it will fill.</summary>
    internal static Image Filling(Image bar)
    {
        (bar.CatchesPointer, bar.Fill) = (false, 0);
        return new Image(Bars.Track) { CatchesPointer = false }.Along(Side.Bottom, 34, new Margins(20, 20, 0, 14))
            .With(bar.Stretched(5));
    }

    private static Template<T> New<T>(string name, Func<T> lay) where T : SceneComponent =>
        new(name, () => lay().Object);

    private static Image Disc(float size) => new Image(new RoundedBox
    {
        Radius = size / 2,
        Fill = Tone.Ink.WithAlpha(0.62f),
    })
    {
        CatchesPointer = false,
    }.Sized(size, size);

    private static UiTimerBuildingView BuildingTimer()
    {
        var view = new UiTimerBuildingView();
        return view.Sized(640, 300).With(
            new Image(Panels.ShadeBox) { CatchesPointer = false }.Sized(470, 120).At(Side.Bottom).With(
                view.ImageSliderProgress = new Image(Tone.Neutral.Bar) { CatchesPointer = false }.Stretched(12),
                view.TextTimer = Labels.Number("", 84).Stretched(new Margins(20, 4))),
            view.ButtonSpeedup = Buttons.Of(Tone.Reward, Labels.Sign(Signs.Bolt, 110)).Sized(210, 160)
                .At(Side.Top).And(Motions.Part()),
            view.ButtonClaim = Buttons.Of(Tone.Buy, Labels.Sign(Signs.Hammer, 120)).Sized(260, 170)
                .At(Side.Top).And(Motions.Press()));
    }

    private static UiBuildingCapacityView Pile()
    {
        var view = new UiBuildingCapacityView();
        return view.Sized(230, 230).And(Motions.Part()).With(
            Ring(view.ImageProgress = Clock(230, Tone.Neutral), view.IconCurrency = Pieces.Icon(140)),
            view.IsOnRoot = new Box().InRect().Object,
            view.IsFullRoot = Mark(Tone.Danger, Signs.Notice).At(Side.TopRight).Object);
    }

    /// <summary>A basket that waits to be emptied: no alarm.</summary>
    private static UiBuildingFullWarningView FullWarning() => new UiBuildingFullWarningView().Sized(190, 190)
        .And(Motions.Part()).With(new Image(Badge) { CatchesPointer = false }.Sized(170, 170)
            .With(Labels.Icon(Portraits.Of(Models.Tools.Basket, new(90, 0, 0)), 140).At(Side.Center)));

    private static UiBotOrderView Wish()
    {
        var view = new UiBotOrderView { CurrencyView = Pieces.Amount(96) };
        return view.Sized(330, 200).And(Motions.Part()).With(Panels.Bubble(view.CurrencyView).At(Side.Bottom));
    }

    private static UiStockErrorView MissingGoods()
    {
        var view = new UiStockErrorView();
        return view.Sized(300, 200).And(Motions.Part()).With(
            Panels.Bubble(view.Icon = Pieces.Icon(130)).At(Side.Bottom).With(
                Mark(Tone.Reward, Signs.Clock).At(Side.TopRight, Side.Center, -14, -14).Free()));
    }

    /// <summary>A worker waits with his load.</summary>
    private static UiStorageErrorView Stuck() => new UiStorageErrorView().Sized(300, 200).And(Motions.Part()).With(
        Panels.Bubble(Labels.Icon(Portraits.Of(Models.Tools.Basket, new(90, 0, 0)), 130)).At(Side.Bottom).With(
            Mark(Tone.Danger, Signs.Notice).At(Side.TopRight, Side.Center, -14, -14).Free()));

    private static UiTradeProgressView TradeRing()
    {
        var view = new UiTradeProgressView();
        return view.Sized(170, 170).And(Motions.Part()).With(
            Ring(view.ImageProgress = Clock(170, Tone.Buy), Labels.Sign(Signs.Clock, 90)));
    }

    private static UiMarketTradeView Purchase()
    {
        var view = new UiMarketTradeView();
        return view.Sized(300, 220).With(
            view.IsOkRoot = new Box().Sized(200, 200).And(Motions.Part()).With(
                view.CurrencyView = Price(view.ImageProgress = Clock(200, Tone.Buy))).Object,
            view.IsErrorRoot = new Box().Sized(300, 200).And(Motions.Part()).With(
                Panels.Bubble(view.CurrencyViewError = Pieces.Amount(90)).At(Side.Bottom).With(
                    Mark(Tone.Reward, Signs.Clock).At(Side.TopRight, Side.Center, 12, 4).Free())).Object);

        static UiCurrencyView Price(Image clock)
        {
            var price = new UiCurrencyView();
            return price.Sized(200, 200).With(Ring(clock, price.Icon = Pieces.Icon(124)),
                price.TextAmount = Labels.Number("", 76).Sized(180, 90).At(Side.Bottom, 0, -16));
        }
    }

    /// <summary>From above: what is cooking or that it is done, and the way to the recipes.</summary>
    private static UiCraftProgressView Kitchen()
    {
        var view = new UiCraftProgressView { UiTimeUpdate = new UiTimeUpdate() };
        var done = new Box().Sized(210, 210).With(new Image(Badge) { CatchesPointer = false }.Sized(190, 190).And(Motions.Part())
            .With(Labels.Sign(Signs.Check, 130, Tone.Buy.Color)));
        view.AttentionState = new AttentionState { AttentionRoot = done.Object };
        return view.Sized(420, 420).And(view.AttentionState).With(
            done.At(Side.Top),
            view.UiTimeUpdate.Sized(400, 230).And(Motions.Part()).At(Side.Top).With(
                Ring(view.UiTimeUpdate.ImageSlider = Clock(200, Tone.Neutral), view.IconCurrency = Pieces.Icon(124)).At(Side.Left),
                view.UiTimeUpdate.TextTimer = Labels.Number("", 84).Sized(230, 110).At(Side.Right, 40, 0)),
            view.ButtonCraft = Buttons.Of(Tone.Buy, Labels.Icon(Portraits.Of(Models.Goods.Stew), 130)).Sized(280, 190)
                .At(Side.Bottom).And(Motions.Part()));
    }

    private static Image Mark(Tone tone, Sign sign) => new Image(tone.Plate) { CatchesPointer = false }.Sized(84, 84)
        .With(Labels.Sign(sign, 56));
}
