namespace Engine.Modelling;

/// <summary>Builds boxes whose centre is at the origin.</summary>
internal static class Boxes
{
    /// <param name="half">Half of the size.</param>
    public static Shape Sharp(Vector3 half)
    {
        var shape = new Shape();
        for (var corner = 0; corner < 8; corner++)
            shape.AddPoint(SignsOfCorner(corner) * half);

        for (var axis = 0; axis < 3; axis++)
        {
            AddSide(shape, axis, 0, corner => corner);
            AddSide(shape, axis, 1, corner => corner);
        }

        return shape;
    }

    /// <inheritdoc cref="Sharp"/>
    public static Shape Bevelled(Vector3 half, float bevel)
    {
        // Each corner consists of three points, one for each face that meets there.
        var shape = new Shape();
        for (var corner = 0; corner < 8; corner++)
        {
            for (var axis = 0; axis < 3; axis++)
            {
                var inset = new Vector3(bevel);
                inset[axis] = 0;
                shape.AddPoint(SignsOfCorner(corner) * (half - inset));
            }
        }

        for (var axis = 0; axis < 3; axis++)
        {
            AddSide(shape, axis, 0, corner => corner * 3 + axis);
            AddSide(shape, axis, 1, corner => corner * 3 + axis);
            var u = (axis + 1) % 3;
            var v = (axis + 2) % 3;
            for (var edge = 0; edge < 4; edge++)
            {
                // The corners at both ends of an edge that runs along the axis.
                var from = (edge & 1) << u | edge >> 1 << v;
                var to = from | 1 << axis;
                AddOutwardFace(shape, from * 3 + u, to * 3 + u, to * 3 + v, from * 3 + v);
            }
        }

        for (var corner = 0; corner < 8; corner++)
            AddOutwardFace(shape, corner * 3, corner * 3 + 1, corner * 3 + 2);
        return shape;
    }

    /// <summary>Whether a corner of a box is at the positive or the negative end of each axis: 1 or -1.</summary>
    private static Vector3 SignsOfCorner(int corner) =>
        new((corner & 1) * 2 - 1, (corner >> 1 & 1) * 2 - 1, (corner >> 2) * 2 - 1);

    /// <param name="side">0 for the side at the negative end of the axis, 1 for that at the positive end.</param>
    /// <param name="pointOf">Returns the index of the side's point at a corner of the box.</param>
    private static void AddSide(Shape shape, int axis, int side, Func<int, int> pointOf)
    {
        var u = 1 << (axis + 1) % 3;
        var v = 1 << (axis + 2) % 3;
        var first = side << axis;
        AddOutwardFace(shape, pointOf(first), pointOf(first | u), pointOf(first | u | v), pointOf(first | v));
    }

    /// <summary>Adds a triangle or a quadrangle that faces away from the origin.</summary>
    private static void AddOutwardFace(Shape shape, params int[] ring)
    {
        var points = shape.Points;
        var normal = Vector3.Cross(points[ring[1]] - points[ring[0]], points[ring[2]] - points[ring[0]]);
        if (Vector3.Dot(normal, points[ring[0]]) < 0)
            Array.Reverse(ring);

        shape.AddTriangle(ring[0], ring[1], ring[2]);
        if (ring.Length == 4)
            shape.AddTriangle(ring[0], ring[2], ring[3]);
    }
}
