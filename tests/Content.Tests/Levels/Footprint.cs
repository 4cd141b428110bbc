namespace Content.Tests.Levels;

/// <summary>Outlines of the parts of a model that touch the ground or are close above it.</summary>
internal sealed class Footprint
{
    /// <summary>Parts above this height are ignored, in world units above the ground: treetops and roofs may overlap.</summary>
    private const float MaxHeight = 1.1f;

    private readonly List<Vector2[]> _bodies = [];

    /// <param name="ground">Returns the height of the floor at a point (x, z).</param>
    public Footprint(Mesh mesh, Matrix4x4 position, Func<Vector2, float> ground)
    {
        var floor = ground(new Vector2(position.Translation.X, position.Translation.Z)) + MaxHeight;
        foreach (var body in MeshPieces.Split(mesh, static bodies => [.. Enumerable.Range(0, bodies.Count)]))
        {
            var points = Array.ConvertAll(body.Mesh.Vertices,
                vertex => Vector3.Transform(vertex.Position + body.Foot, position));
            var low = new List<Vector2>();
            for (var i = 0; i < body.Mesh.Indices.Length; i++)
            {
                var from = points[body.Mesh.Indices[i]];
                var to = points[body.Mesh.Indices[i % 3 == 2 ? i - 2 : i + 1]];
                if (from.Y > floor && to.Y > floor)
                    continue;

                low.Add(Cut(from, to, floor));
                low.Add(Cut(to, from, floor));
            }

            if (Outlines.Hull(low) is { Length: > 2 } outline)
                _bodies.Add(outline);
        }

        Min = _bodies.SelectMany(static body => body).Aggregate(new Vector2(float.MaxValue), Vector2.Min);
        Max = _bodies.SelectMany(static body => body).Aggregate(new Vector2(float.MinValue), Vector2.Max);
    }

    public bool IsSolid => _bodies.Count > 0;

    public Vector2 Min { get; }

    public Vector2 Max { get; }

    /// <summary>Returns how far two models overlap, in world units.</summary>
    public float Overlap(Footprint other)
    {
        if (Min.X > other.Max.X || Min.Y > other.Max.Y || Max.X < other.Min.X || Max.Y < other.Min.Y)
            return 0;

        return _bodies.SelectMany(_ => other._bodies,
            static (one, another) => MathF.Min(Depth(one, another), Depth(another, one))).Max();
    }

    /// <summary>Returns how far inside the outline a point lies, or 0 if it is outside.</summary>
    public float Inside(Vector2 point) => point.X < Min.X || point.Y < Min.Y || point.X > Max.X || point.Y > Max.Y
        ? 0
        : _bodies.Max(body => Depth(body, [point]));

    /// <summary>Returns how far the second outline reaches into the first, or 0 if a side of the first separates them.</summary>
    private static float Depth(Vector2[] one, Vector2[] other)
    {
        var depth = float.MaxValue;
        for (var i = 0; i < one.Length; i++)
        {
            var side = one[(i + 1) % one.Length] - one[i];
            if (side.LengthSquared() < 1e-8f)
                continue;

            var inwards = Vector2.Normalize(new Vector2(-side.Y, side.X));
            var corner = one[i];
            depth = MathF.Min(depth, other.Max(point => Vector2.Dot(point - corner, inwards)));
        }

        return MathF.Max(0, depth);
    }

    private static Vector2 Cut(Vector3 point, Vector3 other, float height)
    {
        var cut = point.Y <= height ? point : Vector3.Lerp(point, other, (point.Y - height) / (point.Y - other.Y));
        return new Vector2(cut.X, cut.Z);
    }
}
