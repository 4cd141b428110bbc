namespace Engine.Ui;

/// <summary>
/// Signed distances from a point to simple shapes, negative inside. A <see cref="VectorIcon"/> is composed of them.
/// </summary>
public static class Shapes2D
{
    public static float Circle(Vector2 point, float x, float y, float radius) =>
        (point - new Vector2(x, y)).Length() - radius;

    public static float Box(Vector2 point, float x, float y, float halfWidth, float halfHeight, float radius = 0)
    {
        var corner = Vector2.Abs(point - new Vector2(x, y)) - new Vector2(halfWidth - radius, halfHeight - radius);
        return Vector2.Max(corner, Vector2.Zero).Length() + MathF.Min(MathF.Max(corner.X, corner.Y), 0) - radius;
    }

    /// <summary>A line with round ends.</summary>
    public static float Line(Vector2 point, Vector2 from, Vector2 to, float halfWidth)
    {
        var along = to - from;
        var fraction = Math.Clamp(Vector2.Dot(point - from, along) / along.LengthSquared(), 0, 1);
        return (point - from - along * fraction).Length() - halfWidth;
    }

    /// <summary>Connected lines with round ends.</summary>
    public static float Path(Vector2 point, float halfWidth, params ReadOnlySpan<Vector2> corners)
    {
        var nearest = float.MaxValue;
        for (var i = 1; i < corners.Length; i++)
            nearest = MathF.Min(nearest, Line(point, corners[i - 1], corners[i], halfWidth));
        return nearest;
    }

    /// <summary>A polygon, enlarged by <paramref name="radius"/> with rounded corners.</summary>
    public static float Polygon(Vector2 point, float radius, params ReadOnlySpan<Vector2> corners)
    {
        var nearest = float.MaxValue;
        var isInside = false;
        for (int i = 0, j = corners.Length - 1; i < corners.Length; j = i++)
        {
            var a = corners[i];
            var b = corners[j];
            nearest = MathF.Min(nearest, Line(point, a, b, 0));

            // The point is inside if a line from it to the right crosses an odd number of edges.
            var isBesideEdge = a.Y > point.Y != b.Y > point.Y;
            if (isBesideEdge && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X)
                isInside = !isInside;
        }

        return (isInside ? -nearest : nearest) - radius;
    }

    /// <summary>A part of a ring between two angles, in degrees counterclockwise from the right.</summary>
    public static float Arc(Vector2 point, float x, float y, float radius, float halfWidth, float from, float to)
    {
        var local = point - new Vector2(x, y);
        var middleAngle = (from + to) / 2 * MathF.PI / 180;
        var halfAngle = MathF.Abs(to - from) / 2 * MathF.PI / 180;
        var angle = MathF.Atan2(local.Y, local.X) - middleAngle;
        angle = MathF.Abs(MathF.IEEERemainder(angle, MathF.Tau));
        if (angle <= halfAngle)
            return MathF.Abs(local.Length() - radius) - halfWidth;

        // Both ends look alike, so the point is mirrored to the side of the first one.
        var end = new Vector2(MathF.Cos(halfAngle), MathF.Sin(halfAngle)) * radius;
        var mirrored = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * local.Length();
        return (mirrored - end).Length() - halfWidth;
    }

    /// <summary>
    /// Repeats a shape around the origin: rotates the point into the uppermost of <paramref name="count"/> equal sectors.
    /// </summary>
    public static Vector2 Around(Vector2 point, int count)
    {
        var slice = MathF.Tau / count;
        var angle = MathF.IEEERemainder(MathF.Atan2(point.Y, point.X) - MathF.PI / 2, slice) + MathF.PI / 2;
        return new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * point.Length();
    }

    /// <summary>Rotates a shape counterclockwise. Pass the returned point to the function of the shape.</summary>
    public static Vector2 Turn(Vector2 point, float degrees) =>
        Vector2.Transform(point, Matrix3x2.CreateRotation(-degrees * MathF.PI / 180));

    /// <summary>The union of shapes.</summary>
    public static float Join(float a, float b) => MathF.Min(a, b);

    public static float Join(float a, float b, float c) => MathF.Min(a, MathF.Min(b, c));

    /// <summary>Removes a shape from another one.</summary>
    public static float Cut(float from, float what) => MathF.Max(from, -what);

    /// <summary>The intersection of two shapes.</summary>
    public static float Common(float a, float b) => MathF.Max(a, b);
}
