using Content.Models;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Goods;
using Game.Guide;
using Game.UiViews;

namespace Content.Screens;

/// <summary>What stands at the edges of the picture all the time.</summary>
internal static class Hud
{
    private const float LevelWidth = 214;

    private static readonly Template<UiResourceItemView> MoneyTemplate = new("Money", () => Money().Object);
    private static readonly Template<UiResourceItemView> GoodsTemplate = new("Goods", () => Good().Object);

    /// <summary>The star's points stand out over the line.</summary>
    public static UiCastleProgressView Level()
    {
        var view = new UiCastleProgressView();
        var progress = new FadeGroup();
        view.TextProgress = Glass.Words("", 22).Along(Side.Top, 28, new Margins(56, 14, 5, 0)).And(progress);
        var most = Glass.Words("", 22).Says(view, "ui_item_max").Along(Side.Top, 28, new Margins(56, 14, 5, 0))
            .And(new InPlaceOf(progress));
        view.MaxLevelBar = most.Object;
        var sight = new Button { Swells = false };
        return view.Stretched().With(Pieces.Edges().With(new Box().Sized(LevelWidth, Glass.Line)
            .At(Side.TopLeft, Glass.Edge, -Glass.Edge).And(new HudArea(), sight, new Image { Color = Color.Clear }).With(
            Glass.Plate().Stretched(),
            Telling(sight, Glass.Words("", 23).Says(view, "ui_level_use"))
                .At(Side.Right, Side.Left, 96 + 2 * Glass.Gap, 0),
            view.Slider = Bars.Line(Tone.Reward).Along(Side.Bottom, 8, new Margins(60, 16, 0, 9)),
            view.TextProgress,
            most,
            view.CollectPoint = new Box().Sized(58, 58).At(Side.Left, Side.Center, 24, 0).With(
                view.Icon = Labels.Icon(Portraits.Of(Goods.StarBadge), 78).At(Side.Center),
                view.LevelRoot = new Box().Stretched().With(
                    view.TextLevel = Labels.Number("", 27).Stretched()).Object,
                view.MaxLevelRoot = new Box().Stretched().With(
                    view.TextMaxLevel = Labels.Number("", 27).Stretched()).Object).RectOf())));
    }

    /// <summary>Money in a row at the top; below it the goods that changed last, and how many others there are.</summary>
    public static UiPlayerResourcesView Resources()
    {
        var view = new UiPlayerResourcesView { ShouldUseLastResourcesCount = true, LastResourcesCount = 4, SecondsInSight = 2.4f };
        view.CollectionImportantResourceItems = new() { CollectionTemplate = MoneyTemplate };
        view.CollectionResourceItems = new() { CollectionTemplate = GoodsTemplate };
        return view.Stretched().With(Pieces.Edges().With(
            Pieces.PurseLine().And(view.CollectionImportantResourceItems, new HudArea()),
            new Row { Spacing = Glass.Gap, Alignment = Side.Right }.Fitting()
                .At(Side.TopRight, -Glass.Edge, -Glass.Edge - Glass.Line - Glass.Gap)
                .And(view.CollectionResourceItems, new HudArea()).With(
                view.ButtonOthers = Glass.Button(100, 44,
                    (view.TextOthers = Glass.Words("")).Sized(40, 44).At(Side.Left, 9, 0),
                    Labels.Icon(Portraits.Of(Tools.Basket, new(90, 0, 0)), 44).At(Side.Right, -4, 0))),
            view.CollectPoint = new Box().Sized(50, 50).At(Side.TopRight, Side.Center, -200, -100).RectOf()));
    }

    public static UiSettingsOpenView SettingsButton()
    {
        var view = new UiSettingsOpenView();
        return view.Stretched().With(Pieces.Edges().With(
            view.ButtonSettings = Glass.Button(Glass.Line, Glass.Line, Glass.Sign(Signs.Gear, 32))
                .At(Side.TopRight, -Glass.Edge, -Glass.Edge).And(new HudArea()),
            view.DebugBtn = Buttons.WithSign(Tone.Ticket, Signs.Hammer, 50).At(Side.TopLeft, 440, -Glass.Edge).Hidden(),
            view.PopulationView = Population().At(Side.TopLeft, Glass.Edge + LevelWidth + Glass.Gap, -Glass.Edge)
                .And(new HudArea())));
    }

    /// <summary>How long it runs yet is told all the time: the player makes haste.</summary>
    public static UiBuffIconView RunningBuff()
    {
        var view = new UiBuffIconView { IconView = new UiBuffIconItemView() };
        return view.Stretched().With(Pieces.Edges().With(
            view.IconView.Sized(QuietRow.Size, QuietRow.Size).And(new QuietRow.Place(3), new HudArea()).With(
                Glass.Plate().Stretched(),
                Labels.Icon(Icons.Tool(Tools.Axe), 50).At(Side.Center, 0, 8),
                view.IconView.TimerText = Glass.Words("", 19).Along(Side.Bottom, 22))));
    }

    /// <summary>In the corner: the enemy's castle stands at the top.</summary>
    public static UiLevelNumberView IslandHeading()
    {
        var view = new UiLevelNumberView { StarsView = Stars(32, 2, Color.White.WithAlpha(0.25f)) };
        return view.Stretched().With(new SafeArea().With(
            Glass.Plate().High(Glass.Line).Fitting(Axes.Horizontal).At(Side.TopLeft, Glass.Edge, -Glass.Edge)
                .And(Panels.Line(14, new Margins(18, 14, 0, 0)), new HudArea()).With(
                view.TextLevel = Glass.Words(""), view.StarsView),
            view.DefeatTimerRoot = Glass.Plate().High(64).Fitting(Axes.Horizontal).At(Side.Top, 0, -Glass.Edge - 2 * Glass.Line)
                .And(Panels.Line(16, new Margins(24, 24, 0, 0))).With(
                Glass.Words("", 30).Says(view, "ui_defeat_soon"),
                (view.TextDefeatTimer = Glass.Words("", 48)).Sized(40, 60)).Object));
    }

    /// <summary>Three stars over their empty places. The one in the middle is the largest.</summary>
    /// <param name="empty">Dark if nothing is said.</param>
    public static UiStarsView Stars(float size, float spacing, Color? empty = null)
    {
        var view = new UiStarsView();
        view.And(new Row { Spacing = spacing, Alignment = Side.Center });
        for (var i = 0; i < 3; i++)
        {
            var own = i == 1 ? size * 1.2f : size;
            var star = Labels.Icon(Portraits.Of(Goods.StarBadge, pixels: 256), own * 1.12f).At(Side.Center);
            view.Stars.Add(star);
            view.With(new Box().Sized(own, own).With(Labels.Sign(Signs.Star, own, empty ?? Tone.Ink.WithAlpha(0.6f)),
                star.Hidden()));
        }

        return view;
    }

    private static UiResourceItemView Money() => TellingItsUse(Pieces.Money(), new Image { Color = Color.Clear });

    private static UiResourceItemView Good() => TellingItsUse(Pieces.Money(), new Image(Glass.Box)).And(Motions.Part()).High(44);

    private static UiResourceItemView TellingItsUse(UiResourceItemView view, Image ground)
    {
        var sight = new Button { Swells = false };
        return view.And(sight, ground).With(
            Telling(sight, view.TextUse = Glass.Words("", 23)).At(Side.BottomRight, Side.TopRight, 0, -Glass.Gap));
    }

    /// <summary>A line for whoever points at something and wonders.</summary>
    private static Image Telling(Button sight, Text words)
    {
        var fade = new FadeGroup();
        return Glass.Plate(words).And(Panels.Line(10, new Margins(14, 2)), fade, new UnderPointer(sight, fade))
            .High(36).Fitting(Axes.Horizontal).Free();
    }

    private static UiSettingsPopulationView Population()
    {
        var view = new UiSettingsPopulationView { ZindleAnimator = Motions.Counter() };
        return view.Sized(96, Glass.Line).And(view.ZindleAnimator).With(
            Glass.Plate().Stretched(),
            Glass.Sign(Signs.People, 38).At(Side.Left, 12, 0),
            view.TextCount = Glass.Words("").Stretched(new Margins(50, 10, 0, 0)));
    }
}
