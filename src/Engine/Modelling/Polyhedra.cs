/*
 * Builds an octahedron, or a rounder solid of 20 or 80 triangles, by adding points to a new shape
 * and then triangles that refer to them by index. The index tables therefore depend on the order
 * in which the points are added. Triangles run anticlockwise as seen from outside, and their
 * crease of 0 keeps MeshBaker from smoothing across the edges.
 */
namespace Engine.Modelling;

/// <summary>Builds solids with flat triangular sides whose centre is at the origin.</summary>
internal static class Polyhedra
{
    public static Shape Octahedron(float radius)
    {
        var shape = new Shape();
        for (var axis = 0; axis < 3; axis++)
        {
            var point = Vector3.Zero;
            // Each axis gets two points, the positive one first: X has 0 and 1, Y has 2 and 3.
            point[axis] = radius;
            shape.AddPoint(point);
            shape.AddPoint(-point);
        }

        // Points 0 to 3 form a square around the Z axis, on which points 4 and 5 lie.
        foreach (var (a, b) in (ReadOnlySpan<(int, int)>)[(0, 2), (2, 1), (1, 3), (3, 0)])
        {
            shape.AddTriangle(a, b, 4, crease: 0);
            // Swapped, as the square's edges run clockwise when seen from the negative Z side.
            shape.AddTriangle(b, a, 5, crease: 0);
        }

        return shape;
    }

    /// <param name="isFine">Whether each of the 20 sides is divided into four.</param>
    public static Shape Icosphere(float radius, bool isFine)
    {
        const float Golden = 1.618034f;
        var shape = new Shape();

        Vector3[] directions =
        [
            new(-1, Golden, 0), new(1, Golden, 0), new(-1, -Golden, 0), new(1, -Golden, 0),
            new(0, -1, Golden), new(0, 1, Golden), new(0, -1, -Golden), new(0, 1, -Golden),
            new(Golden, 0, -1), new(Golden, 0, 1), new(-Golden, 0, -1), new(-Golden, 0, 1),
        ];
        foreach (var direction in directions)
            shape.AddPoint(Vector3.Normalize(direction) * radius);

        int[] corners =
        [
            0, 11, 5, 0, 5, 1, 0, 1, 7, 0, 7, 10, 0, 10, 11, 1, 5, 9, 5, 11, 4, 11, 10, 2, 10, 7, 6, 7, 1, 8,
            3, 9, 4, 3, 4, 2, 3, 2, 6, 3, 6, 8, 3, 8, 9, 4, 9, 5, 2, 4, 11, 6, 2, 10, 8, 6, 7, 9, 8, 1,
        ];
        // Two sides share each edge, so its middle is added once: the fine version has 12 + 30 =
        // 42 points, not 72.
        var middles = new Dictionary<(int, int), int>();
        for (var i = 0; i < corners.Length; i += 3)
        {
            var a = corners[i];
            var b = corners[i + 1];
            var c = corners[i + 2];
            if (!isFine)
            {
                shape.AddTriangle(a, b, c, crease: 0);
                continue;
            }

            var ab = MiddleOf(a, b);
            var bc = MiddleOf(b, c);
            var ca = MiddleOf(c, a);
            shape.AddTriangle(a, ab, ca, crease: 0);
            shape.AddTriangle(ab, b, bc, crease: 0);
            shape.AddTriangle(ca, bc, c, crease: 0);
            shape.AddTriangle(ab, bc, ca, crease: 0);
        }

        return shape;

        int MiddleOf(int from, int to)
        {
            // Neighbouring sides run along their common edge in opposite directions: 11 to 5 and 5
            // to 11 both become (5, 11).
            var key = from < to ? (from, to) : (to, from);
            if (middles.TryGetValue(key, out var middle))
                return middle;

            // The middle of a straight edge lies inside the sphere, so it is pushed out to the
            // radius.
            middle = shape.AddPoint(Vector3.Normalize(shape.Points[from] + shape.Points[to]) * radius);
            middles[key] = middle;
            return middle;
        }
    }
}
