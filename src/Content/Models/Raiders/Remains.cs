/*
 * Builds three low heaps of debris, each on the first read of its property, after which the same
 * mesh is returned again. The private helpers return painted shapes that already stand at their
 * place, so a heap is a list of helper calls and single shapes that is turned into one mesh at the
 * end. Each heap is centred near the origin, with the ground at a height of 0.
 */
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>What remains of the raiders' buildings. None of it blocks the path.</summary>
public static class Remains
{
    private static readonly Color Charred = Color.Hex("#3B2A36");
    private static readonly Color Ash = Color.Hex("#8C7F88");

    /// <summary>Two burnt poles, and the treasure from the tent.</summary>
    public static Mesh Tent => field ??= new Shape
    {
        // The poles, two shields, and a heap of gold.
        Tube(4, (new(1.3f, 0, -0.5f), 0.07f), (new(0.9f, 0.8f, -0.6f), 0.03f)).Paint(Charred, Ash),
        Tube(4, (new(-1.3f, 0, -0.4f), 0.07f), (new(-1, 0.6f, -0.5f), 0.04f)).Paint(Charred),
        FallenShield(Palette.Crimson, -0.7f, 0.35f, 30), FallenShield(Palette.DarkViolet, 0.85f, 0.5f, -50),
        Lathe(9, (0.5f, 0), (0.34f, 0.16f), (0, 0.28f)).Open(0, -1, 0).Jitter(0.08f, 3).At(0.1f, 0, -0.3f)
            .Paint(Palette.Gold, Palette.Gold.Shade(1.25f)),
        Coins(9, 1.25f),
    }.ToMesh("Hoard of a tent");

    /// <summary>Broken stakes, and what the guards have dropped.</summary>
    public static Mesh Timber => field ??= new Shape
    {
        Stump(-1.1f, 0.1f, 0.4f, 8), Stump(1.15f, -0.1f, 0.34f, 15),
        FallenShield(Palette.Crimson, -0.45f, 0.3f, 20), FallenShield(Palette.Crimson, 0.6f, -0.35f, 130),
        // The shaft of a spear.
        Cylinder(0.045f, 1.7f, 5, 0).Turn(0, 62, 90).At(0.9f, 0.1f, 0.5f).Paint(Palette.Wood),
        Coins(7, 1),
    }.ToMesh("Dropped arms");

    /// <summary>A low heap of cut stone.</summary>
    public static Mesh Stones => field ??= new Shape
    {
        Block(-0.95f, 0.15f, 24), Block(0.85f, -0.2f, 70), Block(0.25f, 0.62f, 120), Block(-0.25f, -0.62f, 160),
        Block(1.25f, 0.6f, 10),
    }.ToMesh("Fallen stones");

    /// <summary>
    /// Tipped by 84 degrees instead of 90, so that the shield lies almost flat but still shows a
    /// slope.
    /// </summary>
    private static Shape FallenShield(Color color, float x, float z, float turn) =>
        Parts.Shield(color, 0.55f).Turn(-84, turn, 0).At(x, 0.1f, z);

    private static Shape Coins(int count, float radius) => [.. Enumerable.Range(0, count).Select(coin =>
    {
        // Turning by the golden angle for each coin spreads the coins without visible rows or
        // spokes.
        var (sin, cos) = MathF.SinCos(coin * Spiral.GoldenAngle);
        // The square root gives each coin an equal share of the area, so they don't crowd in the
        // middle. With 9 coins and a radius of 1.25, the first is at 0.29 and the last at 1.21.
        var distance = radius * MathF.Sqrt((coin + 0.5f) / count);
        return Cylinder(0.11f, 0.05f, 8, 0).Turn(8 * sin, 0, 8 * cos).At(distance * sin, 0.06f, distance * cos)
            .Paint(Palette.Gold);
    })];

    /// <summary>
    /// The profile starts 0.2 below the ground, which hides the lower edge when the stake leans.
    /// Paint comes after the lean, so the pale break is chosen by the final height of a point, not
    /// by its distance along the stake.
    /// </summary>
    private static Shape Stump(float x, float z, float height, float lean) =>
        Lathe(6, (0.23f, -0.2f), (0.2f, height * 0.7f), (0.08f, height)).Turn(0, 0, lean).At(x, 0, z)
            .Paint((point, _) => point.Y > height * 0.6f ? Color.Hex("#D9A873") : Palette.DarkWood);

    private static Shape Block(float x, float z, float turn) => Box(0.5f, 0.22f, 0.38f, 0.05f).Turn(6, turn, 4)
        .At(x, 0, z)
        .Paint(Color.Hex("#7C7890"), Color.Hex("#C4C0CC"));
}
