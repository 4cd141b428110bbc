/*
 * Builds the windows for the castle and for the soldiers, and a banner for a new building. The
 * public methods create a view, lay out its parts and store in it those that are filled or
 * switched later, so texts and prices start empty here. Buildings and Soldiers follow the same
 * plan: a background, a picture with figures, and a window beside it with a scrolling grid. The
 * grids get their entries from a collection, whose template calls Tile or Card. Parts that replace
 * each other, such as a price and a check mark, are placed on the same spot.
 */
using Content.Models;
using Content.Theme;
using Content.Units;
using Game.Buildings;
using Game.Effects;
using Game.Tables;
using Game.Ui;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The windows for upgrading the castle and the soldiers, and the announcement of a new building.</summary>
internal static class TownScreens
{
    /// <summary>
    /// Card relies on this height: the icon covers 52 to 176 from the top, the stats 180 to 264,
    /// and the button starts at 372 - 96 = 276. A lower card would push the button into the stats.
    /// </summary>
    private static readonly Vector2 SoldierSize = new(410, 372);

    /// <summary>
    /// White, so that the colour given to the image shows unchanged; the tile's view holds a frame
    /// colour for each state.
    /// </summary>
    private static readonly RoundedBox FrameBox = new() { Radius = 18, Fill = Color.White };

    /// <summary>
    /// The background lies 4 units inside the frame, so its radius is 18 - 4 = 14, which keeps the
    /// border equally wide around the corners.
    /// </summary>
    private static readonly RoundedBox BackBox = new() { Radius = 14, Fill = Color.White };

    public static UiTownHallUpgradeView Buildings()
    {
        var view = new UiTownHallUpgradeView { FadeGroup = new FadeGroup() };
        // The cells have no width of their own; the grid is handed to FitGridLayoutCellSize below
        // for that. Padding and the three gaps take 22 + 8 + 36 = 66 units, and the four columns
        // share the rest.
        var tiles = new GridLayout
        {
            CellSize = new(0, 166),
            Spacing = new(12, 12),
            Constraint = GridConstraint.FixedColumns,
            ConstraintCount = 4,
            Padding = new Margins(22, 8, 14, 24),
        };
        view.CollectionItems = new()
        {
            CollectionTemplate = new("Building", static () => Tile().Object),
            CollectionRoot = tiles.InRect().And(new FitGridLayoutCellSize(tiles)).Object,
        };
        // The list ends 136 units above the bottom edge, which leaves room for the upgrade button
        // of 116 and a gap of 20. Both numbers have to change together.
        return view.Stretched().And(view.FadeGroup, view.CollectionItems).With(
            view.ButtonCloseBack = Buttons.Background(),
            CastlePicture(),
            view.Body = Windows.Beside(Labels.Bright("", 50).Localized(view, "building_caption_Castle"),
                view.ButtonClose = Buttons.Close(),
                Lists.Scrolling(new ScrollView().With(tiles)).Stretched(new Margins(0, 0, 0, 136)),
                CastleUpgrade(view).Along(Side.Bottom, 116)).RectOf());
    }

    /// <summary>The button that upgrades the castle, or a check mark at the maximum level.</summary>
    private static Box CastleUpgrade(UiTownHallUpgradeView view) => new Box().With(
        Confetti(view),
        view.ButtonUpgrade = Buttons.Of(Tone.Buy, Labels.Icon(UiIcons.ArrowUp, 56),
            view.TextNextLevel = Labels.Number("", 52),
            view.IconCurrency = Elements.Icon(72),
            view.TextPrice = Labels.Number("", 48)).Sized(520, 116).At(Side.Center),
        view.MaxLevel = Prices.CheckMark(100).At(Side.Center).Object);

    public static UiUnitUpgradeView Soldiers()
    {
        var view = new UiUnitUpgradeView { FadeGroup = new FadeGroup() };
        // Unlike the tiles of the castle window, the cards keep a fixed size, since their contents
        // are placed by fixed distances.
        var cards = new GridLayout { CellSize = SoldierSize, Spacing = new(16, 16), Alignment = Side.Top };
        view.CollectionUnitUpgrade = new()
        {
            CollectionTemplate = new("Soldier", static () => Card().Object),
            CollectionRoot = cards.InRect().Object,
        };
        return view.Stretched().And(view.FadeGroup, view.CollectionUnitUpgrade).With(
            view.ButtonCloseBack = Buttons.Background(),
            SoldiersPicture(),
            Elements.Balance(GameData.REGULAR_COINS),
            view.Body = Windows.Beside(Labels.Bright("", 50).Localized(view, "ui_training"), view.ButtonClose = Buttons.Close(),
                Fields.List(new ScrollView().With(cards))).RectOf());
    }

    /// <summary>
    /// The keep and the merchant are 5.4 units apart in depth, which makes the building a backdrop
    /// for the figure.
    /// </summary>
    private static Image CastlePicture() => PersonScenes.BesideWindow(new SceneObject("School")
    {
        Children = { Pictures.Put(Castle.Keep[4], z: -1), Townsfolk.Merchants[1].Build().Put(1.3f, 0, 4.4f, -6, 1.5f) },
    }, 5);

    /// <summary>
    /// The two soldiers are turned in opposite directions, by 12 and -8 degrees, and the archer
    /// stands a little further along the depth axis so that they don't form a flat line.
    /// </summary>
    private static Image SoldiersPicture() => PersonScenes.BesideWindow(new SceneObject("Parade")
    {
        Children =
        {
            Figures.Militia.Build().Put(0.34f, 0, 0.1f, 12, 0.94f),
            Figures.Archer.Build().Put(-0.42f, 0, -0.25f, -8, 0.94f),
        },
    });

    /// <summary>Announces a new building without a window.</summary>
    public static UiUnlockBuildingView NewBuilding()
    {
        // There is no background and no close button in this tree, so it has to be ended by
        // whoever shows it. The ribbon and the description share the height of 240, one at the top
        // and the other in the lower 110 units.
        var view = new UiUnlockBuildingView { FadeGroup = new FadeGroup() };
        return view.Stretched().And(view.FadeGroup).With(
            view.Body = new Box().Sized(1180, 240).At(Side.Top, 0, -150).With(
                Panels.Ribbon(Tone.Reward, 760, view.TextBuildingName = Labels.Bright("", 54)).At(Side.Top),
                Panels.Shade().Along(Side.Bottom, 110, new Margins(90, 90, 0, 0)).With(
                    Elements.Centred(view.TextDescription = Labels.Bright("", 32), wraps: true)
                        .Stretched(new Margins(40, 40, 8, 8)))).RectOf());
    }

    /// <summary>
    /// Starts hidden and plays when the object in MaxLevelFx is activated. DeactivateAfterEnable
    /// switches it off again, so that the next activation starts it anew.
    /// </summary>
    private static Burst Confetti(UiTownHallUpgradeView view)
    {
        var confetti = RewardEffects.Confetti().At(Side.Center, 0, 60).Hidden()
            .And(new DeactivateAfterEnable { LifeTime = 2 });
        view.MaxLevelFx = confetti.Object;
        return confetti;
    }

    /// <summary>
    /// The empty cell lies under the building and isn't part of view.Building. Hiding that object
    /// therefore leaves an empty place in the grid instead of a gap.
    /// </summary>
    private static UiTownHallUpgradeItem Tile()
    {
        // Frame and background colours belong together in pairs, one pair for each of the three
        // states; a change to one usually needs a change to its partner.
        var view = new UiTownHallUpgradeItem
        {
            FrameAvailable = Tone.Buy.Color,
            FrameReady = Tone.Reward.Color,
            FrameLock = Tone.Locked.Color,
            BackAvailable = Color.Hex("#EAF7D8"),
            BackReady = Color.Hex("#FFF0C4"),
            BackLock = Color.Hex("#DDD8DC"),
        };
        // Frame and background let the pointer through, so they don't take input away from what
        // lies around them.
        var building = new Box().Stretched().With(
            (view.Frame = new Image(FrameBox) { CatchesPointer = false }).Stretched(),
            (view.Back = new Image(BackBox) { CatchesPointer = false }).Stretched(4),
            view.Icon = Elements.Icon(132).At(Side.Center));
        view.Building = building.Object;
        return view.With(Cells.Empty(size: 132).At(Side.Center), building);
    }

    private static UiUnitUpgradeItemView Card()
    {
        var view = new UiUnitUpgradeItemView();
        // The height of 84 is exactly two rows of Stat, at 42 each. StatsRoot covers both, so they
        // are shown or hidden together.
        var stats = new Column { Stretches = true }.Along(Side.Top, 84, new Margins(20, 20, 180, 0)).With(
            Stat(view.TextStatCaption = Labels.Plain("", 26), view.TextStatOld = Labels.Plain("", 28),
                view.TextStatNew = Labels.Plain("", 30)),
            Stat(view.TextStatCaptionSecond = Labels.Plain("", 26), view.TextStatOldSecond = Labels.Plain("", 28),
                view.TextStatNewSecond = Labels.Plain("", 30)));
        view.StatsRoot = stats.Object;
        // The pay button and the check mark occupy the same strip at the bottom, one for a soldier
        // who can still be upgraded and the other for the maximum level.
        return view.With(Panels.Card(
            Elements.Centred(view.TextCaption = Labels.Plain("", 32)).Along(Side.Top, 40, new Margins(50, 50, 8, 0)),
            (view.TextLevelNumber = Labels.Plain("", 30, Tone.Faint)).At(Side.TopRight, Side.Center, -30, -28),
            view.Icon = Elements.Icon(124).At(Side.Top, 0, -52),
            stats,
            new Box().Along(Side.Bottom, 80, new Margins(16, 16, 0, 16)).With(
                view.ButtonUpgrade = Prices.PayButton(view.CurrencyView = Elements.Amount(40)).Stretched(),
                view.MaxLevel = Prices.CheckMark().At(Side.Center).Object)).Stretched());
    }

    /// <summary>
    /// Shows a caption on the left, and on the right the current value, an arrow and the next
    /// value. The values take 184 units and the caption keeps 190 free, so a long caption can't run
    /// into them. In a card of 410 with margins of 20, the caption has 180 left.
    /// </summary>
    private static Box Stat(Text caption, Text currentText, Text nextText)
    {
        // Overrides the colour of the text that was passed in, so callers needn't give it one.
        nextText.Color = Tone.Buy.Dark;
        return new Box().High(42).With(
            caption.Stretched(new Margins(0, 190, 0, 0)),
            new Row { Spacing = 10, Alignment = Side.Right }.Along(Side.Right, 184)
                .With(currentText, Labels.Icon(UiIcons.ArrowRight, 32, Tone.Buy.Dark), nextText));
    }
}
