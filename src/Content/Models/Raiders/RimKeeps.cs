using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Crater Rim: a long hall between basalt columns.</summary>
public static class RimKeeps
{
    private static readonly Color Wall = Color.Hex("#6E5A7C");

    /// <summary>
    /// The castle, which is low and wide to withstand the storms from the crater, with natural columns around it.
    /// </summary>
    public static Shape RimKeep()
    {
        var dark = Wall.Shade(0.65f);
        var pale = Wall.Shade(1.35f);
        var keep = new Shape
        {
            // The ground, the gate, and the hall with its windows.
            Loft(0.7f, (12.4f, 7.2f, -0.8f), (11.6f, 6.4f, 0.35f)).Jitter(0.06f, 3).Paint(dark, Wall),
            KeepParts.KeepGate(Wall, Color.Hex("#FF9A3C")).At(0, 0, 2.7f),
            Box(9.4f, 1.7f, 3.2f, 0.06f).At(0, 0.3f, -0.9f).Paint(RaiderColors.DarkTimber, RaiderColors.Timber.Shade(1.2f)),
            Parts.Window(0.6f, 0.6f).At(-4, 0.95f, 0.72f).Repeat(3, 1.1f, 0, 0),
            Parts.Window(0.6f, 0.6f).At(1.8f, 0.95f, 0.72f).Repeat(3, 1.1f, 0, 0),
            Roofs.HipRoof(9.4f, 1.45f, 3.2f, 0.5f, 7).At(0, 2, -0.9f).Shingled(Palette.Crimson),
            // Horns at both ends of the ridge.
            Tube(6, (new(3.1f, 3.15f, -0.9f), 0.17f), (new(3.9f, 3.3f, -0.9f), 0.14f), (new(4.5f, 3.75f, -0.9f), 0))
                .BothSides().Paint(Palette.Straw, RaiderColors.Bone),
            Parts.Banner(Palette.Crimson, 0.95f, 1.5f).At(2.5f, 2.1f, 3).BothSides(),
        };

        // The wall consists of columns, which are highest at the corners, like organ pipes.
        for (var column = 0; column < 9; column++)
        {
            var x = 2 + column * 0.52f;
            var random = SeededRandom.At(column, 0, 0, 8);
            keep.Add(Column(0.36f, 1.25f + 0.28f * column - 0.5f * random, column)
                .At(x, 0, 2.4f + 0.3f * (column % 2)).BothSides());
            if (column > 4)
            {
                keep.Add(Column(0.42f, 1.6f + 0.25f * column - 0.6f * random, column + 3)
                    .At(x + 0.4f, 0, 1.4f - 0.8f * (column - 5)).BothSides());
            }
        }

        return keep;

        Shape Column(float radius, float height, int seed) =>
            Lathe(6, (radius, -0.5f), (radius, height - 0.06f), (radius - 0.07f, height)).Turn(seed * 17).Flat()
                .Paint((_, normal) => normal.Y > 0.7f
                    ? Color.Hex("#E8A68C")
                    : Color.Lerp(dark, pale, 0.5f - 0.5f * normal.X));
    }
}
