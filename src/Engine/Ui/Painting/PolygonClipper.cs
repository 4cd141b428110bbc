namespace Engine.Ui.Painting;

internal readonly record struct Corner(Vector2 Point, Vector2 Place, Vector4 Color);

/// <summary>
/// Clips convex polygons to a rectangle. Masks therefore need no scissor or stencil test, which would end a batch.
/// </summary>
internal static class PolygonClipper
{
    /// <returns>The number of remaining corners in <paramref name="corners"/>.</returns>
    public static int Cut(ref Span<Corner> corners, ref Span<Corner> spare, int count, Rect cut)
    {
        var min = corners[0].Point;
        var max = corners[0].Point;
        for (var i = 1; i < count; i++)
        {
            min = Vector2.Min(min, corners[i].Point);
            max = Vector2.Max(max, corners[i].Point);
        }

        if (min.X >= cut.Min.X && min.Y >= cut.Min.Y && max.X <= cut.Max.X && max.Y <= cut.Max.Y)
            return count;
        if (max.X <= cut.Min.X || max.Y <= cut.Min.Y || min.X >= cut.Max.X || min.Y >= cut.Max.Y)
            return 0;

        for (var side = 0; side < 4 && count > 0; side++)
        {
            count = CutSide(corners, spare, count, side, cut);
            var swap = corners;
            corners = spare;
            spare = swap;
        }

        return count;
    }

    private static int CutSide(Span<Corner> from, Span<Corner> to, int count, int side, Rect cut)
    {
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var a = from[i];
            var b = from[(i + 1) % count];
            var inA = DistanceInside(a.Point, side, cut);
            var inB = DistanceInside(b.Point, side, cut);
            if (inA >= 0 && kept < to.Length)
                to[kept++] = a;
            if (inA >= 0 == inB >= 0 || kept >= to.Length)
                continue;

            var fraction = inA / (inA - inB);
            to[kept++] = new Corner(Vector2.Lerp(a.Point, b.Point, fraction), Vector2.Lerp(a.Place, b.Place, fraction),
                Vector4.Lerp(a.Color, b.Color, fraction));
        }

        return kept;
    }

    private static float DistanceInside(Vector2 point, int side, Rect cut) => side switch
    {
        0 => point.X - cut.Min.X,
        1 => cut.Max.X - point.X,
        2 => point.Y - cut.Min.Y,
        _ => cut.Max.Y - point.Y,
    };
}
