using Engine.Animation;
using Engine.Drawing;

namespace Engine.Effects;

/// <summary>
/// A soft light that comes and goes: a halo, a beam, a glow on the ground. It begins when it is switched on.
/// </summary>
public sealed class Gleam : Visual
{
    private double _since;

    /// <summary>Half axes; the second one is the longer one of a beam.</summary>
    public Vector2 Size { get; init; } = Vector2.One;

    public Color Color { get; init; } = Color.White;

    public float Seconds { get; init; } = 1;

    /// <summary>Waits before it begins.</summary>
    public float Delay { get; init; }

    /// <summary>Over its time, from 0 to 1.</summary>
    public Curve Strength { get; init; } = new() { { 0, 0 }, { 0.2f, 1 }, { 1, 0 } };

    public Curve Growth { get; init; } = new() { { 0, 1 } };

    /// <summary>On the ground. Otherwise it faces the camera.</summary>
    public bool LiesFlat { get; init; }

    /// <summary>Stands upright, as a beam does, and turns to the camera about its axis only.</summary>
    public bool Stands { get; init; }

    /// <summary>From 0 to 1 of its size: cut out of its middle, which makes a ring of a flat light.</summary>
    public float Hole { get; init; }

    /// <summary>
    /// Degrees of a ring that are drawn, from its bright head to its tail, about the way the object looks.
    /// </summary>
    public float Arc { get; init; } = 360;

    /// <summary>Degrees by which the head runs on over the time: the way of a blade.</summary>
    public float Sweep { get; init; }

    public float Shine { get; init; } = 0.8f;

    public float Softness { get; init; } = 1;

    public override void Draw(FrameContent frame)
    {
        var time = (float)(Clock.Time - _since - Delay) / Seconds;
        if (time is < 0 or >= 1)
            return;
        var color = Color.WithAlpha(Color.A * Strength.At(time));
        var size = Size * Growth.At(time) * Transform.WorldScale.Y;
        var rim = new SoftRim(Softness, Shine, 0);
        if (Hole > 0)
            DrawRing(frame, size, color, rim, time);
        else if (LiesFlat)
            frame.AddDisc(Transform.Position, Vector3.UnitX * size.X, Vector3.UnitZ * size.Y, color, rim);
        else if (Stands)
            frame.AddDisc(Transform.Position, frame.Right * size.X, Vector3.UnitY * size.Y, color, rim);
        else
        {
            // Nearer to the camera, or the ground would cut it in two.
            var toCamera = Vector3.Normalize(frame.View.Position - Transform.Position);
            frame.AddDisc(Transform.Position + toCamera * size.Y, frame.Right * size.X, frame.Up * size.Y, color, rim);
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _since = Clock.Time;
    }

    private void DrawRing(FrameContent frame, Vector2 size, Color color, SoftRim rim, float time)
    {
        var steps = Math.Max(4, (int)(Arc / 9));
        // A little nearer to the camera, or every step of the ground would cut it.
        var center = Transform.Position + Vector3.Normalize(frame.View.Position - Transform.Position) * 0.7f;
        var isClosed = Arc >= 360;
        var (right, forward) = isClosed ? (Vector3.UnitX, Vector3.UnitZ) : (Transform.Right, Transform.Forward);
        var head = (Arc / 2 + Sweep * (time - 0.5f)) * MathF.PI / 180;
        var step = Arc * MathF.PI / 180 / steps;
        for (var i = 0; i < steps; i++)
        {
            if (frame.Soft.AddQuad() is not { IsEmpty: false } corners)
                return;
            var (from, to) = (Outward(head - i * step), Outward(head - (i + 1) * step));
            var (near, far) = isClosed ? (1, 1) : (1 - i / (float)steps, 1 - (i + 1f) / steps);
            var (bright, faint) = (color.WithAlpha(color.A * near).ToRgba8(), color.WithAlpha(color.A * far).ToRgba8());
            // The band is widest at its head.
            corners[0] = new SoftVertex(center + from * (1 - (1 - Hole) * near), new Vector2(-1, 0), rim, bright);
            corners[1] = new SoftVertex(center + from, new Vector2(1, 0), rim, bright);
            corners[2] = new SoftVertex(center + to, new Vector2(1, 0), rim, faint);
            corners[3] = new SoftVertex(center + to * (1 - (1 - Hole) * far), new Vector2(-1, 0), rim, faint);
        }

        Vector3 Outward(float angle)
        {
            var (sin, cos) = MathF.SinCos(angle);
            return right * (sin * size.X) + forward * (cos * size.Y);
        }
    }
}
