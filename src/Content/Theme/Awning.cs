/*
 * Layers a soft shadow, a masked row of alternating stripes and a brown beam into one box, from
 * back to front, since later children are drawn over earlier ones.
 */
using Engine.Drawing;
using Engine.Ui;

namespace Content.Theme;

/// <summary>The striped roof of a stall, over the window in which things are sold.</summary>
public static class Awning
{
    private static readonly RoundedBox Blue = Stripe("#5B9BF2", "#2F6AD0");
    private static readonly RoundedBox White = Stripe("#FFFFFF", "#F1E3C6");

    public static Box Over(float width, float height, int stripes)
    {
        var each = width / stripes;
        var awning = new Box().Sized(width, height).With(
            new Image(new RoundedBox { Radius = 0, Top = Tone.Ink.WithAlpha(0.28f), Bottom = Tone.Ink.WithAlpha(0) })
            {
                CatchesPointer = false,
            }.Along(Side.Bottom, 34, new Margins(24, 24, 0, -18)));
        var cloth = new Box().Stretched(new Margins(-4, -4, 0, -8)).And(new Mask());
        for (var i = 0; i < stripes; i++)
        {
            // Each stripe is 4 wider than its share, as much as a rim, so that neighbours overlap:
            // at width 400 with 5 stripes, they are 84 wide and start every 80. They are 60 higher
            // than the awning, which pushes their rounded tops out of the mask, so only the lower
            // ends look scalloped.
            cloth.With(new Image(i % 2 == 0 ? Blue : White) { CatchesPointer = false }
                .Sized(each + 4, height + 60).At(Side.BottomLeft, 2 + i * each, 8));
        }

        return awning.With(cloth, new Image(new RoundedBox
        {
            Radius = 8,
            Top = Color.Hex("#C98A4E"),
            Bottom = Color.Hex("#9A6033"),
            Rim = 4,
            RimColor = Tone.Ink
        })
        { CatchesPointer = false }.Along(Side.Top, 24, new Margins(-14, -14, -10, 0)));
    }

    private static RoundedBox Stripe(string top, string bottom) => new()
    {
        Radius = 38,
        Top = Color.Hex(top),
        Bottom = Color.Hex(bottom),
        Rim = 4,
        RimColor = Tone.Ink,
    };
}
