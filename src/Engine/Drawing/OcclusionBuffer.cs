using System.Runtime.InteropServices;
using Engine.Cameras;

namespace Engine.Drawing;

/// <summary>
/// Occlusion culling: finds objects behind large static ones with the help of a small depth buffer, drawn on the CPU.
/// With a low camera this saves about a quarter of the scene. The buffer is reused until the camera has moved a little.
/// </summary>
internal sealed class OcclusionBuffer
{
    private const int Columns = 160;
    private const int Rows = 90;

    /// <summary>
    /// Distance that the camera may move before the buffer is drawn again, in world
    /// units. Edges shift by about one cell by then.
    /// </summary>
    private const float MaxMovement = 0.25f;

    /// <summary>
    /// A larger movement, in world units, is a cut to another place: what the last frame showed may be gone by now.
    /// </summary>
    private const float CameraJumpDistance = 4;

    /// <summary>Simplification error of the occluders, in world units. It only affects the outermost cells.</summary>
    private const float MaxOccluderError = 0.08f;

    private readonly List<(Visual Visual, Mesh Mesh, MeshInstance Instance)> _occluders = [];

    /// <summary>For each cell 1 / distance of the nearest surface at its centre; 0 if there is none.</summary>
    private readonly float[] _nearestSurfaces = new float[Columns * Rows];

    /// <summary>
    /// For each cell the farthest surface of it and its neighbours, so that the edges of an object hide nothing.
    /// </summary>
    private readonly float[] _hidingSurfaces = new float[Columns * Rows];

    private Vector3[] _corners = [];
    private CameraView _view;
    private int _hash;
    private int _drawnHash;

    /// <summary>Starts a frame, in which the objects added during the last one hide what is behind them.</summary>
    /// <param name="staticHash">Hash of all static objects, to notice when one disappears.</param>
    public void Begin(in CameraView view, int staticHash)
    {
        if (Vector3.DistanceSquared(view.Position, _view.Position) > CameraJumpDistance * CameraJumpDistance)
            _occluders.Clear();

        // Whatever a removed object has hidden must appear in this very frame, or there is a hole in the picture.
        var hasLostOccluder = _occluders.RemoveAll(static occluder => !occluder.Visual.HidesAll) > 0;

        // Occluders that appear while there were none change the hash, so that they take effect at once.
        _hash += staticHash + Math.Sign(_occluders.Count);
        var hasCameraMoved = Vector3.DistanceSquared(view.Position, _view.Position) > MaxMovement * MaxMovement
            || view.Rotation != _view.Rotation || view.Projection != _view.Projection;
        if (hasLostOccluder || _hash != _drawnHash || hasCameraMoved)
            DrawOccluders(view);

        _occluders.Clear();
        _hash = 0;
    }

    /// <summary>Adds a large static object, which hides others in the next frame if it is opaque.</summary>
    public void Add(Visual visual, in PlacedMesh placed, bool isOpaque)
    {
        if (isOpaque)
            _occluders.Add((visual, placed.Mesh.GetShadowMesh(MaxOccluderError), placed.Instance));
        else
            _hash += placed.StaticHash;
    }

    /// <summary>Whether an object is completely hidden, and remains so while it moves by <paramref name="movement"/>.</summary>
    public bool IsHidden(in PlacedMesh placed, Vector3 movement = default)
    {
        var view = _view.ViewProjection;
        var xAxis = new Vector4(view.M11, view.M21, view.M31, view.M41);
        var yAxis = new Vector4(view.M12, view.M22, view.M32, view.M42);
        var depthAxis = new Vector4(view.M14, view.M24, view.M34, view.M44);
        var depths = RangeOnAxis(depthAxis, placed, movement);
        if (depths.Min <= _view.Near)
            return false;

        var (left, right) = CellRange(RangeOnAxis(xAxis, placed, movement), depths, Columns);
        var (low, high) = CellRange(RangeOnAxis(yAxis, placed, movement), depths, Rows);
        for (var row = low; row <= high; row++)
        {
            foreach (var surface in _hidingSurfaces.AsSpan(row * Columns + left, right - left + 1))
            {
                if (surface <= 1 / depths.Min)
                    return false;
            }
        }

        return true;
    }

    /// <summary>Range that an object's bounding box covers on an axis of clip space, including its movement.</summary>
    private static (float Min, float Max) RangeOnAxis(Vector4 axis, in PlacedMesh placed, Vector3 movement)
    {
        ref readonly var instance = ref placed.Instance;
        var inMesh = instance.X * axis.X + instance.Y * axis.Y + instance.Z * axis.Z;
        var extent = Vector3.Dot(Vector3.Abs(inMesh.AsVector3()), placed.Mesh.Bounds.Size / 2);
        var center = Vector4.Dot(axis, new Vector4(placed.Center, 1));
        var shift = Vector3.Dot(axis.AsVector3(), movement);
        return (center + MathF.Min(shift, 0) - extent, center + MathF.Max(shift, 0) + extent);
    }

    /// <summary>Returns the columns or rows that a range in clip space covers, at any depth within its own range.</summary>
    private static (int First, int Last) CellRange((float Min, float Max) range, (float Min, float Max) depths, int count)
    {
        var low = MathF.Min(range.Min / depths.Min, range.Min / depths.Max);
        var high = MathF.Max(range.Max / depths.Min, range.Max / depths.Max);
        return (CellAt(low), CellAt(high));

        int CellAt(float position) => Math.Clamp((int)((position + 1) / 2 * count), 0, count - 1);
    }

    private void DrawOccluders(in CameraView view)
    {
        _view = view;
        _drawnHash = _hash;
        Array.Clear(_nearestSurfaces);
        foreach (ref readonly var occluder in CollectionsMarshal.AsSpan(_occluders))
            DrawMesh(occluder.Mesh, occluder.Instance);

        for (var row = 0; row < Rows; row++)
        {
            for (var column = 0; column < Columns; column++)
                _hidingSurfaces[row * Columns + column] = FarthestAround(column, row);
        }
    }

    private float FarthestAround(int column, int row)
    {
        var farthest = float.MaxValue;
        for (var y = Math.Max(row - 1, 0); y <= Math.Min(row + 1, Rows - 1); y++)
        {
            for (var x = Math.Max(column - 1, 0); x <= Math.Min(column + 1, Columns - 1); x++)
                farthest = MathF.Min(farthest, _nearestSurfaces[y * Columns + x]);
        }

        return farthest;
    }

    private void DrawMesh(Mesh mesh, in MeshInstance instance)
    {
        if (_corners.Length < mesh.Vertices.Length)
            _corners = new Vector3[mesh.Vertices.Length * 2];
        for (var i = 0; i < mesh.Vertices.Length; i++)
        {
            var corner = new Vector4(mesh.Vertices[i].Position, 1);
            var position = new Vector3(
                Vector4.Dot(instance.X, corner), Vector4.Dot(instance.Y, corner), Vector4.Dot(instance.Z, corner));
            var clip = Vector4.Transform(position, _view.ViewProjection);
            var nearness = clip.W > _view.Near ? 1 / clip.W : 0;
            _corners[i] = new Vector3((clip.X * nearness + 1) / 2 * Columns, (clip.Y * nearness + 1) / 2 * Rows, nearness);
        }

        var indices = mesh.Indices;
        for (var i = 0; i + 2 < indices.Length; i += 3)
            DrawTriangle(_corners[indices[i]], _corners[indices[i + 1]], _corners[indices[i + 2]]);
    }

    /// <summary>Draws a triangle, given by its corners in cells. Their Z is 1 / distance, or 0 behind the camera.</summary>
    private void DrawTriangle(Vector3 a, Vector3 b, Vector3 c)
    {
        var area = Side(a, b, c.X, c.Y);

        // The triangle faces away from the camera, or lies partly behind it.
        if (area >= 0 || a.Z * b.Z * c.Z == 0)
            return;

        var min = Vector3.Min(a, Vector3.Min(b, c));
        var max = Vector3.Max(a, Vector3.Max(b, c));
        var (left, right) = CellsBetween(min.X, max.X, Columns);
        var (low, high) = CellsBetween(min.Y, max.Y, Rows);

        var toB = b - a;
        var toC = c - a;

        // How much 1 / distance changes from one cell to the next, along X and Y.
        var slope = new Vector2(toB.Z * toC.Y - toC.Z * toB.Y, toB.X * toC.Z - toC.X * toB.Z) / area;

        for (var row = low; row <= high; row++)
        {
            for (var column = left; column <= right; column++)
            {
                var x = column + 0.5f;
                var y = row + 0.5f;
                if (Side(a, b, x, y) > 0 || Side(b, c, x, y) > 0 || Side(c, a, x, y) > 0)
                    continue;

                ref var surface = ref _nearestSurfaces[row * Columns + column];
                surface = MathF.Max(surface, a.Z + (x - a.X) * slope.X + (y - a.Y) * slope.Y);
            }
        }

        // The cells whose centres lie between two coordinates.
        static (int First, int Last) CellsBetween(float from, float to, int count) =>
            (Math.Max((int)MathF.Ceiling(from - 0.5f), 0), Math.Min((int)MathF.Floor(to - 0.5f), count - 1));

        // Positive if the point lies to the left of the line.
        static float Side(Vector3 from, Vector3 to, float x, float y) =>
            (to.X - from.X) * (y - from.Y) - (to.Y - from.Y) * (x - from.X);
    }
}
