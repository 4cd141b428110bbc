using System.Numerics;
using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Models.Wilds;

/// <summary>Crowns, bushes and hedges.</summary>
public static class Greenery
{
    /// <summary>One crown whose bumps have grown together: light on each bump, dark in the creases.</summary>
    public static Shape Crown(float radius, Color low, Color high, int seed, float flat = 0.82f, int bumps = 15,
        int leaves = 75)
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
            Leaves(crown, middles[i] * radius * 0.78f * form, radius * 0.27f, Math.Max(1, leaves / bumps), seed * 9 + i,
                low, high, 0.25f + 0.3f * middles[i].Y, 0.16f);
        return crown.Soft();
    }

    /// <summary>Single leaves that stand off a ball and break its outline.</summary>
    public static void Leaves(Shape crown, Vector3 middle, float radius, int count, int seed, Color low, Color high,
        float light, float size = 0.17f)
    {
        for (var leaf = 0; leaf < count; leaf++)
        {
            var up = 1 - 1.35f * (leaf + 0.5f) / count;
            var (sin, cos) = MathF.SinCos(leaf * 2.4f + seed);
            var flat = MathF.Sqrt(1 - up * up);
            var normal = new Vector3(sin * flat, up, cos * flat);
            var side = Vector3.Normalize(Vector3.Cross(normal, new Vector3(0.3f, 1, 0.2f)));
            var (turn, turnAside) = MathF.SinCos(seed + leaf * 1.7f);
            var along = side * turnAside + Vector3.Cross(normal, side) * turn;
            var across = Vector3.Cross(normal, along);
            var place = middle + normal * new Vector3(1.08f, 0.88f, 1.08f) * (radius + 0.015f);
            var card = new Shape();
            card.Point(place - along * size * 0.8f);
            card.Point(place + across * size * 0.6f + normal * 0.03f);
            card.Point(place + along * size + normal * size * 0.75f);
            card.Point(place - across * size * 0.6f + normal * 0.03f);
            card.Quad(3, 2, 1, 0, 20);
            if (Vector3.Dot(Vector3.Cross(card.Points[2] - card.Points[3], card.Points[1] - card.Points[3]),
                normal) < 0)
            {
                card.Faces.Clear();
                card.Quad(0, 1, 2, 3, 20);
            }

            var tone = Color.Lerp(low, high, Math.Clamp(light + 0.35f + 0.45f * up, 0, 1.15f));
            crown.Add(card.Paint(tone.Shade(0.94f + 0.2f * Chance.At(leaf, seed, 3, 1))));
        }
    }

    public static void Tuft(Shape shape, Vector3 place, float size, Color color, int seed)
    {
        shape.Add(Lump(size, fine: true).Scale(1.2f, 0.8f, 1.1f).Jitter(0.04f, seed).Smooth(180)
            .Paint(color.Shade(0.55f), color).At(place));
        Leaves(shape, place, size, 18, seed, color.Shade(0.6f), color.Shade(1.12f), 0.3f, 0.2f);
    }

    public static Shape Bush(Color low, Color high, int seed, Color? berries = null)
    {
        var bush = Crown(0.7f, low.Shade(0.8f), high, seed, 0.74f, 12, 36).Up(0.34f);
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
        var bush = Crown(size, low, high, 3, 0.8f, 12, 0).Up(size * 0.5f);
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
