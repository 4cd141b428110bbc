using System.Runtime.InteropServices;
using Engine.Cameras;

namespace Engine.Drawing;

/// <summary>
/// Knows roughly what lies behind large standing things, so that nobody has to draw it: before a low camera that is a quarter
/// of a holm. It is found out again when the camera has gone a small way.
/// </summary>
internal sealed class HiddenPlaces
{
    private const int Columns = 160;
    private const int Rows = 90;

    /// <summary>So far the camera may go meanwhile: no edge gets farther than about a cell by that.</summary>
    private const float Reach = 0.25f;

    /// <summary>Farther it only gets by a cut, and by then what stood before it may be gone.</summary>
    private const float Cut = 4;

    /// <summary>Lighter meshes hide as much, but for the outermost cells.</summary>
    private const float Error = 0.08f;

    private readonly List<(Visual Visual, Mesh Mesh, MeshInstance Place)> _things = [];

    /// <summary>For each cell how near the surface in its middle is, as 1 / distance; 0 if there is none.</summary>
    private readonly float[] _surfaces = new float[Columns * Rows];

    /// <summary>The farthest of each cell and those around it: rims hide nothing.</summary>
    private readonly float[] _covers = new float[Columns * Rows];

    private Vector3[] _corners = [];
    private CameraView _view;
    private int _mark;
    private int _drawnMark;

    /// <summary>Begins a picture, in which the things of the last one hide what is behind them.</summary>
    /// <param name="mark">Differs once one of them has gone.</param>
    public void Begin(in CameraView view, int mark)
    {
        if (Vector3.DistanceSquared(view.Position, _view.Position) > Cut * Cut)
            _things.Clear();
        // What has gone at once leaves no hole behind it, not even for one picture.
        var areGone = _things.RemoveAll(static thing => !thing.Visual.HidesAll) > 0;
        // Once there is something again, it hides what is behind it at once.
        _mark += mark + Math.Sign(_things.Count);
        if (areGone || _mark != _drawnMark || Vector3.DistanceSquared(view.Position, _view.Position) > Reach * Reach
            || view.Rotation != _view.Rotation || view.Projection != _view.Projection)
            Draw(view);
        _things.Clear();
        _mark = 0;
    }

    /// <summary>Adds a large thing that stands.</summary>
    public void Add(Visual visual, in PlacedMesh thing, bool isOpaque)
    {
        if (isOpaque)
            _things.Add((visual, thing.Mesh.OutlineWithin(Error), thing.Place));
        else
            _mark += thing.Standing;
    }

    /// <summary>Whether all of a thing is hidden, and would be all along this way.</summary>
    public bool Hide(in PlacedMesh thing, Vector3 way = default)
    {
        var view = _view.ViewProjection;
        var ahead = Span(new Vector4(view.M14, view.M24, view.M34, view.M44), thing, way);
        if (ahead.X <= _view.Near)
            return false;
        var (left, right) = Cells(Span(new Vector4(view.M11, view.M21, view.M31, view.M41), thing, way), ahead, Columns);
        var (low, high) = Cells(Span(new Vector4(view.M12, view.M22, view.M32, view.M42), thing, way), ahead, Rows);
        for (var row = low; row <= high; row++)
        {
            foreach (var cover in _covers.AsSpan(row * Columns + left, right - left + 1))
            {
                if (cover <= 1 / ahead.X)
                    return false;
            }
        }

        return true;
    }

    /// <summary>Where the thing's box begins and ends along an axis of the picture.</summary>
    private static Vector2 Span(Vector4 axis, in PlacedMesh thing, Vector3 way)
    {
        ref readonly var place = ref thing.Place;
        var inMesh = place.X * axis.X + place.Y * axis.Y + place.Z * axis.Z;
        var reach = Vector3.Dot(Vector3.Abs(inMesh.AsVector3()), thing.Mesh.Bounds.Size / 2);
        var (from, moved) = (Vector4.Dot(axis, new Vector4(thing.Center, 1)), Vector3.Dot(axis.AsVector3(), way));
        return new Vector2(from + MathF.Min(moved, 0) - reach, from + MathF.Max(moved, 0) + reach);
    }

    private static (int First, int Last) Cells(Vector2 span, Vector2 ahead, int count)
    {
        return (Cell(MathF.Min(span.X / ahead.X, span.X / ahead.Y)), Cell(MathF.Max(span.Y / ahead.X, span.Y / ahead.Y)));

        int Cell(float place) => Math.Clamp((int)((place + 1) / 2 * count), 0, count - 1);
    }

    private void Draw(in CameraView view)
    {
        (_view, _drawnMark) = (view, _mark);
        Array.Clear(_surfaces);
        foreach (ref readonly var thing in CollectionsMarshal.AsSpan(_things))
            Draw(thing.Mesh, thing.Place);
        for (var row = 0; row < Rows; row++)
        {
            for (var column = 0; column < Columns; column++)
                _covers[row * Columns + column] = FarthestAround(column, row);
        }
    }

    private float FarthestAround(int column, int row)
    {
        var farthest = float.MaxValue;
        for (var y = Math.Max(row - 1, 0); y <= Math.Min(row + 1, Rows - 1); y++)
        {
            for (var x = Math.Max(column - 1, 0); x <= Math.Min(column + 1, Columns - 1); x++)
                farthest = MathF.Min(farthest, _surfaces[y * Columns + x]);
        }

        return farthest;
    }

    private void Draw(Mesh mesh, in MeshInstance place)
    {
        if (_corners.Length < mesh.Vertices.Length)
            _corners = new Vector3[mesh.Vertices.Length * 2];
        for (var i = 0; i < mesh.Vertices.Length; i++)
        {
            var corner = new Vector4(mesh.Vertices[i].Position, 1);
            var world = new Vector3(Vector4.Dot(place.X, corner), Vector4.Dot(place.Y, corner), Vector4.Dot(place.Z, corner));
            var clip = Vector4.Transform(world, _view.ViewProjection);
            var nearness = clip.W > _view.Near ? 1 / clip.W : 0;
            _corners[i] = new Vector3((clip.X * nearness + 1) / 2 * Columns, (clip.Y * nearness + 1) / 2 * Rows, nearness);
        }

        var indices = mesh.Indices;
        for (var i = 0; i + 2 < indices.Length; i += 3)
            Draw(_corners[indices[i]], _corners[indices[i + 1]], _corners[indices[i + 2]]);
    }

    private void Draw(Vector3 a, Vector3 b, Vector3 c)
    {
        var area = Side(a, b, c.X, c.Y);
        // Turned away, or partly behind the camera.
        if (area >= 0 || a.Z * b.Z * c.Z == 0)
            return;
        var (min, max) = (Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)));
        var (left, right) = Middles(min.X, max.X, Columns);
        var (low, high) = Middles(min.Y, max.Y, Rows);
        var (toB, toC) = (b - a, c - a);
        var slope = new Vector2(toB.Z * toC.Y - toC.Z * toB.Y, toB.X * toC.Z - toC.X * toB.Z) / area;
        for (var row = low; row <= high; row++)
        {
            for (var column = left; column <= right; column++)
            {
                var (x, y) = (column + 0.5f, row + 0.5f);
                if (Side(a, b, x, y) > 0 || Side(b, c, x, y) > 0 || Side(c, a, x, y) > 0)
                    continue;
                ref var surface = ref _surfaces[row * Columns + column];
                surface = MathF.Max(surface, a.Z + (x - a.X) * slope.X + (y - a.Y) * slope.Y);
            }
        }

        // The cells whose middles lie between two places.
        static (int First, int Last) Middles(float from, float to, int count) =>
            (Math.Max((int)MathF.Ceiling(from - 0.5f), 0), Math.Min((int)MathF.Floor(to - 0.5f), count - 1));

        static float Side(Vector3 from, Vector3 to, float x, float y) =>
            (to.X - from.X) * (y - from.Y) - (to.Y - from.Y) * (x - from.X);
    }
}
