namespace Engine.Drawing;

/// <summary>A person or a thing on the ground that the player should be able to see.</summary>
/// <param name="HalfWidth">In world units.</param>
public readonly record struct ViewTarget(Vector3 Feet, float HalfWidth)
{
    /// <summary>Height in world units. Lower objects don't hide people.</summary>
    public const float MinCoverHeight = 1.1f;

    private static readonly Vector3 FeetToMiddle = new(0, 0.9f, 0);

    public Vector3 Middle => Feet + FeetToMiddle;

    /// <summary>Whether an object within a sphere may be between this place and the camera.</summary>
    public bool MayBeHiddenBy(Vector3 center, float radius, Vector3 eye)
    {
        var toEye = eye - Middle;
        var toCenter = center - Middle;
        var fraction = Math.Clamp(Vector3.Dot(toCenter, toEye) / toEye.LengthSquared(), 0, 1);
        var maxDistance = radius + HalfWidth;
        return Vector3.DistanceSquared(toCenter, toEye * fraction) < maxDistance * maxDistance;
    }
}
