using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Flowers for beds and hedges.</summary>
internal static class Blossoms
{
    /// <summary>The colours of each kind of flower.</summary>
    private static readonly (Color Petals, Color Centre)[] Kinds =
    [
        (Color.Hex("#FF8DB4"), Palette.Gold), (Color.Hex("#FFFFFF"), Palette.Gold),
        (Color.Hex("#FFD032"), Color.Hex("#E8822C")),
        (Color.Hex("#7C8CF0"), Color.Hex("#FFF3C0")), (Color.Hex("#F2564A"), Color.Hex("#FFE08A")),
        (Color.Hex("#C08BF0"), Color.Hex("#FFF3C0")),
    ];

    public static (Color Petals, Color Centre) Colors(int kind) => Kinds[kind % Kinds.Length];

    public static Shape Flower(int kind, float height, float size = 1)
    {
        var (petals, centre) = Kinds[kind % Kinds.Length];
        return
        [
            Lathe(3, (0.035f, 0), (0, height)).Open(0, -1, 0).Paint(Color.Hex("#5FA548")),
            Lathe(5, (0.14f * size, height - 0.05f), (0, height + 0.02f)).Open(0, -1, 0)
                .Paint(petals.Shade(0.94f), petals),
            Lathe(3, (0.055f * size, height), (0, height + 0.07f)).Open(0, -1, 0).Paint(centre),
        ];
    }

    /// <summary>A round bed of flowers, with a ring for each kind.</summary>
    public static Shape Flowers(int count, float radius, int inner, int middle, int outer)
    {
        var bed = new Shape();
        for (var i = 0; i < count; i++)
        {
            var distance = MathF.Sqrt((i + 0.5f) / count);
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var kind = distance switch
            {
                < 0.45f => inner,
                < 0.76f => middle,
                _ => outer,
            };
            bed.Add(Flower(kind, 0.34f - 0.12f * distance + 0.03f * (i % 3), 1.1f)
                .At(sin * distance * radius, 0, cos * distance * radius));
        }

        return bed;
    }

    public static Shape Rows(int columns, float width, float depth, int first, int second)
    {
        var bed = new Shape();
        for (var i = 0; i < columns; i++)
        {
            for (var row = 0; row < 2; row++)
            {
                bed.Add(Flower(row == 0 ? first : second, 0.27f + 0.05f * ((i + row) % 3), 1.15f)
                    .At((i / (columns - 1f) - 0.5f) * width, 0, (row - 0.5f) * depth + 0.05f * (i % 2)));
            }
        }

        return bed;
    }
}
