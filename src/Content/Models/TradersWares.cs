/*
 * Models the goods on the trader's stall and joins them into a single mesh, which is made when
 * first asked for and then kept. Each private method builds one item around its own origin, and
 * the shared mesh turns it there before moving it to its place. Most items start at the height of
 * the counter, while the lanterns and the parrot hang at heights of their own. The goods can't be
 * moved or hidden one by one, since they are all part of one mesh.
 */
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>What the trader from overseas sells, arranged on his counter.</summary>
public static class TradersWares
{
    /// <summary>
    /// Height on which the goods rest. The hanging items don't use it, so they stay where they are
    /// if it changes.
    /// </summary>
    private const float Counter = 0.97f;

    /// <summary>
    /// Used for the jar and for one of the lanterns.
    /// </summary>
    private static readonly Color Teal = Color.Hex("#2FA6A0");
    private static readonly Color Silk = Color.Hex("#8C5BE8");
    /// <summary>
    /// Used for a lantern, the shell, a roll of cloth and the parrot's body.
    /// </summary>
    private static readonly Color Coral = Color.Hex("#FF8A6B");

    /// <summary>
    /// Turn comes before At, so an item rotates on the spot instead of swinging around the middle
    /// of the stall. The maps share the jar's X and Z and start 0.34 above the counter, just below
    /// the jar's lip at 0.38; move both together.
    /// </summary>
    public static Mesh All => field ??= new Shape
    {
        Globe().At(0.66f, Counter, 0.42f),
        Jar(Teal).At(-0.6f, Counter, 0.36f),
        Maps().At(-0.6f, Counter + 0.34f, 0.36f),
        Map().Turn(-12).At(-1.34f, Counter, 0.8f),
        Spyglass().Turn(28).At(-0.86f, Counter, 0.86f),
        Shell().Turn(30).At(0.56f, Counter, 0.84f),
        Rolls().At(1.86f, Counter, 0.42f),
        Lantern(Coral).At(1.5f, 2.08f, 0.3f), Lantern(Teal).At(1.08f, 2.24f, 0.1f),
        Parrot().At(-1.5f, 2.05f, 0.3f),
    }.ToMesh("Trader's wares", Finish.Loose);

    /// <summary>
    /// The land needs no texture: three sine waves are added for each point, and a sum above 0.5 is
    /// yellow, anything else blue. The front, at (0, 0.32, 0.19), gives about 1.54 and is land; the
    /// top, at (0, 0.51, 0), gives about 0.29 and is sea. Painting follows the lift by 0.32, so
    /// another height would also change the map.
    /// </summary>
    private static Shape Globe() =>
    [
        // The foot, the golden ring and the globe itself.
        Lathe(10, (0.15f, 0), (0.05f, 0.05f), (0.04f, 0.12f)).Paint(Palette.DarkWood),
        Ring(0.22f, 0.025f, 14, 4).Turn(0, 0, 20).Up(0.32f).Paint(Palette.Gold),
        Ball(0.19f, 12, 7).Smooth().Up(0.32f).Paint(static (point, _) =>
            MathF.Sin(9 * point.X + 2) + MathF.Sin(11 * point.Y) + MathF.Sin(8 * point.Z + 4 * point.X) > 0.5f
                ? Color.Hex("#E8C860")
                : Color.Hex("#3C9CD8")),
    ];

    /// <summary>
    /// The neck, with a radius of 0.1 at a height of 0.33, leaves room for the rolled-up maps,
    /// which are 0.035 in radius and spread from one point.
    /// </summary>
    private static Shape Jar(Color glaze) =>
        Lathe(12, (0.11f, 0), (0.19f, 0.14f), (0.17f, 0.26f), (0.1f, 0.33f), (0.13f, 0.38f)).Smooth(40)
            .Paint(glaze.Shade(0.75f), glaze.Shade(1.15f));

    /// <summary>Rolled-up maps that stick out of a jar.</summary>
    private static Shape Maps() =>
    [
        Cylinder(0.035f, 0.4f, 5, 0).Turn(8, 0, 16).Paint(Palette.Linen),
        Cylinder(0.035f, 0.44f, 5, 0).Turn(-6, 0, -14).Paint(Palette.Cloth),
        Cylinder(0.035f, 0.36f, 5, 0).Turn(16, 0, -2).Paint(Palette.Straw),
        // The ribbon around one of them.
        Cylinder(0.042f, 0.04f, 7, 0).Up(0.24f).Turn(-6, 0, -14).Paint(Palette.Crimson),
    ];

    /// <summary>A treasure map with a cross on it.</summary>
    private static Shape Map() =>
    [
        // The map with its rolled-up ends.
        Box(0.62f, 0.012f, 0.34f, 0).Paint(Palette.Linen),
        Cylinder(0.035f, 0.36f, 5, 0).Turn(90, 0, 0).At(0.31f, 0.035f, -0.18f).BothSides().Paint(Palette.Straw),
        // The cross, and the dashed line that leads to it.
        Box(0.16f, 0.008f, 0.035f, 0).Turn(45).At(0.12f, 0.013f, 0.02f).Paint(Palette.Crimson),
        Box(0.16f, 0.008f, 0.035f, 0).Turn(-45).At(0.12f, 0.013f, 0.02f).Paint(Palette.Crimson),
        Box(0.05f, 0.008f, 0.02f, 0).Repeat(4, -0.08f, 0, 0.02f).At(0.02f, 0.013f, 0).Paint(Palette.DarkWood),
    ];

    /// <summary>
    /// Built upright, then laid along X and raised by 0.055, about the radius of its thickest
    /// rings, so that it rests on the counter. The second ring, from 0.19 to 0.22, covers the joint
    /// of the two tubes at 0.2.
    /// </summary>
    private static Shape Spyglass() => new Shape
    {
        Cylinder(0.05f, 0.2f, 7, 0).Paint(Palette.Leather), Cylinder(0.04f, 0.18f, 7, 0).Up(0.2f).Paint(Palette.Gold),
        Cylinder(0.058f, 0.03f, 7, 0).Repeat(2, 0, 0.19f, 0).Paint(Palette.Gold),
    }.Turn(0, 0, 90).Up(0.055f);

    /// <summary>
    /// Tilted by 72 degrees instead of 90, so its narrow end points slightly up. The widest part
    /// then reaches about 0.08 below the origin, and the lift of 0.1 makes up for that.
    /// </summary>
    private static Shape Shell() => new Shape
    {
        Lathe(10, (0, 0), (0.1f, 0.05f), (0.13f, 0.13f), (0.08f, 0.2f), (0.09f, 0.23f), (0.04f, 0.3f), (0, 0.36f)).Smooth(30)
            .Paint(Coral, Palette.Cloth),
    }.Turn(0, 0, 72).Up(0.1f);

    /// <summary>Rolls of foreign cloth.</summary>
    private static Shape Rolls() =>
    [
        Cylinder(0.085f, 0.95f, 7, 0).Turn(-6, 0, -5).Paint(Silk),
        Cylinder(0.085f, 0.8f, 7, 0).Turn(-4, 0, 6).At(-0.17f, 0, 0.04f).Paint(Coral),
        Cylinder(0.09f, 0.05f, 7, 0).Repeat(2, 0, 0.5f, 0).Up(0.15f).Turn(-6, 0, -5).Paint(Palette.Gold),
    ];

    /// <summary>
    /// The origin is at the bottom of the paper, not where the string is tied. The string ends 0.7
    /// above it and the tassel 0.12 below, so a lantern placed at 2.08 reaches from 1.96 to 2.78.
    /// </summary>
    private static Shape Lantern(Color paper) =>
    [
        // The string, the paper with its golden rings, and the tassel.
        Cylinder(0.012f, 0.36f, 4, 0).Up(0.34f).Paint(Palette.DarkWood),
        Lathe(8, (0.07f, 0), (0.17f, 0.1f), (0.17f, 0.22f), (0.07f, 0.33f)).Smooth(40).Paint(paper, paper.Shade(1.25f)),
        Cylinder(0.075f, 0.03f, 6, 0).Repeat(2, 0, 0.32f, 0).Paint(Palette.Gold),
        Cylinder(0.015f, 0.12f, 4, 0).Up(-0.12f).Paint(Palette.Gold),
    ];

    /// <summary>A parrot that sits on a hoop.</summary>
    private static Shape Parrot() =>
    [
        // The hoop and its string.
        Ring(0.27f, 0.018f, 16, 4).Up(0.27f).Paint(Palette.Gold),
        Cylinder(0.012f, 0.25f, 4, 0).Up(0.53f).Paint(Palette.DarkWood),
        // Body and head.
        Lathe(10, (0, -0.02f), (0.09f, 0.05f), (0.11f, 0.16f), (0.08f, 0.27f)).Smooth(50).Paint(Palette.Crimson, Coral),
        Ball(0.095f, 8, 5).Smooth(50).Up(0.31f).Paint(Palette.Crimson),
        // Wings and tail.
        Box(0.05f, 0.2f, 0.11f, 0.02f).Turn(-12, 0, 8).At(0.1f, 0.03f, -0.02f).BothSides()
            .Paint(Color.Hex("#3C9CD8"), Palette.Gold),
        Box(0.07f, 0.28f, 0.03f, 0).Turn(14, 0, 0).At(0, -0.26f, -0.1f).Paint(Color.Hex("#3C9CD8"), Palette.Crimson),
        // Beak and eyes.
        Lathe(6, (0.045f, 0), (0.03f, 0.06f), (0, 0.1f)).Turn(125, 0, 0).At(0, 0.32f, 0.08f).Paint(Palette.Gold),
        Ball(0.032f, 5, 3).At(0.05f, 0.34f, 0.066f).BothSides().Paint(Color.White),
        Ball(0.018f, 4, 3).At(0.056f, 0.342f, 0.09f).BothSides().Paint(Palette.Ink),
    ];
}
