namespace Engine.Navigation;

/// <summary>
/// The line where the values on a grid are zero. Each cell consists of two triangles on which values are interpolated
/// linearly. So the line is made of straight segments without gaps, and agrees exactly with what is inside and outside.
/// </summary>
internal static class Contour
{
    /// <param name="x">Position in the cell, from 0 to 1; <paramref name="z"/> likewise.</param>
    public static float Interpolate(float v00, float v10, float v01, float v11, float x, float z) =>
        x >= z ? v00 + x * (v10 - v00) + z * (v11 - v10) : v00 + z * (v01 - v00) + x * (v11 - v01);

    /// <summary>
    /// Writes the ends of up to two segments, as positions in the cell from 0 to 1, and returns the number of segments.
    /// </summary>
    public static int Cut(float v00, float v10, float v01, float v11, Span<Vector2> ends)
    {
        var count = 0;
        if (CutTriangle(v00, v10, v11, Vector2.Zero, Vector2.UnitX, Vector2.One, ends))
            count = 1;
        if (CutTriangle(v00, v11, v01, Vector2.Zero, Vector2.One, Vector2.UnitY, ends[(2 * count)..]))
            count++;
        return count;
    }

    public static Vector2 NearestOnLine(Vector2 point, Vector2 from, Vector2 to)
    {
        var line = to - from;
        var squaredLength = line.LengthSquared();
        if (squaredLength < 1e-12f)
            return from;

        return from + line * Math.Clamp(Vector2.Dot(point - from, line) / squaredLength, 0, 1);
    }

    private static bool CutTriangle(float a, float b, float c, Vector2 atA, Vector2 atB, Vector2 atC,
        Span<Vector2> ends)
    {
        var isAInside = a >= 0;
        var isBInside = b >= 0;
        var isCInside = c >= 0;
        if (isAInside == isBInside && isBInside == isCInside)
            return false;

        // Rotate the triangle until the corner that is alone on its side comes first.
        if (isBInside == isAInside)
            (a, b, c, atA, atB, atC) = (c, a, b, atC, atA, atB);
        else if (isCInside == isAInside)
            (a, b, c, atA, atB, atC) = (b, c, a, atB, atC, atA);

        ends[0] = Vector2.Lerp(atA, atB, a / (a - b));
        ends[1] = Vector2.Lerp(atA, atC, a / (a - c));
        return true;
    }
}
