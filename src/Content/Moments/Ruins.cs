using System.Numerics;
using Content.Models;
using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Moments;

/// <summary>What is left where a tower stood, and where it has fallen.</summary>
public static class Ruins
{
    private static readonly Color Wall = Color.Hex("#8A7DA4");

    public static Mesh Stump => field ??= new Shape
    {
        Lathe(9, (1.2f, 0), (0.98f, 0.6f), (0.96f, 1.1f), (0.6f, 0.95f)).Jitter(0.13f, 4).Flat()
            .Paint(Wall.Shade(0.72f), Wall.Shade(1.1f)),
        Box(0.5f, 0.45f, 0.36f, 0.04f).Turn(6, 20, 10).At(0.55f, 1, 0.3f).Paint(Wall.Shade(1.1f)),
        Box(0.42f, 0.7f, 0.34f, 0.04f).Turn(-8, 70, -6).At(-0.45f, 0.95f, -0.45f).Paint(Wall),
    }.ToMesh("Tower stump");

    /// <summary>Behind a gate that is gone.</summary>
    public static Mesh Doorway => field ??= Card(Parts.Arch(0.95f, 2)).Paint(Color.Hex("#5A3A4E"), Palette.Ink)
        .ToMesh("Doorway", Finish.Loose with { Darkening = 0 });

    /// <summary>Of the gate that <see cref="Doorway"/> fits.</summary>
    public static readonly Vector2 DoorwaySize = new(1.84f, 1.95f);

    public static Mesh Heap => field ??= new Shape
    {
        Box(0.9f, 0.5f, 0.6f, 0.06f).Turn(12, 25, 8).At(-0.4f, 0, 0.2f).Paint(Wall.Shade(0.8f), Wall),
        Box(0.7f, 0.55f, 0.55f, 0.06f).Turn(-14, 60, 20).At(0.45f, 0, -0.2f).Paint(Wall.Shade(0.8f), Wall.Shade(1.15f)),
        Box(0.5f, 0.4f, 0.45f, 0.05f).Turn(30, 10, 4).At(0.05f, 0.4f, 0).Paint(Wall.Shade(1.15f)),
        Lump(0.3f).Jitter(0.05f, 3).At(0.9f, 0.1f, 0.5f).Paint(Wall.Shade(0.9f)),
        Box(0.75f, 0.12f, 0.55f, 0.02f).Turn(28, 40, 12).At(-0.75f, 0.15f, -0.5f).Paint(Palette.DarkCrimson, Palette.Crimson),
        Box(0.5f, 0.12f, 0.45f, 0.02f).Turn(-20, 10, 16).At(0.25f, 0.55f, 0.35f).Paint(Palette.DarkCrimson, Palette.Crimson),
        Box(0.14f, 1.3f, 0.14f, 0).Turn(66, 50, 0).At(0.3f, 0.15f, -0.5f).Paint(Palette.Ink, Palette.DarkWood),
    }.ToMesh("Tower heap");
}
