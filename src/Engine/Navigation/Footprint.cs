/*
 * Gives the bounds and the signed edge distance of boxes and discs with the same formulas, by
 * measuring along Axis and across it. Both need an Axis of length 1, as Box and Disc set it.
 */
namespace Engine.Navigation;

/// <summary>The ground that an object covers: a box at any angle, or a disc (a rounded box without size).</summary>
public readonly record struct Footprint(Vector2 Center, Vector2 Axis, Vector2 HalfSize, float Rounding)
{
    public Vector2 Min => Center - HalfExtent;

    public Vector2 Max => Center + HalfExtent;

    /// <summary>
    /// A box of 4 by 2 turned by 90 degrees has the axis (0, -1) and the half sizes (2, 1), which
    /// gives (1, 2).
    /// </summary>
    private Vector2 HalfExtent => new(
        MathF.Abs(Axis.X) * HalfSize.X + MathF.Abs(Axis.Y) * HalfSize.Y + Rounding,
        MathF.Abs(Axis.Y) * HalfSize.X + MathF.Abs(Axis.X) * HalfSize.Y + Rounding);

    public static Footprint Box(Vector2 center, Vector2 size, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Footprint(center, new Vector2(cos, -sin), size / 2, Rounding: 0);
    }

    public static Footprint Disc(Vector2 center, float radius) => new(center, Vector2.UnitX, HalfSize: Vector2.Zero, radius);

    /// <summary>Distance to the edge; negative inside.</summary>
    public float DistanceTo(Vector2 point)
    {
        var offset = point - Center;
        var beyondX = MathF.Abs(offset.X * Axis.X + offset.Y * Axis.Y) - HalfSize.X;
        var beyondY = MathF.Abs(offset.Y * Axis.X - offset.X * Axis.Y) - HalfSize.Y;
        if (beyondX > 0 && beyondY > 0)
            return MathF.Sqrt(beyondX * beyondX + beyondY * beyondY) - Rounding;

        // Inside or beside a single side, the larger value belongs to the nearest edge.
        return MathF.Max(beyondX, beyondY) - Rounding;
    }
}
