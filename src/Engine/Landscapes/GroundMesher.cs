using Engine.Drawing;

namespace Engine.Landscapes;

/// <summary>
/// Covers the ground with triangles: large ones on even ground of one colour, small ones along shores and paths. Each
/// square is a triangle fan that includes the corners of its smaller neighbours, so that there are no gaps.
/// </summary>
internal sealed class GroundMesher(Landscape land)
{
    public const int PieceNodes = 16;

    private const int LargestSquare = 8;
    private const float ColorTolerance = 0.1f;
    private const float HeightTolerance = 0.05f;

    /// <summary>
    /// Nodes closer to a hard edge than this, in world units, lie on it. Which side they are on is up to rounding errors.
    /// </summary>
    private const float EdgeTolerance = 0.05f;

    /// <summary>Ground farther from the shore than this, in world units, is hidden by deep water.</summary>
    private const float MaxShoreDistance = 5.5f;

    private readonly GridField _heights = land.Heights;
    private readonly Color[] _colors = new Color[land.Heights.Values.Length];
    private readonly Vector3[] _positions = new Vector3[land.Heights.Values.Length];
    private readonly bool[] _isCorner = new bool[land.Heights.Values.Length];
    private readonly List<(int X, int Z, int Size)> _squares = [];

    public IEnumerable<Mesh> Build()
    {
        Parallel.For(0, _heights.Depth, z =>
        {
            for (var x = 0; x < _heights.Width; x++)
            {
                var point = land.Lines.SnapToLine(_heights.PointAt(x, z));
                _positions[Node(x, z)] = new Vector3(point.X, land.GroundHeightAt(point.X, point.Y), point.Y);
                _colors[Node(x, z)] = land.Colors.At(point).Shade(1 - HollowShade(x, z));
            }
        });

        for (var z = 0; z + 1 < _heights.Depth; z += LargestSquare)
        {
            for (var x = 0; x + 1 < _heights.Width; x += LargestSquare)
                Split(x, z, LargestSquare);
        }

        return _squares.GroupBy(square => (X: square.X / PieceNodes, Z: square.Z / PieceNodes))
            .Select(piece => CreatePiece($"Ground {piece.Key.X}, {piece.Key.Z}", piece));
    }

    private int Node(int x, int z) => z * _heights.Width + x;

    /// <summary>
    /// How much darker a place is because the ground around it is higher. Negative on bumps, which are brighter.
    /// </summary>
    private float HollowShade(int x, int z)
    {
        const int distance = 2;
        var meanAround = (_heights[x - distance, z] + _heights[x + distance, z]
            + _heights[x, z - distance] + _heights[x, z + distance]) / 4;
        return Math.Clamp((meanAround - _heights[x, z]) * 0.5f, -0.06f, 0.35f);
    }

    /// <summary>Covers a part of the grid with squares that are as large as possible.</summary>
    private void Split(int x, int z, int size)
    {
        if (size > 1 && !IsEven(x, z, size))
        {
            var half = size / 2;
            Split(x, z, half);
            Split(x + half, z, half);
            Split(x, z + half, half);
            Split(x + half, z + half, half);
            return;
        }

        if (land.Shore[x, z] < -MaxShoreDistance && land.Shore[x + size, z + size] < -MaxShoreDistance)
            return;

        _squares.Add((x, z, size));
        _isCorner[Node(x, z)] = true;
        _isCorner[Node(x + size, z)] = true;
        _isCorner[Node(x, z + size)] = true;
        _isCorner[Node(x + size, z + size)] = true;
    }

    /// <summary>Whether height and colour everywhere in between can be interpolated from the corners.</summary>
    private bool IsEven(int x, int z, int size)
    {
        var a = Node(x, z);
        var b = Node(x + size, z);
        var c = Node(x, z + size);
        var d = Node(x + size, z + size);
        var heights = _heights.Values;
        for (var j = 0; j <= size; j++)
        {
            for (var i = 0; i <= size; i++)
            {
                var u = i / (float)size;
                var v = j / (float)size;
                var node = Node(x + i, z + j);
                var color = Color.Lerp(Color.Lerp(_colors[a], _colors[b], u), Color.Lerp(_colors[c], _colors[d], u), v);
                var height = float.Lerp(float.Lerp(heights[a], heights[b], u), float.Lerp(heights[c], heights[d], u), v);
                if (MathF.Abs(height - heights[node]) > HeightTolerance || Difference(color, _colors[node]) > ColorTolerance)
                    return false;
            }
        }

        return true;
    }

    private Mesh CreatePiece(string name, IEnumerable<(int X, int Z, int Size)> squares)
    {
        var piece = new PieceBuilder(this, land);
        var ring = new List<int>();
        foreach (var (x, z, size) in squares)
        {
            FindCorners(x, z, size, ring);
            if (size == 1)
            {
                var first = IsBetterCutFromFirst(ring) ? 0 : 1;
                piece.Add(ring[first], ring[first + 1], ring[first + 2]);
                piece.Add(ring[first], ring[first + 2], ring[(first + 3) % 4]);
                continue;
            }

            for (var i = 0; i < ring.Count; i++)
                piece.Add(Node(x + size / 2, z + size / 2), ring[i], ring[(i + 1) % ring.Count]);
        }

        return piece.ToMesh(name);
    }

    /// <summary>Finds the corners around a square: its own, and those that smaller neighbours have on its sides.</summary>
    private void FindCorners(int x, int z, int size, List<int> ring)
    {
        ring.Clear();
        AddCornersOnSide(x, z, 0, 1);
        AddCornersOnSide(x, z + size, 1, 0);
        AddCornersOnSide(x + size, z + size, 0, -1);
        AddCornersOnSide(x + size, z, -1, 0);

        void AddCornersOnSide(int fromX, int fromZ, int stepX, int stepZ)
        {
            for (var i = 0; i < size; i++)
            {
                var node = Node(fromX + i * stepX, fromZ + i * stepZ);
                if (_isCorner[node])
                    ring.Add(node);
            }
        }
    }

    /// <summary>
    /// Whether to cut the square between its first and third corner, so that the cut follows a line between two colours.
    /// </summary>
    private bool IsBetterCutFromFirst(List<int> corners)
    {
        var distanceFromFirst = DistanceToEdge(corners[0], corners[2]);
        var distanceFromSecond = DistanceToEdge(corners[1], corners[3]);
        if (MathF.Min(distanceFromFirst, distanceFromSecond) > EdgeTolerance)
            return Difference(corners[0], corners[2]) <= Difference(corners[1], corners[3]);

        return distanceFromFirst <= distanceFromSecond;
    }

    private Vector2 PointOf(int node) => new(_positions[node].X, _positions[node].Z);

    private float DistanceToEdge(int a, int b) =>
        MathF.Max(land.Lines.DistanceToEdge(PointOf(a)), land.Lines.DistanceToEdge(PointOf(b)));

    private float Difference(int a, int b) => Difference(_colors[a], _colors[b]);

    private static float Difference(Color a, Color b) =>
        MathF.Abs(a.R - b.R) + MathF.Abs(a.G - b.G) + MathF.Abs(a.B - b.B) + MathF.Abs(a.A - b.A);

    private Vector3 NormalAt(int x, int z) => Vector3.Normalize(new Vector3(
        _heights[x - 1, z] - _heights[x + 1, z], 2 * _heights.Step, _heights[x, z - 1] - _heights[x, z + 1]));

    private Vector3 NormalAt(int node) => NormalAt(node % _heights.Width, node / _heights.Width);

    private Color ColorOn(int node, Vector2 side) =>
        land.Colors.At(PointOf(node), side).Shade(1 - HollowShade(node % _heights.Width, node / _heights.Width));

    /// <summary>Collects triangles, which share vertices where possible.</summary>
    private sealed class PieceBuilder(GroundMesher mesher, Landscape land)
    {
        private readonly List<Vertex> _vertices = [];
        private readonly List<ushort> _indices = [];
        private readonly Dictionary<int, ushort> _indexByNode = [];
        private readonly Dictionary<(int Node, bool IsPath, bool IsGrass), ushort> _indexByNodeAndSide = [];

        public Mesh ToMesh(string name) => new(name, [.. _vertices], [.. _indices]) { IsTile = true };

        public void Add(int a, int b, int c)
        {
            var positions = mesher._positions;
            var cross = Vector3.Cross(positions[b] - positions[a], positions[c] - positions[a]);
            var middle = (positions[a] + positions[b] + positions[c]) / 3;
            var center = new Vector2(middle.X, middle.Z);

            // A large triangle may touch an edge with only one of its corners.
            var isAtEdge = land.Lines.IsNearEdge(center) || IsNearEdge(a) || IsNearEdge(b) || IsNearEdge(c);
            var isSteep = cross.Y <= 0.9f * cross.Length();
            var isRock = isSteep && land.IsCliff(mesher._heights.PointAt(a % mesher._heights.Width, a / mesher._heights.Width));
            foreach (var node in (ReadOnlySpan<int>)[a, b, c])
            {
                // Where a cliff ends, it is shaded smoothly: hard edges in the meadow would look like a patch.
                if (isRock && land.IsCliff(mesher.PointOf(node)))
                    _indices.Add(AddRockVertex(node, Vector3.Normalize(cross), isAtEdge ? center : null));
                else
                    _indices.Add(isAtEdge ? GetVertexAtEdge(node, center) : GetVertex(node));
            }
        }

        private bool IsNearEdge(int node) => land.Lines.IsNearEdge(mesher.PointOf(node));

        /// <summary>Rock shows its edges, so its vertices aren't shared.</summary>
        private ushort AddRockVertex(int node, Vector3 normal, Vector2? side) =>
            AddVertex(node, normal, side is { } point ? mesher.ColorOn(node, point) : mesher._colors[node]);

        /// <summary>Each side of a hard edge has its own colours.</summary>
        /// <param name="side">A point on the side whose colours the vertex gets.</param>
        private ushort GetVertexAtEdge(int node, Vector2 side)
        {
            var key = (node, land.DistanceInsidePath(side) > 0, land.DistanceInsideGrass(side) > 0);
            if (_indexByNodeAndSide.TryGetValue(key, out var index))
                return index;

            index = AddVertex(node, mesher.NormalAt(node), mesher.ColorOn(node, side));
            _indexByNodeAndSide[key] = index;
            return index;
        }

        private ushort GetVertex(int node)
        {
            if (_indexByNode.TryGetValue(node, out var index))
                return index;

            index = AddVertex(node, mesher.NormalAt(node), mesher._colors[node]);
            _indexByNode[node] = index;
            return index;
        }

        private ushort AddVertex(int node, Vector3 normal, Color color)
        {
            _vertices.Add(new Vertex(mesher._positions[node], normal, color.ToRgba8()));
            return (ushort)(_vertices.Count - 1);
        }
    }
}
