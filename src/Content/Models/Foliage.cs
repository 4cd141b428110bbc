using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Treetops, bushes and hedges: balls of leaves, with single leaves that break up the silhouette.</summary>
internal static class Foliage
{
    public static readonly Color Deep = Color.Hex("#2F7F49");
    public static readonly Color Fresh = Color.Hex("#9BD653");

    /// <summary>Scale of the balls, which are slightly flattened.</summary>
    private static readonly Vector3 Squash = new(1.06f, 0.9f, 1.06f);

    /// <summary>
    /// Balls of leaves, each dark at the bottom and light at the top. Faces inside other balls are left out.
    /// </summary>
    /// <param name="balls">The position of each ball, and its radius as W.</param>
    /// <param name="leaves">Number of single leaves that break up the silhouette.</param>
    /// <param name="specks">Colour of every third leaf, such as that of blossoms.</param>
    /// <param name="isClosed">Whether it can be seen from below, unlike the crown of a standing tree.</param>
    public static Shape Crown(ReadOnlySpan<Vector4> balls, Color low, Color high, int leaves, int seed,
        Color? specks = null, bool isClosed = false)
    {
        var crown = new Shape();
        var bottom = float.MaxValue;
        var top = float.MinValue;
        foreach (var ball in balls)
        {
            bottom = MathF.Min(bottom, ball.Y - ball.W);
            top = MathF.Max(top, ball.Y + ball.W);
        }

        for (var i = 0; i < balls.Length; i++)
        {
            var lift = (balls[i].Y - bottom) / (top - bottom);
            var ball = Ball(balls[i], low, high, lift, turn: i * 37 + seed * 13, seed + i);
            RemoveHidden(ball, balls, i, isClosed);
            crown.Add(ball);
        }

        for (var leaf = 0; leaf < leaves; leaf++)
        {
            var ball = balls[leaf % balls.Length];

            // The leaves are spread from the top of each ball to a little below its middle.
            var up = 0.95f - 1.15f * (leaf / balls.Length + 0.5f) / MathF.Ceiling(leaves / (float)balls.Length);
            var (sin, cos) = MathF.SinCos(leaf * Spiral.GoldenAngle + seed);
            var horizontal = MathF.Sqrt(1 - up * up);
            var normal = new Vector3(sin * horizontal, up, cos * horizontal);
            var tone = specks is { } speck && leaf % 3 == 0
                ? speck
                : Color.Lerp(low, high, Math.Clamp(0.5f + 0.45f * up, 0, 0.92f));
            crown.Add(Leaf(ball.AsVector3() + normal * Squash * ball.W, normal, 0.17f, seed + leaf * 1.7f)
                .Paint(tone.Shade(0.96f + 0.08f * SeededRandom.At(leaf, seed, 3, 1))));
        }

        return crown;
    }

    /// <param name="lift">Height within the crown, from 0 to 1. Balls at the top are lighter.</param>
    private static Shape Ball(Vector4 ball, Color low, Color high, float lift, float turn, int seed)
    {
        var radius = ball.W;
        return Icosphere(radius, fine: radius > 0.465f).Turn(turn).Scale(Squash.X, Squash.Y, Squash.Z)
            .Jitter(0.03f * radius, seed).Smooth(180)
            .Paint((point, _) => Color.Lerp(low, high,
                Math.Clamp(0.4f * lift - 0.12f + 0.72f * (point.Y / radius * 0.5f + 0.5f), 0, 1)))
            .At(ball.AsVector3());
    }

    /// <summary>Removes faces inside other balls and, unless the crown is closed, faces that look down.</summary>
    private static void RemoveHidden(Shape ball, ReadOnlySpan<Vector4> balls, int own, bool isClosed)
    {
        var isInside = new bool[ball.Points.Count];
        for (var i = 0; i < isInside.Length; i++)
        {
            for (var other = 0; other < balls.Length && !isInside[i]; other++)
            {
                isInside[i] = other != own
                    && ((ball.Points[i] - balls[other].AsVector3()) / Squash).Length() < balls[other].W * 0.96f;
            }
        }

        ball.Faces.RemoveAll(face =>
        {
            if (isInside[face.A] && isInside[face.B] && isInside[face.C])
                return true;

            var a = ball.Points[face.A];
            var normal = Vector3.Normalize(Vector3.Cross(ball.Points[face.B] - a, ball.Points[face.C] - a));
            return !isClosed && normal.Y < -0.6f;
        });
    }

    /// <summary>A single leaf that sticks out of a crown and breaks up its silhouette.</summary>
    public static Shape Leaf(Vector3 position, Vector3 normal, float size, float turn)
    {
        var side = Vector3.Normalize(Vector3.Cross(normal, new Vector3(0.3f, 1, 0.2f)));
        var (sin, cos) = MathF.SinCos(turn);
        var along = side * cos + Vector3.Cross(normal, side) * sin;
        var across = Vector3.Cross(normal, along);

        var leaf = new Shape();
        leaf.AddPoint(position - along * size * 0.8f);
        leaf.AddPoint(position + across * size * 0.6f + normal * 0.03f);
        leaf.AddPoint(position + along * size + normal * size * 0.75f);
        leaf.AddPoint(position - across * size * 0.6f + normal * 0.03f);

        if (Vector3.Dot(Vector3.Cross(leaf.Points[1] - leaf.Points[0], leaf.Points[2] - leaf.Points[0]), normal) > 0)
            leaf.AddQuad(0, 1, 2, 3, crease: 20);
        else
            leaf.AddQuad(3, 2, 1, 0, crease: 20);
        return leaf;
    }
}
