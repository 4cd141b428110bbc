namespace Engine.Drawing;

/// <summary>The six sides of what a camera or the sun's shadow map sees.</summary>
public readonly struct Frustum
{
    private readonly Vector4 _left;
    private readonly Vector4 _right;
    private readonly Vector4 _bottom;
    private readonly Vector4 _top;
    private readonly Vector4 _near;
    private readonly Vector4 _far;

    /// <param name="viewProjection">Row-vector form, with depth from -1 to 1.</param>
    public Frustum(in Matrix4x4 viewProjection)
    {
        var m = viewProjection;
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        var z = new Vector4(m.M13, m.M23, m.M33, m.M43);
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        (_left, _right) = (Side(w + x), Side(w - x));
        (_bottom, _top) = (Side(w + y), Side(w - y));
        (_near, _far) = (Side(w + z), Side(w - z));
    }

    public bool Touches(Vector3 center, float radius) =>
        Distance(_left, center) > -radius && Distance(_right, center) > -radius
        && Distance(_bottom, center) > -radius && Distance(_top, center) > -radius
        && Distance(_near, center) > -radius && Distance(_far, center) > -radius;

    /// <summary>Whether a ball touches it anywhere on the way between two points.</summary>
    public bool Touches(Vector3 from, Vector3 to, float radius) =>
        Reach(_left, from, to) > -radius && Reach(_right, from, to) > -radius
        && Reach(_bottom, from, to) > -radius && Reach(_top, from, to) > -radius
        && Reach(_near, from, to) > -radius && Reach(_far, from, to) > -radius;

    /// <summary>Closer than a ball, for wide flat things such as the ground.</summary>
    public bool TouchesBox(Vector3 center, in MeshInstance place, Vector3 halfSize) =>
        ReachesBox(_left, center, place, halfSize) && ReachesBox(_right, center, place, halfSize)
        && ReachesBox(_bottom, center, place, halfSize) && ReachesBox(_top, center, place, halfSize);

    /// <summary>Tells of each corner beyond which of the four sides it lies, a bit a side.</summary>
    /// <param name="margin">So far beyond still counts as within.</param>
    internal void FindBeyond(ReadOnlySpan<Vertex> vertices, in MeshInstance place, float margin, Span<byte> beyond)
    {
        var left = ToMesh(_left, place, margin);
        var right = ToMesh(_right, place, margin);
        var bottom = ToMesh(_bottom, place, margin);
        var top = ToMesh(_top, place, margin);
        for (var i = 0; i < vertices.Length; i++)
        {
            var point = new Vector4(vertices[i].Position, 1);
            beyond[i] = (byte)((Vector4.Dot(left, point) < 0 ? 1 : 0) | (Vector4.Dot(right, point) < 0 ? 2 : 0)
                | (Vector4.Dot(bottom, point) < 0 ? 4 : 0) | (Vector4.Dot(top, point) < 0 ? 8 : 0));
        }
    }

    private static Vector4 ToMesh(Vector4 plane, in MeshInstance place, float margin) =>
        place.X * plane.X + place.Y * plane.Y + place.Z * plane.Z + new Vector4(0, 0, 0, plane.W + margin);

    private static bool ReachesBox(Vector4 plane, Vector3 center, in MeshInstance place, Vector3 halfSize)
    {
        var inward = place.X * plane.X + place.Y * plane.Y + place.Z * plane.Z;
        var reach = Vector3.Dot(Vector3.Abs(new Vector3(inward.X, inward.Y, inward.Z)), halfSize);
        return Distance(plane, center) > -reach;
    }

    private static float Reach(Vector4 plane, Vector3 from, Vector3 to) =>
        MathF.Max(Distance(plane, from), Distance(plane, to));

    private static Vector4 Side(Vector4 plane) => plane / new Vector3(plane.X, plane.Y, plane.Z).Length();

    private static float Distance(Vector4 plane, Vector3 point) => Vector4.Dot(plane, new Vector4(point, 1));
}
