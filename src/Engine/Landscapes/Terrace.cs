namespace Engine.Landscapes;

/// <summary>
/// Raised ground behind a wall, which keeps a distance from the paths around it. A ramp leads up from the south.
/// </summary>
/// <param name="Gap">Distance from the path to the wall, in world units.</param>
public sealed record Terrace(Vector2 Middle, float Radius, float Gap, float Height, float RampHalfWidth)
{
    /// <summary>
    /// Height of the northern edge, as a fraction of the terrace's height. A higher edge would hide people who walk there.
    /// </summary>
    private const float KerbHeight = 0.2f;

    /// <summary>Width of the slope down to the northern edge, in world units.</summary>
    private const float BankWidth = 2.8f;

    /// <summary>How much the terrace raises the ground.</summary>
    /// <param name="inside">Distance from the edge; positive on the terrace.</param>
    internal float HeightAt(Vector2 point, float inside)
    {
        if (inside < -2)
            return 0;

        // The following heights are fractions of the terrace's own height.
        var wallHeight = Blend.Smooth(-0.12f, 0.22f, inside);
        if (point.Y >= Middle.Y)
        {
            var kerbFraction = Blend.Smooth(1, 5, point.Y - Middle.Y) * Blend.Smooth(BankWidth, 0.4f, inside);
            return Height * wallHeight * float.Lerp(1, KerbHeight, kerbFraction);
        }

        var rampHeight = Math.Clamp((inside + 0.75f) / 1.5f, 0, 1);
        var wallFraction = Blend.Smooth(-0.1f, 0.35f, MathF.Abs(point.X - Middle.X) - RampHalfWidth);
        return Height * float.Lerp(rampHeight, wallHeight, wallFraction);
    }

    /// <summary>Distance to the wall, which has a gap at the ramp.</summary>
    internal float DistanceToWall(Vector2 point, float inside)
    {
        var beside = point.Y < Middle.Y ? MathF.Max(0, RampHalfWidth - MathF.Abs(point.X - Middle.X)) : 0;
        return new Vector2(inside, beside).Length();
    }
}
