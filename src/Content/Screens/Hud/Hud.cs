using Content.Clips;
using Content.Models;
using Content.Theme;
using Game.Goods;
using Game.UiViews;
using Game.World;
using TweenUtils;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Screens;

/// <summary>The elements that are always visible at the edges of the screen.</summary>
internal static class Hud
{
    private static readonly Template<UiResourceItemView> MoneyTemplate = new("Money", () => Money().Object);
    private static readonly Template<UiResourceItemView> GoodsTemplate = new("Goods", () => GoodsAmount().Object);

    /// <summary>
    /// The star with the player's level. A progress bar below it appears when the player gains experience, and the exact
    /// numbers are visible while the star is hovered.
    /// </summary>
    public static UiCastleProgressView Level()
    {
        var view = new UiCastleProgressView();
        var progressFade = new FadeGroup();
        var explanationFade = new FadeGroup();
        var maxLevel = HudStyle.Words("", 23).Localized(view, "ui_item_max")
            .And(new HidesOtherGroup(progressFade), new HidesOtherGroup(explanationFade));
        view.MaxLevelBar = maxLevel.Object;
        view.TextProgress = HudStyle.Words("", 23).And(progressFade);
        var hoverArea = new Button { ScalesOnHover = false };
        var star = new Box().Sized(58, HudStyle.RowHeight)
            .And(new EdgeLineItem(EdgeLine.Level, 0), new HudArea(), hoverArea, new Image { Color = Color.Clear });
        var tip = HudStyle.Tip(hoverArea, isForced: null, view.TextProgress, maxLevel,
                HudStyle.Words("", 23).Localized(view, "ui_level_use").And(explanationFade))
            .At(Side.BottomLeft, Side.TopLeft, 0, -2 * HudStyle.Gap);
        tip.And(new LatestHint(tip.Get<FadeGroup>()!, () => hoverArea.IsPointedAt));
        var bar = HudStyle.Plate().Sized(66, 15).At(Side.Bottom, 0, -9).And(Motions.Pop()).Hidden()
            .With(view.Slider = Bars.ThinProgress(Tone.Reward).Stretched(4));

        return view.Stretched().With(Elements.Edges()
            .And(new AutoHide(bar.Object, view.TextProgress, star.IsPointedNear)).With(
            star.With(view.CollectPoint = LevelStar(view).At(Side.Center).RectOf(), bar, tip)));
    }

    private static Box LevelStar(UiCastleProgressView view) => new Box().Sized(58, 58).With(
        view.Icon = Labels.Icon(ModelIcons.Of(Goods.StarBadge), 78).At(Side.Center),
        view.LevelRoot = new Box().Stretched().With(view.TextLevel = Labels.Number("", 27).Stretched()).Object,
        view.MaxLevelRoot = new Box().Stretched().With(view.TextMaxLevel = Labels.Number("", 27).Stretched()).Object);

    /// <summary>The coins next to the settings, the goods at their left, and a button for all others.</summary>
    public static UiPlayerResourcesView Resources()
    {
        var coins = Elements.BalanceRow();
        var goods = new Row { Spacing = HudStyle.Gap, Alignment = Side.Right }.Fitting();
        var view = new UiPlayerResourcesView { ShouldUseLastResourcesCount = true, LastResourcesCount = 7 };
        view.CollectionImportantResourceItems = new() { CollectionTemplate = MoneyTemplate };
        view.CollectionResourceItems = new() { CollectionTemplate = GoodsTemplate };

        return view.Stretched().With(Elements.Edges().With(
            coins.And(view.CollectionImportantResourceItems, new HudArea()).With(
                goods.And(view.CollectionResourceItems, new HudArea()).At(Side.Left, Side.Right, -HudStyle.Gap, 0).Free()
                    .With(GoodsBasket(view))),
            view.CollectPoint = new Box().Sized(50, 50).At(Side.TopRight, Side.Center, -200, -100).RectOf()));
    }

    /// <summary>A basket that lists its content while it is hovered.</summary>
    private static Button GoodsBasket(UiPlayerResourcesView view)
    {
        view.ButtonOthers = HudStyle.Button(HudStyle.Box).High(44).Fitting(Axes.Horizontal)
            .And(Panels.Row(4, new Margins(5, 12, 0, 0)))
            .With(Labels.Icon(ModelIcons.Basket, 36), view.TextOthers = HudStyle.Words("", 23));

        // With more columns, a long list would reach beyond the left edge of the screen.
        var list = new GridLayout
        {
            CellSize = new(250, 46),
            Padding = new Margins(12, 8),
            Constraint = GridConstraint.FixedColumns,
        };
        var fade = new FadeGroup();
        view.CollectionOthers = new() { CollectionTemplate = new("Other", static () => Elements.Amount(26).Object) };
        return view.ButtonOthers.With(
            HudStyle.Plate().Fitting().At(Side.BottomRight, Side.TopRight, 0, -HudStyle.Gap).Free()
                .And(list, view.CollectionOthers, fade, new ShowsWhileHovered(view.ButtonOthers, fade)));
    }

    public static UiSettingsOpenView SettingsButton()
    {
        var view = new UiSettingsOpenView();
        view.ButtonSettings = HudStyle.Button(HudStyle.RowHeight, HudStyle.RowHeight, HudStyle.Icon(UiIcons.Gear, 32))
            .At(Side.TopRight, -HudStyle.Edge, -HudStyle.Edge).And(new HudArea());
        return view.Stretched().With(Elements.Edges().With(
            view.ButtonSettings,
            view.DebugBtn = Buttons.WithIcon(Tone.Ticket, UiIcons.Hammer, 50)
                .And(new EdgeLineItem(EdgeLine.Counters, 1)).Hidden(),
            view.PopulationView = Population(view.ButtonSettings)));
    }

    /// <summary>The running buff. Its remaining time is always visible, so that the player makes use of it.</summary>
    public static UiBuffIconView RunningBuff()
    {
        var view = new UiBuffIconView { IconView = new UiBuffIconItemView() };
        return view.Stretched().With(Elements.Edges().With(
            view.IconView.Sized(HudButtonRow.Size, HudButtonRow.Size)
                .And(new EdgeLineItem(EdgeLine.WindowButtons, 8), new HudArea()).With(
                HudStyle.Plate().Stretched(),
                (view.IconView.Icon = Elements.Icon(50)).At(Side.Center, 0, 8),
                view.IconView.TimerText = HudStyle.Words("", 19).Along(Side.Bottom, 22))));
    }

    /// <summary>
    /// The name of the island, with its stars and the number of soldiers. It is in the corner of the screen, since the
    /// enemy's castle is at the top.
    /// </summary>
    public static UiLevelNumberView IslandHeading()
    {
        var coins = Elements.Money();
        coins.ImageIcon.Picture = ModelIcons.Of(Goods.Coin);
        var view = new UiLevelNumberView
        {
            StarsView = Stars(32, 2, Color.White.WithAlpha(0.25f)),
            TextCoins = coins.TextAmount,
        };
        return view.Stretched().With(new SafeArea().With(
            HudStyle.Plate().High(HudStyle.RowHeight).Fitting(Axes.Horizontal)
                .And(new EdgeLineItem(EdgeLine.Tasks, 0), Panels.Row(14, new Margins(18, 14, 0, 0)), new HudArea()).With(
                view.TextLevel = HudStyle.Words(""), view.StarsView,
                HudStyle.Icon(UiIcons.People, 36), view.TextSoldiers = HudStyle.Words("")),
            // The coins are where they are at home, too.
            Elements.BalanceRow().And(new HudArea()).With(coins),
            view.DefeatTimerRoot = HudStyle.Plate().High(HudStyle.RowHeight).Fitting(Axes.Horizontal)
                .And(new EdgeLineItem(EdgeLine.Tasks, 2), Panels.Row(10, new Margins(18, 18, 0, 0)), new HudArea()).With(
                view.TextNotice = HudStyle.Words(""),
                Countdown(view.TextDefeatTimer = Labels.Bright("", 40)).Sized(66, 50)).Object));
    }

    /// <summary>The countdown to defeat. It pulses every second, and turns red with each pulse.</summary>
    private static Text Countdown(Text seconds) => seconds.InRect().And(
        new ScaleCurveXYTween
        {
            AnimatedTransform = seconds.Transform,
            Duration = 1,
            ScaleCurve = new() { { 0, 1 }, { 0.15f, 1.2f, Ease.OutQuad }, { 0.5f, 1, Ease.InOutSine } },
        },
        new ZindleAnimator
        {
            Clips = Moves.Always(1, new SpriteColor
            {
                ColorGradient = new() { { 0, Color.White }, { 0.15f, Tone.Danger.Light }, { 0.7f, Color.White, Ease.InOutSine } },
            }),
        });

    /// <summary>Three stars in front of empty ones. The one in the middle is the largest.</summary>
    /// <param name="empty">Colour of the empty stars. Dark by default.</param>
    public static UiStarsView Stars(float size, float spacing, Color? empty = null)
    {
        var view = new UiStarsView();
        view.And(new Row { Spacing = spacing, Alignment = Side.Center });
        for (var i = 0; i < 3; i++)
        {
            var starSize = i == 1 ? size * 1.2f : size;
            var star = Labels.Icon(ModelIcons.Of(Goods.StarBadge, pixels: 256), starSize * 1.12f).At(Side.Center);
            view.Stars.Add(star);
            view.With(new Box().Sized(starSize, starSize).With(
                Labels.Icon(UiIcons.Star, starSize, empty ?? Tone.Ink.WithAlpha(0.6f)), star.Hidden()));
        }

        return view;
    }

    private static UiResourceItemView Money() => WithDescription(Elements.Money(), new Image { Color = Color.Clear });

    private static UiResourceItemView GoodsAmount() => WithDescription(Elements.Money(), new Image(HudStyle.Box)).High(44);

    private static UiResourceItemView WithDescription(UiResourceItemView view, Image background)
    {
        var hoverArea = new Button { ScalesOnHover = false };
        return view.And(hoverArea, background).With(
            HudStyle.Tip(hoverArea, isForced: null, view.TextUse = HudStyle.Words("", 23))
                .At(Side.BottomRight, Side.TopRight, 0, -HudStyle.Gap));
    }

    /// <param name="settingsButton">
    /// The settings button above the counter. The counter is also visible while this button is hovered.
    /// </param>
    private static UiSettingsPopulationView Population(Button settingsButton)
    {
        var view = new UiSettingsPopulationView { ZindleAnimator = Motions.Counter(), TextCount = HudStyle.Words("") };
        var hoverArea = new Button { ScalesOnHover = false };
        var plate = HudStyle.Plate(HudStyle.Icon(UiIcons.People, 36).At(Side.Left, 12, 0),
            view.TextCount.Stretched(new Margins(50, 10, 0, 0)),
            HudStyle.Tip(hoverArea, isForced: null, HudStyle.Words("", 23).Localized(view, "ui_population"))
                .At(Side.BottomRight, Side.TopRight, 0, -HudStyle.Gap)).Sized(96, 44).Hidden()
            .And(view.ZindleAnimator, new EdgeLineItem(EdgeLine.Counters, 0), new HudArea(), hoverArea);
        plate.CatchesPointer = true;
        return view.Stretched().With(plate).And(new AutoHide(plate.Object, view.TextCount,
            () => settingsButton.IsPointedAt || hoverArea.IsPointedAt || plate.IsPointedNear()));
    }
}
