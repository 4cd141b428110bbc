using static Engine.Modelling.Shapes;

namespace Content.Models.Wilds;

/// <summary>Mushrooms as tall as towers, and what grows among them. Their glowing parts are separate shapes.</summary>
public static class Fungi
{
    public static readonly Color Flesh = Color.Hex("#FBEAF2");
    public static readonly Color FleshShade = Color.Hex("#D4B4E2");
    public static readonly Color Magenta = Color.Hex("#F2559F");
    public static readonly Color DarkMagenta = Color.Hex("#8A2482");
    public static readonly Color Teal = Color.Hex("#54E2C6");
    public static readonly Color DarkTeal = Color.Hex("#14688A");

    /// <summary>
    /// The radii of the rings that form a dome, as fractions of its radius, from the edge to the top.
    /// </summary>
    private static readonly float[] RingRadii = [1, 0.95f, 0.83f, 0.64f, 0.4f, 0.16f];

    /// <summary>
    /// Height of a point inside the cap that all spots share with it, as a fraction of the cap's height. Otherwise they would
    /// be loose parts, which fly off when a building collapses.
    /// </summary>
    private const float SpotBaseHeight = 0.06f;

    /// <summary>A slender mushroom with a single cap.</summary>
    public static Shape Giant(Color low, Color high, int seed, float height, float radius, float girth = 0.34f)
    {
        var lean = LeanOf(seed);
        return
        [
            Tube(9, (new(0, -0.4f, 0), girth * 1.9f), (new(0, 0.35f, 0), girth * 1.35f),
                (new(lean.X * 0.35f, height * 0.45f, lean.Z * 0.35f), girth * 0.95f),
                (new(lean.X * 0.9f, height * 0.86f, lean.Z * 0.9f), girth * 0.9f),
                (lean + new Vector3(0, height, 0), girth * 1.3f))
                .Smooth(50).Paint(FleshShade, Flesh),
            // The ring around the stem.
            Lathe(9, (girth * 1.6f, -0.24f), (girth * 1.5f, -0.12f), (girth * 0.8f, 0.14f)).Jitter(0.04f, seed).Smooth(50)
                .At(lean * 0.62f + new Vector3(0, height * 0.7f, 0)).Paint(FleshShade.Shade(1.2f), Flesh).Soft(),
            Cap(low, high, radius, radius * 0.62f, seed).At(lean + new Vector3(0, height, 0)),
        ];
    }

    /// <summary>The spots on the cap of <see cref="Giant"/>.</summary>
    public static Shape GiantSpots(Color glow, int seed, float height, float radius) =>
        Spots(glow, radius, radius * 0.62f, seed, 11).At(LeanOf(seed) + new Vector3(0, height, 0));

    /// <summary>Three young mushrooms, as tall as a person.</summary>
    public static Shape Sprouts(Color low, Color high, int seed)
    {
        var group = new Shape();
        ReadOnlySpan<(float X, float Z, float Size)> mushrooms =
            [(0, 0, 1), (0.95f, 0.3f, 0.62f), (-0.6f, 0.75f, 0.45f)];
        foreach (var (x, z, size) in mushrooms)
        {
            group.Add(new Shape
            {
                Lathe(7, (0.3f, -0.2f), (0.19f, 0.3f), (0.2f, 1.2f)).Smooth(50).Paint(FleshShade, Flesh),
                Cap(low, high, 0.85f, 0.62f, seed).Up(1.05f), Spots(Flesh, 0.85f, 0.62f, seed, 6).Up(1.05f),
            }.Scale(size).At(x, 0, z));
        }

        return group;
    }

    /// <summary>A dome with a wavy edge. It doesn't block people.</summary>
    public static Shape Cap(Color low, Color high, float radius, float height, int seed)
    {
        // From the middle of the lower side, around the edge, to the top. Small caps have half as many rings.
        var outline = new List<(float, float)> { (0, height * SpotBaseHeight), (radius * 0.9f, -height * 0.2f) };
        outline.AddRange(RingRadii.Where((_, number) => radius > 1 || number % 2 == 0)
            .Select(ring => (radius * ring, height * DomeHeight(ring))));
        outline.Add((0, height));
        var sides = radius switch { > 4 => 30, > 1 => 16, _ => 9 };
        return Lathe(sides, [.. outline])
            .Warp(point => AddWaves(point, radius, seed)).Smooth(34).Paint((point, normal) =>
            {
                // The gills on the lower side are pale.
                if (normal.Y < -0.3f)
                    return Color.Lerp(Flesh, high, 0.3f);

                var up = Math.Clamp(point.Y / height, 0, 1);
                return up < 0.12f ? Color.Lerp(high, Flesh, 0.35f) : Color.Lerp(low, high, 0.15f + 0.85f * up);
            }).Soft();
    }

    /// <summary>Round spots on a <see cref="Cap"/>. There are few at the top, and more towards the edge.</summary>
    public static Shape Spots(Color glow, float radius, float height, int seed, int count)
    {
        var spots = new Shape();
        for (var spot = 0; spot < count; spot++)
        {
            var random = SeededRandom.At(spot, count, 1, seed);
            var fraction = 0.12f + 0.76f * MathF.Sqrt((spot + 0.4f) / count);
            var angle = spot * 2.4f + seed + 0.5f * random;
            var size = MathF.Min(0.75f, radius * (0.08f + 0.09f * random));
            var middle = PointAt(fraction, angle);
            var right = Vector3.Normalize(PointAt(fraction, angle + 0.05f) - middle);
            var up = Vector3.Normalize(Vector3.Cross(PointAt(fraction + 0.05f, angle) - middle, right));
            var forward = Vector3.Cross(right, up);
            var firstPoint = spots.Points.Count;
            spots.Add(Lathe(size > 0.2f ? 8 : 5, (1, -0.4f), (0.88f, 0.12f), (0, 0.26f)).Open(0, -1, 0).Smooth(70)
                .Scale(size).Warp(point => middle + right * point.X + up * point.Y + forward * point.Z));

            // Connects the spot with the cap.
            var foot = spots.AddPoint(new Vector3(0, height * SpotBaseHeight, 0));
            spots.AddTriangle(firstPoint, firstPoint + 1, foot);
        }

        return spots.Paint((_, normal) => Color.Lerp(glow.Shade(0.9f), glow, Math.Clamp(2 * normal.Y, 0, 1))).Soft();

        Vector3 PointAt(float fraction, float angle)
        {
            var (sin, cos) = MathF.SinCos(angle);
            return AddWaves(new Vector3(sin * fraction * radius, height * DomeHeight(fraction), cos * fraction * radius),
                radius, seed);
        }
    }

    /// <summary>Puffballs that block a path 3.8 units wide.</summary>
    public static Shape Puffballs()
    {
        var balls = new Shape();
        ReadOnlySpan<(float X, float Z, float Size)> puffballs =
            [(-1.25f, 0, 0.95f), (0.2f, 0.15f, 1.2f), (1.5f, -0.05f, 0.85f), (-0.5f, 0.95f, 0.5f), (1, 1, 0.42f)];
        foreach (var (x, z, size) in puffballs)
        {
            balls.Add(Ball(size, 12, 8).Smooth(60).Paint(Color.Hex("#E0783C"), Color.Hex("#FFE680")).At(x, size * 0.72f, z));
            balls.Add(Spots(Magenta, size, size, (int)(x * 10) + 20, 12).At(x, size * 0.72f, z));
        }

        return balls;
    }

    /// <summary>What remains of a burst puffball.</summary>
    public static Mesh Shreds => field ??= new Shape
    {
        Lathe(8, (0.62f, 0), (0.7f, 0.2f), (0.5f, 0.12f), (0, 0.06f)).Jitter(0.1f, 3).At(-0.6f, 0, 0.1f)
            .Paint(FleshShade, Flesh),
        Lathe(7, (0.5f, 0), (0.55f, 0.17f), (0.4f, 0.1f), (0, 0.05f)).Jitter(0.1f, 5).At(0.75f, 0, -0.2f)
            .Paint(FleshShade, Flesh),
        Lathe(6, (0.3f, 0), (0.2f, 0.1f), (0, 0.12f)).Jitter(0.06f, 7).At(0.2f, 0, 0.75f).Paint(DarkMagenta, Magenta),
    }.ToMesh("Shreds");

    private static float DomeHeight(float fraction) => MathF.Pow(MathF.Max(0, 1 - fraction * fraction), 0.6f);

    private static Vector3 LeanOf(int seed) => 0.42f * new Vector3(MathF.Sin(seed * 2.1f), 0, MathF.Cos(seed * 3.3f));

    private static Vector3 AddWaves(Vector3 point, float radius, int seed)
    {
        var angle = MathF.Atan2(point.X, point.Z);
        var fraction = new Vector2(point.X, point.Z).Length() / radius;
        var width = 1 + 0.05f * fraction * MathF.Sin(3 * angle + seed);
        return new Vector3(point.X * width,
            point.Y + radius * 0.05f * fraction * fraction * MathF.Sin(5 * angle + seed * 2), point.Z * width);
    }
}
