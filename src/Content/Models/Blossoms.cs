/*
 * Builds low-polygon flowers from open cones and arranges them in round or two-row beds. Both bed
 * methods place each flower through Flower, which takes its colours from the shared table by kind
 * number. Positions and heights follow from the indices alone, so equal arguments give equal beds.
 */
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Flowers for beds and hedges.</summary>
internal static class Blossoms
{
    /// <summary>The kinds of flowers: pink, white, yellow, blue, red and violet ones.</summary>
    private static readonly (Color Petals, Color Centre)[] Kinds =
    [
        (Color.Hex("#FF8DB4"), Palette.Gold), (Color.Hex("#FFFFFF"), Palette.Gold),
        (Color.Hex("#FFD032"), Color.Hex("#E8822C")),
        (Color.Hex("#7C8CF0"), Color.Hex("#FFF3C0")), (Color.Hex("#F2564A"), Color.Hex("#FFE08A")),
        (Color.Hex("#C08BF0"), Color.Hex("#FFF3C0")),
    ];

    /// <summary>
    /// Kinds past the end wrap around, so 7 gives the same colours as 1; a negative kind can fall
    /// outside the table and throw.
    /// </summary>
    public static (Color Petals, Color Centre) Colors(int kind) => Kinds[kind % Kinds.Length];

    /// <summary>
    /// The size widens only the petals and the centre, not the stem. The centre's tip ends 0.05
    /// above that of the petals, so it shows through them.
    /// </summary>
    public static Shape Flower(int kind, float height, float size = 1)
    {
        var (petals, centre) = Colors(kind);
        return
        [
            // Stem, petals and centre.
            Lathe(3, (0.035f, 0), (0, height)).Open(0, -1, 0).Paint(Color.Hex("#5FA548")),
            Lathe(5, (0.14f * size, height - 0.05f), (0, height + 0.02f)).Open(0, -1, 0)
                .Paint(petals.Shade(0.94f), petals),
            Lathe(3, (0.055f * size, height), (0, height + 0.07f)).Open(0, -1, 0).Paint(centre),
        ];
    }

    /// <summary>A round bed of flowers, with a ring for each kind.</summary>
    public static Shape Flowers(int count, float radius, int innerKind, int middleKind, int outerKind)
    {
        var bed = new Shape();
        for (var flower = 0; flower < count; flower++)
        {
            // The square root gives each flower an equal share of the area, instead of crowding
            // the middle. With 10 flowers, the limits below yield 2 inner, 4 middle and 4 outer
            // ones.
            var distance = MathF.Sqrt((flower + 0.5f) / count);
            var (sin, cos) = MathF.SinCos(flower * Spiral.GoldenAngle);
            var kind = distance switch
            {
                < 0.45f => innerKind,
                < 0.76f => middleKind,
                _ => outerKind,
            };
            bed.Add(Flower(kind, 0.34f - 0.12f * distance + 0.03f * (flower % 3), 1.1f)
                .At(sin * distance * radius, 0, cos * distance * radius));
        }

        return bed;
    }

    /// <summary>Two rows of flowers along X, each of its own kind.</summary>
    public static Shape Rows(int columns, float width, float depth, int firstKind, int secondKind)
    {
        var bed = new Shape();
        for (var column = 0; column < columns; column++)
        {
            for (var row = 0; row < 2; row++)
            {
                // Columns run from -width / 2 to width / 2, which needs at least two of them.
                // Heights cycle through three steps, offset by one between the rows, so that
                // neighbours differ.
                bed.Add(Flower(row == 0 ? firstKind : secondKind, 0.27f + 0.05f * ((column + row) % 3), 1.15f)
                    .At((column / (columns - 1f) - 0.5f) * width, 0, (row - 0.5f) * depth + 0.05f * (column % 2)));
            }
        }

        return bed;
    }
}
