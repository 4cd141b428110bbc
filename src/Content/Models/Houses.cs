/*
 * Builds the village house for each level from simple solids and shared building parts. The switch
 * in House picks a list of pieces; Cottage makes the roofed storey that every level contains, and
 * Annex, FlowerBox and Roses add detail around it. The helpers build around their own origin and
 * the caller moves the result into place, so a change to a wall size also needs the matching
 * offsets in House changed.
 */
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>The homes of the villagers, from a thatched cottage to a house with two floors.</summary>
public static class Houses
{
    /// <summary>
    /// Any level other than 1 or 2 gets the largest house. There the cottage is the upper storey:
    /// it is raised 1.7 onto a ground floor 1.75 high, so the two overlap by 0.05 and no gap shows.
    /// </summary>
    public static readonly StagedModel House = BuildingModel.Of("House", level => level switch
    {
        1 =>
        [
            Cottage(2.9f, 1.55f, 2.5f, 1.65f, Palette.Straw),
            Parts.Chimney(2.5f).At(0.85f, 0.3f, -0.5f),
            Parts.Barrel().At(1.75f, 0, 1),
        ],
        2 =>
        [
            Cottage(3.2f, 1.75f, 2.9f, 1.9f, Palette.Blue),
            Parts.Chimney(3.1f).At(1, 0.3f, -0.6f),
            Annex().At(-2.15f, 0, -0.35f),
            Parts.Barrel().At(1.95f, 0, 1.1f),
            FlowerBox().At(0.95f, 0.62f, 1.5f),
        ],
        _ =>
        [
            Box(3.3f, 1.75f, 2.9f, 0.08f).Paint(Palette.Rock, Palette.Stone),
            Parts.Stones(3, 1.3f, Palette.Stone, 6, 8).At(0, 0.2f, 1.45f),
            Parts.Door().At(-0.7f, 0, 1.45f),
            Parts.Window().At(0.9f, 0.75f, 1.45f),
            // The right side, towards +X.
            new Shape { Parts.Window().At(-0.7f, 0.75f, 0), Roses().At(0.6f, 0, 0) }.At(0, 0, 1.65f).Turn(90),
            Cottage(3.6f, 1.4f, 3.2f, 1.75f, Palette.Blue, hasDoor: false).Up(1.7f),
            Parts.Chimney(4.2f).At(1.1f, 0.3f, -0.7f),
            Annex().At(-2.3f, 0, -0.35f),
            FlowerBox().At(0.9f, 0.6f, 1.5f),
            // The golden tip of the gable.
            Lathe(4, (0.08f, 0), (0.16f, 0.18f), (0, 0.6f)).At(0, 5, 1.75f).Paint(Palette.Gold),
        ],
    });

    private static Shape Cottage(float width, float wallHeight, float depth, float roofHeight, Color roofColor,
        bool hasDoor = true)
    {
        // Half the width, not the depth: the side window is first placed this far along Z, and the
        // turn by 90 degrees then swings it out to the side wall.
        var half = width / 2;
        var front = depth / 2;
        return
        [
            Parts.Hall(width, wallHeight, depth, roofHeight, Palette.Plaster, roofColor),
            hasDoor ? Parts.Door().At(-width * 0.2f, 0, front) : Parts.Window().At(-width * 0.2f, 0.5f, front),
            Parts.Window(hasDoor ? 0.5f : 0.55f).At(width * 0.27f, wallHeight * 0.42f, front),
            // A lit window in the gable.
            Parts.Slab(0.42f, 0.42f, 0.08f).Up(-0.21f).Turn(0, 0, 45).At(0, wallHeight + roofHeight * 0.2f + 0.3f, front)
                .Paint(Palette.Glass),
            new Shape { Parts.Window().At(0, wallHeight * 0.4f, half) }.Turn(90).BothSides(),
        ];
    }

    private static Shape Annex() =>
    [
        // Walls, a sloping roof and two beams.
        Box(1.3f, 1.2f, 1.9f, 0.06f).Paint(Palette.Wood.Shade(0.85f), Palette.Wood),
        Box(1.65f, 0.2f, 2.3f, 0.05f).Turn(0, 0, 24).At(0.04f, 1.32f, 0).Paint(Palette.DarkBlue, Palette.Blue),
        Parts.Beam(-0.3f, 0.1f, -0.3f, 1.1f).At(0, 0, 0.95f).Repeat(2, 0.6f, 0, 0),
    ];

    /// <summary>
    /// The plants stand at x -0.3, 0 and 0.3. Their centres are at height 0.26, so the limit of
    /// 0.27 colours roughly the upper half of each as blossom.
    /// </summary>
    internal static Shape FlowerBox() =>
    [
        // The box, and three plants that blossom at the top.
        Box(0.9f, 0.2f, 0.26f, 0.03f).Paint(Palette.DarkWood),
        Icosphere(0.14f).At(-0.3f, 0.26f, 0).Repeat(3, 0.3f, 0, 0).Jitter(0.04f)
            .Paint((point, _) => point.Y > 0.27f ? Palette.Blossom : Palette.Leaves),
    ];

    /// <summary>Climbing roses on a wall.</summary>
    private static Shape Roses()
    {
        var leaves =
            new Shape { Icosphere(0.5f).Up(0.35f), Icosphere(0.42f).At(-0.14f, 0.95f, 0), Icosphere(0.32f).At(0.12f, 1.5f, 0) };
        var roses = leaves.Scale(1, 1, 0.4f).Paint(Palette.Leaves.Shade(0.8f), Palette.Leaves);
        ReadOnlySpan<(float X, float Y)> blossoms =
            [(-0.26f, 0.4f), (0.24f, 0.62f), (-0.3f, 1.08f), (0.08f, 1.22f), (0.2f, 1.66f)];
        // The blossoms are painted one by one and added after the leaves got their colour, since
        // painting the whole shape later would cover them. The turn points each cone away from the
        // wall.
        foreach (var (x, y) in blossoms)
            roses.Add(Lathe(5, (0.12f, 0), (0, 0.1f)).Open(0, -1, 0).Turn(90, 0, 0).At(x, y, 0.15f).Paint(Palette.Blossom));

        return roses;
    }
}
