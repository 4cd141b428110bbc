/*
 * Draws a sea backdrop from flat shapes and two pictures of models, layered from back to front:
 * sky, sun, far clouds, water, horizon, island, boat and near clouds. Build puts the layers
 * together. The far and the near clouds hang in separate boxes, each of which Drift moves as a
 * whole. Cloud and Sun pile up discs that share one white shape and get their colour from the
 * image.
 */
using Content.Clips;
using Content.Models;
using Content.Theme;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Screens;

/// <summary>The sea that is shown while a level is loading.</summary>
internal static class Seascape
{
    /// <summary>Height of the horizon above the lower edge of the screen.</summary>
    private const float HorizonHeight = 390;

    private static readonly RoundedBox Sky = Gradient("#6FC3EE", "#DDF3F4");
    private static readonly RoundedBox Sea = Gradient("#5FD0DE", "#2380B4");
    /// <summary>
    /// White, so that the image alone decides the colour. The radius is far more than the 260 that
    /// the largest disc needs to be round.
    /// </summary>
    private static readonly RoundedBox Circle = new() { Radius = 2000, Fill = Color.White };

    /// <summary>The player's island, with a rocking boat and drifting clouds.</summary>
    public static Box Build() => new Box().Stretched().With(
        new Image(Sky).Stretched(),
        Sun().At(Side.Top, Side.Center, 700, -210),
        new Box().Stretched().And(Drift(-30)).With(
            Cloud(0.6f, 0.5f).At(Side.Left, Side.Center, 230, 290),
            Cloud(0.5f, 0.5f).At(Side.Right, Side.Center, -420, 60)),
        new Image(Sea).Along(Side.Bottom, HorizonHeight),
        // A bright line at the horizon.
        new Image(Circle) { Color = Color.Hex("#F4FFFF").WithAlpha(0.55f) }.Sized(4000, 10)
            .At(Side.Bottom, Side.Center, 0, HorizonHeight),
        new Image(new ModelPicture(Postcard.Build(), 1240, 820) { Yaw = 14, Pitch = 15 }) { CatchesPointer = false }
            .Sized(1240, 820).At(Side.Bottom, 0, 62),
        new Box().At(Side.Bottom, Side.Center, -640, 210).With(Boat(190).At(Side.Center).And(Motions.Afloat(0))),
        new Box().Stretched().And(Drift(46)).With(
            Cloud(1.1f, 0).At(Side.Left, Side.Center, 60, 40),
            Cloud(1.25f, 0).At(Side.Right, Side.Center, -40, -60)));

    /// <summary>A cloud of overlapping circles, darker at the bottom.</summary>
    /// <param name="distance">From 0 to 1. The larger it is, the closer the colour is to that of the sky.</param>
    public static Box Cloud(float size, float distance)
    {
        var sky = Color.Hex("#A5D8F0");
        // Both colours move towards the same sky colour, so distance also weakens their contrast.
        // At 0.5, as for the far clouds, both are halfway there.
        var light = Color.Lerp(Color.White, sky, distance);
        var shade = Color.Lerp(Color.Hex("#B9DCEB"), sky, distance);
        (float X, float Y, float Width)[] circles = [(-130, -8, 150), (-52, 34, 190), (58, 22, 210), (148, -12, 140)];

        // This is only an anchor: the circles are placed around its centre and reach far beyond
        // it.
        var cloud = new Box().Sized(10, 10);
        // The shade comes first and 16 units lower, so that the light circles leave a rim of it at
        // the bottom. In the opposite order it would cover them.
        foreach (var (x, y, width) in circles)
            cloud.With(Ball(x, y - 16, width, shade));
        cloud.With(Belly(-16, shade));
        foreach (var (x, y, width) in circles)
            cloud.With(Ball(x, y, width, light));
        return cloud.With(Belly(0, light));

        Image Ball(float x, float y, float width, Color color) =>
            Disc(width * size, color).At(Side.Center, Side.Center, x * size, y * size);

        // Closes the gaps between the lower parts of the circles. For y = 0 its lower edge is at
        // -86, close to the -83 of the largest circle, so the cloud gets an even base.
        Image Belly(float y, Color color) => new Image(Circle) { Color = color, CatchesPointer = false }
            .Sized(370 * size, 96 * size).At(Side.Center, Side.Center, 4 * size, (y - 38) * size);
    }

    /// <summary>
    /// The largest disc comes first. The two faint ones form a halo behind the opaque one.
    /// </summary>
    private static Box Sun() => new Box().Sized(10, 10).With(
        Disc(520, Color.Hex("#FFF6D8").WithAlpha(0.22f)),
        Disc(360, Color.Hex("#FFF3C4").WithAlpha(0.4f)),
        Disc(210, Color.Hex("#FFF2B8")));

    private static Image Disc(float size, Color color) =>
        new Image(Circle) { Color = color, CatchesPointer = false }.Sized(size, size).At(Side.Center, Side.Center, 0, 0);

    /// <summary>
    /// The sign sets the direction. Build passes -30 for the far clouds and 46 for the near ones,
    /// so they move against each other and the near ones go farther.
    /// </summary>
    private static ZindleAnimator Drift(float distance) =>
        Motions.Always(6, new PositionCurveXYZNode { CurveX = Moves.Swing(0, distance) });

    private static Image Boat(float size) =>
        new Image(new ModelPicture(Pictures.Put(Props.Boat), 256, 256) { Yaw = 60, Pitch = 14 }) { CatchesPointer = false }
            .Sized(size, size);

    /// <summary>
    /// A radius of 0 lets the colours reach the corners of the screen.
    /// </summary>
    private static RoundedBox Gradient(string top, string bottom) =>
        new() { Radius = 0, Top = Color.Hex(top), Bottom = Color.Hex(bottom) };
}
