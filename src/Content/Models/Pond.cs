/*
 * Models a pond as a single mesh, built on first use and then shared by all callers. PondShape
 * collects water, stones, plants and ducks in one shape, in units larger than the final ones, and
 * Water shrinks the result before making the mesh. Sizes and positions inside PondShape therefore
 * have to match each other, not the world. The water surface at Y = 0.1 is the reference for
 * everything that floats.
 */
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Still water in a ring of stones, with lilies, reeds and ducks.</summary>
public static class Pond
{
    public static Mesh Water => field ??= PondShape().Scale(0.74f)
        .ToMesh("Pond", Finish.Standing);

    private static Shape PondShape()
    {
        // Dividing X by 1.25 undoes the scaling of the lathe, so the colour follows the oval
        // shore: the factor is 0 in the middle and 1 at the rim, where X is 2.375.
        var pond = new Shape
        {
            // The water, which is darker in the middle.
            Lathe(14, (1.9f, 0.1f), (1.2f, 0.1f), (0, 0.1f)).Scale(1.25f, 1, 1).Paint((point, _) =>
                Color.Lerp(Color.Hex("#3FA7D6"), Color.Hex("#8FE6E6"),
                    Math.Clamp(new Vector2(point.X / 1.25f, point.Z).Length() / 1.9f, 0, 1))),
        };

        for (var stone = 0; stone < 17; stone++)
        {
            // Dividing by the number of stones keeps the last one from landing on the first. The
            // radii 2.4 and 1.95 lie just outside the water's 2.375 and 1.9, so the stones cover
            // its edge.
            var (sin, cos) = MathF.SinCos(stone * MathF.Tau / 17);
            var random = SeededRandom.At(stone, 1, 1, 4);
            // Stones 1, 5, 9 and 13 are mossy. A remainder of 0 would also pick 0 and 16, which
            // are neighbours in the ring.
            var isMossy = stone % 4 == 1;
            pond.Add(Lathe(5, (0.42f, 0), (0.34f, 0.22f), (0, 0.32f)).Open(0, -1, 0)
                .Scale(0.8f + 0.5f * random, 0.8f + 0.4f * random, 0.9f).Jitter(0.05f, stone).Flat()
                .Turn(stone * 57).At(sin * 2.4f, 0, cos * 1.95f)
                .Paint(Color.Hex(isMossy ? "#B9C98A" : "#C9B99C"), Color.Hex(isMossy ? "#C6DE8A" : "#F2E6CC")));
        }

        // Leaves of water lilies, and two blossoms on them.
        ReadOnlySpan<(float X, float Z, float Size)> leaves =
        [
            (-1.1f, 0.6f, 0.3f), (-0.65f, 1, 0.22f), (0.9f, -0.95f, 0.28f), (1.35f, -0.5f, 0.2f),
            (-1.45f, 0.1f, 0.2f),
        ];
        foreach (var (x, z, size) in leaves)
        {
            // The rim at 0.12 stays just above the water.
            pond.Add(Lathe(7, (size, 0.12f), (0, 0.15f)).Open(0, -1, 0).At(x, 0, z)
                .Paint(Color.Hex("#5DB356"), Color.Hex("#8FD65A")));
        }

        // Both blossoms repeat the position of a leaf, the first and the third, and have to be
        // moved with it.
        pond.Add(Lathe(5, (0.15f, 0.15f), (0.11f, 0.28f), (0, 0.2f)).At(-1.1f, 0, 0.6f)
            .Paint(Color.Hex("#FF9CC4"), Color.White));
        pond.Add(Lathe(5, (0.12f, 0.15f), (0.09f, 0.26f), (0, 0.2f)).At(0.9f, 0, -0.95f)
            .Paint(Color.Hex("#FF9CC4"), Color.White));

        // Reeds. Every second one is a bulrush.
        for (var stalk = 0; stalk < 9; stalk++)
        {
            var reed = new Shape
            {
                Lathe(3, (0.05f, 0), (0, 1.05f + 0.1f * (stalk % 3))).Open(0, -1, 0)
                    .Paint(Color.Hex("#4F9A4A"), Color.Hex("#B5E06A")),
            };
            if (stalk % 2 == 0)
            {
                // The head ends at 1.04, so that even the shortest stalk, at 1.05, still shows its
                // tip.
                reed.Add(Lathe(5, (0.07f, 0.75f), (0.07f, 1), (0, 1.04f))
                    .Paint(Color.Hex("#7A4B33"), Color.Hex("#A8703F")));
            }

            // The reeds stand in a grid of three by three: stalk 5 gets column 2 and row 1, hence
            // X = 1.95 and Z = 0.7. Turning before moving makes each one lean from its foot,
            // together with its head.
            pond.Add(reed.Turn(6 - 3 * (stalk % 4), 0, 5 - 3 * (stalk % 3))
                .At(1.55f + 0.2f * (stalk % 3), 0.05f, 0.55f + 0.15f * (stalk / 3)));
        }

        // A duck with two ducklings.
        pond.Add(Duck(Color.White).Turn(60).At(-0.1f, 0.14f, 0.1f));
        pond.Add(Duck(Color.Hex("#FFE08A")).Scale(0.6f).Turn(80).At(-0.85f, 0.14f, -0.35f));
        pond.Add(Duck(Color.Hex("#FFE08A")).Scale(0.6f).Turn(50).At(-0.7f, 0.14f, -0.85f));
        return pond;
    }

    /// <summary>
    /// The body is turned to lie along Z before it is flattened, so Scale reduces its height and
    /// not its length. Its underside is at 0.08 - 0.22 * 0.75 = -0.085, which puts it slightly
    /// under water at the height PondShape uses.
    /// </summary>
    private static Shape Duck(Color feathers) =>
    [
        // The body.
        Lathe(7, (0.02f, -0.34f), (0.2f, -0.12f), (0.22f, 0.1f), (0.1f, 0.3f), (0, 0.34f)).Smooth().Turn(90, 0, 0)
            .Scale(1, 0.75f, 1).Up(0.08f).Paint(feathers.Shade(0.88f), feathers),
        // Head, neck, beak and eyes.
        Ball(0.13f, 7, 4).At(0, 0.36f, 0.24f).Paint(feathers),
        Lathe(5, (0.1f, 0), (0.08f, 0.24f)).Open(0, -1, 0).Open(0, 1, 0).At(0, 0.12f, 0.2f).Paint(feathers),
        Box(0.12f, 0.05f, 0.16f, 0).At(0, 0.32f, 0.38f).Paint(Color.Hex("#FF9E2C")),
        Icosphere(0.025f).At(0.08f, 0.4f, 0.32f).BothSides().Paint(Palette.Ink),
    ];
}
