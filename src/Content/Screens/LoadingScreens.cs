/*
 * Builds two views that cover the screen: First, a seascape with the title, and Clouds, two banks
 * of clouds that close over the world and open again. The movements are clips that address their
 * targets by name, so the keys in AtSea and CloudClip must match the names given with Named. First
 * starts its clip by itself through LoopingClip, while Clouds only hands a player and two clips to
 * its view. Both draw their clouds with Cloud.
 */
using Content.Models;
using Content.Theme;
using Engine.Animation;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;
using Engine.Tweens;
using Engine.Ui;
using Game.UiViews.Views;

namespace Content.Screens;

/// <summary>What covers the world while it changes.</summary>
public static class LoadingScreens
{
    private static readonly RoundedBox Sky = new() { Radius = 0, Top = Color.Hex("#6FC3EE"), Bottom = Color.Hex("#DDF3F4") };
    private static readonly RoundedBox Sea = new() { Radius = 0, Top = Color.Hex("#5FD0DE"), Bottom = Color.Hex("#2380B4") };
    /// <summary>
    /// Tinted by each image that uses it, hence white. The large radius makes a square image a disc
    /// and a wide one a bar with round ends.
    /// </summary>
    private static readonly RoundedBox Round = new() { Radius = 2000, Fill = Color.White };

    /// <summary>
    /// Key times are fractions of the 6 seconds. Each track ends with the value it began with, so
    /// the loop doesn't jump. The boat is highest twice per loop, at 1.5 and 4.5 seconds, the holm
    /// once, at 3 seconds. Near and far clouds move in opposite directions and by different
    /// distances, which gives depth.
    /// </summary>
    private static readonly Clip AtSea = new("LoadingAtSea", 6, loops: true)
    {
        ["Holm"] = { Move = { { 0, 0 }, { 0.5f, 7, Ease.InOutSine }, { 1, 0, Ease.InOutSine } } },
        ["Boat"] =
        {
            Move =
            {
                { 0, 0 }, { 0.25f, 9, Ease.InOutSine }, { 0.5f, 0, Ease.InOutSine }, { 0.75f, 9, Ease.InOutSine },
                { 1, 0, Ease.InOutSine },
            },
            Turn =
            {
                { 0, 0, 0, -4 }, { 0.25f, 0, 0, 4, Ease.InOutSine }, { 0.5f, 0, 0, -4, Ease.InOutSine },
                { 0.75f, 0, 0, 4, Ease.InOutSine }, { 1, 0, 0, -4, Ease.InOutSine },
            },
        },
        ["NearClouds"] = { Move = { { 0, 0, 0, 0 }, { 0.5f, 46, 0, 0, Ease.InOutSine }, { 1, 0, 0, 0, Ease.InOutSine } } },
        ["FarClouds"] = { Move = { { 0, 0, 0, 0 }, { 0.5f, -30, 0, 0, Ease.InOutSine }, { 1, 0, 0, 0, Ease.InOutSine } } },
    };

    /// <summary>The first thing that a player sees: the holm in the morning.</summary>
    public static UiLoadingView First()
    {
        var look = new FadeGroup();
        var view = new UiLoadingView { Look = look };
        // Children are listed from back to front: the water covers far clouds that reach below the
        // horizon, and the near clouds pass over the holm and the boat. An object that loses its
        // name here is no longer moved by AtSea.
        return view.Stretched().And(look, new LoopingClip(AtSea)).With(
            new Image(Sky).Stretched(),
            Sun().At(Side.Top, Side.Center, 700, -210),
            new Box().Stretched().Named("FarClouds").With(
                Cloud(0.6f, 0.5f).At(Side.Left, Side.Center, 230, 290),
                Cloud(0.5f, 0.5f).At(Side.Right, Side.Center, -420, 60)),
            new Image(Sea).Along(Side.Bottom, 390),
            new Image(Round) { Color = Color.Hex("#F4FFFF").WithAlpha(0.55f) }.Sized(4000, 10).At(Side.Bottom, Side.Center, 0, 390),
            new Image(new ModelPicture(Postcard.Build(), 1240, 820) { Yaw = 14, Pitch = 15 }) { CatchesPointer = false }
                .Sized(1240, 820).At(Side.Bottom, 0, 62).Named("Holm"),
            new Image(new ModelPicture(Model(Props.Boat), 320, 240) { Yaw = 60, Pitch = 14 }) { CatchesPointer = false }
                .Sized(250, 190).At(Side.Bottom, Side.Center, -640, 210).Named("Boat"),
            new Box().Stretched().Named("NearClouds").With(
                Cloud(1.1f, 0).At(Side.Left, Side.Center, 60, 40),
                Cloud(1.25f, 0).At(Side.Right, Side.Center, -40, -60)),
            Title().At(Side.Top, 0, -54));
    }

    /// <summary>Two banks of clouds that meet in the middle.</summary>
    public static UiLoadingClouds Clouds()
    {
        // Unscaled time keeps the clouds moving when game time is slowed or stopped.
        var animator = new ClipPlayer { IsUnscaled = true };
        // Nothing is played here. CloudsOn covers the world, and CloudsOff uncovers it from the
        // same position.
        var view = new UiLoadingClouds
        {
            CloudAnimator = animator,
            CloudsOn = CloudClip("LoadingCloudsCloudsOn", 0.9f, isClosing: true),
            CloudsOff = CloudClip("LoadingCloudsCloudsOff", 0.9f, isClosing: false),
        };
        // The veil lies behind the banks and fills the gaps between their clouds. The boat comes
        // last, so that the clouds don't hide it.
        return view.Stretched().And(animator, new FadeGroup()).With(
            new Image { Color = Color.Hex("#BFE4F2") }.Stretched().Named("Veil"),
            Bank(1).Named("Left"),
            Bank(-1).Named("Right"),
            new Image(new ModelPicture(Model(Props.Boat), 320, 240) { Yaw = 60, Pitch = 14 }) { CatchesPointer = false }
                .Sized(380, 290).At(Side.Center, 0, 10).Named("Boat")).Hidden();
    }

    /// <summary>The banks wait beyond the edges; a clip moves them in, or begins with them there.</summary>
    private static Clip CloudClip(string name, float seconds, bool isClosing)
    {
        // How far each bank is shifted outwards when the view is open: the left one to -1900, the
        // right one to 1900. At 0 both are where Bank has placed them.
        const float apart = 1900;
        var (from, to) = isClosing ? (apart, 0f) : (0f, apart);
        // The alpha value at the start: 0 when closing, 1 when opening. The end is 1 - veil, so
        // the same tracks serve both directions.
        var veil = isClosing ? 0 : 1;
        // The banks slow down as they meet and start slowly as they part.
        var ease = isClosing ? Ease.OutCubic : Ease.InCubic;
        // Of the 0.9 seconds, the closing veil takes those from 0.315 to 0.765, so it is opaque
        // before the banks stop. The boat follows from 0.54 to 0.9. When opening, the boat has
        // vanished at 0.315 and the veil at 0.54, so the boat isn't left over the bare world.
        return new Clip(name, seconds)
        {
            ["Left"] = { Move = { { 0, -from, 0, 0 }, { 1, -to, 0, 0, ease } } },
            ["Right"] = { Move = { { 0, from, 0, 0 }, { 1, to, 0, 0, ease } } },
            ["Veil"] = { Alpha = { { 0, veil }, { isClosing ? 0.35f : 0.15f, veil }, { isClosing ? 0.85f : 0.6f, 1 - veil } } },
            ["Boat"] =
            {
                Alpha = { { 0, veil }, { isClosing ? 0.6f : 0, veil }, { isClosing ? 1 : 0.35f, 1 - veil } },
                Turn = { { 0, 0, 0, 5 }, { 0.5f, 0, 0, -5, Ease.InOutSine }, { 1, 0, 0, 5, Ease.InOutSine } },
            },
        };
    }

    /// <summary>Three layers, the farthest one first: it reaches beyond the middle, the nearest one only frames it.</summary>
    private static Box Bank(int side)
    {
        // A side of 1 gives the left bank and -1 the right one, since x is negated below.
        var bank = new Box().Stretched();
        // The layers begin 90, 420 and 750 units from the middle, and their clouds grow from 1.9
        // to 2.25 and 2.6.
        for (var layer = 0; layer < 3; layer++)
        {
            // The rows go from 560 down to -565 in steps of 225. The middle layer is 110 lower,
            // about half a step, so its clouds cover gaps between the rows of the others.
            for (var row = 0; row < 6; row++)
            {
                // The side is an input of Chance.At too, so that the banks needn't be mirror
                // images.
                var x = 90 + layer * 330 + Chance.At(row, layer, side, 7) * 170;
                // The distances are 0.55, 0.275 and 0. A fourth layer would get a negative one,
                // outside the range of Cloud.
                bank.With(Cloud(1.9f + layer * 0.35f, 0.55f - layer * 0.275f)
                    .At(Side.Center, Side.Center, -side * x, 560 - row * 225 - layer % 2 * 110));
            }
        }

        return bank;
    }

    private static Text Title()
    {
        // The settings below replace those from Labels.Bright, so they have to come after it.
        var title = Labels.Bright("Holmward", 168);
        title.Font = Labels.Words;
        title.Outline = 11;
        title.Drop = 9;
        return title.Sized(1300, 220);
    }

    /// <summary>
    /// Ordered from large to small, as the opaque disc must lie on top of its halo.
    /// </summary>
    private static Box Sun() => new Box().Sized(10, 10).With(
        Disc(520, Color.Hex("#FFF6D8").WithAlpha(0.22f)),
        Disc(360, Color.Hex("#FFF3C4").WithAlpha(0.4f)),
        Disc(210, Color.Hex("#FFF2B8")));

    /// <summary>A heap of balls, darker below.</summary>
    /// <param name="distance">From 0 to 1: the farther, the more it looks like the sky.</param>
    private static Box Cloud(float size, float distance)
    {
        var sky = Color.Hex("#A5D8F0");
        // Both colours approach the same sky colour, so a far cloud is also flatter: at 1, light
        // and shade would be equal.
        var (light, shade) = (Color.Lerp(Color.White, sky, distance), Color.Lerp(Color.Hex("#B9DCEB"), sky, distance));
        (float X, float Y, float Width)[] balls = [(-130, -8, 150), (-52, 34, 190), (58, 22, 210), (148, -12, 140)];
        // The small box only marks the centre. The balls extend far beyond it.
        var cloud = new Box().Sized(10, 10);
        // The shaded balls are 16 units lower and are covered by the light ones that follow, which
        // leaves a dark rim below.
        foreach (var (x, y, width) in balls)
            cloud.With(Ball(x, y - 16, width, shade));
        cloud.With(Belly(-16, shade));
        foreach (var (x, y, width) in balls)
            cloud.With(Ball(x, y, width, light));
        return cloud.With(Belly(0, light));

        // Position and width are scaled together, so the shape stays the same. At a size of 1.9,
        // the ball of 210 is 399 wide.
        Image Ball(float x, float y, float width, Color color) =>
            Disc(width * size, color).At(Side.Center, Side.Center, x * size, y * size);

        // Bridges the gaps between the balls, with its lower edge at y - 86, near that of the
        // largest ball.
        Image Belly(float y, Color color) => new Image(Round) { Color = color, CatchesPointer = false }
            .Sized(370 * size, 96 * size).At(Side.Center, Side.Center, 4 * size, (y - 38) * size);
    }

    private static Image Disc(float size, Color color) =>
        new Image(Round) { Color = color, CatchesPointer = false }.Sized(size, size).At(Side.Center, Side.Center, 0, 0);

    /// <summary>
    /// ModelPicture is given a scene object, so a bare mesh is wrapped in one with a renderer.
    /// </summary>
    private static SceneObject Model(Mesh mesh) => new(mesh.Name) { Components = { new MeshRenderer(mesh) } };

    /// <summary>Plays from the moment in which its object is seen.</summary>
    private sealed class LoopingClip(Clip clip) : SceneComponent
    {
        private readonly ClipPlayer _player = new() { IsUnscaled = true };

        /// <summary>
        /// The player is put on the same object, whose children bear the names in the clip. This
        /// has to happen before OnStart plays it.
        /// </summary>
        protected override void OnCreated() => Object.Add(_player);

        protected override void OnStart() => _player.Play(clip);
    }
}
