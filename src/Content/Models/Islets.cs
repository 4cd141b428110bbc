/*
 * Builds distant islands as single meshes, each made on first access and then kept in its
 * property. Pines, Hamlet and Keep start with Land and set cliffs, trees and buildings on it at
 * heights chosen by hand, while Rocks stands directly in the water. The private helpers return
 * shapes around their own origin, which the properties scale, turn and move before ToMesh joins
 * them. Because the heights are fixed numbers, a change to the profile in Land means checking the
 * objects placed on it.
 */
using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Islands on the horizon, which are only seen from a distance. The water line is at height 0.</summary>
public static class Islets
{
    /// <summary>Pines around a cliff, with a hut and a jetty on the beach.</summary>
    public static Mesh Pines => field ??= new Shape
    {
        Land(11, 1),
        Cliff(3.2f, 5).At(1.5f, 1.2f, -1.5f),
        Grove(9, 7.4f, 3),
        Pine(1.7f).At(1.6f, 3, -1.4f),
        Hut(Palette.Straw).At(-4.6f, 1.3f, 3.6f),
        // The jetty.
        Box(0.9f, 0.25f, 4.5f, 0).At(-5.6f, 0.5f, 8.6f).Paint(Palette.PaleWood),
    }.ToMesh("Pine islet", Finish.Loose);

    /// <summary>A fishing village. It is close enough that people on the north shore see more than water.</summary>
    public static Mesh Hamlet => field ??= new Shape
    {
        Land(11, 6).Scale(1.4f, 1, 0.8f),
        Land(6, 9).Scale(1.2f, 0.8f, 0.8f).At(-10, 0, 4.6f),
        Cliff(3, 2).At(1.6f, 1.4f, -3.6f),
        Home(Palette.Blue).Turn(24).At(-10.4f, 1.5f, 3.4f),
        Home(Palette.Straw).Turn(-10).At(-6, 1.6f, 1),
        Home(Palette.Crimson).Scale(1.2f).Turn(8).At(-1.4f, 1.9f, 2.4f),
        Home(Palette.Blue).Turn(-24).At(9.2f, 1.3f, 2),
        Home(Palette.Straw).Scale(0.85f).Turn(-6).At(5.4f, 1.6f, 4),
        // A round tower.
        Lathe(9, (1.35f, 0), (1.1f, 3.4f)).Paint(Palette.Stone, Palette.Plaster).At(2.8f, 2.4f, -1.6f),
        Coverings.ConeRoof(1.6f, 2.2f, Palette.Blue).At(2.8f, 5.7f, -1.6f),
        Parts.Window().Scale(1.3f).At(2.8f, 4, -0.35f),
        Oak(1.1f, 3).At(-13.4f, 1, 4.4f),
        Oak(1.3f, 4).At(-3.7f, 1.9f, -1.4f),
        Oak(0.9f, 5).At(7.4f, 1.3f, 5.2f),
        Pine(1.3f).At(-8.6f, 1.3f, -1.6f),
        Pine(1.6f).At(6.8f, 1.6f, -2.6f),
        Pine(1.2f).At(12.4f, 0.9f, 0.2f),
        Pine(0.9f).At(10.9f, 1.1f, -2.2f),
        Parts.Fence(3.4f, 4).At(1.6f, 1.4f, 6.4f),
        // The jetty and its posts.
        Box(1.2f, 0.2f, 5, 0).At(-2.6f, 0.75f, 10).Paint(Palette.Wood, Palette.PaleWood),
        Box(0.25f, 1.5f, 0.25f, 0).At(-3.2f, -0.4f, 9).Repeat(3, 0, 0, 1.6f).Paint(Palette.DarkWood),
        Box(0.25f, 1.5f, 0.25f, 0).At(-2, -0.4f, 9).Repeat(3, 0, 0, 1.6f).Paint(Palette.DarkWood),
    }.ToMesh("Hamlet", Finish.Loose);

    /// <summary>A castle of the raiders on its rock, above the tents of the crew.</summary>
    public static Mesh Keep => field ??= new Shape
    {
        Land(13, 2),
        Cliff(6.4f, 3).At(0, 0.8f, 0),
        Cliff(3, 4).At(-5.4f, 0.6f, -2.2f),
        // The keep with its merlons.
        Loft(0.4f, (5.8f, 4.8f, 3.5f), (5, 4, 7.6f), (5.8f, 4.8f, 8), (5.8f, 4.8f, 8.7f))
            .Paint(Palette.DarkViolet, Palette.Violet),
        Box(0.8f, 0.8f, 0.6f, 0).At(-2.4f, 8.6f, 2.1f).Repeat(4, 1.6f, 0, 0).Paint(Palette.Violet),
        // Two towers with pointed roofs.
        Lathe(8, (1.5f, 3), (1.2f, 9), (1.7f, 9.5f), (1.7f, 10)).At(3, 0, 1).BothSides()
            .Paint(Palette.DarkViolet, Palette.Violet),
        Lathe(8, (2.1f, 9.9f), (0, 13.8f)).At(3, 0, 1).BothSides().Paint(Palette.DarkCrimson, Palette.Crimson),
        // The roof, a banner and a lit window.
        HipRoof(4, 4.4f, 3.4f, 0.5f, 2).Up(8.5f).Paint(Palette.DarkCrimson, Palette.Crimson),
        Parts.Banner(Palette.Crimson, 1.3f, 3).At(0, 7.4f, 2.2f),
        Box(0.5f, 0.9f, 0.1f, 0).At(0, 4.6f, 2.45f).Paint(Palette.Glass),
        // Tents.
        Lathe(5, (1.3f, 0), (0, 1.9f)).At(-7.4f, 1.2f, 5.6f).Repeat(3, 3.1f, 0.1f, 1.1f)
            .Paint(Palette.DarkCrimson, Palette.Crimson),
        Grove(6, 10, 8),
    }.ToMesh("Keep islet", Finish.Loose);

    /// <summary>
    /// The rocks reach below height 0, so the water hides their undersides. The largest has a half
    /// height of 4 * 1.5 = 6 around a centre at 1.5, and thus spans about -4.5 to 7.5 before the
    /// jitter.
    /// </summary>
    public static Mesh Rocks => field ??= new Shape
    {
        Icosphere(4).Scale(0.8f, 1.5f, 0.8f).Jitter(0.7f, 2).Up(1.5f),
        Icosphere(2.6f).Scale(1, 1.2f, 1).Jitter(0.5f, 3).At(4.2f, 0.5f, 1.4f),
        Icosphere(1.6f).Jitter(0.3f, 4).At(-3.8f, 0, 2),
    }.Paint(Palette.Rock.Shade(0.8f), Palette.Stone).Mottle(0.06f).ToMesh("Rock islet", Finish.Loose);

    /// <summary>
    /// The jitter grows with the size, so small and large cliffs look equally rough. Faces that
    /// tilt less than about 41 degrees from level (normal.Y above 0.75) become grass. The others
    /// blend from dark to light rock: a face pointing down gets 0, a vertical one 0.5. The origin
    /// is the centre of the rock, so its lower half sinks into the land.
    /// </summary>
    private static Shape Cliff(float size, int seed) => Icosphere(size).Jitter(size * 0.14f, seed).Scale(1, 0.72f, 1).Flat()
        .Paint((_, normal) => normal.Y > 0.75f
            ? Palette.Grass
            : Color.Lerp(Palette.Rock.Shade(0.8f), Palette.Stone, 0.5f + normal.Y / 2));

    /// <summary>Pines in a ring.</summary>
    private static Shape Grove(int count, float radius, int seed)
    {
        var grove = new Shape();
        for (var tree = 0; tree < count; tree++)
        {
            // Each tree owns an equal slice of the circle and moves only within the first part of
            // it, which keeps neighbours apart. For random values from 0 to 1 and 9 trees, a slice
            // is 40 degrees and the shift at most 16, so at least 24 degrees remain between two
            // trees.
            var (sin, cos) = MathF.SinCos((tree + 0.4f * SeededRandom.At(tree, seed, 1, 2)) / count * MathF.Tau);
            // The third argument differs for angle, distance and size, so that the three do not
            // vary in step.
            var distance = radius * (0.72f + 0.25f * SeededRandom.At(tree, seed, 2, 2));
            // One height suits the whole ring although the ground slopes, because the lowest
            // branches of a pine begin 0.4 * size above its origin and the part below is empty.
            grove.Add(Pine(0.9f + 0.6f * SeededRandom.At(tree, seed, 3, 2)).At(sin * distance, 1.1f, cos * distance));
        }

        return grove;
    }

    /// <summary>
    /// The front pieces are laid out relative to the wall and moved together by 1.45, half the
    /// depth. Their small Z offsets put them in front of the wall, and the glass (0.07) in front of
    /// its dark frame (0.05); at equal depth they would compete for the same pixels. The gable and
    /// the roof must start at the wall height, 1.75.
    /// </summary>
    private static Shape Home(Color roofColor) =>
    [
        Box(3.2f, 1.75f, 2.9f, 0).Open(0, -1, 0).Paint(Palette.Plaster.Shade(0.93f), Palette.Plaster),
        Gable(3.2f, 1.9f, 2.9f).Up(1.75f).Paint(Palette.Plaster),
        GableRoof(3.2f, 1.9f, 2.9f, 0.35f, 0.2f, 2).Up(1.75f).Paint(roofColor.Shade(0.85f), roofColor),
        // The front: a timber frame, the door and a window.
        new Shape
        {
            Parts.Beam(-1.5f, 0, -1.5f, 1.75f).BothSides(),
            Parts.Beam(-1.6f, 1.75f, 1.6f, 1.75f, 0.18f),
            Parts.Beam(0, 1.84f, 0, 3.3f),
            Card(Parts.Arch(0.43f, 1.3f)).At(-0.64f, 0, 0.05f).Paint(Palette.DarkWood, Palette.Wood),
            Panel(0.8f, 0.9f).At(0.8f, 0.6f, 0.05f).Paint(Palette.DarkWood),
            Panel(0.55f, 0.65f).At(0.8f, 0.72f, 0.07f).Paint(Palette.Glass),
        }.At(0, 0, 1.45f),
        // The chimney.
        Box(0.5f, 3.2f, 0.5f, 0).Open(0, -1, 0).At(1, 0.3f, -0.6f).Paint(Palette.Rock),
    ];

    /// <summary>
    /// A smaller house for the beach. The door is a thin box centred at 0.92, so it stands out 0.07
    /// from the wall at 0.9.
    /// </summary>
    private static Shape Hut(Color roofColor) =>
    [
        Box(2.2f, 1.3f, 1.8f, 0).Paint(Palette.Plaster),
        GableRoof(2.2f, 1.4f, 1.8f, 0.3f, 0.2f, 2).Up(1.3f).Paint(roofColor.Shade(0.85f), roofColor),
        Box(0.5f, 0.8f, 0.1f, 0).At(0, 0, 0.92f).Paint(Palette.DarkWood),
    ];

    /// <summary>
    /// Only the widths follow the radius; the heights are the same for each island, with a summit
    /// near 2.4. The sand starts at -1, below the water line, and the grass starts at 0.3, under
    /// the upper edge of the sand at 0.5, so that no gap opens when both are jittered with
    /// different seeds.
    /// </summary>
    private static Shape Land(float radius, int seed) =>
    [
        // The beach and the grass.
        Lathe(12, (radius * 1.1f, -1), (radius, 0.25f), (radius * 0.9f, 0.5f)).Jitter(0.8f, seed).Paint(Palette.Sand),
        Lathe(12, (radius * 0.88f, 0.3f), (radius * 0.84f, 1), (radius * 0.4f, 2), (0, 2.4f)).Jitter(0.7f, seed + 1)
            .Paint(Palette.DarkGrass, Palette.Grass),
    ];

    /// <summary>
    /// The trunk ends at 1.5, inside the crown, whose main ball reaches down to 1.1. The seed
    /// changes just the crown, and scaling comes last so that the roughness grows with the tree.
    /// </summary>
    private static Shape Oak(float size, int seed) => new Shape
    {
        Lathe(6, (0.3f, 0), (0.22f, 1.5f)).Paint(Palette.DarkWood),
        new Shape { Icosphere(1.1f).Up(2.2f), Icosphere(0.85f).At(0.8f, 1.9f, 0.4f), Icosphere(0.8f).At(-0.7f, 2.5f, 0.5f) }
            .Jitter(0.12f, seed).Paint(Palette.Leaves.Shade(0.8f), Palette.Leaves),
    }.Scale(size);

    /// <summary>
    /// Two overlapping cones without a trunk, 3.7 * size high. The upper one starts at 1.6, inside
    /// the lower one, which ends at 2.5. There is no seed, so pines differ only in size.
    /// </summary>
    private static Shape Pine(float size) => new Shape
    {
        Lathe(6, (1.1f, 0.4f), (0.5f, 1.5f), (0, 2.5f)),
        Lathe(6, (0.85f, 1.6f), (0, 3.7f)),
    }.Scale(size).Paint(Palette.Pine.Shade(0.85f), Color.Hex("#62C07A"));
}
