using System.Numerics;
using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Models.Wilds;

/// <summary>Crowns, bushes and hedges.</summary>
public static class Greenery
{
    /// <summary>A crown in one piece: balls of leaves round a large one, the lower ones standing out.</summary>
    /// <param name="flat">How high it is for its width.</param>
    public static Shape Crown(float radius, Color low, Color high, int seed, float flat = 0.82f, int leaves = 32)
    {
        const int Outer = 6;
        // A larger crown has larger leaves, not more detail.
        var drawn = MathF.Min(radius, 1.12f);
        var balls = new Vector4[Outer + 2];
        balls[0] = new Vector4(0, 0, 0, 0.72f) * drawn;
        balls[1] = new Vector4(0.1f * (Chance.At(1, 2, 3, seed) - 0.5f), 0.42f, 0.06f, 0.5f) * drawn;
        for (var i = 0; i < Outer; i++)
        {
            var chance = Chance.At(i, 1, 1, seed);
            var (sin, cos) = MathF.SinCos((i + 0.4f * chance) * MathF.Tau / Outer + seed);
            var up = i % 2 == 0 ? -0.16f : 0.12f;
            balls[i + 2] = new Vector4(sin * 0.6f, up, cos * 0.6f, 0.38f + 0.1f * chance) * drawn;
        }

        return Foliage.Crown(balls, low, high.Shade(1.12f), leaves, seed)
            .Scale(1, flat, 1).Scale(radius / drawn).Soft();
    }

    public static void Tuft(Shape shape, Vector3 place, float size, Color color, int seed) =>
        shape.Add(Crown(size * 1.25f, color.Shade(0.55f), color.Shade(1.1f), seed, leaves: 16).At(place));

    public static Shape Bush(Color low, Color high, int seed, Color? berries = null)
    {
        var bush = Crown(0.7f, low.Shade(0.8f), high, seed, 0.74f, 36).Up(0.34f);
        if (berries is { } color)
        {
            for (var i = 0; i < 9; i++)
            {
                var chance = Chance.At(i, seed, 2, 5);
                var up = 0.95f - 0.8f * (i + chance) / 9;
                var (sin, cos) = MathF.SinCos(i * 2.4f + chance);
                var wide = MathF.Sqrt(1 - up * up);
                bush.Add(Lump(0.06f + 0.03f * chance).At(sin * wide * 0.68f, 0.34f + up * 0.52f, cos * wide * 0.68f)
                    .Paint(color.Shade(0.85f), color));
            }
        }

        return bush.Turn(seed * 55).Soft();
    }

    /// <summary>A bush full of single flowers.</summary>
    public static Shape Flowering(float size, Color low, Color high, Color petals, int flowers = 15)
    {
        var bush = Crown(size, low, high, 3, 0.8f, 0).Up(size * 0.5f);
        for (var i = 0; i < flowers; i++)
        {
            var up = 1 - 0.95f * (i + 0.5f) / flowers;
            var chance = Chance.At(i, flowers, 3, 7);
            var (sin, cos) = MathF.SinCos(i * 2.4f + 0.9f * chance);
            var wide = MathF.Sqrt(1 - up * up);
            var wild = 0.09f + 0.06f * chance;
            bush.Add(Lathe(5, (wild, 0), (wild * 0.5f, 0.08f), (0, 0.09f)).Open(0, -1, 0)
                .Turn(58 * wide * cos, 0, -58 * wide * sin)
                .At(sin * wide * size * 0.9f, size * (0.5f + up * 0.74f), cos * wide * size * 0.9f)
                .Paint(petals.Shade(0.8f), petals.Shade(1.1f)));
        }

        return bush.Soft();
    }

    /// <summary>Arched thorns with leaves between them. Closes 2.2 units along X.</summary>
    public static Shape Bramble(Color stem, Color leafLow, Color leafHigh, int seed, float height = 1.5f)
    {
        var hedge = new Shape
        {
            Lump(0.5f, fine: true).Scale(1.2f, 0.85f, 1).At(-0.6f, 0.3f, 0.05f),
            Lump(0.55f, fine: true).Scale(1.2f, 0.9f, 1).At(0.25f, 0.36f, -0.08f),
            Lump(0.45f, fine: true).At(0.85f, 0.28f, 0.1f),
        }.Jitter(0.07f, seed).Smooth(55).Paint(leafLow, leafHigh);
        for (var arch = 0; arch < 5; arch++)
        {
            var chance = Chance.At(arch, 1, 0, seed);
            var (from, to, side) = (-1.15f + arch * 0.42f, -0.5f + arch * 0.42f + 0.5f * chance,
                arch % 2 == 0 ? 0.35f : -0.35f);
            var tall = height * (0.72f + 0.4f * chance);
            Vector3 On(float t) => new(float.Lerp(from, to, t), -0.1f + MathF.Sin(t * MathF.PI) * tall,
                side * MathF.Cos(t * MathF.PI));
            hedge.Add(Tube(5, [.. Enumerable.Range(0, 7).Select(i => (On(i / 6f), 0.13f - 0.012f * i))])
                .Paint(stem.Shade(0.75f), stem.Shade(1.2f)));
            for (var thorn = 1; thorn < 7; thorn++)
            {
                var t = (thorn - 0.2f) / 7;
                hedge.Add(Lathe(4, (0.075f, 0), (0, 0.36f)).Open(0, -1, 0)
                    .Turn(thorn % 2 == 0 ? 50 : -50, thorn * 70, 0).At(On(t))
                    .Paint(stem.Shade(1.3f), Color.Hex("#F2D9B4")));
            }
        }

        for (var i = 0; i < 7; i++)
            hedge.Add(Lump(0.085f).At(-0.95f + i * 0.31f, 0.62f + 0.16f * (i % 3), 0.34f - 0.2f * (i % 2))
                .Paint(Color.Hex("#FF4A3C")));
        return hedge;
    }
}
