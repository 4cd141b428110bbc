namespace Engine.Modelling;

/// <summary>
/// Basic shapes, for <c>using static</c>. Boxes, cylinders and capsules stand on the ground at the origin. Balls,
/// icospheres and rings have their centre there. Width is along X, depth along Z.
/// </summary>
public static class Shapes
{
    [ThreadStatic] private static bool s_hasLowDetail;

    /// <summary>
    /// Builds a shape with fewer sides on everything round, for great distances. Automatic simplification loses small
    /// parts and colours first; this keeps them, so that people stay recognisable.
    /// </summary>
    public static Shape WithLowDetail(Func<Shape> make)
    {
        var hadLowDetail = s_hasLowDetail;
        s_hasLowDetail = true;
        try
        {
            return make();
        }
        finally
        {
            s_hasLowDetail = hadLowDetail;
        }
    }

    /// <summary>A box with bevelled edges, which catch the light.</summary>
    public static Shape Box(float width, float height, float depth, float bevel = 0.04f)
    {
        var half = new Vector3(width, height, depth) / 2;
        var narrowBevel = MathF.Min(bevel, 0.45f * MathF.Min(width, MathF.Min(height, depth)));
        var box = narrowBevel <= 0 ? Boxes.Sharp(half) : Boxes.Bevelled(half, narrowBevel);
        return box.Up(height / 2);
    }

    /// <summary>A flat rectangle that faces +Z, for what is painted on a wall.</summary>
    public static Shape Panel(float width, float height) =>
        Card([new(-width / 2, 0), new(width / 2, 0), new(width / 2, height), new(-width / 2, height)]);

    /// <summary>A flat outline in the X-Y plane that faces +Z.</summary>
    public static Shape Card(IReadOnlyList<Vector2> outline)
    {
        var ring = outline.ToArray();
        if (Outlines.Area(ring) < 0)
            Array.Reverse(ring);

        var shape = new Shape();
        foreach (var point in ring)
            shape.AddPoint(new Vector3(point, 0));
        foreach (var (a, b, c) in Outlines.Triangulate(ring))
            shape.AddTriangle(a, b, c);
        return shape;
    }

    public static Shape Cylinder(float radius, float height, int sides = 10, float bevel = 0.03f) => bevel <= 0
        ? Lathe(sides, (radius, 0), (radius, height))
        : Lathe(sides, (radius - bevel, 0), (radius, bevel), (radius, height - bevel), (radius - bevel, height));

    public static Shape Ball(float radius, int sides = 8, int rings = 5)
    {
        var profile = new (float, float)[rings + 1];
        for (var i = 0; i <= rings; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / rings);
            profile[i] = (i == 0 || i == rings ? 0 : sin * radius, -cos * radius);
        }

        return Lathe(sides, profile).Smooth();
    }

    /// <summary>A rod with round ends; the height includes them.</summary>
    public static Shape Capsule(float radius, float height, int sides = 8) => Lathe(sides,
        (0, 0), (radius * 0.7f, radius * 0.3f), (radius, radius),
        (radius, height - radius), (radius * 0.7f, height - radius * 0.3f), (0, height)).Smooth();

    /// <summary>
    /// Rotates an outline, which runs from the bottom to the top, about the vertical axis. An end away from the axis gets a lid.
    /// </summary>
    public static Shape Lathe(int sides, params (float Radius, float Height)[] outline)
    {
        var shape = new Shape();
        var rings = new int[outline.Length][];
        (sides, var widening) = ReduceSides(sides);
        for (var i = 0; i < outline.Length; i++)
        {
            var radius = outline[i].Radius * widening;
            var height = outline[i].Height;
            rings[i] = new int[sides];
            var tip = radius == 0 ? shape.AddPoint(new Vector3(0, height, 0)) : -1;
            for (var side = 0; side < sides; side++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * (side + 0.5f) / sides);
                rings[i][side] = tip >= 0 ? tip : shape.AddPoint(new Vector3(sin * radius, height, cos * radius));
            }
        }

        ConnectRings(shape, rings, crease: 75);
        return shape;
    }

    /// <summary>Connects horizontal rectangles from the bottom to the top. A chamfer cuts off their corners.</summary>
    public static Shape Loft(float chamfer, params (float Width, float Depth, float Height)[] rings)
    {
        var shape = new Shape();
        var corners = new int[rings.Length][];

        for (var i = 0; i < rings.Length; i++)
        {
            var (width, depth, height) = rings[i];
            var x = width / 2;
            var z = depth / 2;
            var cut = MathF.Min(chamfer, MathF.Min(x, z) * 0.9f);
            if (s_hasLowDetail && chamfer > 0)
            {
                x -= cut * 0.2f;
                z -= cut * 0.2f;
            }

            corners[i] = s_hasLowDetail || chamfer <= 0
                ? [AddCorner(x, z), AddCorner(x, -z), AddCorner(-x, -z), AddCorner(-x, z)]
                :
                [
                    AddCorner(x - cut, z), AddCorner(x, z - cut), AddCorner(x, cut - z), AddCorner(x - cut, -z),
                    AddCorner(cut - x, -z), AddCorner(-x, cut - z), AddCorner(-x, z - cut), AddCorner(cut - x, z),
                ];

            int AddCorner(float px, float pz) => shape.AddPoint(new Vector3(px, height, pz));
        }

        ConnectRings(shape, corners, crease: 50);
        return shape;
    }

    /// <summary>
    /// Extends an outline in the X-Y plane along Z, half of the depth to each side. The outline may run in
    /// either direction and may be concave, but must not cross itself.
    /// </summary>
    public static Shape Extrude(IReadOnlyList<Vector2> outline, float depth, float bevel = 0)
    {
        var ring = outline.ToArray();
        if (Outlines.Area(ring) < 0)
            Array.Reverse(ring);

        var inner = bevel > 0 ? Outlines.Shrink(ring, bevel) : ring;
        var shape = new Shape();
        var z = depth / 2;
        var layers = bevel > 0
            ? new[] { AddLayer(inner, -z), AddLayer(ring, bevel - z), AddLayer(ring, z - bevel), AddLayer(inner, z) }
            : [AddLayer(ring, -z), AddLayer(ring, z)];
        for (var layer = 0; layer + 1 < layers.Length; layer++)
        {
            var back = layers[layer];
            var front = layers[layer + 1];
            for (var i = 0; i < ring.Length; i++)
            {
                var next = (i + 1) % ring.Length;
                shape.AddQuad(back[i], back[next], front[next], front[i], crease: 50);
            }
        }

        foreach (var (a, b, c) in Outlines.Triangulate(inner))
        {
            shape.AddTriangle(layers[^1][a], layers[^1][b], layers[^1][c], crease: 50);
            shape.AddTriangle(layers[0][a], layers[0][c], layers[0][b], crease: 50);
        }

        return shape;

        int[] AddLayer(Vector2[] points, float layerZ) =>
            [.. points.Select(point => shape.AddPoint(new Vector3(point, layerZ)))];
    }

    /// <summary>A tube through the given points, for ropes, branches and bows. The radius may differ at each point.</summary>
    public static Shape Tube(int sides, params (Vector3 At, float Radius)[] path)
    {
        var shape = new Shape();
        var rings = new int[path.Length][];
        (sides, var widening) = ReduceSides(sides);

        // Stays at right angles to the path. It is taken over from point to point, so that the tube doesn't twist.
        var side = Vector3.UnitX;
        for (var i = 0; i < path.Length; i++)
        {
            var direction = Vector3.Normalize(path[Math.Min(i + 1, path.Length - 1)].At - path[Math.Max(i - 1, 0)].At);
            if (MathF.Abs(Vector3.Dot(side, direction)) > 0.95f)
                side = MathF.Abs(direction.Z) < 0.9f ? Vector3.UnitZ : Vector3.UnitY;
            side = Vector3.Normalize(side - direction * Vector3.Dot(side, direction));
            var otherSide = Vector3.Cross(side, direction);

            var (position, radius) = path[i];
            rings[i] =
            [
                .. Enumerable.Range(0, sides).Select(corner =>
                {
                    var (sin, cos) = MathF.SinCos(MathF.Tau * (corner + 0.5f) / sides);
                    return shape.AddPoint(position + (otherSide * cos + side * sin) * radius * widening);
                }),
            ];
        }

        ConnectRings(shape, rings, crease: 75);
        return shape;
    }

    /// <summary>A closed ring about the Z axis.</summary>
    public static Shape Ring(float radius, float thickness, int corners = 10, int sides = 5)
    {
        (corners, var radiusFactor) = ReduceSides(corners);
        (sides, var thicknessFactor) = ReduceSides(sides);
        radius *= radiusFactor;
        thickness *= thicknessFactor;

        var shape = new Shape();
        for (var i = 0; i < corners; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / corners);
            for (var side = 0; side < sides; side++)
            {
                var (outward, forward) = MathF.SinCos(MathF.Tau * (side + 0.5f) / sides);
                var distance = radius + outward * thickness;
                shape.AddPoint(new Vector3(sin * distance, cos * distance, forward * thickness));
            }
        }

        for (var i = 0; i < corners; i++)
        {
            var ring = i * sides;
            var nextRing = (i + 1) % corners * sides;
            for (var side = 0; side < sides; side++)
            {
                var other = (side + 1) % sides;
                shape.AddQuad(ring + side, nextRing + side, nextRing + other, ring + other, crease: 75);
            }
        }

        return shape;
    }

    /// <summary>A stone or a treetop with 20 flat sides, or with 80 if it is fine.</summary>
    public static Shape Icosphere(float radius, bool fine = false) => s_hasLowDetail && !fine
        ? Polyhedra.Octahedron(radius * 1.2f)
        : Polyhedra.Icosphere(radius, fine);

    /// <summary>
    /// Returns the number of sides that a round shape gets, and how much wider it must be to look equally thick.
    /// </summary>
    private static (int Sides, float Widening) ReduceSides(int sides)
    {
        if (!s_hasLowDetail || sides < 5)
            return (sides, 1);

        var fewer = Math.Max(4, (sides * 2 + 1) / 3);
        return (fewer, MathF.Sqrt(Area(sides) / Area(fewer)));

        static float Area(int sides) => sides * MathF.Sin(MathF.Tau / sides);
    }

    /// <summary>
    /// Connects rings with the same number of points, closes both ends and leaves out triangles without an area.
    /// </summary>
    private static void ConnectRings(Shape shape, int[][] rings, float crease)
    {
        var sides = rings[0].Length;
        for (var i = 0; i + 1 < rings.Length; i++)
        {
            var low = rings[i];
            var high = rings[i + 1];
            for (var side = 0; side < sides; side++)
            {
                var next = (side + 1) % sides;
                if (low[side] != low[next])
                    shape.AddTriangle(low[side], low[next], high[next], crease);
                if (high[side] != high[next])
                    shape.AddTriangle(low[side], high[next], high[side], crease);
            }
        }

        for (var side = 1; side + 1 < sides; side++)
        {
            var bottom = rings[0];
            var top = rings[^1];
            if (bottom[0] != bottom[1])
                shape.AddTriangle(bottom[0], bottom[side + 1], bottom[side], crease);
            if (top[0] != top[1])
                shape.AddTriangle(top[0], top[side], top[side + 1], crease);
        }
    }
}
