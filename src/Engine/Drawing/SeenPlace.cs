namespace Engine.Drawing;

/// <summary>Somebody or something on the ground that the player wants to see.</summary>
/// <param name="Width">From its middle to its rim, in units of the world.</param>
public readonly record struct SeenPlace(Vector3 Feet, float Width)
{
    /// <summary>Lower things don't hide people.</summary>
    public const float LowestCover = 1.1f;

    private static readonly Vector3 Belt = new(0, 0.9f, 0);

    public Vector3 Middle => Feet + Belt;

    /// <summary>Whether a thing within this ball may lie in the way.</summary>
    public bool Meets(Vector3 center, float radius, Vector3 eye)
    {
        var (way, apart) = (eye - Middle, center - Middle);
        var along = Math.Clamp(Vector3.Dot(apart, way) / way.LengthSquared(), 0, 1);
        var reach = radius + Width;
        return Vector3.DistanceSquared(apart, way * along) < reach * reach;
    }
}
