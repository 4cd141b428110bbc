using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>What stays where raiders have been beaten. Nothing of it is in anybody's way.</summary>
public static class Remains
{
    private static readonly Color Charred = Color.Hex("#3B2A36");
    private static readonly Color Ash = Color.Hex("#8C7F88");

    /// <summary>Burnt poles over a torn hide.</summary>
    public static Mesh Tent => field ??= new Shape
    {
        Tube(4, (new(0.9f, 0, 0.3f), 0.07f), (new(0.2f, 1.15f, 0.1f), 0.03f)).Turn(20).Paint(Charred, Ash),
        Tube(4, (new(-0.8f, 0, 0.5f), 0.07f), (new(-0.45f, 0.75f, 0.2f), 0.04f)).Paint(Charred),
        Tube(4, (new(-1.1f, 0.15f, -0.7f), 0.07f), (new(0.5f, 0.19f, -0.5f), 0.05f)).Paint(Charred, Ash),
        Lathe(7, (0.85f, 0), (0.6f, 0.14f), (0, 0.22f)).Open(0, -1, 0).Jitter(0.12f, 3).Flat().At(0.15f, 0.03f, -0.15f)
            .Paint(Palette.DarkCrimson, Palette.Crimson.Shade(0.8f)),
    }.ToMesh("Burnt tent");

    /// <summary>Stakes that have broken off, and logs beside them.</summary>
    public static Mesh Timber => field ??= new Shape
    {
        Stump(-0.9f, 0.2f, 0.55f, 8), Stump(-0.45f, -0.1f, 0.34f, -12), Stump(0.75f, 0.1f, 0.48f, 15),
        Cylinder(0.17f, 1.7f, 6, 0).Turn(0, 28, 90).At(0.9f, 0.2f, -0.65f).Paint(Charred, Palette.DarkWood),
        Cylinder(0.14f, 1.2f, 6, 0).Turn(0, -50, 90).At(0.1f, 0.19f, 0.75f).Paint(Charred, Palette.Wood),
        Box(0.8f, 0.05f, 0.45f, 0).Turn(4, 30, 3).At(-0.2f, 0.15f, -0.2f).Paint(Palette.DarkCrimson, Palette.Crimson),
    }.ToMesh("Broken timber");

    /// <summary>A low heap of cut stone.</summary>
    public static Mesh Stones => field ??= new Shape
    {
        Block(-0.95f, 0.15f, 24), Block(0.85f, -0.2f, 70), Block(0.25f, 0.62f, 120), Block(-0.25f, -0.62f, 160),
        Block(1.25f, 0.6f, 10),
    }.ToMesh("Fallen stones");

    private static Shape Stump(float x, float z, float height, float lean) =>
        Lathe(6, (0.23f, -0.2f), (0.2f, height * 0.7f), (0.08f, height)).Turn(0, 0, lean).At(x, 0, z)
            .Paint((point, _) => point.Y > height * 0.6f ? Color.Hex("#D9A873") : Palette.DarkWood);

    private static Shape Block(float x, float z, float turn) => Box(0.5f, 0.22f, 0.38f, 0.05f).Turn(6, turn, 4)
        .At(x, 0, z)
        .Paint(Color.Hex("#7C7890"), Color.Hex("#C4C0CC"));
}
