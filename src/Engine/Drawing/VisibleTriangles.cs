using Engine.Cameras;

namespace Engine.Drawing;

/// <summary>
/// The triangles of a static mesh that the camera can see. Leaving out the others, which face away or
/// lie outside the view, saves a software renderer more than half of all triangles. The selection allows
/// for small movements of the camera and for trees that sway.
/// </summary>
public sealed class VisibleTriangles
{
    /// <summary>Distance that the camera may move before the selection is made again, in world units.</summary>
    private const float MaxCameraMove = 0.6f;

    /// <summary>Angle that the camera may turn before that, in radians.</summary>
    private const float MaxCameraTurn = 0.001f;

    /// <summary>
    /// Distance within which nearly all objects lie, in world units. Determines the margin for a camera that turns.
    /// </summary>
    private const float MaxObjectDistance = 60;

    private ushort[] _indices = [];
    private Mesh? _mesh;
    private int _staticHash;
    private Vector3 _position;
    private Quaternion _rotation;

    /// <summary>Scale of the projection along X and Y.</summary>
    private Vector2 _lens;

    public int IndexCount { get; private set; }

    public ReadOnlySpan<ushort> Indices => _indices.AsSpan(0, IndexCount);

    /// <summary>Selects the triangles again if the object or the view has changed enough.</summary>
    /// <param name="staticHash">Hash of the object and its position.</param>
    /// <param name="sway"><see cref="Material.Sway"/> of the object.</param>
    internal void Update(Mesh mesh, in MeshInstance instance, int staticHash, float sway, in CameraView view)
    {
        var lens = new Vector2(view.Projection.M11, view.Projection.M22);
        var isSameObject = _mesh == mesh && _staticHash == staticHash;

        // The difference of two rotations is as long as half the angle between them.
        var isSimilarView = _lens == lens
            && Vector3.DistanceSquared(_position, view.Position) < MaxCameraMove * MaxCameraMove
            && (view.Rotation - _rotation).LengthSquared() < MaxCameraTurn * MaxCameraTurn / 4;
        if (isSameObject && isSimilarView)
            return;

        _mesh = mesh;
        _staticHash = staticHash;
        _lens = lens;
        _position = view.Position;
        _rotation = view.Rotation;

        if (_indices.Length < mesh.Indices.Length)
            _indices = new ushort[mesh.Indices.Length];
        SelectTriangles(mesh, instance, sway, view);
    }

    private void SelectTriangles(Mesh mesh, in MeshInstance instance, float sway, in CameraView view)
    {
        IndexCount = 0;
        var toWorld = instance.GetWorldMatrix();
        if (!Matrix4x4.Invert(toWorld, out var toMesh) || toWorld.GetDeterminant() < 0)
        {
            // Flat and mirrored objects are rare, and keep all their triangles.
            mesh.Indices.CopyTo(_indices, 0);
            IndexCount = mesh.Indices.Length;
            return;
        }

        // The largest movement that the vertex shaders add for the wind: see instance.glsl.
        var top = MathF.Max(MathF.Abs(mesh.Bounds.Max.Y), MathF.Abs(mesh.Bounds.Min.Y));
        var shift = sway * top * top * 0.03f;
        var tilt = sway * top * 0.06f;
        var eye = Vector3.Transform(view.Position, toMesh);
        var minScale = MathF.Sqrt(MathF.Min(SquaredScale(0), MathF.Min(SquaredScale(1), SquaredScale(2))));

        // Negative, so that triangles stay that may face the camera after a small movement.
        var minFacing = -(MaxCameraMove + tilt * Vector3.Distance(toWorld.Translation, view.Position)) / minScale;

        Span<byte> outside = stackalloc byte[mesh.Vertices.Length];
        var frustum = new Frustum(view.ViewProjection);
        var margin = MaxCameraMove + shift + MaxCameraTurn * MaxObjectDistance;
        frustum.MarkOutside(mesh.Vertices, instance, margin, outside);

        var indices = mesh.Indices;
        for (var i = 0; i + 2 < indices.Length; i += 3)
        {
            var a = indices[i];
            var b = indices[i + 1];
            var c = indices[i + 2];
            if ((outside[a] & outside[b] & outside[c]) != 0)
                continue;

            var corner = mesh.Vertices[a].Position;
            var outward = Vector3.Cross(mesh.Vertices[b].Position - corner, mesh.Vertices[c].Position - corner);
            if (Vector3.Dot(outward, eye - corner) < minFacing * outward.Length())
                continue;

            _indices[IndexCount] = a;
            _indices[IndexCount + 1] = b;
            _indices[IndexCount + 2] = c;
            IndexCount += 3;
        }

        float SquaredScale(int axis) =>
            new Vector3(toWorld[axis, 0], toWorld[axis, 1], toWorld[axis, 2]).LengthSquared();
    }
}
