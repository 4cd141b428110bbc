using Content.Models;

namespace Content.Levels;

/// <summary>Finds the positions for pieces of wall around a terrace, with a gap for the stairs.</summary>
internal static class TerraceEdge
{
    private const float PieceLength = 1.72f;

    /// <summary>Half the width of the gap in the south.</summary>
    private const float HalfGapWidth = 2.2f;

    private const float MaxRadius = 13;

    public static IEnumerable<Furniture> Pieces(Landscape land, Vector2 middle)
    {
        Vector2? lastEnd = null;
        var number = 0;

        // The wall goes from one side of the stairs to the other. Angles are in degrees.
        for (var angle = 180f; angle <= 540; angle += 0.5f)
        {
            var edge = FindEdge(land, middle, angle);
            if (MathF.Abs(edge.X - middle.X) <= HalfGapWidth && edge.Y < middle.Y)
                continue;

            lastEnd ??= edge;
            var from = lastEnd.Value;
            if (Vector2.Distance(from, edge) < PieceLength)
                continue;

            var direction = edge - from;
            var turn = MathF.Atan2(-direction.Y, direction.X) * 180 / MathF.PI + 180;
            yield return new Furniture(CastleTerrace.Wall[number % 4], (from + edge) / 2, turn);
            number++;
            lastEnd = edge;
        }
    }

    private static Vector2 FindEdge(Landscape land, Vector2 middle, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        var direction = new Vector2(sin, cos);
        var radius = 2.5f;
        while (radius < MaxRadius && land.DistanceInsideTerrace(middle + direction * radius) > -0.02f)
            radius += 0.05f;
        return middle + direction * radius;
    }
}
