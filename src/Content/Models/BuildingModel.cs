using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Creates building models, and adds the decoration of the highest levels.</summary>
internal static class BuildingModel
{
    private const float PavingHeight = 0.14f;

    /// <summary>A building with five levels. The last two only decorate its surroundings.</summary>
    /// <param name="distinctLevels">Number of levels for which the building itself looks different.</param>
    /// <param name="backOffset">
    /// Distance behind the middle of the plot, to leave space for a full pile of goods in front of the building.
    /// </param>
    public static StagedModel Of(string name, Func<int, Shape> build, int distinctLevels = 3, float backOffset = 0) =>
        new(name, 1, 5, level =>
    {
        var building = build(Math.Min(level, distinctLevels));
        if (level > 3)
            building.Add(Forecourt(building.Bounds, hasFlags: level > 4));
        return building.At(0, 0, -backOffset);
    });

    /// <summary>Paving with lamps around the building, later also with flowers and golden flags.</summary>
    private static Shape Forecourt(Bounds buildingBounds, bool hasFlags)
    {
        var width = buildingBounds.Size.X + 0.5f;
        var depth = buildingBounds.Size.Z + 0.5f;
        var middle = buildingBounds.Center;
        var right = width / 2 - 0.25f;
        var front = depth / 2 - 0.25f;
        return new Shape
        {
            Loft(0.4f, (width + 0.3f, depth + 0.3f, 0), (width + 0.1f, depth + 0.1f, 0.13f),
                (width - 0.35f, depth - 0.35f, PavingHeight))
                .Paint((_, normal) => normal.Y > 0.9f ? Color.Hex("#CDB894") : Palette.Gold),
            Flagstones(width - 0.5f, depth - 0.5f),
            Lamp().At(right, 0.1f, front).BothSides(),
            hasFlags ? Parts.Flag(Palette.Gold, 3).At(-right, 0.1f, -front) : [],
            hasFlags ? FlowerBed().At(right - 0.75f, 0.1f, front).BothSides() : [],
        }.At(middle.X, 0, middle.Z);
    }

    /// <summary>Rows of flagstones, each shifted against the previous one.</summary>
    private static Shape Flagstones(float width, float depth)
    {
        var columns = (int)(width / 0.75f);
        var rows = (int)(depth / 0.6f);
        var stones = new Shape();
        for (var row = 0; row < rows; row++)
        {
            // Only the edges are visible around the building.
            for (var column = 0; column < columns; column++)
            {
                if (row > 0 && row < rows - 2 && column > 0 && column < columns - 1)
                    continue;

                var shift = row % 2 == 0 ? 0.1f : -0.1f;
                stones.Add(Panel(width / columns - 0.07f, depth / rows - 0.07f).Turn(-90, 0, 0)
                    .At((column + 0.5f) * width / columns - width / 2 + shift, PavingHeight + 0.007f,
                        (row + 1) * depth / rows - depth / 2)
                    .Paint(Color.Hex(((row * 3 + column * 5) % 4) switch
                    {
                        0 => "#F1E1BF",
                        1 => "#E6D3AE",
                        2 => "#DCC8A4",
                        _ => "#F6E8CC"
                    })));
            }
        }

        return stones;
    }

    private static Shape Lamp() =>
    [
        Box(0.13f, 1.15f, 0.13f, 0).Open(0, -1, 0).Paint(Palette.DarkIron),
        Lathe(6, (0.1f, 1.12f), (0.2f, 1.34f), (0, 1.56f)).Paint(Palette.Gold, Palette.Glass),
    ];

    private static Shape FlowerBed() =>
    [
        Box(0.9f, 0.22f, 0.36f, 0).Open(0, -1, 0).Paint(Palette.Stone),
        Icosphere(0.15f).At(-0.28f, 0.27f, 0).Repeat(3, 0.28f, 0, 0).Jitter(0.03f)
            .Paint((point, _) => point.Y > 0.28f ? Palette.Blossom : Palette.Leaves),
    ];
}
