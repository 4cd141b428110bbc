using System.Numerics;
using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Leaves in bulk: crowns of balls, each with single leaves that break its outline.</summary>
internal static class Foliage
{
    public static readonly Color Deep = Color.Hex("#2F7F49");
    public static readonly Color Fresh = Color.Hex("#9BD653");

    /// <summary>
    /// Balls of leaves, each dark at its own foot and light on its own top. What lies inside others is left out.
    /// </summary>
    /// <param name="isClosed">It is to be seen from below too, where nobody looks at a crown that stands.</param>
    public static Shape Crown(ReadOnlySpan<Vector4> balls, Color low, Color high, int leaves, int seed,
        Color? specks = null, bool isClosed = false)
    {
        var crown = new Shape();
        var (bottom, top) = (float.MaxValue, float.MinValue);
        foreach (var ball in balls)
            (bottom, top) = (MathF.Min(bottom, ball.Y - ball.W), MathF.Max(top, ball.Y + ball.W));
        for (var i = 0; i < balls.Length; i++)
        {
            var (middle, radius) = (new Vector3(balls[i].X, balls[i].Y, balls[i].Z), balls[i].W);
            var lift = (middle.Y - bottom) / (top - bottom);
            var ball = Lump(radius, fine: radius > 0.465f).Turn(i * 37 + seed * 13).Scale(1.06f, 0.9f, 1.06f)
                .Jitter(0.03f * radius, seed + i).Smooth(180)
                .Paint((point, _) => Color.Lerp(low, high,
                    Math.Clamp(0.4f * lift - 0.12f + 0.72f * (point.Y / radius * 0.5f + 0.5f), 0, 1)))
                .At(middle);
            var others = balls.ToArray();
            var own = i;
            ball.Faces.RemoveAll(face => IsHidden(ball.Points[face.A]) && IsHidden(ball.Points[face.B])
                && IsHidden(ball.Points[face.C])
                || (!isClosed && Vector3.Normalize(Vector3.Cross(ball.Points[face.B] - ball.Points[face.A],
                    ball.Points[face.C] - ball.Points[face.A])).Y < -0.6f));
            crown.Add(ball);

            bool IsHidden(Vector3 point)
            {
                for (var other = 0; other < others.Length; other++)
                {
                    var away = (point - new Vector3(others[other].X, others[other].Y,
                        others[other].Z)) / new Vector3(1.06f, 0.9f, 1.06f);
                    if (other != own && away.Length() < others[other].W * 0.96f)
                        return true;
                }

                return false;
            }
        }

        for (var leaf = 0; leaf < leaves; leaf++)
        {
            var ball = balls[leaf % balls.Length];
            var up = 0.95f - 1.15f * (leaf / balls.Length + 0.5f) / MathF.Ceiling(leaves / (float)balls.Length);
            var (sin, cos) = MathF.SinCos(leaf * 2.4f + seed);
            var flat = MathF.Sqrt(1 - up * up);
            var normal = new Vector3(sin * flat, up, cos * flat);
            var tone = specks is { } speck && leaf % 3 == 0 ? speck
                : Color.Lerp(low, high, Math.Clamp(0.5f + 0.45f * up, 0, 0.92f));
            crown.Add(Leaf(new Vector3(ball.X, ball.Y, ball.Z) + normal * new Vector3(1.06f, 0.9f, 1.06f) * ball.W,
                normal, 0.17f, seed + leaf * 1.7f)
                .Paint(tone.Shade(0.96f + 0.08f * Chance.At(leaf, seed, 3, 1))));
        }

        return crown;
    }

    /// <summary>A single leaf that stands off a crown and breaks its outline.</summary>
    public static Shape Leaf(Vector3 place, Vector3 normal, float size, float turn)
    {
        var side = Vector3.Normalize(Vector3.Cross(normal, new Vector3(0.3f, 1, 0.2f)));
        var (sin, cos) = MathF.SinCos(turn);
        var along = side * cos + Vector3.Cross(normal, side) * sin;
        var across = Vector3.Cross(normal, along);
        var leaf = new Shape();
        leaf.Point(place - along * size * 0.8f);
        leaf.Point(place + across * size * 0.6f + normal * 0.03f);
        leaf.Point(place + along * size + normal * size * 0.75f);
        leaf.Point(place - across * size * 0.6f + normal * 0.03f);
        if (Vector3.Dot(Vector3.Cross(leaf.Points[1] - leaf.Points[0], leaf.Points[2] - leaf.Points[0]), normal) > 0)
            leaf.Quad(0, 1, 2, 3, 20);
        else
            leaf.Quad(3, 2, 1, 0, 20);
        return leaf;
    }
}
