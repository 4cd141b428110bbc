namespace Engine.Drawing;

/// <summary>The six planes that bound the view of a camera or of the sun's shadow map.</summary>
public readonly struct Frustum
{
    private readonly Vector4 _left;
    private readonly Vector4 _right;
    private readonly Vector4 _bottom;
    private readonly Vector4 _top;
    private readonly Vector4 _near;
    private readonly Vector4 _far;

    /// <param name="viewProjection">For row vectors, with depths from -1 to 1.</param>
    public Frustum(in Matrix4x4 viewProjection)
    {
        var m = viewProjection;
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        var z = new Vector4(m.M13, m.M23, m.M33, m.M43);
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);

        _left = Normalize(w + x);
        _right = Normalize(w - x);
        _bottom = Normalize(w + y);
        _top = Normalize(w - y);
        _near = Normalize(w + z);
        _far = Normalize(w - z);
    }

    public bool Touches(Vector3 center, float radius) =>
        Distance(_left, center) > -radius && Distance(_right, center) > -radius
        && Distance(_bottom, center) > -radius && Distance(_top, center) > -radius
        && Distance(_near, center) > -radius && Distance(_far, center) > -radius;

    /// <summary>Whether a sphere may touch the frustum anywhere on its way between two points.</summary>
    public bool Touches(Vector3 from, Vector3 to, float radius) =>
        MaxDistance(_left, from, to) > -radius && MaxDistance(_right, from, to) > -radius
        && MaxDistance(_bottom, from, to) > -radius && MaxDistance(_top, from, to) > -radius
        && MaxDistance(_near, from, to) > -radius && MaxDistance(_far, from, to) > -radius;

    /// <summary>More precise than a sphere for wide, flat objects such as the ground.</summary>
    public bool TouchesBox(Vector3 center, in MeshInstance place, Vector3 halfSize) =>
        BoxReachesInside(_left, center, place, halfSize) && BoxReachesInside(_right, center, place, halfSize)
        && BoxReachesInside(_bottom, center, place, halfSize) && BoxReachesInside(_top, center, place, halfSize);

    /// <summary>
    /// Marks for each vertex which side planes it lies outside of: one bit each for left, right, bottom and top.
    /// </summary>
    /// <param name="margin">Vertices that are outside by less than this, in world units, still count as inside.</param>
    internal void MarkOutside(ReadOnlySpan<Vertex> vertices, in MeshInstance place, float margin, Span<byte> outside)
    {
        var left = ToMesh(_left, place, margin);
        var right = ToMesh(_right, place, margin);
        var bottom = ToMesh(_bottom, place, margin);
        var top = ToMesh(_top, place, margin);
        for (var i = 0; i < vertices.Length; i++)
        {
            var point = new Vector4(vertices[i].Position, 1);
            outside[i] = (byte)(BitIfOutside(left, point, 1) | BitIfOutside(right, point, 2)
                | BitIfOutside(bottom, point, 4) | BitIfOutside(top, point, 8));
        }

        static int BitIfOutside(Vector4 plane, Vector4 point, int bit) => Vector4.Dot(plane, point) < 0 ? bit : 0;
    }

    private static Vector4 ToMesh(Vector4 plane, in MeshInstance place, float margin) =>
        place.X * plane.X + place.Y * plane.Y + place.Z * plane.Z + new Vector4(0, 0, 0, plane.W + margin);

    private static bool BoxReachesInside(Vector4 plane, Vector3 center, in MeshInstance place, Vector3 halfSize)
    {
        var inward = place.X * plane.X + place.Y * plane.Y + place.Z * plane.Z;
        var extent = Vector3.Dot(Vector3.Abs(new Vector3(inward.X, inward.Y, inward.Z)), halfSize);
        return Distance(plane, center) > -extent;
    }

    private static float MaxDistance(Vector4 plane, Vector3 from, Vector3 to) =>
        MathF.Max(Distance(plane, from), Distance(plane, to));

    private static Vector4 Normalize(Vector4 plane) => plane / new Vector3(plane.X, plane.Y, plane.Z).Length();

    private static float Distance(Vector4 plane, Vector3 point) => Vector4.Dot(plane, new Vector4(point, 1));
}
