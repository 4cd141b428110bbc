/*
 * Builds the player's banner as a single mesh, joining pole, crossbar, gilding and cloth when it
 * is first asked for and handing out that same mesh afterwards.
 */
using Content.Models;
using static Engine.Modelling.Shapes;

namespace Content.Moments;

/// <summary>The banner that flies over everything the player has captured.</summary>
internal static class Banners
{
    /// <summary>Height of the pole at size 1.</summary>
    public const float Height = 4.5f;

    /// <summary>
    /// Shared by the crossbar, its knobs and the cloth, so that they move together; it must stay
    /// below 4, where the pole ends.
    /// </summary>
    private const float BarHeight = 3.7f;

    public static Mesh Ours => field ??= new Shape
    {
        Lathe(6, (0.2f, 0), (0.16f, 0.25f), (0.08f, 0.3f), (0.07f, 4)).Paint(Palette.DarkWood, Palette.PaleWood),
        Cylinder(0.055f, 1.7f, 5, 0).Turn(0, 0, 90).At(0.85f, BarHeight, 0.1f).Paint(Palette.Wood),
        Lathe(4, (0.06f, 0), (0.18f, 0.2f), (0, 0.6f)).Up(3.95f).Paint(Palette.Gold),
        Icosphere(0.11f).At(0.86f, BarHeight, 0.1f).BothSides().Paint(Palette.Gold),
        Cloth().At(0, BarHeight, 0.14f),
    }.ToMesh("Our banner", Finish.Standing with { Darkening = 0.3f });

    /// <summary>The cloth, hanging down from the origin.</summary>
    private static Shape Cloth()
    {
        const float halfWidth = 0.72f;
        const float length = 2.3f;
        Vector2[] star = [.. Enumerable.Range(0, 10).Select(static i =>
        {
            // Steps of 36 degrees from straight up, with sine as x: point 0 is the tip (0, 0.46),
            // point 1 an inner corner at radius 0.21.
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / 10);
            return new Vector2(sin, cos) * (i % 2 == 0 ? 0.46f : 0.21f);
        })];
        // The lower edge rises to -1.8 in the middle, which cuts the swallowtail. Stripe and star
        // are thicker than the cloth, or they would vanish in it.
        return new Shape
        {
            Extrude([new(-halfWidth, 0), new(halfWidth, 0), new(halfWidth, -length), new(0, -length + 0.5f),
                new(-halfWidth, -length)], 0.07f)
                .Paint(Palette.Blue.Shade(0.86f), Palette.Blue.Shade(1.08f)),
            Box(halfWidth * 2, 0.13f, 0.1f, 0).Up(-0.3f).Paint(Palette.Gold),
            Extrude(star, 0.13f).Up(-1.05f).Paint(Palette.Gold),
        };
    }
}
