using Engine.Animation;
using Engine.Drawing;

namespace Engine.Effects;

/// <summary>
/// A soft light that fades in and out, such as a halo, a light beam or a glow on the ground. It starts when its object
/// is enabled.
/// </summary>
public sealed class SoftLight : Visual
{
    private double _startTime;

    /// <summary>Half width and half height.</summary>
    public Vector2 Size { get; init; } = Vector2.One;

    public Color Color { get; init; } = Color.White;

    public float Seconds { get; init; } = 1;

    /// <summary>Seconds before the light appears.</summary>
    public float Delay { get; init; }

    /// <summary>Opacity over its lifetime, which runs from 0 to 1.</summary>
    public Curve Strength { get; init; } = new() { { 0, 0 }, { 0.2f, 1 }, { 1, 0 } };

    public Curve Growth { get; init; } = new() { { 0, 1 } };

    /// <summary>Whether the light lies flat on the ground. Otherwise it faces the camera.</summary>
    public bool LiesFlat { get; init; }

    /// <summary>
    /// Whether the light stays upright, like a beam, and only rotates around the vertical axis towards the camera.
    /// </summary>
    public bool Stands { get; init; }

    /// <summary>Radius of a hole in the middle, as a fraction of the size. Above 0, the light is a flat ring.</summary>
    public float Hole { get; init; }

    /// <summary>
    /// Visible part of a ring in degrees, centred on the object's forward direction. It fades from its head to its
    /// tail.
    /// </summary>
    public float Arc { get; init; } = 360;

    /// <summary>Degrees by which the visible part rotates over its lifetime, like the swing of a blade.</summary>
    public float Sweep { get; init; }

    /// <summary>From 0, normal transparency, to 1, additive blending.</summary>
    public float Shine { get; init; } = 0.8f;

    public float Softness { get; init; } = 1;

    public override void Draw(FrameContent frame)
    {
        var time = (float)(Clock.Time - _startTime - Delay) / Seconds;
        if (time is < 0 or >= 1)
            return;

        var color = Color.WithAlpha(Color.A * Strength.At(time));
        var size = Size * Growth.At(time) * Transform.WorldScale.Y;
        var rim = new SoftRim(Softness, Shine, Star: 0);
        if (Hole > 0)
        {
            DrawRing(frame, size, color, rim, time);
        }
        else if (LiesFlat)
        {
            frame.AddDisc(Transform.Position, Vector3.UnitX * size.X, Vector3.UnitZ * size.Y, color, rim);
        }
        else if (Stands)
        {
            frame.AddDisc(Transform.Position, frame.Right * size.X, Vector3.UnitY * size.Y, color, rim);
        }
        else
        {
            // Moved towards the camera, since the ground would cut it in two.
            var toCamera = Vector3.Normalize(frame.View.Position - Transform.Position);
            frame.AddDisc(Transform.Position + toCamera * size.Y, frame.Right * size.X, frame.Up * size.Y, color, rim);
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _startTime = Clock.Time;
    }

    private void DrawRing(FrameContent frame, Vector2 size, Color color, SoftRim rim, float time)
    {
        // Moved a little towards the camera, since uneven ground would hide parts of the ring.
        var center = Transform.Position + Vector3.Normalize(frame.View.Position - Transform.Position) * 0.7f;
        var isClosed = Arc >= 360;
        var right = isClosed ? Vector3.UnitX : Transform.Right;
        var forward = isClosed ? Vector3.UnitZ : Transform.Forward;

        const float maxDegreesPerStep = 9;
        var steps = Math.Max(4, (int)(Arc / maxDegreesPerStep));
        var step = Arc * MathF.PI / 180 / steps;
        var head = (Arc / 2 + Sweep * (time - 0.5f)) * MathF.PI / 180;
        for (var i = 0; i < steps; i++)
        {
            var corners = frame.Soft.AddQuad();
            if (corners.IsEmpty)
                return;

            var from = Outward(head - i * step);
            var to = Outward(head - (i + 1) * step);

            // An arc gets fainter and narrower from its head to its tail.
            var fromStrength = isClosed ? 1 : 1 - i / (float)steps;
            var toStrength = isClosed ? 1 : 1 - (i + 1f) / steps;
            var fromColor = color.WithAlpha(color.A * fromStrength).ToRgba8();
            var toColor = color.WithAlpha(color.A * toStrength).ToRgba8();
            var fromInnerEdge = from * (1 - (1 - Hole) * fromStrength);
            var toInnerEdge = to * (1 - (1 - Hole) * toStrength);
            corners[0] = new SoftVertex(center + fromInnerEdge, new Vector2(-1, 0), rim, fromColor);
            corners[1] = new SoftVertex(center + from, new Vector2(1, 0), rim, fromColor);
            corners[2] = new SoftVertex(center + to, new Vector2(1, 0), rim, toColor);
            corners[3] = new SoftVertex(center + toInnerEdge, new Vector2(-1, 0), rim, toColor);
        }

        Vector3 Outward(float angle)
        {
            var (sin, cos) = MathF.SinCos(angle);
            return right * (sin * size.X) + forward * (cos * size.Y);
        }
    }
}
