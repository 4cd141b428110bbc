using System.Numerics;
using Content.Theme;
using Engine.Animation;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Storage;
using Engine.Tweens;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Screens;

/// <summary>The map of the raiders' castles: a sea that is scrolled upwards, land by land.</summary>
internal static class MapScreens
{
    private const float CastleSize = 500;
    private const float LandHeight = 900;

    /// <summary>Colours of the sea at both ends of the way. In between night falls and passes.</summary>
    private const string Nearest = "#35C4DA";
    private const string Farthest = "#4CC9DC";

    /// <summary>Of the castles of a land, from its lower edge.</summary>
    private static readonly Vector2[] Spots = [new(-640, 190), new(-90, 240), new(560, 390), new(170, 665), new(-430, 720)];

    /// <summary>Pieces of sea and the ways between them, by the names of the map's table.</summary>
    public static void AddParts(Assets assets)
    {
        string[] names = ["LandGreen", "LandMarsh", "LandAsh", "LandCrown", "LandMist", "LandDusk", "LandNight", "LandDawn"];
        string[] shades = [Nearest, "#25A9E0", "#2F8BDD", "#5E7FE2", "#6FA9EE", "#8C8BE0", "#5B66C8", "#3F8BD2", Farthest];
        for (var i = 0; i < names.Length; i++)
        {
            var (number, near, far) = (i, Color.Hex(shades[i]), Color.Hex(shades[i + 1]));
            assets.Add(MapBuilder.PathMapComponents + names[i],
                new Template<UiMapBackground>(names[i], () => Land(number, near, far).Object));
        }

        assets.Add(MapBuilder.PathMapComponents + "Bridge", new Template("Bridge", static () =>
            new Box().Stretched().With(Way(Spots[^1], Spots[0] + new Vector2(0, LandHeight))).Object));
    }

    public static UiMap2DView Map()
    {
        var clouds = Clouds().RectOf();
        var view = new UiMap2DView { CastleTemplate = new("Castle", () => Castle(clouds).Object) };
        var (seas, lands) = (Lands(), Lands());
        (view.RootSeas, view.RootBackgrounds) = (seas.RectOf().Object, lands.RectOf().Object);
        return view.Stretched().With(
            new Image { Color = Color.Hex(Farthest) }.Stretched(),
            view.ScrollRect = new ScrollView { SoftEdge = 0 }.Stretched().With(
                new Column { Stretches = true }.With(
                    // The sea before the first land; dragging may show even more of it than there is.
                    new Image { Color = Color.Hex(Nearest), CatchesPointer = false }
                        .Along(Side.Bottom, 1200, new Margins(0, 0, 0, -800)).Free(),
                    seas.Stretched().Free(), lands)),
            clouds,
            (view.Ship = Seascape.Boat(150).RectOf()).Object.Get<Image>()!);
    }

    /// <summary>One land above the other.</summary>
    private static Column Lands() => new()
    {
        Stretches = true,
        // The first island and the last one come to the middle too, clear of all that lies over the map.
        Padding = new Margins(0, 0, 390, 295),
        // Side by side, the smooth edges of two seas would leave a line between them.
        Spacing = -4,
    };

    private static UiMapBackground Land(int number, Color near, Color far)
    {
        var view = new UiMapBackground();
        var ways = Spots.Zip(Spots.Skip(1), Way).ToArray();
        var connector = new Box().Stretched();
        var sea = SeaPainting.Of(number, near, far, LandHeight);
        // Those in front hide what is behind them.
        var spots = Spots.Select(static place => new Box().Sized(CastleSize, CastleSize).At(Side.Bottom, Side.Center, place.X, place.Y))
            .ToArray();
        (view.Sea, view.RootConnector) = (sea.Object, connector.Object);
        view.Spots = [.. spots.Select(static spot => spot.Object)];
        view.Ways = [.. ways.Select(static way => way.Object)];
        return view.High(LandHeight).With(sea).With([.. ways]).With(connector).With([.. spots.Reverse()]);
    }

    private static UiMapCastleView Castle(RectTransform clouds)
    {
        var view = new UiMapCastleView { UiMapAttackView = Attack(), UiStarsView = Hud.Stars(56, 2) };
        var visual = view.CastleVisual = new UiCastleVisual { Animator = Movements() };
        view.BgVisual = new Image { CatchesPointer = false }.Stretched();
        visual.Picture = new Image { CatchesPointer = false }.Stretched();
        visual.ButtonSelect = new Button { Swells = false, GreysWhenLocked = false }.Stretched(40)
            .And(new Image { Color = Color.Clear });
        var light = new Rays { Color = Color.White.WithAlpha(0.2f) }.Sized(540, 540).At(Side.Center, 0, -10);
        var flag = Labels.Icon(MapPictures.Flag, 130).At(Side.Center, 96, -30);
        var glory = Shines.Confetti().At(Side.Center);
        var bolt = Badges.Locked().Sized(72, 72);
        var hard = Badges.Word(Tone.Danger, Labels.Bright("", 30).Says(view, "ui_map_hard"));
        var fade = new FadeGroup();
        (visual.RootSelect, visual.RootDone, visual.RootFxDone) = (light.Object, flag.Object, glory.Object);
        (visual.RootLocked, visual.RootIsHard) = (bolt.Object, hard.Object);
        return view.Stretched().With(
            light,
            new Box().Stretched().And(visual, visual.Animator).With(view.BgVisual, visual.Picture, flag),
            glory,
            new Box().Stretched().And(fade, new ClearOf(clouds, fade)).With(
                new Column { Spacing = -6, Alignment = Side.Top }.Fitting().At(Side.Bottom, Side.Top, 0, 88).With(bolt, hard),
                view.UiStarsView.Fitting().At(Side.Bottom, Side.Center, 0, 40)),
            view.UiMapAttackView.At(Side.Top, Side.Bottom, 0, -92),
            visual.ButtonSelect);
    }

    private static UiMapAttackView Attack() => new UiMapAttackView().Sized(104, 104).And(Motions.Beckoning()).With(
        new Image(Signs.Tail) { Color = Tone.Danger.Dark, Outline = 4, OutlineColor = Tone.Ink, CatchesPointer = false }
            .Sized(48, 42).At(Side.Bottom, Side.Center, 0, 4),
        new Image(Tone.Danger.Button) { CatchesPointer = false }.Stretched(new Margins(6, 6, 0, 14))
            .With(Labels.Sign(Signs.Swords, 68).At(Side.Center, 0, 3)));

    private static ZindleAnimator Movements() => new()
    {
        IsUnscaled = true,
        Clips = new ZindleAnimatorClips
        {
            { "arrive", Swell(Popping.SecondsIn, Popping.In) },
            { "mapCastleDone", Swell(0.9f, new() { { 0, 1 }, { 0.25f, 0.82f, Ease.OutQuad }, { 1, 1, Ease.OutElastic } }) },
            { "mapCastleUnlock", Swell(0.5f, new() { { 0, 1 }, { 0.5f, 0.9f, Ease.OutQuad }, { 1, 1, Ease.OutBack } }) },
        },
    };

    private static ZindleAnimationClip Swell(float seconds, Curve scale) =>
        new() { Duration = seconds, Nodes = { new ScaleXYZNode { CurveOverall = scale } } };

    /// <summary>Dots from one island to the next, in a bow.</summary>
    private static Box Way(Vector2 from, Vector2 to)
    {
        const float Step = 40, Bow = 40;
        var way = new Box().Stretched();
        var count = (int)(Vector2.Distance(from, to) / Step);
        for (var i = 0; i <= count; i++)
        {
            var place = Vector2.Lerp(from, to, (float)i / count) - new Vector2(0, Bow * MathF.Sin(MathF.PI * i / count));
            if (IsAt(place, from) || IsAt(place, to))
                continue;
            way.With(new Image(new RoundedBox { Radius = 9, Fill = Color.White.WithAlpha(0.85f) }) { CatchesPointer = false }
                .Sized(26, 16).At(Side.Bottom, Side.Center, place.X, place.Y));
        }

        return way;

        static bool IsAt(Vector2 place, Vector2 castle) =>
            ((place - castle + new Vector2(0, 30)) / new Vector2(190, 150)).Length() < 1;
    }

    /// <summary>At the rims only: the sea is what one looks at.</summary>
    private static Box Clouds()
    {
        var clouds = new Box().Stretched();
        foreach (var (side, x, y, size) in new[]
        {
            (Side.Top, -1010, 10, 560), (Side.Top, -560, 78, 440), (Side.Top, 0, 82, 520), (Side.Top, 580, 76, 460),
            (Side.Top, 1020, 14, 560), (Side.Bottom, -1060, -30, 560), (Side.Bottom, -620, -96, 460), (Side.Bottom, -200, -110, 440),
            (Side.Bottom, 260, -112, 460), (Side.Bottom, 680, -92, 460), (Side.Bottom, 1080, -34, 560),
        })
        {
            clouds.With(Stages.Bank(size).At(side, Side.Center, x, y));
        }

        return clouds;
    }

    /// <summary>Of an island under the clouds nothing is said: its signs would be cut off, or seem to stand alone.</summary>
    private sealed class ClearOf(RectTransform clouds, FadeGroup fade) : SceneComponent
    {
        /// <summary>From the edges of the screen to an island's middle.</summary>
        private const float Above = 165, Below = 420;

        private const float Softness = 20;

        protected override void OnLateUpdate()
        {
            var height = clouds.InverseTransformPoint(Transform.Position).Y;
            var room = MathF.Min(clouds.Rect.Max.Y - Above - height, height - clouds.Rect.Min.Y - Below);
            fade.Alpha = Math.Clamp(room / Softness, 0, 1);
        }
    }
}
