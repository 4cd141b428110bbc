using Content.Clips;
using Content.Models;
using Content.Theme;
using Game.UiViews;
using Zindle.Animator;

namespace Content.Screens;

/// <summary>The map of the raiders' castles: a sea with several lands, through which the player scrolls.</summary>
internal static class MapScreens
{
    private const float CastleSize = 520;

    /// <summary>
    /// Distance between two castles. Three of them fit on the screen, and no fourth one is cut off at the edge.
    /// </summary>
    private const float CastleDistance = 680;

    /// <summary>Distance from the first and last castle of a land to its ends.</summary>
    private const float LandEndDistance = CastleDistance / 2;

    /// <summary>
    /// Distance from the first and last castle to the ends of the map. It is more than half the width of the screen, so that
    /// these castles can be scrolled to the centre.
    /// </summary>
    private const float MapEndDistance = 1000;

    /// <summary>Width of the water between the lands and the ends of the map.</summary>
    private const float EndWidth = MapEndDistance - LandEndDistance;

    /// <summary>Positions of the castles in a land, relative to the centre of its left edge.</summary>
    private static readonly Vector2[] Spots =
    [
        .. new[] { -10, 25, -20, 15, -5 }
            .Select(static (height, i) => new Vector2(LandEndDistance + i * CastleDistance, height)),
    ];

    private static readonly RoundedBox Dot = new() { Radius = 7, Fill = Color.White.WithAlpha(0.85f) };

    private static float LandWidth => Spots.Length * CastleDistance;

    /// <summary>Adds the lands and the paths between them, by their names in the map table.</summary>
    public static void AddParts(Assets assets)
    {
        for (var i = 0; i < MapBackground.Lands.Length; i++)
        {
            var landIndex = i;
            var name = MapBackground.Lands[i].Name;
            assets.Add(MapBuilder.PathMapComponents + name, new Template<UiMapBackground>(name, () => Land(landIndex).Object));
        }

        assets.Add(MapBuilder.PathMapComponents + "Bridge", new Template("Bridge", static () =>
            new Box().Stretched().With(Path(Spots[^1], Spots[0] + new Vector2(LandWidth, 0))).Object));
    }

    public static UiMap2DView Map()
    {
        var view = new UiMap2DView { CastleTemplate = new("Castle", static () => Castle().Object) };
        var lands = new Row { Stretches = true, Padding = new Margins(EndWidth, EndWidth, 0, 0) };
        view.RootBackgrounds = lands.RectOf().Object;
        view.ScrollRect = new ScrollView { Axes = Axes.Horizontal, EdgeFadeWidth = 0 };
        var ship = MapBackground.Ship(250);
        view.Ship = ship.RectOf();

        return view.Stretched().With(
            MapBackground.Horizon(view.ScrollRect, LandWidth),
            view.ScrollRect.Stretched().With(lands.With(HomeIsland().Free())),
            ship,
            view.MessageBox = Panels.Ribbon(Tone.Neutral, 560, view.TextMessage = Labels.Bright("", 50)).At(Side.Top, 0, -24));
    }

    /// <summary>Shows that the player has a map now.</summary>
    public static UiUnlockMapView Unlocked()
    {
        var view = new UiUnlockMapView { FadeGroup = new FadeGroup() };
        return view.Stretched().And(view.FadeGroup).With(
            RewardEffects.Light(1100).At(Side.Center),
            view.Body = new Image(Panels.SheetBox).Sized(420, 420).At(Side.Center).With(
                Labels.Icon(UiIcons.Map, 300, Tone.Reward.Color).At(Side.Center)).RectOf());
    }

    /// <summary>The player's own island, at the start of the path.</summary>
    private static Box HomeIsland()
    {
        var first = new Vector2(EndWidth, 0) + Spots[0];
        var home = first - new Vector2(CastleDistance, 0);
        var picture = new ModelPicture(Postcard.Build, 640, 640) { Yaw = 14, Pitch = 20 };
        return Path(home, first).With(Labels.Icon(picture, CastleSize).At(Side.Left, Side.Center, home.X, home.Y));
    }

    private static UiMapBackground Land(int landIndex)
    {
        var view = new UiMapBackground();
        var paths = Spots.Zip(Spots.Skip(1), Path).ToArray();
        var connector = new Box().Stretched();
        var spots = Spots.Select(static position =>
            new Box().Sized(CastleSize, CastleSize).At(Side.Left, Side.Center, position.X, position.Y)).ToArray();
        view.RootConnector = connector.Object;
        view.Spots = [.. spots.Select(static spot => spot.Object)];
        view.Paths = [.. paths.Select(static path => path.Object)];
        return view.Wide(LandWidth).With(
            [MapBackground.Water(landIndex, LandWidth, Spots.Length), .. paths, connector, .. spots]);
    }

    private static UiMapCastleView Castle()
    {
        var view = new UiMapCastleView { UiStarsView = Hud.Stars(50, 2) };
        var visual = new UiCastleVisual { Animator = Movements() };
        view.CastleVisual = visual;
        view.BgVisual = new Image { CatchesPointer = false }.Stretched();
        visual.Picture = new Image { CatchesPointer = false }.Stretched();

        var light = MapBackground.Ripples(CastleSize).At(Side.Center, 0, -92);
        var flag = Labels.Icon(MapPictures.Flag, 125).At(Side.Center, 92, -30);
        var celebration = new Box().Stretched().With(
            RewardEffects.Confetti(1100).At(Side.Center, -150, 0), RewardEffects.Confetti(1100).At(Side.Center, 150, 40));
        var mist = new Box().Stretched().With(
            MapBackground.CloudBank(170).At(Side.Center, -150, -92), MapBackground.CloudBank(130).At(Side.Center, 172, -70),
            MapBackground.CloudBank(110).At(Side.Center, 60, -128));
        var hardText = Labels.Bright("", 22).Localized(view, "ui_map_hard");
        view.UiMapAttackView = AttackLabel(visual, hardText);

        visual.RootSelect = light.Object;
        visual.RootDone = flag.Object;
        visual.RootFxDone = celebration.Object;
        visual.RootLocked = mist.Object;
        visual.RootIsHard = hardText.Object;

        return view.Stretched().With(
            light,
            new Box().Stretched().And(visual, visual.Animator).With(view.BgVisual, visual.Picture, flag),
            mist,
            celebration,
            view.UiStarsView.Fitting().At(Side.Bottom, Side.Center, 0, 60),
            view.UiMapAttackView.At(Side.Bottom, Side.Center, 0, 88));
    }

    /// <summary>
    /// A button on the beach of the castle to attack. The castle itself isn't one: players click on it to take a closer look.
    /// </summary>
    private static UiMapAttackView AttackLabel(UiCastleVisual visual, Text hardText)
    {
        visual.ButtonSelect = new Button { GreysWhenLocked = false };
        return new UiMapAttackView().High(52).Fitting(Axes.Horizontal).And(visual.ButtonSelect, new Image(Tone.Danger.Plate),
            Panels.Row(4, new Margins(12, 12, 0, 0)), Motions.Pop()).With(Labels.Icon(UiIcons.Swords, 36), hardText);
    }

    private static ZindleAnimator Movements() => Motions.Of(new()
    {
        { "arrive", Moves.Size(PopAnimations.SecondsIn, PopAnimations.In) },
        { "mapCastleDone", Moves.Size(0.9f, new() { { 0, 1 }, { 0.25f, 0.82f, Ease.OutQuad }, { 1, 1, Ease.OutElastic } }) },
        { "mapCastleUnlock", Moves.Size(0.5f, new() { { 0, 1 }, { 0.5f, 0.9f, Ease.OutQuad }, { 1, 1, Ease.OutBack } }) },
    });

    /// <summary>A dotted path from one island to the next. It is curved towards the viewer.</summary>
    private static Box Path(Vector2 from, Vector2 to)
    {
        const int steps = 22;

        // Dots at each end that the islands would hide.
        const int omittedDots = 6;
        const float curveDepth = 190;
        var path = new Box().Stretched();
        for (var i = omittedDots; i <= steps - omittedDots; i++)
        {
            var curveOffset = new Vector2(0, curveDepth * MathF.Sin(MathF.PI * i / steps));
            var position = Vector2.Lerp(from, to, (float)i / steps) - curveOffset;
            path.With(new Image(Dot) { CatchesPointer = false }.Sized(22, 11)
                .At(Side.Left, Side.Center, position.X, position.Y));
        }

        return path;
    }
}
