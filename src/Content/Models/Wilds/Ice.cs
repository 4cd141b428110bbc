/*
 * Builds the ice that people walk on and the ice that closes a gate, both from jittered Lathe
 * forms in the same two blues. Top is shared with Steppings, so changing it moves those surfaces
 * too.
 */
using static Content.Models.Baked;
using static Engine.Modelling.Shapes;

namespace Content.Models.Wilds;

/// <summary>Ice on the sea.</summary>
public static class Ice
{
    /// <summary>Height above the sea of everything that people stand on.</summary>
    public const float Top = 0.26f;

    private static readonly Color Deep = Color.Hex("#5FB4E0");
    private static readonly Color Clear = Color.Hex("#C4F0FF");

    /// <summary>
    /// The floe is widest at 0.02 and narrows below. Faces that look up turn white; the sides go
    /// from Deep at -0.1 to Clear at 0.2.
    /// </summary>
    public static Shape Floe(float size, int seed) =>
        Lathe(7, (size * 0.8f, -0.3f), (size, 0.02f), (size * 0.93f, Top - 0.03f), (0, Top)).Flat().Jitter(0.07f, seed)
            .Turn(seed * 47)
            .Paint(static (point, normal) => normal.Y > 0.7f
                ? Color.Hex("#F4FBFF")
                : Color.Lerp(Deep, Clear, Math.Clamp((point.Y + 0.1f) / 0.3f, 0, 1)));

    /// <summary>Ice that blocks a gate, 3.4 units wide.</summary>
    public static Mesh Plug => Once("Ice plug", static () =>
    {
        var plug = new Shape();
        for (var block = 0; block < 7; block++)
        {
            var random = SeededRandom.At(block, 3, 0, 6);
            // Blocks are 0.84 wide at the foot but only 0.48 apart, so they overlap and leave no
            // gap there.
            plug.Add(Lathe(6, (0.42f, -0.2f), (0.36f, 1 + random), (0, 1.5f + 1.2f * random)).Flat().Jitter(0.05f, block)
                .Turn(-8 * random, block * 40, 16 * (random - 0.5f)).At(-1.45f + block * 0.48f, 0, 0.22f * (block % 2))
                .Paint(Deep, Clear));
        }

        return [plug, .. Parts.Shield(Palette.Crimson, 1).Turn(-10, 0, 8).At(0.1f, 0.7f, 0.66f)];
    });
}
