using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Islands on the horizon, made to be seen from afar only. Their water line is at height 0.</summary>
public static class Islets
{
    /// <summary>Pines round a cliff, with a hut and a jetty on the beach.</summary>
    public static Mesh Pines => field ??= new Shape
    {
        Land(11, 1),
        Cliff(3.2f, 5).At(1.5f, 1.2f, -1.5f),
        Grove(9, 7.4f, 3),
        Pine(1.7f).At(1.6f, 3, -1.4f),
        Hut(Palette.Straw).At(-4.6f, 1.3f, 3.6f),
        Box(0.9f, 0.25f, 4.5f, 0).At(-5.6f, 0.5f, 8.6f).Paint(Palette.PaleWood),
    }.ToMesh("Pine islet", Finish.Loose);

    /// <summary>A raiders' keep on its rock, over the tents of its crew.</summary>
    public static Mesh Keep => field ??= new Shape
    {
        Land(13, 2),
        Cliff(6.4f, 3).At(0, 0.8f, 0),
        Cliff(3, 4).At(-5.4f, 0.6f, -2.2f),
        Loft(0.4f, (5.8f, 4.8f, 3.5f), (5, 4, 7.6f), (5.8f, 4.8f, 8), (5.8f, 4.8f, 8.7f))
            .Paint(Palette.DarkViolet, Palette.Violet),
        Box(0.8f, 0.8f, 0.6f, 0).At(-2.4f, 8.6f, 2.1f).Repeat(4, 1.6f, 0, 0).Paint(Palette.Violet),
        Lathe(8, (1.5f, 3), (1.2f, 9), (1.7f, 9.5f), (1.7f, 10)).At(3, 0, 1).BothSides()
            .Paint(Palette.DarkViolet, Palette.Violet),
        Lathe(8, (2.1f, 9.9f), (0, 13.8f)).At(3, 0, 1).BothSides().Paint(Palette.DarkCrimson, Palette.Crimson),
        HipRoof(4, 4.4f, 3.4f, 0.5f, 2).Up(8.5f).Paint(Palette.DarkCrimson, Palette.Crimson),
        Parts.Banner(Palette.Crimson, 1.3f, 3).At(0, 7.4f, 2.2f),
        Box(0.5f, 0.9f, 0.1f, 0).At(0, 4.6f, 2.45f).Paint(Palette.Glass),
        Lathe(5, (1.3f, 0), (0, 1.9f)).At(-7.4f, 1.2f, 5.6f).Repeat(3, 3.1f, 0.1f, 1.1f)
            .Paint(Palette.DarkCrimson, Palette.Crimson),
        Grove(6, 10, 8),
    }.ToMesh("Keep islet", Finish.Loose);

    public static Mesh Rocks => field ??= new Shape
    {
        Lump(4).Scale(0.8f, 1.5f, 0.8f).Jitter(0.7f, 2).Up(1.5f),
        Lump(2.6f).Scale(1, 1.2f, 1).Jitter(0.5f, 3).At(4.2f, 0.5f, 1.4f),
        Lump(1.6f).Jitter(0.3f, 4).At(-3.8f, 0, 2),
    }.Paint(Palette.Rock.Shade(0.8f), Palette.Stone).Mottle(0.06f).ToMesh("Rock islet", Finish.Loose);

    private static Shape Cliff(float size, int seed) => Lump(size).Jitter(size * 0.14f, seed).Scale(1, 0.72f, 1).Flat()
        .Paint((_, normal) => normal.Y > 0.75f ? Palette.Grass
            : Color.Lerp(Palette.Rock.Shade(0.8f), Palette.Stone, 0.5f + normal.Y / 2));

    /// <summary>Trees in a ring, with room for a view from the south.</summary>
    private static Shape Grove(int count, float radius, int seed)
    {
        var grove = new Shape();
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.4f * Chance.At(i, seed, 1, 2)) / count * MathF.Tau);
            var away = radius * (0.72f + 0.25f * Chance.At(i, seed, 2, 2));
            grove.Add(Pine(0.9f + 0.6f * Chance.At(i, seed, 3, 2)).At(sin * away, 1.1f, cos * away));
        }

        return grove;
    }

    private static Shape Hut(Color roof) =>
    [
        Box(2.2f, 1.3f, 1.8f, 0).Paint(Palette.Plaster),
        GableRoof(2.2f, 1.4f, 1.8f, 0.3f, 0.2f, 2).Up(1.3f).Paint(roof.Shade(0.85f), roof),
        Box(0.5f, 0.8f, 0.1f, 0).At(0, 0, 0.92f).Paint(Palette.DarkWood),
    ];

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
