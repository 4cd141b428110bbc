namespace Engine.Drawing;

/// <summary>
/// Makes meshes lighter by drawing, again and again, the two ends of an edge into one point where that changes the picture
/// least. Each point remembers the planes that it has left, so errors don't add up unseen.
/// </summary>
internal sealed class MeshSimplifier
{
    /// <summary>In units of the world: shadows are soft, and the same from afar.</summary>
    public const float LargestErrorOfShadow = 0.08f;

    /// <summary>Each level has at most this share of the triangles of the one before.</summary>
    private const float Step = 0.6f;

    /// <summary>An outline has no lighter one and needn't save as much.</summary>
    private const float LastStep = 0.85f;

    private const int FewestTriangles = 4;

    /// <summary>Of the whole mesh. What is wrong by more would be no more than a dot.</summary>
    public const float LargestError = 0.15f;

    /// <summary>What it costs that triangles turn over or normals change, where 1 is as bad as black for white.</summary>
    private const float CostOfTurn = 0.5f, CostOfShade = 0.1f;

    /// <summary>Edges that are sharper, given by a cosine, are outlines from some sides.</summary>
    private const float SharpEdge = 0.4f;

    /// <summary>Normals of a wall may lean so much more than before.</summary>
    private const float Lean = 0.08f;

    private readonly WeldedMesh _mesh;
    private readonly MeshRoom _room;
    private readonly bool[] _isGone;
    private readonly bool[] _isFixed;
    private readonly PlaneSum[] _surfaces;
    private readonly PlaneSum[] _rims;
    private readonly float[] _errors;
    private readonly PriorityQueue<(int From, int To), float> _edges = new();
    private readonly float _alike;
    private int _left;
    private float _error;

    private MeshSimplifier(Mesh mesh, bool isOutline)
    {
        _mesh = new WeldedMesh(mesh, isOutline);
        _left = _mesh.FaceCount;
        _alike = mesh.Bounds.Size.Length() * 1e-5f;
        _isGone = new bool[_left];
        var points = _mesh.Places.Length;
        (_isFixed, _errors) = (new bool[points], new float[points]);
        (_surfaces, _rims) = (new PlaneSum[points], new PlaneSum[points]);
        for (var face = 0; face < _left; face++)
        {
            var plane = PlaneSum.Of(_mesh.Cross(face), _mesh.PlaceOf(face * 3));
            for (var corner = face * 3; corner < face * 3 + 3; corner++)
                _surfaces[_mesh.Points[corner]] += plane;
        }

        _room = new MeshRoom(_mesh, HoldRims(mesh.IsTile), mesh.IsTile);
        for (var corner = 0; corner < _mesh.Points.Length; corner++)
            Offer(_mesh.Points[corner], _mesh.Points[WeldedMesh.Next(corner)]);
    }

    /// <param name="most">No error is larger.</param>
    /// <returns>Ever lighter meshes, each with its error.</returns>
    public static IEnumerable<Mesh> MakeLevels(Mesh mesh, float most) => Make(mesh, most - mesh.Error);

    /// <summary>The lightest for its shadow, or none: that is always seen from equally far.</summary>
    public static IEnumerable<Mesh> MakeOutline(Mesh mesh, float most) => Make(mesh, most, isOutline: true).TakeLast(1);

    private static IEnumerable<Mesh> Make(Mesh mesh, float most, bool isOutline = false)
    {
        var simplifier = new MeshSimplifier(mesh, isOutline);
        var wanted = mesh.TriangleCount * Step;
        while (wanted >= FewestTriangles && simplifier.JoinNext(most))
        {
            if (simplifier._left > wanted)
                continue;
            // All that does no more harm goes as well.
            while (simplifier.JoinNext(simplifier._error))
            {
            }

            if (simplifier._left == 0)
                break;
            yield return simplifier.ToMesh(mesh);
            wanted = simplifier._left * Step;
        }

        if (isOutline && simplifier._left > wanted && simplifier._left < wanted / Step * LastStep)
            yield return simplifier.ToMesh(mesh);
    }

    /// <summary>How much the looks of two corners differ, from 0 to 1.</summary>
    public static float Difference(in Vertex a, in Vertex b)
    {
        var difference = 0;
        for (var shift = 0; shift < 24; shift += 8)
            difference = Math.Max(difference, Math.Abs((int)(a.Rgba8 >> shift & 255) - (int)(b.Rgba8 >> shift & 255)));
        return difference / 255f + CostOfShade * (1 - Vector3.Dot(a.Normal, b.Normal));
    }

    private static bool LooksLike(in Vertex a, in Vertex b) => a.Rgba8 == b.Rgba8 && a.Normal == b.Normal;

    /// <summary>
    /// Open edges, where a trunk meets the ground, would slide away for nothing, and so would the sides of a banner: a wall
    /// along each of them holds it.
    /// </summary>
    /// <returns>Where it is open.</returns>
    private bool[] HoldRims(bool isTile)
    {
        var isOpen = new bool[_mesh.Places.Length];
        var faces = new Dictionary<(int, int), int>(_mesh.Points.Length);
        for (var corner = 0; corner < _mesh.Points.Length; corner++)
            faces[(_mesh.Points[corner], _mesh.Points[WeldedMesh.Next(corner)])] = corner / 3;
        foreach (var ((from, to), face) in faces)
        {
            var cross = _mesh.Cross(face);
            if (!faces.TryGetValue((to, from), out var other))
                isOpen[from] = isOpen[to] = true;
            else if (Vector3.Dot(cross, _mesh.Cross(other)) > SharpEdge * cross.Length() * _mesh.Cross(other).Length())
                continue;
            if (cross.LengthSquared() < 1e-16f)
                continue;
            var way = _mesh.Places[to] - _mesh.Places[from];
            var wall = PlaneSum.Of(Vector3.Cross(Vector3.Normalize(cross), way) * way.Length(), _mesh.Places[from]);
            _rims[from] += wall;
            _rims[to] += wall;
        }

        if (isTile)
            isOpen.CopyTo(_isFixed, 0);
        return isOpen;
    }

    private void Offer(int from, int to)
    {
        if (from != to && !(_isFixed[from] && _isFixed[to]))
            _edges.Enqueue((from, to), Rank(from, to, CostOf(from, to, out _)));
    }

    /// <returns>Whether there was an edge that doesn't cost more.</returns>
    private bool JoinNext(float most)
    {
        while (_edges.TryPeek(out var edge, out var offered) && offered <= most)
        {
            _edges.Dequeue();
            var (from, to) = edge;
            if ((_isFixed[from] && _isFixed[to]) || !_mesh.HasEdge(from, to))
                continue;
            var cost = CostOf(from, to, out var place);
            if (Rank(from, to, cost) > offered * 1.01f + _alike)
            {
                // Its surroundings have changed since.
                _edges.Enqueue(edge, Rank(from, to, cost));
                continue;
            }

            _error = MathF.Max(_error, cost);
            _errors[to] = cost;
            Join(from, to, place);
            return true;
        }

        return false;
    }

    /// <summary>How far the picture would be wrong, as a length.</summary>
    private float CostOf(int from, int to, out Vector3 place)
    {
        var (a, b) = (_mesh.Places[from], _mesh.Places[to]);
        var surface = _surfaces[from] + _surfaces[to];
        var planes = surface + _rims[from] + _rims[to];
        place = _isFixed[from] ? a : _isFixed[to] ? b : planes.Best(a, b);
        var cost = MathF.Max(planes.DistanceOf(place), MathF.Max(_errors[from], _errors[to]));
        var depth = surface.DistanceOf(place) - _alike;
        cost = MathF.Max(cost, MathF.Max(_room.LossAt(from, place, depth), _room.LossAt(to, place, depth)));
        return _mesh.IsOutline ? cost : MathF.Max(cost, MathF.Max(ChangeAt(from, to, place), ChangeAt(to, from, place)));
    }

    /// <summary>Of two edges that do the same harm the shorter one goes first.</summary>
    private float Rank(int from, int to, float cost) =>
        cost + Vector3.Distance(_mesh.Places[from], _mesh.Places[to]) * 1e-3f;

    /// <summary>What colours and turned triangles add when one end of an edge moves.</summary>
    private float ChangeAt(int point, int other, Vector3 place)
    {
        var change = 0f;
        foreach (var face in _mesh.FacesOf[point])
        {
            if (_mesh.CornerAt(face, other) >= 0)
                continue;
            var own = _mesh.CornerAt(face, point);
            var (second, third) = (WeldedMesh.Next(own), WeldedMesh.Next(WeldedMesh.Next(own)));
            var (old, turned) = (_mesh.Cross(face), Vector3.Cross(_mesh.PlaceOf(second) - place, _mesh.PlaceOf(third) - place));
            change = MathF.Max(change, Vector3.Dot(old, turned) < -0.1f * old.Length() * turned.Length() ? CostOfTurn
                : ColorChange(point, other, _mesh.Corners[own]));
        }

        return Vector3.Distance(_mesh.Places[point], place) * change;
    }

    /// <summary>How much a corner differs from the most similar one beside the edge.</summary>
    private float ColorChange(int from, int to, in Vertex own)
    {
        var least = 1f;
        foreach (var face in _mesh.FacesOf[from])
        {
            var there = _mesh.CornerAt(face, to);
            if (there < 0)
                continue;
            var here = _mesh.Corners[_mesh.CornerAt(face, from)];
            least = MathF.Min(least, Difference(own, LooksLike(here, own) ? _mesh.Corners[there] : here));
        }

        return least;
    }

    private void Join(int from, int to, Vector3 place)
    {
        // A few triangles at most hang on one edge.
        Span<(Vertex One, Vertex Other)> ends = stackalloc (Vertex, Vertex)[8];
        var count = 0;
        foreach (var face in _mesh.FacesOf[from])
        {
            var there = _mesh.CornerAt(face, to);
            if (there < 0)
            {
                _mesh.Points[_mesh.CornerAt(face, from)] = to;
                _mesh.FacesOf[to].Add(face);
                continue;
            }

            if (count < ends.Length)
                ends[count++] = (_mesh.Corners[_mesh.CornerAt(face, from)], _mesh.Corners[there]);
            _isGone[face] = true;
            _left--;
            for (var corner = face * 3; corner < face * 3 + 3; corner++)
            {
                if (_mesh.Points[corner] != from)
                    _mesh.FacesOf[_mesh.Points[corner]].Remove(face);
            }
        }

        _mesh.FacesOf[from].Clear();
        var way = _mesh.Places[to] - _mesh.Places[from];
        var along = Math.Clamp(Vector3.Dot(place - _mesh.Places[from], way) / way.LengthSquared(), 0, 1);
        _mesh.Places[to] = place;
        _isFixed[to] |= _isFixed[from];
        _surfaces[to] += _surfaces[from];
        _rims[to] += _rims[from];
        _room.Join(from, to);
        foreach (var face in _mesh.FacesOf[to])
        {
            var corner = _mesh.CornerAt(face, to);
            Blend(face, ref _mesh.Corners[corner], ends[..count], along);
            _mesh.Corners[corner] = _mesh.Corners[corner] with { Position = place };
            Offer(to, _mesh.Points[WeldedMesh.Next(corner)]);
            Offer(to, _mesh.Points[WeldedMesh.Next(WeldedMesh.Next(corner))]);
        }
    }

    /// <summary>What was round along an edge gets what lies between its ends; what was flat keeps its looks.</summary>
    private void Blend(int face, ref Vertex corner, ReadOnlySpan<(Vertex One, Vertex Other)> ends, float along)
    {
        foreach (var (one, other) in ends)
        {
            if (!LooksLike(one, corner) && !LooksLike(other, corner))
                continue;
            // Those of opposite sides have no mean.
            var normal = Vector3.Normalize(Vector3.Lerp(one.Normal, other.Normal, along) + one.Normal * 1e-3f);
            var cross = _mesh.Cross(face);
            if (Vector3.Dot(cross, corner.Normal - normal) > Lean * cross.Length())
                continue;
            var color = Color.Lerp(Color.FromRgba8(one.Rgba8), Color.FromRgba8(other.Rgba8), along);
            corner = new Vertex(corner.Position, normal, color.ToRgba8());
            return;
        }
    }

    private Mesh ToMesh(Mesh original)
    {
        var (vertices, indices, known) = (new List<Vertex>(), new List<ushort>(_left * 3), new Dictionary<Vertex, ushort>());
        for (var corner = 0; corner < _mesh.Corners.Length; corner++)
        {
            if (_isGone[corner / 3])
                continue;
            if (!known.TryGetValue(_mesh.Corners[corner], out var index))
            {
                known.Add(_mesh.Corners[corner], index = (ushort)vertices.Count);
                vertices.Add(_mesh.Corners[corner]);
            }

            indices.Add(index);
        }

        return new Mesh($"{original.Name} ({_left})", [.. vertices], [.. indices]) { Error = original.Error + _error };
    }
}
