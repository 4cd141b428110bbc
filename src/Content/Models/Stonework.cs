using static Content.Models.Baked;
using static Content.Models.Wilds.Greenery;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Cut stone: quays, stairs, columns, ruins.</summary>
public static class Stonework
{
    /// <summary>
    /// A part of a quay, 1.5 units long, whose outer side faces Z. It is green where the sea reaches, and has a kerb at
    /// the top.
    /// </summary>
    /// <param name="kind">0, 1 or 2. Each has its stones in other positions and sizes.</param>
    public static Mesh Quay(Color color, int kind) => Once($"Quay {color} {kind}", () =>
    {
        var wall = new Shape();

        // Three rows of two stones each.
        for (var row = 0; row < 3; row++)
        {
            var shift = row % 2 * 0.32f;
            for (var stone = 0; stone < 2; stone++)
            {
                var tone = color.Shade(0.84f + 0.16f * SeededRandom.At(stone, row, kind, 3));
                wall.Add(Box(0.72f, 0.5f, 0.8f, 0.05f)
                    .At(-0.38f + stone * 0.75f + shift * (stone == 0 ? 0.2f : -0.2f), -1 + row * 0.51f,
                    0.03f * SeededRandom.At(stone, row, kind, 5))
                    .Paint((point, _) => point.Y < 0.16f
                        ? Color.Lerp(Color.Hex("#3F6B62"), tone, Math.Clamp(point.Y * 1.6f + 0.3f, 0, 1))
                        : tone));
            }
        }

        for (var stone = 0; stone < 2; stone++)
        {
            var length = GetKerbLength(kind, stone);
            wall.Add(Box(length - 0.03f, 0.26f, 1.04f, 0.05f)
                .At(stone == 0 ? -0.74f + length / 2 : 0.74f - length / 2, 0.52f + 0.03f * ((kind + stone) % 2),
                0.03f * (stone - kind)).Paint(color.Shade(0.96f + 0.12f * SeededRandom.At(stone, 9, kind, 3))));
        }

        return wall;
    }, Finish.Loose with { Darkening = 0.3f });

    /// <summary>
    /// Length of one of the two kerbstones on a part of a quay. One of them is longer, except in the last kind.
    /// </summary>
    private static float GetKerbLength(int kind, int stone)
    {
        if (kind == 2)
            return 0.74f;

        return stone == kind ? 0.9f : 0.58f;
    }

    /// <summary>A wall of cut stone along X. Its upper rows have partly collapsed, and ivy grows on it.</summary>
    public static Shape Ruin(Color color, float length, int rows, int seed, Color? ivy = null, bool hasArch = false)
    {
        var wall = new Shape();
        for (var row = 0; row < rows; row++)
        {
            for (var x = -length / 2 - row % 2 * 0.45f; x < length / 2; x += 0.92f)
            {
                var from = MathF.Max(x, -length / 2);
                var to = MathF.Min(x + 0.9f, length / 2);
                var middle = (from + to) / 2;
                var hasCollapsed = row > 0 && row >= TopAt(middle);
                var isInArch = hasArch && MathF.Abs(middle) < 0.85f && row < 4;
                if (to - from < 0.2f || hasCollapsed || isInArch)
                    continue;

                var random = SeededRandom.At((int)(middle * 10), row, 0, seed);
                wall.Add(Box(to - from, 0.5f, 0.72f, 0.05f).Turn(0, 4 * (random - 0.5f), 0)
                    .At(middle, row * 0.51f - 0.05f, 0.07f * (random - 0.5f))
                    .Paint(color.Shade(0.76f + 0.12f * random), color.Shade(0.93f + 0.14f * random)));
            }
        }

        // Seven stones in a half circle.
        if (hasArch)
        {
            for (var stone = 0; stone < 7; stone++)
            {
                wall.Add(Box(0.42f, 0.5f, 0.84f, 0.04f).Up(0.95f).Turn(0, 0, 78 - stone * 26).Up(1.12f)
                    .Paint(color.Shade(1.02f + 0.06f * (stone % 2))));
            }
        }

        if (ivy is { } green)
        {
            for (var bush = 0; bush < 3; bush++)
            {
                var x = (SeededRandom.At(bush, 3, 1, seed) - 0.5f) * length * 0.9f;
                wall.Add(Crown(0.42f, green.Shade(0.6f), green, seed + bush, 0.8f, 18).Scale(1.2f, 1, 0.8f)
                    .At(x, MathF.Min(TopAt(x), rows) * 0.5f - 0.1f, 0.2f));
            }
        }

        return wall;

        // Height of what still stands, in rows of stones.
        float TopAt(float x) => rows * (0.62f + 0.42f * MathF.Sin(x * 1.3f + seed * 1.7f) * MathF.Cos(x * 0.7f + seed));
    }

    /// <summary>A wall along X that supports a slope. Only its outer side, which faces Z, consists of stones.</summary>
    public static Shape Courses(float length, float height, int rows, Color low, Color high, int seed)
    {
        var wall = new Shape { Box(length, height + 0.6f, 0.9f, 0).Up(-0.6f).Paint(low.Shade(0.82f)) };
        var half = length / 2;
        var rise = (height + 0.4f) / rows;
        for (var row = 0; row < rows; row++)
        {
            // Two stones in each row, which meet on the right and on the left side in turn.
            var joint = half * (0.5f * SeededRandom.At(row, seed, 0, 4) - 0.25f + (row % 2 == 0 ? 0.3f : -0.3f));
            foreach (var (from, to) in (ReadOnlySpan<(float, float)>)[(-half, joint), (joint, half)])
            {
                var random = SeededRandom.At(row, seed, (int)(from * 9), 6);
                wall.Add(Parts.Slab(to - from - 0.05f, rise - 0.04f, 0.05f + 0.06f * random)
                    .At((from + to) / 2, height - rise * (row + 1), 0.45f)
                    .Paint(Color.Lerp(low, high, 0.35f + 0.4f * random - 0.16f * row)));
            }
        }

        return wall;
    }

    /// <summary>A bollard for mooring ships.</summary>
    public static Mesh Bollard => Once("Bollard", () =>
    [
        // The bollard, with a rope around it.
        Lathe(8, (0.3f, -0.1f), (0.24f, 0.12f), (0.2f, 0.5f), (0.32f, 0.62f), (0.28f, 0.78f), (0, 0.84f))
            .Paint(Palette.Ink.Shade(1.3f), Palette.DarkIron),
        Ring(0.26f, 0.055f, 10, 4).Turn(84, 0, 0).Up(0.3f).Repeat(2, 0, 0.09f, 0).Paint(Palette.Straw),
    ]);

    /// <summary>A street lamp. Its light is at a height of 2.35 units.</summary>
    public static Mesh Lantern => Once("Street lamp", () =>
    [
        // The post and its arm.
        Lathe(7, (0.3f, -0.1f), (0.24f, 0.25f), (0.09f, 0.4f), (0.07f, 2.6f)).Paint(Palette.Ink, Palette.DarkIron),
        Tube(5, (new(0, 2.5f, 0), 0.06f), (new(0.05f, 2.85f, 0.2f), 0.055f), (new(0, 2.8f, 0.45f), 0.05f))
            .Paint(Palette.DarkIron),
        // The light and the cap above it.
        Lathe(7, (0.16f, 2.02f), (0.3f, 2.16f), (0.34f, 2.5f), (0.2f, 2.62f)).At(0, 0, 0.45f)
            .Paint(Color.Hex("#FFC04A"), Color.Hex("#FFF6C0")),
        Lathe(7, (0.21f, 2.6f), (0.07f, 2.74f), (0, 2.84f)).At(0, 0, 0.45f).Paint(Palette.Gold),
    ]);

    /// <summary>A round column on a square base, whole or broken off.</summary>
    public static Mesh Column(Color color, float height, bool isBroken, Color? band = null) =>
        Once($"Column {color} {height} {isBroken}", () =>
    {
        var shaft = Lathe(10, (0.42f, 0.3f), (0.36f, 0.5f), (0.33f, height)).Paint(color.Shade(0.86f), color);
        if (isBroken)
        {
            shaft.Warp(point => point.Y > height - 0.1f
                ? point with { Y = height + 0.35f * point.X + 0.12f * MathF.Sin(point.Z * 9) }
                : point);
        }

        return
        [
            // The base.
            Box(1.05f, 0.34f, 1.05f, 0.05f).Paint(color.Shade(0.8f), color.Shade(0.95f)),
            shaft,
            // A coloured band.
            Lathe(10, (0.36f, height * 0.62f), (0.355f, height * 0.62f + 0.16f)).Open(0, 1, 0).Open(0, -1, 0)
                .Paint(band ?? color.Shade(1.1f)),
            // The capital.
            isBroken ? [] : Loft(0.08f, (0.7f, 0.7f, height - 0.05f), (1, 1, height + 0.2f), (1, 1, height + 0.36f))
                .Paint(color, color.Shade(1.08f)),
        ];
    });

    /// <summary>A single step of a stair. Half of it should be below the ground.</summary>
    public static Mesh Step(Color color, float width) => Once($"Stone step {color} {width}", () =>
    [
        // The step, between two kerbstones.
        Box(width, 0.44f, 0.62f, 0.05f).At(0, -0.28f, 0).Paint(color.Shade(0.78f), color),
        Box(0.42f, 0.5f, 0.66f, 0.05f).At(width / 2 + 0.16f, -0.2f, 0).BothSides()
            .Paint(color.Shade(0.76f), color.Shade(1.05f)),
    ]);
}
