using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Islands on the horizon, made to be seen from afar only. Their water line is at height 0.</summary>
public static class Islets
{
    public static Mesh Pines => field ??= new Shape
    {
        Land(11, 1),
        Pine(1.3f).At(-3, 1.6f, 1),
        Pine(1.6f).At(0, 2, -2),
        Pine(1.2f).At(2.6f, 1.7f, 0.6f),
        Pine(1).At(-5, 1.2f, -2),
        Lump(2.4f).Jitter(0.4f).At(4.5f, 0.8f, -3).Paint(Palette.Rock, Palette.Stone),
    }.ToMesh("Pine islet", Finish.Loose);

    /// <summary>A raiders' keep on its rock.</summary>
    public static Mesh Keep => field ??= new Shape
    {
        Land(13, 2),
        Lump(6.5f).Jitter(0.9f, 3).Scale(1, 0.6f, 1).Up(0.8f).Paint(Palette.Rock.Shade(0.8f), Palette.Rock),
        Loft(0.4f, (5.5f, 4.5f, 3.5f), (5, 4, 7.5f), (5.4f, 4.4f, 8)).Paint(Palette.DarkViolet, Palette.Violet),
        Lathe(7, (1.4f, 3), (1.2f, 9), (1.6f, 9.4f)).At(2.6f, 0, 1).BothSides()
            .Paint(Palette.DarkViolet, Palette.Violet),
        Lathe(7, (1.9f, 9.3f), (0, 13)).At(2.6f, 0, 1).BothSides().Paint(Palette.DarkCrimson, Palette.Crimson),
        HipRoof(4.6f, 3.6f, 3.6f, 0.5f, 2).Up(8).Paint(Palette.DarkCrimson, Palette.Crimson),
        Pine(1.2f).At(-7, 1.2f, 2.5f),
        Pine(1).At(6.5f, 1.2f, 4),
    }.ToMesh("Keep islet", Finish.Loose);

    public static Mesh Rocks => field ??= new Shape
    {
        Lump(4).Scale(0.8f, 1.5f, 0.8f).Jitter(0.7f, 2).Up(1.5f),
        Lump(2.6f).Scale(1, 1.2f, 1).Jitter(0.5f, 3).At(4.2f, 0.5f, 1.4f),
        Lump(1.6f).Jitter(0.3f, 4).At(-3.8f, 0, 2),
    }.Paint(Palette.Rock.Shade(0.8f), Palette.Stone).Mottle(0.06f).ToMesh("Rock islet", Finish.Loose);

    private static Shape Land(float radius, int seed) =>
    [
        Lathe(12, (radius * 1.1f, -1), (radius, 0.25f), (radius * 0.9f, 0.5f)).Jitter(0.8f, seed).Paint(Palette.Sand),
        Lathe(12, (radius * 0.88f, 0.3f), (radius * 0.84f, 1), (radius * 0.4f, 2), (0, 2.4f)).Jitter(0.7f, seed + 1)
            .Paint(Palette.DarkGrass, Palette.Grass),
    ];

    private static Shape Pine(float size) => new Shape
    {
        Lathe(6, (1.1f, 0.4f), (0.5f, 1.5f), (0, 2.5f)),
        Lathe(6, (0.85f, 1.6f), (0, 3.7f)),
    }.Scale(size).Paint(Palette.Pine.Shade(0.85f), Color.Hex("#62C07A"));
}
