namespace Engine.Landscapes;

/// <summary>A path up a steep hill.</summary>
/// <param name="Turn">Direction from the centre of the hill, in degrees from the south towards the east.</param>
/// <param name="Offset">Distance between the ramp and a parallel line through the centre of the hill.</param>
public readonly record struct Ramp(float HalfWidth, float Length = 5, float Turn = 0, float Offset = 0);

/// <summary>A hill with a flat top: gentle, or steep with ramps.</summary>
/// <param name="Top">Radius of the flat top.</param>
/// <param name="Foot">Radius at which the slope ends.</param>
public readonly record struct Hill(float X, float Z, float Top, float Foot, float Height)
{
    /// <summary>Its depth (along Z) divided by its width.</summary>
    public float Stretch { get; init; } = 1;

    /// <summary>Whether the hill is square, with its sides along X and Z, like a step of a pyramid.</summary>
    public bool IsSquare { get; init; }

    /// <summary>How far the edge of the top deviates at random, in world units.</summary>
    public float Wobble { get; init; }

    public IReadOnlyList<Ramp> Ramps { get; init; } = [];

    /// <summary>Distance from the edge of the top; positive inside.</summary>
    public float DistanceInside(Vector2 point)
    {
        var offset = (point - new Vector2(X, Z)) * new Vector2(1, 1 / Stretch);
        var noise = Wobble > 0 ? Noise.At(point, 4.5f, 31) + 0.35f * Noise.At(point, 1.9f, 37) : 0;
        var distance = IsSquare ? MathF.Max(MathF.Abs(offset.X), MathF.Abs(offset.Y)) : offset.Length();
        return Top + Wobble * noise - distance;
    }

    public float HeightAt(Vector2 point)
    {
        var distanceInside = DistanceInside(point);

        // The following heights are fractions of the hill's own height.
        var slopeHeight = Blend.Smooth(Top - Foot, 0, distanceInside);
        var height = slopeHeight;
        foreach (var ramp in Ramps ?? [])
        {
            var (aside, ahead) = PositionOn(ramp, point);
            if (ahead <= 0)
                continue;

            var rampHeight = Math.Clamp(1 + distanceInside / ramp.Length, 0, 1);
            var slopeFraction = Blend.Smooth(-0.2f, 0.7f, MathF.Abs(aside) - ramp.HalfWidth);
            height = MathF.Max(height, float.Lerp(rampHeight, slopeHeight, slopeFraction));
        }

        return Height * height;
    }

    /// <summary>Whether the point is on a ramp, or next to one by no more than the margin.</summary>
    public bool IsOnRamp(Vector2 point, float margin)
    {
        foreach (var ramp in Ramps ?? [])
        {
            var (aside, ahead) = PositionOn(ramp, point);
            if (ahead > 0 && MathF.Abs(aside) < ramp.HalfWidth + margin)
                return true;
        }

        return false;
    }

    /// <summary>Position relative to the centre line of a ramp, and to the middle of the hill.</summary>
    private (float Aside, float Ahead) PositionOn(Ramp ramp, Vector2 point)
    {
        var (sin, cos) = MathF.SinCos(ramp.Turn * MathF.PI / 180);
        var offset = point - new Vector2(X, Z);
        return (offset.X * cos + offset.Y * sin - ramp.Offset, offset.X * sin - offset.Y * cos);
    }
}
