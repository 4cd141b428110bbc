/*
 * Works on rings of corners in a plane: signed area, moving edges inwards, cutting into triangles
 * and the convex hull. The last point joins the first without being repeated, so neighbours are
 * found modulo the length. Turns are judged by the sign of Cross, which is positive for a left
 * turn. Shrink and Triangulate need an anticlockwise ring, which a positive Area confirms.
 */
namespace Engine.Modelling;

/// <summary>Closed outlines in a plane. They run anticlockwise if their area is positive.</summary>
public static class Outlines
{
    public static float Area(ReadOnlySpan<Vector2> ring)
    {
        var doubled = 0f;
        // Each edge adds twice the signed area of its triangle with the origin. The unit square
        // from (0, 0) gives 0 + 1 + 1 + 0 = 2, halved to 1.
        for (var i = 0; i < ring.Length; i++)
            doubled += Cross(ring[i], ring[(i + 1) % ring.Length]);
        return doubled / 2;
    }

    /// <summary>Moves all edges of an anticlockwise outline inwards.</summary>
    public static Vector2[] Shrink(Vector2[] ring, float distance)
    {
        var shrunk = new Vector2[ring.Length];
        for (var i = 0; i < ring.Length; i++)
        {
            var previousNormal = InwardNormal(ring[(i + ring.Length - 1) % ring.Length], ring[i]);
            var nextNormal = InwardNormal(ring[i], ring[(i + 1) % ring.Length]);
            // Divided by 1 plus the dot product, this sum moves both edges by the full distance.
            // At a right angle the dot product is 0, so (0, 1) + (-1, 0) shifts the corner by the
            // distance on each axis.
            var middle = previousNormal + nextNormal;

            // Limited, as sharp corners would move far inside.
            shrunk[i] = ring[i] + middle * (distance / MathF.Max(0.5f, 1 + Vector2.Dot(previousNormal, nextNormal)));
        }

        return shrunk;

        static Vector2 InwardNormal(Vector2 from, Vector2 to)
        {
            // Neighbouring points must differ, as normalising a zero vector gives NaN.
            var direction = Vector2.Normalize(to - from);
            return new Vector2(-direction.Y, direction.X);
        }
    }

    /// <summary>Triangulates an anticlockwise outline by cutting off one corner (ear) after the other.</summary>
    public static IEnumerable<(int A, int B, int C)> Triangulate(Vector2[] ring)
    {
        var remaining = Enumerable.Range(0, ring.Length).ToList();
        while (remaining.Count > 3)
        {
            // If no corner qualifies, this is 0: that corner is cut off, and the loop still ends.
            var ear = Enumerable.Range(0, remaining.Count).FirstOrDefault(IsEar);
            // Must be read before the removal, which changes the neighbours. The result holds
            // indices into the ring, not into the remaining list.
            yield return Corner(ear);
            remaining.RemoveAt(ear);
        }

        yield return (remaining[0], remaining[1], remaining[2]);

        (int, int, int) Corner(int index)
        {
            var previous = remaining[(index + remaining.Count - 1) % remaining.Count];
            var next = remaining[(index + 1) % remaining.Count];
            return (previous, remaining[index], next);
        }

        bool IsEar(int index)
        {
            var (a, b, c) = Corner(index);
            if (Cross(ring[b] - ring[a], ring[c] - ring[a]) <= 0)
                return false;

            return remaining.All(other => other == a || other == b || other == c
                || IsOutside(ring[other], ring[a], ring[b], ring[c]));
        }
    }

    /// <summary>Whether a point is outside an anticlockwise triangle, or on its edge.</summary>
    private static bool IsOutside(Vector2 point, Vector2 a, Vector2 b, Vector2 c) =>
        Cross(b - a, point - a) <= 0 || Cross(c - b, point - b) <= 0 || Cross(a - c, point - c) <= 0;

    /// <summary>Returns the convex hull of the points, anticlockwise.</summary>
    public static Vector2[] Hull(IEnumerable<Vector2> points)
    {
        var sorted = points.Distinct().OrderBy(static point => point.X).ThenBy(static point => point.Y).ToArray();
        return [.. HalfHull(sorted), .. HalfHull(sorted.Reverse())];

        static IEnumerable<Vector2> HalfHull(IEnumerable<Vector2> sorted)
        {
            var half = new List<Vector2>();
            foreach (var point in sorted)
            {
                // Dropping right turns and straight runs leaves only true corners.
                while (half.Count > 1 && Cross(half[^1] - half[^2], point - half[^2]) <= 0)
                    half.RemoveAt(half.Count - 1);
                half.Add(point);
            }

            // The other half starts with this last point.
            return half.SkipLast(1);
        }
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
