using static Engine.Modelling.Shapes;

namespace Content.Models.Wilds;

/// <summary>
/// Objects that float on the sea or on lava and carry one person. All of them are as high as <see cref="Ice.Top"/>.
/// </summary>
public static class Steppings
{
    private const float Top = Ice.Top;

    /// <summary>A round leaf with a raised edge. Some have a blossom next to them.</summary>
    public static Shape LilyPad(int number)
    {
        var size = 1 + 0.22f * SeededRandom.At(number, 0, 0, 3);
        var edge = Color.Hex("#D8568E");
        var pad = new Shape
        {
            Lathe(11, (size * 0.86f, -0.02f), (size, Top + 0.1f), (size * 0.93f, Top + 0.02f), (0, Top)).Flat()
                .Paint((point, normal) => normal.Y < 0.5f
                    ? edge
                    : Color.Lerp(Color.Hex("#6FD08A"), Color.Hex("#2F9A74"), new Vector2(point.X, point.Z).Length() / size)),
        };
        if (number % 3 == 1)
            pad.Add(Lotus().Turn(number * 70).At(number % 2 == 0 ? 1.3f : -1.3f, 0.05f, 0.5f));
        return pad;
    }

    /// <summary>
    /// The flat cap of a mushroom that grows below the water. Every other one is a little higher, since they may
    /// overlap.
    /// </summary>
    public static Shape FlatCap(int number, float size)
    {
        size *= 1 + 0.1f * SeededRandom.At(number, 0, 0, 4);
        var top = Top + 0.07f * (number % 2);
        var isPink = number % 2 == 0;
        var surface = Color.Hex(isPink ? "#F79AC4" : "#9CE6D8");
        var edge = isPink ? Fungi.DarkMagenta : Fungi.DarkTeal;
        return
        [
            Lathe(size > 2 ? 24 : 12, (size * 0.5f, -0.5f), (size * 0.97f, -0.06f), (size, top - 0.12f), (size * 0.95f, top))
                .Smooth(30).Paint((_, normal) => normal.Y > 0.9f ? surface : edge),
            // Spots: one in the middle, and the others around it.
            .. Enumerable.Range(0, 6).Select(spot => Lathe(9, (size * 0.13f, 0), (size * (0.1f + 0.02f * (spot % 3)), 0.03f))
                .Open(0, -1, 0).At(0, top, size * (spot == 0 ? 0 : 0.58f)).Turn(spot * 72 + number * 30).Paint(Fungi.Flesh)),
        ];
    }

    /// <summary>A stone that is still wet from the tide.</summary>
    public static Shape WetStone(int number)
    {
        var size = 0.98f + 0.25f * SeededRandom.At(number, 0, 0, 5);
        var surface = Color.Hex(number % 3 == 0 ? "#B4D6B4" : "#D8D4EA");
        var side = Color.Hex("#6A6C9C");
        return Lathe(7, (size * 1.1f, -0.4f), (size, Top - 0.07f), (size * 0.86f, Top), (0, Top)).Flat()
            .Jitter(0.06f, number).Turn(number * 53).Paint((_, normal) => normal.Y > 0.7f ? surface : side);
    }

    /// <summary>Planks on barrels.</summary>
    public static Shape Raft(int number)
    {
        var wood = Color.Hex("#A86E58").Shade(0.88f + 0.24f * SeededRandom.At(number, 0, 0, 7));
        return
        [
            Box(1.95f, 0.12f, 0.42f, 0.02f).At(0, Top - 0.12f, -0.69f).Repeat(4, 0, 0, 0.46f).Paint(wood, wood.Shade(1.15f)),
            Cylinder(0.26f, 1.5f, 8).Turn(90, 0, 0).At(-0.7f, Top - 0.36f, -0.75f).Repeat(2, 1.4f, 0, 0).Paint(wood.Shade(0.6f)),
        ];
    }

    /// <summary>Cooled lava, which still glows at the edges.</summary>
    public static Shape Crust(int number)
    {
        var size = 0.78f + 0.2f * SeededRandom.At(number, 0, 0, 9);
        return Lathe(6, (size * 1.12f, -0.2f), (size * 1.04f, Top - 0.1f), (size * 0.9f, Top), (0, Top)).Flat()
            .Jitter(0.05f, number).Turn(number * 41)
                .Paint(static (_, normal) => Color.Hex(normal.Y > 0.7f ? "#5E5264" : "#FF8A3C"));
    }

    /// <summary>A paper lantern that floats on the water.</summary>
    public static Shape PaperLamp(int number) =>
    [
        Lathe(6, (0.17f, 0.06f), (0.27f, 0.3f), (0.15f, 0.56f), (0, 0.6f))
            .Paint(Color.Hex(number % 3 == 0 ? "#FF7A5C" : "#FF9C3C"), Color.Hex("#FFF0A8")),
        Lathe(6, (0.36f, 0), (0.3f, 0.07f), (0, 0.08f)).Paint(Color.Hex("#7A4B5C")),
    ];

    private static Shape Lotus()
    {
        var lotus = new Shape { Lathe(6, (0.12f, 0.05f), (0.1f, 0.26f), (0, 0.3f)).Paint(Palette.Gold) };

        // Six flat petals, and six steeper ones between them.
        for (var petal = 0; petal < 12; petal++)
        {
            var (lean, turn) = petal < 6 ? (62, petal * 60) : (34, petal * 60 + 30);
            lotus.Add(Lathe(4, (0.03f, 0), (0.15f, 0.26f), (0, 0.6f)).Turn(lean, turn, 0)
                .Paint(Color.Hex("#FF7AB4"), Color.Hex("#FFF2F8")));
        }

        return lotus;
    }
}
