using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Plants and stones that cover the ground by the thousand, so each consists of few triangles.</summary>
internal static class Undergrowth
{
    /// <summary>Each blade is a single triangle that faces south, where the camera always is.</summary>
    public static Shape Blades(float height, int count)
    {
        var tuft = new Shape();
        for (var blade = 0; blade < count; blade++)
        {
            // Blades next to each other differ in height.
            var bladeHeight = height * (0.72f + 0.28f * (blade * 3 % 4) / 3f);

            // From -1 on the left to 1 on the right.
            var across = count == 1 ? 0 : blade / (count - 1f) * 2 - 1;
            var x = 0.1f * across;
            var z = 0.07f * ((blade * 5 % 3) - 1);
            tuft.Add(Blade(x, z, 0.055f, x + 0.5f * height * across, bladeHeight, z - 0.1f * height));
        }

        return tuft.Paint(Color.Hex("#5DAA48"), Color.Hex("#C6EA72"));
    }

    /// <summary>Single flowers with some grass between them.</summary>
    public static Shape[] Flowers(int kind, int count)
    {
        var bed = new List<Shape>();
        for (var flower = 0; flower < count - 1; flower++)
        {
            var (sin, cos) = MathF.SinCos(flower * Spiral.GoldenAngle);
            bed.Add(Blossom(kind, 0.22f + 0.05f * (flower % 3), 0.95f)
                .At(sin * 0.27f * MathF.Sqrt(flower), 0, cos * 0.27f * MathF.Sqrt(flower)));
        }

        return [.. bed.Append(Blades(0.3f, 4).At(0.4f, 0, 0.2f)).Append(Blades(0.3f, 4).At(-0.3f, 0, -0.35f))
            .Select(static plant => plant.Turn(-25))];
    }

    public static Shape Fern()
    {
        var fern = new Shape();
        for (var number = 0; number < 6; number++)
        {
            var frond = new Shape();
            frond.AddPoint(new(0, 0.02f, 0));
            frond.AddPoint(new(-0.11f, 0.26f, 0.26f));
            frond.AddPoint(new(0.11f, 0.26f, 0.26f));
            frond.AddPoint(new(0, 0.2f, 0.66f));
            frond.AddTriangle(0, 1, 2);
            frond.AddTriangle(1, 3, 2);
            fern.Add(frond.Paint((point, _) => Color.Lerp(Color.Hex("#3B8A45"), Color.Hex("#9ADA5C"), point.Z / 0.66f))
                .Turn(number * 60 + number % 2 * 14));
        }

        return fern;
    }

    public static Shape Petals()
    {
        var petals = new Shape();
        for (var petal = 0; petal < 5; petal++)
        {
            var (sin, cos) = MathF.SinCos(petal * Spiral.GoldenAngle);
            petals.Add(Card([new(-0.1f, 0), new(0, -0.06f), new(0.1f, 0), new(0, 0.06f)]).Turn(-90, 0, 0).Up(0.035f)
                .Turn(petal * 40).At(sin * 0.3f * MathF.Sqrt(petal), 0, cos * 0.3f * MathF.Sqrt(petal))
                .Paint(petal % 2 == 0 ? Color.Hex("#FFB9D0") : Color.Hex("#FFE3EC")));
        }

        return petals;
    }

    /// <summary>
    /// Short strokes that lie flat in the grass, even where people walk. They differ little from it, since single
    /// bright dots would look like scraps of paper.
    /// </summary>
    public static Shape Strokes(Color color)
    {
        var strokes = new Shape();
        for (var stroke = 0; stroke < 4; stroke++)
        {
            var offset = (stroke - 1.5f) * 0.13f;
            Vector2[] outline =
            [
                new(offset * 0.6f - 0.035f, 0), new(offset * 1.7f, 0.5f - 0.1f * (stroke % 2)),
                new(offset * 0.6f + 0.035f, 0),
            ];
            strokes.Add(Card(outline).Turn(-90, 0, 0).Up(0.025f).Paint(color));
        }

        return strokes;
    }

    /// <summary>Blades that hang over the edge of a path, which is on their +Z side.</summary>
    public static Shape Fringe()
    {
        var fringe = new Shape();
        ReadOnlySpan<(float X, float Lean, float Length)> blades =
            [(-0.24f, -0.1f, 0.3f), (-0.08f, -0.06f, 0.44f), (0.1f, 0.08f, 0.34f), (0.25f, 0.14f, 0.4f)];
        foreach (var (x, lean, length) in blades)
            fringe.Add(Card([new(x - 0.1f, 0.06f), new(x + lean, -length), new(x + 0.1f, 0.06f)]));

        return fringe.Turn(-90, 0, 0).Up(0.03f);
    }

    /// <summary>
    /// A patch of daisies so low that people can walk on it. It decorates the lawns where they work and queue. With
    /// their yellow centres and in groups, the flowers don't look like scraps of paper.
    /// </summary>
    public static Shape Daisies() => Drift(Color.Hex("#FFF9EC"), Palette.Gold);

    public static Shape Buttercups() => Drift(Color.Hex("#FFE05A"), Color.Hex("#F2A93B"));

    public static Shape Clover() => Drift(Color.Hex("#F3A6CF"), Color.Hex("#FFE3EC"));

    public static Shape Slab(float size, int seed) => Lathe(6, (size, 0.02f), (0, 0.055f)).Open(0, -1, 0).Smooth(180)
        .Scale(1.15f, 1, 0.85f).Jitter(0.05f * size, seed)
        .Paint(Color.Hex("#D9C09A"), Color.Hex("#F1DDB8"));

    /// <summary>Four blades with light tips.</summary>
    public static Shape Tuft()
    {
        var tuft = new Shape();
        for (var blade = 0; blade < 4; blade++)
        {
            var height = 0.3f + 0.06f * (blade % 3);
            var lean = 24 + 9 * (blade % 2);
            tuft.Add(Lathe(3, (0.06f, 0), (0, height)).Open(0, -1, 0).Turn(lean, 0, 0).Turn(blade * 90 + 20));
        }

        return tuft.Paint(Palette.DarkGrass.Shade(0.92f), Color.Hex("#B4E372"));
    }

    public static Shape Flower(Color petals, Color centre) =>
    [
        Lathe(3, (0.03f, 0), (0, 0.24f)).Open(0, -1, 0).Paint(Palette.DarkGrass),
        Lathe(5, (0.14f, 0.2f), (0, 0.25f)).Open(0, -1, 0).Paint(petals),
        Lathe(3, (0.055f, 0.235f), (0, 0.3f)).Open(0, -1, 0).Paint(centre),
    ];

    public static Shape Pebbles() =>
    [
        Lathe(5, (0.16f, 0), (0.1f, 0.1f), (0, 0.12f)).Open(0, -1, 0).Jitter(0.03f, 4).Flat()
            .Paint(Palette.Rock, Palette.Stone),
        Lathe(4, (0.09f, 0), (0, 0.08f)).Open(0, -1, 0).At(0.2f, 0, 0.06f).Flat().Paint(Palette.Rock, Palette.Stone),
    ];

    private static Shape Drift(Color petals, Color centre)
    {
        var drift = new Shape();
        for (var flower = 0; flower < 7; flower++)
        {
            var (sin, cos) = MathF.SinCos(flower * Spiral.GoldenAngle);
            var size = 0.07f + 0.012f * (flower % 3);
            drift.Add(new Shape
            {
                Disc(5, size).Paint(petals),
                Disc(3, size * 0.55f).Up(0.012f).Paint(centre),
            }.Up(0.06f).At(sin * 0.3f * MathF.Sqrt(flower), 0, cos * 0.3f * MathF.Sqrt(flower)));
        }

        return drift;
    }

    /// <summary>A flower like <see cref="Blossoms.Flower"/>, but only with the parts that are visible from the south.</summary>
    private static Shape Blossom(int kind, float height, float size)
    {
        var (petals, centre) = Blossoms.Colors(kind);
        var up = height + 0.02f;
        return
        [
            // Stem, petals and centre.
            Blade(0, 0, 0.03f, 0, height, 0).Paint(Color.Hex("#5FA548")),
            Disc(5, 0.14f * size).Up(up - 0.03f).Paint(petals.Shade(0.97f)),
            Blade(0, -0.05f, 0.05f * size, 0, 0.055f, 0.045f).Up(up - 0.01f).Paint(centre),
        ];
    }

    private static Shape Disc(int corners, float radius) => Card([.. Enumerable.Range(0, corners)
        .Select(corner => MathF.SinCos(corner * MathF.Tau / corners))
        .Select(direction => new Vector2(direction.Sin, direction.Cos) * radius)])
        .Turn(-90, 0, 0);

    private static Shape Blade(float x, float z, float width, float tipX, float height, float tipZ)
    {
        var blade = new Shape();
        blade.AddPoint(new(x - width, 0, z));
        blade.AddPoint(new(tipX, height, tipZ));
        blade.AddPoint(new(x + width, 0, z));
        blade.AddTriangle(0, 1, 2);
        return blade;
    }
}
