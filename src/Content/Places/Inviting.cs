using Content.Screens;
using Content.Theme;
using Engine.Drawing;
using Engine.Ui;

namespace Content.Places;

/// <summary>Shows on a board of the world that it can be pressed.</summary>
internal static class Inviting
{
    public const float HandSize = 130;

    private static readonly RoundedBox Rim = new()
    {
        Radius = Tags.Box.Radius,
        Fill = Color.Clear,
        Rim = Tags.Box.Rim,
        RimColor = Tone.Reward.Light,
    };

    /// <summary>Covers what it lies on, with a shining rim.</summary>
    public static Button Over(Button button) => button.Stretched().And(new Image(Rim)).Free();

    /// <summary>Beckons at the corner of the button.</summary>
    public static Image Hand() =>
        Labels.Sign(Signs.Hand, HandSize).At(Side.BottomRight, Side.Center, 10, -12).And(Motions.Beckoning());
}
