/*
 * Cuts a convex polygon against the four sides of a rectangle, one side after the other, and
 * interpolates texture position and colour wherever an edge is cut. Cut first compares the bounds
 * of the polygon with the rectangle, so that only polygons crossing its border go through CutSide.
 * The two buffers take turns as source and target, and the caller's spans are swapped along with
 * them.
 */
namespace Engine.Ui.Painting;

internal readonly record struct Corner(Vector2 Point, Vector2 TexturePosition, Vector4 Color);

/// <summary>
/// Clips convex polygons to a rectangle. Masks therefore need no scissor or stencil test, which would end a batch.
/// </summary>
internal static class PolygonClipper
{
    /// <returns>The number of remaining corners in <paramref name="corners"/>.</returns>
    public static int Cut(ref Span<Corner> corners, ref Span<Corner> spare, int count, Rect clip)
    {
        // Needs at least one corner, as the bounds start from the first.
        var min = corners[0].Point;
        var max = corners[0].Point;
        for (var i = 1; i < count; i++)
        {
            min = Vector2.Min(min, corners[i].Point);
            max = Vector2.Max(max, corners[i].Point);
        }

        var isInside = min.X >= clip.Min.X && min.Y >= clip.Min.Y && max.X <= clip.Max.X && max.Y <= clip.Max.Y;
        if (isInside)
            return count;

        // Merely touching a side counts as outside, since no area would remain.
        var isOutside = max.X <= clip.Min.X || max.Y <= clip.Min.Y || min.X >= clip.Max.X || min.Y >= clip.Max.Y;
        if (isOutside)
            return 0;

        for (var side = 0; side < 4 && count > 0; side++)
        {
            // Each pass reads the previous result, so the swap must follow it; afterwards corners
            // refers to the newest polygon.
            count = CutSide(corners, spare, count, side, clip);
            var swap = corners;
            corners = spare;
            spare = swap;
        }

        return count;
    }

    private static int CutSide(Span<Corner> from, Span<Corner> to, int count, int side, Rect clip)
    {
        var keptCount = 0;
        for (var i = 0; i < count; i++)
        {
            var a = from[i];
            // The modulo closes the polygon by joining the last corner to the first.
            var b = from[(i + 1) % count];
            var distanceA = DistanceInside(a.Point, side, clip);
            var distanceB = DistanceInside(b.Point, side, clip);
            var isAInside = distanceA >= 0;
            var isBInside = distanceB >= 0;
            // Corners that no longer fit into the target are dropped instead of written past its
            // end.
            if (isAInside && keptCount < to.Length)
                to[keptCount++] = a;
            if (isAInside == isBInside || keptCount >= to.Length)
                continue;

            // The edge between the two corners crosses the side of the rectangle.
            var fraction = distanceA / (distanceA - distanceB);
            // With distances 3 and -1 the fraction is 3 / (3 + 1) = 0.75. The divisor can't be 0,
            // because only one of the distances is negative.
            to[keptCount++] = new Corner(
                Vector2.Lerp(a.Point, b.Point, fraction),
                Vector2.Lerp(a.TexturePosition, b.TexturePosition, fraction),
                Vector4.Lerp(a.Color, b.Color, fraction));
        }

        return keptCount;
    }

    /// <summary>
    /// Negative outside the given side and 0 on it, which CutSide counts as inside.
    /// </summary>
    private static float DistanceInside(Vector2 point, int side, Rect clip) => side switch
    {
        0 => point.X - clip.Min.X,
        1 => clip.Max.X - point.X,
        2 => point.Y - clip.Min.Y,
        _ => clip.Max.Y - point.Y,
    };
}
