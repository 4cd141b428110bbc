/*
 * Builds small ground plants from low cones and flat outlines. Parts are shaped, bent or tilted
 * around the origin and then moved or turned into place, so the order of the chained calls
 * matters. Grass is also the base of Reeds and fills in between the flowers of Bed. Variation
 * comes from loop counters through fixed formulas; only Mushrooms takes a seed, and uses it just
 * to turn the group.
 */
using static Engine.Modelling.Shapes;

namespace Content.Models.Wilds;

/// <summary>Low plants that grow in large numbers.</summary>
public static class Herbage
{
    /// <summary>Long blades that bend outwards.</summary>
    public static Shape Grass(Color low, Color high, float height, int blades, float lean, float width = 0.07f)
    {
        var tuft = new Shape();
        for (var blade = 0; blade < blades; blade++)
        {
            // Blades next to each other differ in height, and in how far they bend.
            var bladeHeight = height * (0.75f + 0.25f * (blade * 7 % 5) / 4f);
            // The remainders run 0, 2, 4, 1, 3 for the height and 0, 3, 2, 1 for the bend, so a
            // pair of both repeats only after 20 blades.
            var fall = lean * (0.5f + 0.5f * (blade * 3 % 4) / 3f);
            // At comes before the last Turn, which therefore swings the blades around a ring of
            // radius 0.05 instead of spinning them on one spot.
            tuft.Add(Lathe(3, (width * 1.2f, 0), (0, bladeHeight)).Open(0, -1, 0).Bend(fall)
                .At(0, 0, 0.05f).Turn(blade * 360f / blades + 15));
        }

        return tuft.Paint(low, high).Soft();
    }

    /// <summary>A fern or a reed, with its leaves in a rosette.</summary>
    public static Shape Rosette(Color low, Color high, float length, int leaves)
    {
        var plant = new Shape();
        for (var leaf = 0; leaf < leaves; leaf++)
        {
            // The outline is drawn upwards and laid down along Z, so that Z measures the way along
            // the leaf for both Warp and Paint. Warp lifts it to about 0.54 of the length at three
            // quarters of the way and lets the tip sink to 0.37. The turn into the rosette must
            // come last, since it mixes X and Z; it gives odd leaves 14 degrees more, which makes
            // the gaps uneven.
            plant.Add(Card([new(0, 0), new(length * 0.15f, length * 0.4f), new(length * 0.1f, length * 0.75f),
                new(0, length), new(-length * 0.1f, length * 0.75f), new(-length * 0.15f, length * 0.4f)])
                .Turn(-90, 0, 0).Scale(1, 1, -1)
                .Warp(point => point with { Y = 0.04f + 0.55f * length * MathF.Sin(MathF.Abs(point.Z) / length * 2.4f) })
                .Paint((point, _) => Color.Lerp(low, high, Math.Clamp(MathF.Abs(point.Z) / length, 0, 1)))
                .Turn(leaf * 360f / leaves + leaf % 2 * 14));
        }

        return plant.Soft();
    }

    /// <summary>Flowers of the same kind with some grass between them.</summary>
    public static Shape Bed(Color petals, Color centre, Color leaf, int count = 9, float size = 1, float height = 0.26f)
    {
        var bed = new Shape();
        for (var flower = 0; flower < count; flower++)
        {
            var (sin, cos) = MathF.SinCos(flower * Spiral.GoldenAngle);
            // The root keeps the flowers equally dense: each covers the same area, from the middle
            // out to 0.76 for the ninth.
            var distance = 0.27f * MathF.Sqrt(flower);
            var up = height + 0.07f * (flower % 3);
            // The size widens petals and centre only. It changes neither the height nor the
            // distance between flowers, so large values make them overlap.
            bed.Add(new Shape
            {
                Lathe(3, (0.03f, 0), (0, up)).Open(0, -1, 0).Paint(leaf),
                Lathe(5, (0.13f * size, up - 0.04f), (0, up + 0.02f)).Open(0, -1, 0)
                    .Paint(petals.Shade(0.92f + 0.05f * (flower % 3))),
                Lathe(3, (0.05f * size, up), (0, up + 0.06f)).Open(0, -1, 0).Paint(centre),
            }.At(sin * distance, 0, cos * distance));
        }

        for (var tuft = 0; tuft < 2; tuft++)
        {
            // 3.1 radians are nearly half a turn, so the two tufts stand on opposite sides.
            bed.Add(Grass(leaf.Shade(0.9f), leaf.Shade(1.25f), 0.34f, 3, 40, 0.09f)
                .At(0.5f * MathF.Sin(tuft * 3.1f), 0, 0.5f * MathF.Cos(tuft * 3.1f)));
        }

        return bed;
    }

    /// <summary>
    /// Three mushrooms in a fixed arrangement.
    /// </summary>
    public static Shape Mushrooms(Color cap, int seed)
    {
        var group = new Shape();
        ReadOnlySpan<(float X, float Z, float Size)> mushrooms =
            [(0, 0, 1), (0.42f, 0.2f, 0.65f), (-0.3f, 0.34f, 0.5f)];
        foreach (var (x, z, size) in mushrooms)
        {
            // The stem can stay open at the top because it ends at 0.35, inside the cap, which
            // begins at 0.3.
            var mushroom = new Shape
            {
                Lathe(5, (0.13f, 0), (0.1f, 0.35f)).Open(0, -1, 0).Open(0, 1, 0)
                    .Paint(Color.Hex("#E9D8C0"), Color.Hex("#FFF6E2")),
                Lathe(7, (0.36f, 0.3f), (0.33f, 0.45f), (0.18f, 0.58f), (0, 0.62f)).Open(0, -1, 0).Smooth(60)
                    .Paint(cap.Shade(0.8f), cap),
            };

            for (var spot = 0; spot < 5; spot++)
            {
                // The cap falls by about 41 degrees between its second and third ring, so a tilt
                // of 38 at 0.235 lays the spot on that slope. The second Turn then carries it
                // around the stem.
                mushroom.Add(Lathe(4, (0.055f, 0), (0, 0.02f)).Open(0, -1, 0).Turn(0, 0, -38).At(0.235f, 0.53f, 0)
                    .Turn(spot * 72 + 10).Paint(Color.White));
            }

            // Scaled before it is moved, so the size leaves the distances between mushrooms alone.
            group.Add(mushroom.Scale(size).At(x, 0, z));
        }

        return group.Turn(seed * 80);
    }

    public static Shape FallenLeaves(Color first, Color second, Color third)
    {
        var leaves = new Shape();
        for (var leaf = 0; leaf < 6; leaf++)
        {
            var (sin, cos) = MathF.SinCos(leaf * Spiral.GoldenAngle);
            // Each leaf lies 0.006 higher than the one before, which keeps overlapping leaves from
            // sharing a plane. Tilt and colour use the same remainder, so leaves of one colour
            // have the same tilt.
            leaves.Add(Card([new(-0.12f, 0), new(0, -0.065f), new(0.13f, 0), new(0, 0.065f)])
                .Turn(-78 - 6 * (leaf % 3), leaf * 70, 0)
                .At(sin * 0.24f * MathF.Sqrt(leaf), 0.035f + 0.006f * leaf, cos * 0.24f * MathF.Sqrt(leaf))
                .Paint((leaf % 3) switch { 0 => first, 1 => second, _ => third }));
        }

        return leaves;
    }

    public static Shape Reeds(Color low, Color high, float height)
    {
        var reeds = Grass(low, high, height, 7, 26, 0.085f);
        for (var reed = 0; reed < 3; reed++)
        {
            var (sin, cos) = MathF.SinCos(reed * 2.1f);
            var reedHeight = height * (1 + 0.1f * reed);
            // The stem ends 0.17 above the brown spike, so its tip shows. The spike has a fixed
            // length of 0.37 and does not grow with the height.
            reeds.Add(new Shape
            {
                Lathe(3, (0.028f, 0), (0.022f, reedHeight + 0.22f)).Paint(low, high),
                Lathe(4, (0.03f, reedHeight - 0.32f), (0.095f, reedHeight - 0.24f), (0.095f, reedHeight - 0.04f),
                    (0, reedHeight + 0.05f))
                    .Paint(Color.Hex("#7A4638"), Color.Hex("#A8664A")),
            }.Turn(cos * 9, 0, -sin * 9).At(sin * 0.18f, 0, cos * 0.18f));
        }

        return reeds;
    }

    /// <summary>A low cushion of moss on the ground.</summary>
    public static Shape Cushion(Color low, Color high) =>
    [
        Lathe(8, (0.42f, -0.03f), (0.38f, 0.1f), (0.2f, 0.19f), (0, 0.21f)).Open(0, -1, 0).Smooth(180)
            .Paint(low.Shade(0.8f), high),
        Lathe(6, (0.24f, -0.03f), (0.18f, 0.09f), (0, 0.13f)).Open(0, -1, 0).At(0.42f, 0, 0.16f).Smooth(180)
            .Paint(low.Shade(0.85f), high.Shade(1.05f)),
    ];
}
