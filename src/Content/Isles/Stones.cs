using System.Numerics;
using Content.Models;
using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Isles;

/// <summary>Cut and grown stone: boulders under moss, paving, quays, stairs, columns.</summary>
public static class Stones
{
    /// <summary>A round boulder under a cushion of moss whose rim hangs down unevenly.</summary>
    public static Shape Mossy(float size, Color low, Color high, Color moss, int seed, float cover = 1)
    {
        var stone = Ball(size, 11, 7).Warp(point => point * (1 + 0.11f * MathF.Sin(point.X * 2.3f / size + seed) * MathF.Cos(point.Z * 2.1f / size + seed * 2))).Scale(1.1f, 0.84f, 1)
            .Smooth(40).Paint((point, _) => Color.Lerp(low, high, Math.Clamp(0.35f + 0.6f * point.Y / size, 0, 1)));
        const int sides = 13;
        var cap = new Shape();
        float[] rings = [0.16f, 0.48f, 0.8f, 0.97f, 1.02f];
        cap.Point(new(0, 1.07f * size, 0));
        foreach (var ring in rings)
        {
            for (var i = 0; i < sides; i++)
            {
                var angle = i * MathF.Tau / sides;
                var reach = cover * (1.12f + 0.2f * MathF.Sin(angle * 3 + seed) + 0.16f * MathF.Sin(angle * 5 + seed * 3));
                var (sin, cos) = MathF.SinCos(reach * ring);
                // The last ring tucks under the cushion.
                var radius = size * (ring > 1 ? 0.98f : 1.075f + 0.02f * MathF.Sin(angle * 4 + ring * 9 + seed));
                var (x, z) = MathF.SinCos(angle);
                cap.Point(new(x * sin * radius, cos * radius, z * sin * radius));
            }
        }

        for (var i = 0; i < sides; i++)
        {
            var next = (i + 1) % sides;
            cap.Triangle(0, 1 + i, 1 + next, 70);
            for (var ring = 0; ring + 1 < rings.Length; ring++)
                cap.Quad(1 + ring * sides + i, 1 + (ring + 1) * sides + i, 1 + (ring + 1) * sides + next, 1 + ring * sides + next, 70);
        }

        cap.Warp(point => point * (1 + 0.11f * MathF.Sin(point.X * 2.3f / size + seed) * MathF.Cos(point.Z * 2.1f / size + seed * 2))).Scale(1.1f, 0.84f, 1)
            .Paint((point, _) => Color.Lerp(moss.Shade(0.56f), moss.Shade(1.06f), Math.Clamp(0.1f + point.Y / size, 0, 1))).Mottle(0.07f, seed);
        return new Shape { stone, cap }.Turn(seed * 53);
    }

    /// <summary>Three of them that have grown into each other.</summary>
    public static Shape MossyGroup(float size, Color low, Color high, Color moss, int seed) =>
    [
        Mossy(size, low, high, moss, seed).Up(size * 0.42f),
        Mossy(size * 0.62f, low, high, moss.Shade(1.05f), seed + 1).At(size * 1.05f, size * 0.24f, size * 0.42f),
        Mossy(size * 0.4f, low, high, moss.Shade(0.95f), seed + 2).At(-size * 0.85f, size * 0.14f, size * 0.68f),
    ];

    /// <summary>One crown whose bumps have grown together: light on each bump, dark in the creases.</summary>
    public static Shape Crown(float radius, Color low, Color high, int seed, float flat = 0.82f, int bumps = 15, int leaves = 75)
    {
        var middles = new Vector3[bumps];
        for (var i = 0; i < bumps; i++)
        {
            var up = 1 - 1.72f * (i + 0.4f) / bumps;
            var (sin, cos) = MathF.SinCos(i * 2.4f + seed + 0.5f * Chance.At(i, 1, 1, seed));
            var wide = MathF.Sqrt(MathF.Max(0, 1 - up * up));
            middles[i] = new(sin * wide, up, cos * wide);
        }

        float Bump(Vector3 way)
        {
            var nearest = middles.Max(middle => Vector3.Dot(middle, way));
            var angle = MathF.Acos(Math.Clamp(nearest, -1, 1)) / 0.62f;
            return MathF.Sqrt(MathF.Max(0, 1 - angle * angle));
        }

        var form = new Vector3(1, flat, 1);
        var crown = (radius > 0.9f ? Ball(1, 19, 11) : Ball(1, 13, 8)).Turn(seed * 37).Warp(point =>
        {
            var way = Vector3.Normalize(point);
            return way * radius * (0.67f + 0.37f * Bump(way)) * form;
        }).Smooth(28).Paint((point, _) =>
        {
            var way = Vector3.Normalize(point / form);
            return Color.Lerp(low, high, Math.Clamp(-0.16f + 0.72f * Bump(way) + 0.42f * way.Y, 0, 1));
        });
        for (var i = 0; i < bumps; i++)
            Wild.Leaves(crown, middles[i] * radius * 0.78f * form, radius * 0.27f, Math.Max(1, leaves / bumps), seed * 9 + i, low, high, 0.25f + 0.3f * middles[i].Y, 0.16f);
        return crown.Soft();
    }

    /// <summary>A bush full of single flowers.</summary>
    public static Shape Flowering(float size, Color low, Color high, Color petals, int flowers = 15)
    {
        var bush = Crown(size, low, high, 3, 0.8f, 12, 0).Up(size * 0.5f);
        for (var i = 0; i < flowers; i++)
        {
            var up = 1 - 0.95f * (i + 0.5f) / flowers;
            var chance = Chance.At(i, flowers, 3, 7);
            var (sin, cos) = MathF.SinCos(i * 2.4f + 0.9f * chance);
            var wide = MathF.Sqrt(1 - up * up);
            var wild = 0.09f + 0.06f * chance;
            bush.Add(Lathe(5, (wild, 0), (wild * 0.5f, 0.08f), (0, 0.09f)).Open(0, -1, 0).Turn(58 * wide * cos, 0, -58 * wide * sin).At(sin * wide * size * 0.9f, size * (0.5f + up * 0.74f), cos * wide * size * 0.9f).Paint(petals.Shade(0.8f), petals.Shade(1.1f)));
        }

        return bush.Soft();
    }

    /// <summary>A slender tree with two or three such crowns.</summary>
    public static Shape Tree(Color low, Color high, Color bark, int seed, float height = 2.2f, float girth = 0.2f, float width = 1.15f)
    {
        var lean = 0.3f * MathF.Sin(seed * 2.1f);
        return new Shape
        {
            Tube(7, (new(0, -0.2f, 0), girth * 1.9f), (new(0, 0.25f, 0), girth * 1.2f), (new(lean * 0.4f, height * 0.5f, 0.05f), girth * 0.9f), (new(lean, height + 0.2f, 0), girth * 0.7f)).Paint(bark.Shade(0.74f), bark),
            Tube(5, (new(lean * 0.4f, height * 0.5f, 0), girth * 0.6f), (new(lean + 0.75f * width, height * 0.86f, 0.25f), girth * 0.4f)).Paint(bark.Shade(0.9f)),
            Tube(5, (new(lean * 0.4f, height * 0.62f, 0), girth * 0.6f), (new(lean - 0.7f * width, height * 0.95f, 0.2f), girth * 0.4f)).Paint(bark.Shade(0.9f)),
            Crown(width, low, high, seed).At(lean, height + 0.55f, 0),
            Crown(width * 0.6f, low, high, seed + 5, 0.8f, 9, 27).At(lean + 0.95f * width, height + 0.02f, 0.34f),
            Crown(width * 0.54f, low, high, seed + 9, 0.8f, 9, 27).At(lean - 0.92f * width, height + 0.14f, 0.28f),
        }.Turn(seed * 77);
    }

    /// <summary>An old tree on roots, its crown one dark roof.</summary>
    public static Shape Oak(Color low, Color high, Color bark, int seed, float height = 2.3f, float width = 1.55f)
    {
        var tree = new Shape
        {
            Tube(7, (new(0, -0.2f, 0), 0.62f), (new(0, 0.4f, 0), 0.4f), (new(0.1f, height * 0.6f, 0.05f), 0.3f), (new(0.05f, height + 0.2f, 0), 0.26f)).Paint(bark.Shade(0.68f), bark),
            Crown(width, low, high, seed, 0.66f, 17, 68).At(0, height + 0.5f, 0),
            Crown(width * 0.58f, low, high, seed + 5, 0.72f, 9, 27).At(width * 0.82f, height + 0.1f, width * 0.3f),
            Crown(width * 0.54f, low, high, seed + 9, 0.72f, 9, 27).At(-width * 0.8f, height + 0.2f, width * 0.26f),
        };
        for (var root = 0; root < 5; root++)
            tree.Add(Tube(4, (new(0, 0.7f, 0.22f), 0.2f), (new(0, 0.22f, 0.7f), 0.19f), (new(0.16f, -0.12f, 1.45f), 0.05f)).Turn(root * 72 + 12).Paint(bark.Shade(0.72f), bark.Shade(1.05f)));
        return tree.Turn(seed * 77);
    }

    /// <summary>A wide low crown from which beards of moss hang.</summary>
    public static Shape Willow(Color low, Color high, Color beard, Color bark, int seed, float height = 2.3f, float width = 1.5f)
    {
        var tree = new Shape
        {
            Tube(8, (new(0, -0.2f, 0), 0.52f), (new(0.05f, 0.3f, 0), 0.32f), (new(0.24f, height * 0.5f, 0.08f), 0.25f), (new(0.04f, height, 0), 0.2f)).Paint(bark.Shade(0.72f), bark),
            Tube(5, (new(0.2f, height * 0.5f, 0), 0.16f), (new(0.95f, height * 0.92f, 0.3f), 0.1f)).Paint(bark),
            Tube(5, (new(0.2f, height * 0.5f, 0), 0.16f), (new(-0.8f, height * 0.95f, -0.2f), 0.1f)).Paint(bark),
            Crown(width, low, high, seed, 0.58f, 17, 51).At(0, height + 0.35f, 0),
            Crown(width * 0.62f, low, high, seed + 4, 0.6f, 9, 27).At(width * 0.72f, height, width * 0.4f),
        };
        for (var i = 0; i < 17; i++)
        {
            var chance = Chance.At(i, seed, 1, 4);
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 17 + chance * 0.3f);
            var (out1, length) = (width * (0.86f + 0.1f * chance), 0.7f + 0.8f * chance);
            tree.Add(Tube(3, (new(sin * out1 * 0.9f, height + 0.3f, cos * out1 * 0.9f), 0.13f), (new(sin * out1 * 1.05f, height + 0.1f - length * 0.4f, cos * out1 * 1.05f), 0.12f), (new(sin * out1, height - length, cos * out1), 0.015f))
                .Paint(beard.Shade(1.12f), low).Soft());
        }

        return tree.Turn(seed * 77);
    }

    /// <summary>A piece of a quay, 1.5 long, its outer side along Z: green where the sea reaches, a kerb on top.</summary>
    public static Mesh Quay(Color color, int kind) => Wild.Once($"Quay {color} {kind}", () =>
    {
        var wall = new Shape();
        for (var row = 0; row < 3; row++)
        {
            var shift = row % 2 * 0.32f;
            for (var i = 0; i < 2; i++)
            {
                var tone = color.Shade(0.84f + 0.16f * Chance.At(i, row, kind, 3));
                wall.Add(Box(0.72f, 0.5f, 0.8f, 0.05f).At(-0.38f + i * 0.75f + shift * (i == 0 ? 0.2f : -0.2f), -1 + row * 0.51f, 0.03f * Chance.At(i, row, kind, 5))
                    .Paint((point, _) => point.Y < 0.16f ? Color.Lerp(Color.Hex("#3F6B62"), tone, Math.Clamp(point.Y * 1.6f + 0.3f, 0, 1)) : tone));
            }
        }

        for (var i = 0; i < 2; i++)
        {
            var long1 = kind == i ? 0.9f : kind == 2 ? 0.74f : 0.58f;
            wall.Add(Box(long1 - 0.03f, 0.26f, 1.04f, 0.05f).At(i == 0 ? -0.74f + long1 / 2 : 0.74f - long1 / 2, 0.52f + 0.03f * ((kind + i) % 2), 0.03f * (i - kind)).Paint(color.Shade(0.96f + 0.12f * Chance.At(i, 9, kind, 3))));
        }

        return wall;
    }, Finish.Loose with { Darkening = 0.3f });

    /// <summary>A wall of cut stone along X whose upper courses have fallen, with ivy on it.</summary>
    public static Shape Ruin(Color color, float length, int rows, int seed, Color? ivy = null, bool hasArch = false)
    {
        var wall = new Shape();
        float TopAt(float x) => rows * (0.62f + 0.42f * MathF.Sin(x * 1.3f + seed * 1.7f) * MathF.Cos(x * 0.7f + seed));
        for (var row = 0; row < rows; row++)
        {
            for (var x = -length / 2 - row % 2 * 0.45f; x < length / 2; x += 0.92f)
            {
                var (from, to) = (MathF.Max(x, -length / 2), MathF.Min(x + 0.9f, length / 2));
                var middle = (from + to) / 2;
                if (to - from < 0.2f || row > 0 && row >= TopAt(middle) || hasArch && MathF.Abs(middle) < 0.85f && row < 4)
                    continue;
                var chance = Chance.At((int)(middle * 10), row, 0, seed);
                wall.Add(Box(to - from, 0.5f, 0.72f, 0.05f).Turn(0, 4 * (chance - 0.5f), 0).At(middle, row * 0.51f - 0.05f, 0.07f * (chance - 0.5f)).Paint(color.Shade(0.76f + 0.12f * chance), color.Shade(0.93f + 0.14f * chance)));
            }
        }

        if (hasArch)
        {
            for (var i = 0; i < 7; i++)
                wall.Add(Box(0.42f, 0.5f, 0.84f, 0.04f).Up(0.95f).Turn(0, 0, 78 - i * 26).Up(1.12f).Paint(color.Shade(1.02f + 0.06f * (i % 2))));
        }

        if (ivy is { } green)
        {
            for (var i = 0; i < 3; i++)
            {
                var x = (Chance.At(i, 3, 1, seed) - 0.5f) * length * 0.9f;
                wall.Add(Crown(0.42f, green.Shade(0.6f), green, seed + i, 0.8f, 9, 18).Scale(1.2f, 1, 0.8f).At(x, MathF.Min(TopAt(x), rows) * 0.5f - 0.1f, 0.2f));
            }
        }

        return wall;
    }

    /// <summary>What ships are made fast to.</summary>
    public static Mesh Bollard => Wild.Once("Bollard", () =>
    [
        Lathe(8, (0.3f, -0.1f), (0.24f, 0.12f), (0.2f, 0.5f), (0.32f, 0.62f), (0.28f, 0.78f), (0, 0.84f)).Paint(Palette.Ink.Shade(1.3f), Palette.DarkIron),
        Ring(0.26f, 0.055f, 10, 4).Turn(84, 0, 0).Up(0.3f).Repeat(2, 0, 0.09f, 0).Paint(Palette.Straw),
    ]);

    /// <summary>A street lamp; its light hangs at 2.35.</summary>
    public static Mesh Lantern => Wild.Once("Street lamp", () =>
    [
        Lathe(7, (0.3f, -0.1f), (0.24f, 0.25f), (0.09f, 0.4f), (0.07f, 2.6f)).Paint(Palette.Ink, Palette.DarkIron),
        Tube(5, (new(0, 2.5f, 0), 0.06f), (new(0.05f, 2.85f, 0.2f), 0.055f), (new(0, 2.8f, 0.45f), 0.05f)).Paint(Palette.DarkIron),
        Lathe(7, (0.16f, 2.02f), (0.3f, 2.16f), (0.34f, 2.5f), (0.2f, 2.62f)).At(0, 0, 0.45f).Paint(Color.Hex("#FFC04A"), Color.Hex("#FFF6C0")),
        Lathe(7, (0.21f, 2.6f), (0.07f, 2.74f), (0, 2.84f)).At(0, 0, 0.45f).Paint(Palette.Gold),
    ]);

    /// <summary>A round column on a square foot, whole or broken off.</summary>
    public static Mesh Column(Color color, float height, bool isBroken, Color? band = null) => Wild.Once($"Column {color} {height} {isBroken}", () =>
    {
        var shaft = Lathe(10, (0.42f, 0.3f), (0.36f, 0.5f), (0.33f, height)).Paint(color.Shade(0.86f), color);
        if (isBroken)
            shaft.Warp(point => point.Y > height - 0.1f ? point with { Y = height + 0.35f * point.X + 0.12f * MathF.Sin(point.Z * 9) } : point);
        return
        [
            Box(1.05f, 0.34f, 1.05f, 0.05f).Paint(color.Shade(0.8f), color.Shade(0.95f)),
            shaft,
            Lathe(10, (0.36f, height * 0.62f), (0.355f, height * 0.62f + 0.16f)).Open(0, 1, 0).Open(0, -1, 0).Paint(band ?? color.Shade(1.1f)),
            isBroken ? [] : Loft(0.08f, (0.7f, 0.7f, height - 0.05f), (1, 1, height + 0.2f), (1, 1, height + 0.36f)).Paint(color, color.Shade(1.08f)),
        ];
    });

    /// <summary>One step of a stair, to be laid half into the ground.</summary>
    public static Mesh Step(Color color, float width) => Wild.Once($"Stone step {color} {width}", () =>
    [
        Box(width, 0.44f, 0.62f, 0.05f).At(0, -0.28f, 0).Paint(color.Shade(0.78f), color),
        Box(0.42f, 0.5f, 0.66f, 0.05f).At(width / 2 + 0.16f, -0.2f, 0).BothSides().Paint(color.Shade(0.76f), color.Shade(1.05f)),
    ]);
}
