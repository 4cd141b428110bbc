using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>What stands on a plot before its building is finished.</summary>
public static class Groundwork
{
    /// <summary>A plot that can't be used yet, marked with pegs and string. It shouldn't attract attention.</summary>
    public static Mesh Plot => field ??= PlotShape().ToMesh("Plot", Finish.Standing with { Darkening = 0.2f });

    /// <summary>
    /// Shown on a plot that can be built on: raked earth, the first stones of the walls, a flag, and a block for the
    /// model of the future building.
    /// </summary>
    public static Mesh OpenPlot => field ??= OpenPlotShape().ToMesh("Beginning");

    /// <summary>Shown instead of a building while it is being built.</summary>
    public static Mesh Scaffold => field ??= new Shape
    {
        // The foundation and the beginning of the walls.
        Box(3.2f, 0.25f, 2.8f, 0.05f).Paint(Palette.Rock, Palette.Stone),
        Box(3, 0.7f, 0.24f, 0.03f).At(0, 0.2f, -1.2f).Paint(Palette.Stone),
        Box(0.24f, 0.5f, 2.3f, 0.03f).At(1.35f, 0.2f, 0).BothSides().Paint(Palette.Stone),
        // Four poles, two platforms and a diagonal brace.
        Box(0.16f, 3, 0.16f, 0).At(1.65f, 0, 1.4f).BothSides().Paint(Palette.DarkWood),
        Box(0.16f, 3, 0.16f, 0).At(1.65f, 0, -1.4f).BothSides().Paint(Palette.DarkWood),
        Box(3.6f, 0.1f, 0.7f, 0.02f).At(0, 1.5f, 1.4f).Paint(Palette.PaleWood),
        Box(3.6f, 0.1f, 0.7f, 0.02f).At(0, 2.4f, -1.4f).Paint(Palette.PaleWood),
        Box(0.1f, 2.1f, 0.1f, 0).Turn(0, 0, 52).At(0.85f, 0.25f, 1.5f).Paint(Palette.Wood),
        // A ladder.
        Box(0.07f, 1.9f, 0.07f, 0).Turn(-22, 0, 0).At(-0.9f, 0, 2.05f).Repeat(2, 0.42f, 0, 0).Paint(Palette.PaleWood),
        Box(0.45f, 0.06f, 0.06f, 0).At(-0.69f, 0.35f, 1.9f).Repeat(4, 0, 0.35f, -0.14f).Paint(Palette.Wood),
        Parts.Crate(0.5f).At(0.9f, 1.6f, 1.4f),
        Parts.LogPile(0.12f, 1).Turn(90).At(0.3f, 0.22f, 0.2f),
    }.ToMesh("Scaffold");

    private static Shape PlotShape()
    {
        const float halfWidth = 1.85f;
        const float halfDepth = 1.55f;
        const float height = 0.42f;
        var plot = new Shape
        {
            Lathe(5, (0.07f, 0), (0.055f, height), (0, height + 0.06f)).At(halfWidth, 0, halfDepth).BothSides()
                .Paint(Palette.Wood, Palette.PaleWood),
            Lathe(5, (0.07f, 0), (0.055f, height), (0, height + 0.06f)).At(halfWidth, 0, -halfDepth).BothSides()
                .Paint(Palette.Wood, Palette.PaleWood),
        };

        foreach (var z in (ReadOnlySpan<float>)[halfDepth, -halfDepth])
            plot.Add(Cord(new(-halfWidth, height - 0.06f, z), new(halfWidth, height - 0.06f, z)));
        foreach (var x in (ReadOnlySpan<float>)[halfWidth, -halfWidth])
            plot.Add(Cord(new(x, height - 0.06f, -halfDepth), new(x, height - 0.06f, halfDepth)));
        return plot;
    }

    /// <summary>A string that sags a little.</summary>
    private static Shape Cord(Vector3 from, Vector3 to) =>
        Tube(3, (from, 0.022f), ((from + to) / 2 - new Vector3(0, 0.07f, 0), 0.022f), (to, 0.022f)).Paint(Palette.Cloth);

    private static Shape OpenPlotShape()
    {
        var ground = new Shape
        {
            // The earth.
            Loft(0.3f, (3.4f, 2.8f, 0), (3.2f, 2.6f, 0.07f)).Paint(Color.Hex("#C79E68"), Color.Hex("#E2BC86")),
            // The block for the model.
            Loft(0.05f, (1.3f, 1.1f, 0.05f), (1.2f, 1, 0.34f), (1.35f, 1.15f, 0.36f), (1.35f, 1.15f, 0.48f))
                .Paint((_, normal) => normal.Y > 0.8f ? Palette.PaleWood : Palette.Wood),
            // The flag on its pole.
            Lathe(5, (0.08f, 0), (0.06f, 2), (0, 2.1f)).At(-1.85f, 0, -1.55f).Paint(Palette.DarkWood, Palette.PaleWood),
            Extrude([new(0, 0), new(0.85f, 0.27f), new(0, 0.54f)], 0.04f).At(-1.8f, 1.4f, -1.55f).Paint(Palette.Blue),
        };

        // The first row of stones of the walls, which is still incomplete.
        // Seven stones at the back, and the others at the right side.
        for (var stone = 0; stone < 12; stone++)
        {
            var (x, z, turn) = stone < 7
                ? (-1.35f + stone * 0.45f, -1.12f, 0)
                : (1.42f, -0.85f + (stone - 7) * 0.47f, 90);
            ground.Add(Stone(stone, 0.42f).Turn(turn + 6 * (SeededRandom.At(stone, 1, 1, 2) - 0.5f)).At(x, 0.05f, z));
        }

        return ground;
    }

    /// <summary>A stone in the first row of a wall.</summary>
    private static Shape Stone(int number, float length) => Box(length, 0.2f, 0.27f, 0.03f)
        .Paint(Color.Hex((number % 3) switch { 0 => "#EFE0C0", 1 => "#DCC9A6", _ => "#F7EBD0" }));
}
