using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>
/// The player's castle. It starts as a keep behind a palisade, and each level adds something to its silhouette.
/// </summary>
public static class Castle
{
    private static readonly Color Wall = Color.Lerp(Palette.Stone, Palette.Plaster, 0.6f);
    private static readonly Color Roof = Palette.Blue;

    public static readonly StagedModel Keep = new("Castle", 1, 12, level =>
    [
        Base(level),
        House(level),
        Gate(level >= 6).At(0, 0, 2.55f),
        level < 3 ? Palisade() : FrontTowers(level),
        level < 5 ? [] : BackTowers(level),
        level < 7 ? [] : Wing(level).At(4.3f, 0, -0.1f).BothSides(),
        level < 8 ? [] : OuterWall().BothSides(),
    ]);

    private static Shape Base(int level)
    {
        var width = level switch { < 3 => 7f, < 7 => 8f, _ => 11f };

        return
        [
            Loft(0.6f, (width + 0.3f, 6, 0), (width, 5.7f, 0.35f), (width - 0.2f, 5.5f, 0.42f))
                .Paint(Color.Hex("#BFAE94"), Color.Hex(level < 7 ? "#CDBB98" : "#E2D2B2")),
            level < 7 ? Flagstones(2.4f, width / 2 - 0.2f).BothSides() : [],
        ];
    }

    /// <summary>Paving beside the keep, where the ground would look bare until the wings are built.</summary>
    private static Shape Flagstones(float from, float to)
    {
        const int rows = 7;
        const float length = 5.1f / rows;
        const float gap = 0.06f;
        var columns = (int)MathF.Round((to - from) / length);
        var width = (to - from) / columns;
        var stones = new Shape();
        for (var number = 0; number < rows * columns; number++)
        {
            var row = number / columns;
            var column = number % columns;
            stones.Add(Box(width - gap, 0.05f, length - gap, 0).Open(0, -1, 0)
                .At(from + (column + 0.5f) * width, 0.41f, (row + 0.5f) * length - 2.55f)
                .Paint(Color.Hex("#EBDCBC").Shade(0.92f + 0.14f * SeededRandom.At(row, column, 3, 5))));
        }

        return stones;
    }

    private static Shape House(int level)
    {
        var height = 2.9f + 0.1f * level;
        return
        [
            // The walls, with projecting battlements.
            Loft(0.25f, (5, 4.6f, 0.3f), (4.6f, 4.2f, height), (5, 4.6f, height + 0.35f), (5, 4.6f, height + 0.65f),
                (4.5f, 4.1f, height + 0.66f)).Paint(Wall.Shade(0.88f), Wall),
            Parts.Battlements(5, 4.6f, Wall).Up(height + 0.65f),
            Parts.Stones(4, height - 1, Wall, 5, 3, lean: 0.2f).At(0, 0.5f, 2.29f),
            Parts.Stones(3.4f, height - 1, Wall, 5, 4, lean: 0.2f).At(0, 0.5f, 2.49f).Turn(90).BothSides(),
            Parts.Window(0.42f).At(1.62f, height - 0.95f, 2.2f).BothSides(),
            // Only until the towers are built.
            level != 2 ? [] : Parts.Flag(Roof, 1.1f).At(2.2f, height + 0.9f, 2).BothSides(),
            Tower(level).Up(height + 0.5f),
        ];
    }

    /// <summary>The tower on the roof, which is the most striking part of the castle at every level.</summary>
    private static Shape Tower(int level)
    {
        const float width = 2.5f;
        var height = 1.4f + 0.14f * level + (level >= 9 ? 0.9f : 0);
        var roofHeight = 2.2f + 0.07f * level;
        return
        [
            // Walls with a timber frame.
            Loft(0.2f, (width, width, 0), (width * 0.94f, width * 0.94f, height))
                .Paint(Palette.Plaster.Shade(0.92f), Palette.Plaster),
            Parts.Beam(-1.1f, 0.1f, -1.1f, height).At(0, 0, width * 0.485f).BothSides(),
            Parts.Beam(-1.1f, height - 0.1f, 1.1f, height - 0.1f).At(0, 0, width * 0.485f),
            Parts.Window(0.6f, 0.7f).At(0, height - 1.05f, width * 0.48f),
            Parts.Window(0.6f, 0.7f).At(0, height - 1.05f, width * 0.48f).Turn(90).BothSides(),
            level < 11 ? [] : Parts.Banner(Roof, 0.5f, 1.7f).At(0.8f, height - 0.3f, width * 0.5f).BothSides(),
            // The roof with its golden edges.
            HipRoof(width, roofHeight, width, 0.3f, rows: 4).Up(height).Shingled(Roof),
            Hips(width, roofHeight).Up(height),
            level < 10
                ? []
                : Loft(0.08f, (3.2f, 3.2f, height - 0.13f), (3.2f, 3.2f, height + 0.06f)).Paint(Palette.Gold),
            level < 12
                ? Parts.Flag(level < 6 ? Roof : Palette.Gold, 1.3f).Up(height + roofHeight - 0.2f)
                : CrownShape().Up(height + roofHeight - 0.3f),
        ];
    }

    /// <summary>
    /// Gold along the front edges of the curved roof. When the hero is behind the castle, little else of it is visible.
    /// </summary>
    private static Shape Hips(float width, float height)
    {
        (float Out, float Up)[] rows = [(0.6f, 0), (0.465f, 0.195f), (0.305f, 0.445f), (0.165f, 0.695f), (0.06f, 0.95f)];

        // Thick enough not to disappear behind the shingles.
        return Tube(3, [.. rows.Select(row => (new Vector3(row.Out * width, row.Up * height, row.Out * width), 0.12f))])
            .BothSides().Paint(Palette.Gold);
    }

    /// <summary>The crown on top of the finished castle.</summary>
    public static Mesh Crown => field ??= CrownShape().ToMesh("Crown", Finish.Loose);

    private static Shape CrownShape() =>
    [
        // The ring, its points and the cap inside.
        Lathe(8, (0.5f, 0), (0.56f, 0.28f)).Open(0, 1, 0).Paint(Palette.Gold),
        Lathe(4, (0.16f, 0.2f), (0, 0.85f)).At(0, 0, 0.47f).Around(6).Paint(Palette.Gold, Palette.Glass),
        Icosphere(0.3f).Up(0.55f).Paint(Color.Hex("#B33FE0"), Color.Hex("#F0A8FF")),
    ];

    private static Shape Gate(bool isGolden) =>
    [
        // The gatehouse, and the doorway with its golden fittings.
        Box(2.3f, 2.3f, 0.9f, 0.1f).Taper(0.94f, 0.9f).Paint(Wall.Shade(0.85f), Wall.Shade(0.97f)),
        Extrude(Parts.Arch(0.82f, 1.95f), 0.12f).Open(0, 0, -1).At(0, 0, 0.44f).Paint(Palette.Rock),
        Card(Parts.Arch(0.66f, 1.75f)).At(0, 0, 0.53f).Paint(Palette.DarkWood, Palette.Wood),
        Panel(1.2f, 0.12f).At(0, 0.4f, 0.56f).Repeat(2, 0, 0.65f, 0).Paint(Palette.Gold),
        // The top of the gatehouse.
        Box(2.5f, 0.3f, 1.1f, 0.06f).Up(2.2f).Paint(isGolden ? Palette.Gold : Wall),
        Parts.Battlements(2.5f, 1.1f, Wall, 0.36f).Up(2.48f),
        Parts.Shield(Roof, 0.62f).At(0, 2.3f, 0.6f),
        // The threshold.
        Box(2.6f, 0.14f, 0.9f, 0.04f).At(0, 0, 0.85f).Paint(Palette.Stone),
    ];

    private static Shape Palisade()
    {
        var stake = Lathe(5, (0.19f, 0), (0.18f, 1.35f), (0, 1.8f)).Flat().Open(0, -1, 0)
            .Paint(Palette.DarkWood, Palette.PaleWood);
        return
        [
            stake.At(1.5f, 0, 2.75f).Repeat(5, 0.4f, 0, -0.05f).BothSides(),
            Box(2, 0.13f, 0.1f, 0).At(2.3f, 0.95f, 2.95f).Turn(0, 1, 0).BothSides().Paint(Palette.DarkWood),
        ];
    }

    private static Shape FrontTowers(int level) => new Shape
    {
        RoundTower(0.95f, 3.8f + 0.07f * level, 2.1f, level),
        level < 4 ? [] : Parts.Banner(Roof, 0.62f, 1.5f).At(0, 3.3f, 0.98f),
        Parts.Slit().At(0, 1.6f, 0.87f).Turn(40),
    }.At(2.9f, 0, 2).BothSides();

    private static Shape BackTowers(int level) => new Shape
    {
        RoundTower(0.85f, 5 + 0.07f * level, 2.2f, level),
        Parts.Slit().At(0, 3.9f, 0.77f),
    }.At(2.9f, 0, -1.9f).BothSides();

    private static Shape RoundTower(float radius, float height, float roofHeight, int level) =>
    [
        Parts.RoundTower(radius, height, Wall, 6),
        // Fits behind the merlons.
        Coverings.ConeRoof(radius * 1.03f, roofHeight, Roof, rows: 3).Up(height + 0.36f),
        level < 10
            ? []
            : Lathe(9, (radius * 1.21f, height + 0.07f), (radius * 1.21f, height + 0.2f))
                .Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Gold),
    ];

    /// <summary>A hall beside the keep, with its gable at the front.</summary>
    private static Shape Wing(int level) =>
    [
        Box(2, 2.1f, 3.4f, 0).Up(0.3f).Paint(Wall.Shade(0.88f), Wall),
        Gable(2, 1.3f, 3.4f).Up(2.4f).Paint(Wall),
        GableRoof(2, 1.3f, 3.4f, 0.25f, 0.16f, 2).Up(2.4f).Shingled(Roof),
        Parts.Window(0.5f, 0.7f).At(0, 1.2f, 1.7f),
        level < 11 ? [] : Parts.Flag(Palette.Gold, 1.2f).At(0, 3.7f, 1.5f),
    ];

    private static Shape OuterWall() => new Shape
    {
        // The wall and its merlons.
        Loft(0.05f, (3.2f, 0.5f, 0), (3.2f, 0.42f, 0.95f), (3.2f, 0.54f, 1.05f), (3.2f, 0.54f, 1.2f))
            .Paint(Wall.Shade(0.86f), Wall),
        Box(0.36f, 0.3f, 0.3f, 0).Open(0, -1, 0).At(-1.2f, 1.2f, 0).Repeat(4, 0.8f, 0, 0).Paint(Wall),
        // A pillar with a lamp at its end.
        Box(0.7f, 1.6f, 0.7f, 0).At(-1.7f, 0, 0).Paint(Wall.Shade(0.86f), Wall),
        Icosphere(0.3f).At(-1.7f, 1.8f, 0).Paint(Palette.Gold, Palette.Glass),
    }.At(3.7f, 0, 3.6f);
}
