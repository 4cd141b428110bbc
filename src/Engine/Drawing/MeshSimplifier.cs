namespace Engine.Drawing;

/// <summary>
/// Simplifies meshes by edge collapse: again and again, the edge whose loss is least visible is
/// merged into a single point. Each point remembers the planes of all the triangles that it has
/// replaced, so that small errors can't add up unnoticed.
/// </summary>
internal sealed class MeshSimplifier
{
    /// <summary>
    /// Largest error of meshes that cast shadows, in world units. It is the same at any
    /// distance, as is the size of a pixel in the shadow map.
    /// </summary>
    public const float MaxShadowError = 0.08f;

    /// <summary>Each level has at most this fraction of the triangles of the previous one.</summary>
    private const float LevelRatio = 0.6f;

    /// <summary>
    /// Largest fraction of the triangles that is worth a level for shadows. There is only one such level, so it may save less.
    /// </summary>
    private const float ShadowLevelRatio = 0.85f;

    private const int MinTriangles = 4;

    /// <summary>
    /// Largest error of any mesh, as a fraction of its size. An object for which a larger one would do is only a few pixels wide.
    /// </summary>
    public const float MaxError = 0.15f;

    /// <summary>
    /// Edges with a smaller cosine between their triangles are so sharp that they form the outline from some sides.
    /// </summary>
    private const float SharpEdgeCosine = 0.4f;

    private readonly WeldedMesh _mesh;
    private readonly SurfaceLook _look;
    private readonly CollapseLimits _limits;
    private readonly bool[] _isGone;
    private readonly bool[] _isFixed;

    /// <summary>For each point the planes of all triangles that have met there.</summary>
    private readonly ErrorQuadric[] _surfacePlanes;

    /// <summary>For each point the additional planes from <see cref="AddEdgePlanes"/>.</summary>
    private readonly ErrorQuadric[] _edgePlanes;

    /// <summary>For each point the largest error of the edges that were merged into it.</summary>
    private readonly float[] _errors;
    private readonly PriorityQueue<(int From, int To), float> _edges = new();
    private readonly float _tolerance;
    private int _triangleCount;
    private float _error;

    private MeshSimplifier(Mesh mesh, bool isForShadows)
    {
        _mesh = new WeldedMesh(mesh, isForShadows);
        _look = new SurfaceLook(_mesh);
        _triangleCount = _mesh.FaceCount;
        _tolerance = mesh.Bounds.Size.Length() * 1e-5f;
        _isGone = new bool[_triangleCount];

        var points = _mesh.Positions.Length;
        _isFixed = new bool[points];
        _errors = new float[points];
        _surfacePlanes = new ErrorQuadric[points];
        _edgePlanes = new ErrorQuadric[points];

        for (var face = 0; face < _triangleCount; face++)
        {
            var plane = ErrorQuadric.Of(_mesh.Cross(face), _mesh.PositionOf(face * 3));
            for (var corner = face * 3; corner < face * 3 + 3; corner++)
                _surfacePlanes[_mesh.Points[corner]] += plane;
        }

        var isOnOpenEdge = AddEdgePlanes();
        if (mesh.IsTile)
            isOnOpenEdge.CopyTo(_isFixed, 0);
        _limits = new CollapseLimits(_mesh, isOnOpenEdge, mesh.IsTile);

        for (var corner = 0; corner < _mesh.Points.Length; corner++)
            EnqueueEdge(_mesh.Points[corner], _mesh.Points[WeldedMesh.Next(corner)]);
    }

    /// <returns>Ever simpler meshes, each with its error.</returns>
    public static IEnumerable<Mesh> MakeLevels(Mesh mesh, float maxError) => Make(mesh, maxError - mesh.Error);

    /// <summary>
    /// The simplest mesh for casting shadows, or none. One is enough, as the shadow map shows it equally large at any distance.
    /// </summary>
    public static IEnumerable<Mesh> MakeShadowMesh(Mesh mesh, float maxError) =>
        Make(mesh, maxError, isForShadows: true).TakeLast(1);

    private static IEnumerable<Mesh> Make(Mesh mesh, float maxError, bool isForShadows = false)
    {
        var simplifier = new MeshSimplifier(mesh, isForShadows);
        var maxTriangles = mesh.TriangleCount * LevelRatio;
        while (maxTriangles >= MinTriangles && simplifier.TryCollapseNextEdge(maxError))
        {
            if (simplifier._triangleCount > maxTriangles)
                continue;

            // Collapse all further edges that don't add to the error.
            while (simplifier.TryCollapseNextEdge(simplifier._error))
            {
            }

            if (simplifier._triangleCount == 0)
                break;

            yield return simplifier.ToMesh(mesh);
            maxTriangles = simplifier._triangleCount * LevelRatio;
        }

        if (!isForShadows || simplifier._triangleCount <= maxTriangles)
            yield break;

        var previousTriangleCount = maxTriangles / LevelRatio;
        if (simplifier._triangleCount < previousTriangleCount * ShadowLevelRatio)
            yield return simplifier.ToMesh(mesh);
    }

    /// <summary>
    /// Holds open edges (where a trunk meets the ground) and sharp ones (the sides of a banner) in place. Moving them
    /// along the surface would cost nothing, so each gets an additional plane upright on it.
    /// </summary>
    /// <returns>For each point whether it is on an open edge.</returns>
    private bool[] AddEdgePlanes()
    {
        var isOnOpenEdge = new bool[_mesh.Positions.Length];
        var faceByEdge = new Dictionary<(int, int), int>(_mesh.Points.Length);
        for (var corner = 0; corner < _mesh.Points.Length; corner++)
            faceByEdge[(_mesh.Points[corner], _mesh.Points[WeldedMesh.Next(corner)])] = corner / 3;

        foreach (var ((from, to), face) in faceByEdge)
        {
            var cross = _mesh.Cross(face);
            if (!faceByEdge.TryGetValue((to, from), out var otherFace))
            {
                isOnOpenEdge[from] = true;
                isOnOpenEdge[to] = true;
            }
            else
            {
                var otherCross = _mesh.Cross(otherFace);
                if (Vector3.Dot(cross, otherCross) > SharpEdgeCosine * cross.Length() * otherCross.Length())
                    continue;
            }

            if (cross.LengthSquared() < 1e-16f)
                continue;

            var direction = _mesh.Positions[to] - _mesh.Positions[from];
            var uprightCross = Vector3.Cross(Vector3.Normalize(cross), direction) * direction.Length();
            var uprightPlane = ErrorQuadric.Of(uprightCross, _mesh.Positions[from]);
            _edgePlanes[from] += uprightPlane;
            _edgePlanes[to] += uprightPlane;
        }

        return isOnOpenEdge;
    }

    private void EnqueueEdge(int from, int to)
    {
        if (from == to || (_isFixed[from] && _isFixed[to]))
            return;

        var cost = CostOf(from, to, out _);
        _edges.Enqueue((from, to), Rank(from, to, cost));
    }

    /// <returns>Whether an edge could be collapsed without a larger error.</returns>
    private bool TryCollapseNextEdge(float maxError)
    {
        while (_edges.TryPeek(out var edge, out var rank) && rank <= maxError)
        {
            _edges.Dequeue();
            var (from, to) = edge;
            if ((_isFixed[from] && _isFixed[to]) || !_mesh.HasEdge(from, to))
                continue;

            var cost = CostOf(from, to, out var position);
            if (Rank(from, to, cost) > rank * 1.01f + _tolerance)
            {
                // The cost has risen since, as edges nearby were collapsed.
                _edges.Enqueue(edge, Rank(from, to, cost));
                continue;
            }

            _error = MathF.Max(_error, cost);
            _errors[to] = cost;
            CollapseEdge(from, to, position);
            return true;
        }

        return false;
    }

    /// <summary>Visible error after an edge is collapsed, as a length.</summary>
    private float CostOf(int from, int to, out Vector3 position)
    {
        var a = _mesh.Positions[from];
        var b = _mesh.Positions[to];
        var surface = _surfacePlanes[from] + _surfacePlanes[to];
        var planes = surface + _edgePlanes[from] + _edgePlanes[to];
        if (_isFixed[from])
            position = a;
        else
            position = _isFixed[to] ? b : planes.BestPosition(a, b);

        var cost = MathF.Max(planes.DistanceOf(position), MathF.Max(_errors[from], _errors[to]));
        var depth = surface.DistanceOf(position) - _tolerance;
        cost = MathF.Max(cost, MathF.Max(_limits.LossAt(from, position, depth), _limits.LossAt(to, position, depth)));
        if (_mesh.IsForShadows)
            return cost;

        return MathF.Max(cost, MathF.Max(_look.ChangeAt(from, to, position), _look.ChangeAt(to, from, position)));
    }

    /// <summary>Of several edges with the same cost, the shortest goes first.</summary>
    private float Rank(int from, int to, float cost) =>
        cost + Vector3.Distance(_mesh.Positions[from], _mesh.Positions[to]) * 1e-3f;

    /// <summary>Merges the first point into the second, which moves to the position.</summary>
    private void CollapseEdge(int from, int to, Vector3 position)
    {
        // An edge rarely has more than two triangles.
        Span<(Vertex One, Vertex Other)> ends = stackalloc (Vertex, Vertex)[8];
        var count = 0;
        foreach (var face in _mesh.FacesOf[from])
        {
            var otherCorner = _mesh.CornerAt(face, to);
            if (otherCorner < 0)
            {
                _mesh.Points[_mesh.CornerAt(face, from)] = to;
                _mesh.FacesOf[to].Add(face);
                continue;
            }

            if (count < ends.Length)
                ends[count++] = (_mesh.Corners[_mesh.CornerAt(face, from)], _mesh.Corners[otherCorner]);

            _isGone[face] = true;
            _triangleCount--;
            for (var corner = face * 3; corner < face * 3 + 3; corner++)
            {
                if (_mesh.Points[corner] != from)
                    _mesh.FacesOf[_mesh.Points[corner]].Remove(face);
            }
        }

        _mesh.FacesOf[from].Clear();
        var direction = _mesh.Positions[to] - _mesh.Positions[from];
        var fraction = Math.Clamp(Vector3.Dot(position - _mesh.Positions[from], direction) / direction.LengthSquared(), 0, 1);

        _mesh.Positions[to] = position;
        _isFixed[to] |= _isFixed[from];
        _surfacePlanes[to] += _surfacePlanes[from];
        _edgePlanes[to] += _edgePlanes[from];
        _limits.Merge(from, to);

        foreach (var face in _mesh.FacesOf[to])
        {
            var corner = _mesh.CornerAt(face, to);
            _look.Blend(face, ref _mesh.Corners[corner], ends[..count], fraction);
            _mesh.Corners[corner] = _mesh.Corners[corner] with { Position = position };
            EnqueueEdge(to, _mesh.Points[WeldedMesh.Next(corner)]);
            EnqueueEdge(to, _mesh.Points[WeldedMesh.Next(WeldedMesh.Next(corner))]);
        }
    }

    private Mesh ToMesh(Mesh original)
    {
        var vertices = new List<Vertex>();
        var indices = new List<ushort>(_triangleCount * 3);
        var indexByVertex = new Dictionary<Vertex, ushort>();
        for (var corner = 0; corner < _mesh.Corners.Length; corner++)
        {
            if (_isGone[corner / 3])
                continue;

            if (!indexByVertex.TryGetValue(_mesh.Corners[corner], out var index))
            {
                index = (ushort)vertices.Count;
                indexByVertex.Add(_mesh.Corners[corner], index);
                vertices.Add(_mesh.Corners[corner]);
            }

            indices.Add(index);
        }

        return new Mesh($"{original.Name} ({_triangleCount})", [.. vertices], [.. indices]) { Error = original.Error + _error };
    }
}
