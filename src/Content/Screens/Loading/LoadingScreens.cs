using Content.Theme;
using Engine.Animation;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Tweens;
using Engine.Ui;
using Game.Rewards;
using Game.World;

namespace Content.Screens;

/// <summary>What covers the world while it changes.</summary>
public static class LoadingScreens
{
    /// <summary>The first thing that a player sees: the holm in the morning.</summary>
    public static UiLoadingView First()
    {
        var look = new FadeGroup();
        var view = new UiLoadingView { Look = look, ButtonSupport = Buttons.Of(Tone.Neutral, Labels.Sign(Signs.Help, 54)) };
        return view.Stretched().And(look).With(
            Seascape.Build(),
            Logo.Build().At(Side.Top, 0, -58),
            view.ButtonSupport.Sized(92, 92).At(Side.BottomRight, -34, 34).Hidden());
    }

    /// <summary>Two banks of clouds that leave only a strait, with a boat on its way through the morning.</summary>
    public static UiLoadingClouds Clouds()
    {
        var animator = new ClipPlayer { IsUnscaled = true };
        var view = new UiLoadingClouds
        {
            CloudAnimator = animator,
            CloudsOn = CloudClip("LoadingCloudsCloudsOn", 0.9f, isClosing: true),
            CloudsOff = CloudClip("LoadingCloudsCloudsOff", 0.9f, isClosing: false),
        };
        return view.Stretched().And(animator, new FadeGroup()).With(
            new Box().Stretched().And(new FadeGroup()).Named("Veil").With(Seascape.Strait()),
            Bank(1).Named("Left"),
            Bank(-1).Named("Right"),
            Seascape.Ship(860).At(Side.Center, 0, 40).And(new FadeGroup()).Named("Boat")).Hidden();
    }

    /// <summary>The banks wait beyond the edges; a clip moves them in, or begins with them there.</summary>
    private static Clip CloudClip(string name, float seconds, bool isClosing)
    {
        const float apart = 1900;
        var (from, to) = isClosing ? (apart, 0f) : (0f, apart);
        var veil = isClosing ? 0 : 1;
        var ease = isClosing ? Ease.OutCubic : Ease.InCubic;
        return new Clip(name, seconds)
        {
            ["Left"] = { Move = { { 0, -from, 0, 0 }, { 1, -to, 0, 0, ease } } },
            ["Right"] = { Move = { { 0, from, 0, 0 }, { 1, to, 0, 0, ease } } },
            // Quickly: two places in one picture look like a fault.
            ["Veil"] = { Alpha = { { 0, veil }, { isClosing ? 0.3f : 0.2f, veil }, { isClosing ? 0.45f : 0.35f, 1 - veil } } },
            ["Boat"] =
            {
                // Before a town it would lie aground.
                Alpha = { { 0, veil }, { isClosing ? 0.4f : 0.15f, veil }, { isClosing ? 0.55f : 0.3f, 1 - veil } },
                Turn = { { 0, 0, 0, 2 }, { 0.5f, 0, 0, -2, Ease.InOutSine }, { 1, 0, 0, 2, Ease.InOutSine } },
            },
        };
    }

    /// <summary>
    /// Two layers, the farthest one first. Between the banks one sees the sea.
    /// </summary>
    private static Box Bank(int side)
    {
        var bank = new Box().Stretched();
        for (var layer = 1; layer < 3; layer++)
        {
            for (var row = 0; row < 6; row++)
            {
                var x = 690 + layer * 270 + Chance.At(row, layer, side, 7) * 170;
                bank.With(Seascape.Cloud(1.9f + layer * 0.35f, 0.55f - layer * 0.275f)
                    .At(Side.Center, Side.Center, -side * x, 560 - row * 225 - layer % 2 * 110));
            }
        }

        return bank;
    }

    /// <summary>
    /// Nothing lies over the view but a thin line that grows along its lower edge. The way out comes with the first move of the
    /// pointer. The whole picture catches it, so that nobody walks on unseen.
    /// </summary>
    public static UiRestView Rest()
    {
        var line = new Image
        {
            Color = Color.White.WithAlpha(0.8f),
            FillStyle = FillStyle.Bar,
            CatchesPointer = false,
        };
        var close = Glass.Button(Glass.Line, Glass.Line, Glass.Sign(Signs.Close, 26).At(Side.Center));
        var view = new UiRestView { TimeLine = line, ButtonClose = close };
        var look = new FadeGroup();
        return view.Stretched().And(new FocusScope { Cancel = close }, new Alone(), new Image { Color = Color.Clear }).With(
            line.Along(Side.Bottom, 6),
            close.At(Side.TopRight, -Glass.Edge, -Glass.Edge).And(look, new SeenWhileMoving(look))).Hidden();
    }
}
