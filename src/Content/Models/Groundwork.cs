using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>What a building stands on before it is there, and what remains of it.</summary>
public static class Groundwork
{
    /// <summary>
    /// Staked out and waiting: a rim of stones, raked earth with the line of a wall on it, flags, and a block for the
    /// model of what is to come.
    /// </summary>
    public static Mesh Plot => field ??= PlotShape().ToMesh("Plot");

    /// <summary>Stands in place of a house while it is being built.</summary>
    public static Mesh Scaffold => field ??= new Shape
    {
        Box(3.2f, 0.25f, 2.8f, 0.05f).Paint(Palette.Rock, Palette.Stone),
        Box(3, 0.7f, 0.24f, 0.03f).At(0, 0.2f, -1.2f).Paint(Palette.Stone),
        Box(0.24f, 0.5f, 2.3f, 0.03f).At(1.35f, 0.2f, 0).BothSides().Paint(Palette.Stone),
        Box(0.16f, 3, 0.16f, 0).At(1.65f, 0, 1.4f).BothSides().Paint(Palette.DarkWood),
        Box(0.16f, 3, 0.16f, 0).At(1.65f, 0, -1.4f).BothSides().Paint(Palette.DarkWood),
        Box(3.6f, 0.1f, 0.7f, 0.02f).At(0, 1.5f, 1.4f).Paint(Palette.PaleWood),
        Box(3.6f, 0.1f, 0.7f, 0.02f).At(0, 2.4f, -1.4f).Paint(Palette.PaleWood),
        Box(0.1f, 2.1f, 0.1f, 0).Turn(0, 0, 52).At(0.85f, 0.25f, 1.5f).Paint(Palette.Wood),
        Box(0.07f, 1.9f, 0.07f, 0).Turn(-22, 0, 0).At(-0.9f, 0, 2.05f).Repeat(2, 0.42f, 0, 0).Paint(Palette.PaleWood),
        Box(0.45f, 0.06f, 0.06f, 0).At(-0.69f, 0.35f, 1.9f).Repeat(4, 0, 0.35f, -0.14f).Paint(Palette.Wood),
        Parts.Crate(0.5f).At(0.9f, 1.6f, 1.4f),
        Parts.LogPile(0.12f, 1).Turn(90).At(0.3f, 0.22f, 0.2f),
    }.ToMesh("Scaffold");

    /// <summary>What a fallen building leaves.</summary>
    public static Mesh Ruins => field ??= new Shape
    {
        Loft(0.5f, (3.6f, 3, 0), (3.2f, 2.6f, 0.2f)).Jitter(0.1f).Paint(Palette.Ink, Palette.DarkViolet),
        Box(0.9f, 1.1f, 0.4f, 0.06f).Turn(10, 20, 6).At(-0.9f, 0, -0.6f).Paint(Palette.Violet, Palette.Rock),
        Box(0.6f, 0.6f, 0.5f, 0.06f).Turn(0, 40, 22).At(0.9f, 0, 0.5f).Paint(Palette.Violet, Palette.Rock),
        Lump(0.4f).Jitter(0.07f, 3).At(0.3f, 0.2f, -0.7f).Paint(Palette.Violet, Palette.Rock),
        Lump(0.28f).Jitter(0.05f, 4).At(-0.4f, 0.2f, 0.7f).Paint(Palette.Violet, Palette.Rock),
        Box(0.2f, 2, 0.2f, 0).Turn(48, 30, 0).At(0.2f, 0.1f, -0.4f).Paint(Palette.Ink, Palette.DarkWood),
        Box(0.2f, 1.5f, 0.2f, 0).Turn(64, -50, 0).At(-0.2f, 0.1f, 0.2f).Paint(Palette.Ink, Palette.DarkWood),
    }.ToMesh("Ruins");

    private static Shape PlotShape()
    {
        var plot = new Shape
        {
            Loft(0.3f, (3.9f, 3.3f, 0), (3.7f, 3.1f, 0.08f)).Paint(Color.Hex("#B98A58"), Color.Hex("#DDB27A")),
            Loft(0.05f, (1.15f, 1, 0.05f), (1.05f, 0.9f, 0.42f), (1.2f, 1.05f, 0.44f), (1.2f, 1.05f, 0.56f))
                .Paint((_, normal) => normal.Y > 0.8f ? Palette.PaleWood : Palette.Wood),
            Parts.LogPile(0.12f, 1).Turn(82).At(1.15f, 0.06f, -0.9f),
            Parts.Crate(0.42f).Turn(24).At(-1.3f, 0.06f, -0.85f),
            Box(0.5f, 0.16f, 0.26f, 0.02f).At(-1.25f, 0.06f, 0.75f).Paint(Color.Hex("#E8825A")),
            Box(0.5f, 0.16f, 0.26f, 0.02f).Turn(20).At(-1.2f, 0.22f, 0.76f).Paint(Color.Hex("#F29A6C")),
        };
        // The rim, of single stones.
        for (var i = 0; i < 26; i++)
        {
            var along = i % 13;
            var (x, z, turn) = i < 8 ? (-1.75f + i * 0.5f, 1.6f, 0) : i < 16 ? (-1.75f + (i - 8) * 0.5f, -1.6f, 0)
                : i < 21 ? (1.9f, -1.15f + (i - 16) * 0.57f, 90) : (-1.9f, -1.15f + (i - 21) * 0.57f, 90);
            plot.Add(Box(0.46f, 0.17f, 0.3f, 0.03f).Turn(turn + 8 * (Chance.At(i, 1, 1, 2) - 0.5f)).At(x, 0, z)
                .Paint(Color.Hex(i % 3 == 0 ? "#EFE0C0" : i % 3 == 1 ? "#DCC9A6" : "#F7EBD0")
                    .Shade(1 - 0.01f * along)));
        }

        // The line of the walls, strewn with chalk.
        plot.Add(Box(2.9f, 0.02f, 0.07f, 0).At(0, 0.085f, 1.1f).Paint(Palette.Cloth))
            .Add(Box(2.9f, 0.02f, 0.07f, 0).At(0, 0.085f, -1.1f).Paint(Palette.Cloth))
            .Add(Box(0.07f, 0.02f, 2.2f, 0).At(1.45f, 0.085f, 0).BothSides().Paint(Palette.Cloth));
        foreach (var (x, z, color) in (ReadOnlySpan<(float, float, Color)>)[(1.85f, 1.55f, Palette.Blue),
            (-1.85f, 1.55f, Palette.Blue), (1.85f, -1.55f, Palette.Gold), (-1.85f, -1.55f, Palette.Gold)])
        {
            plot.Add(Lathe(5, (0.07f, 0), (0.055f, 1.15f), (0, 1.22f)).At(x, 0, z)
                .Paint(Palette.DarkWood, Palette.PaleWood))
                .Add(Extrude([new(0, 0), new(0.48f, 0.15f), new(0, 0.3f)], 0.035f).At(x + 0.04f, 0.85f, z)
                    .Paint(color));
        }

        return plot;
    }
}
