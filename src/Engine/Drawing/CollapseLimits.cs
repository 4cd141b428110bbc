namespace Engine.Drawing;

/// <summary>
/// Limits how far each point may move while a mesh is simplified, so that no part disappears
/// below another. The band of a hat and a beam in a wall hardly stand out: without limits they
/// would be gone long before they are too small to be seen.
/// </summary>
internal sealed class CollapseLimits
{
    /// <summary>
    /// Fraction of the gap between two surfaces by which each of them may move. Below half, as both may move towards each other.
    /// </summary>
    private const float GapFraction = 0.45f;

    /// <summary>
    /// Distance that the surface of a ground tile may move, in world units. Paths and flowers lie just above it.
    /// </summary>
    private const float MaxTileMovement = 0.012f;

    /// <summary>
    /// Surfaces that differ less than this may cover each other: which of two leaves is in front doesn't matter.
    /// </summary>
    private const float MinVisibleDifference = 0.2f;

    /// <summary>
    /// Fraction of its thickness by which the surface of a part may move. With more, thin parts such as rails disappear too
    /// early.
    /// </summary>
    private const float BodyFraction = 0.6f;

    /// <summary>
    /// Parts that are thinner than this fraction of their width may lie on another surface, so they get the smaller limit.
    /// </summary>
    private const float MaxSheetThickness = 0.2f;

    /// <summary>Surfaces farther apart than this don't limit each other.</summary>
    private const float MaxGap = 0.1f;

    private const float MinGap = 0.002f;

    /// <summary>Cosine of the angle below which two planes are merged into one limit.</summary>
    private const float MinParallelCosine = 0.99f;

    private readonly WeldedMesh _mesh;
    private readonly Body[] _bodies;
    private readonly float[] _maxMovements;
    private readonly List<Limit>[] _limits;

    /// <param name="isOnOpenEdge">For each point whether it is on an open edge.</param>
    public CollapseLimits(WeldedMesh mesh, bool[] isOnOpenEdge, bool isTile)
    {
        _mesh = mesh;
        _bodies = FindBodies(isOnOpenEdge);
        _limits = Array.ConvertAll(_bodies, static _ => new List<Limit>(0));
        var distinctBodies = _bodies.Distinct().ToArray();
        _maxMovements = Array.ConvertAll(_bodies, body =>
            isTile ? MaxTileMovement : MaxMovementOf(body, isAlone: distinctBodies.Length == 1));
        if (distinctBodies.Length > 1)
            KeepBodiesApart(distinctBodies);
    }

    /// <summary>Width of the largest part that would be lost if a point moved to a position; 0 if none is.</summary>
    /// <param name="depth">Distance of the position from the original surface.</param>
    public float LossAt(int point, Vector3 position, float depth)
    {
        var loss = depth > _maxMovements[point] ? _bodies[point].Width : 0;
        foreach (var limit in _limits[point])
        {
            if (limit.Width > loss && Plane.DotCoordinate(limit.Plane, position) > limit.Space)
                loss = limit.Width;
        }

        return loss;
    }

    /// <summary>Applies the limits of a point also to the one that it is merged into.</summary>
    public void Merge(int from, int to) => _limits[to].AddRange(_limits[from]);

    private float MaxMovementOf(Body body, bool isAlone)
    {
        if (body.Thickness < MaxSheetThickness * body.Width)
            return body.Thickness * GapFraction;
        if (isAlone && body.IsClosed)
            return float.MaxValue;

        return _mesh.IsForShadows ? body.Thickness : body.Thickness * BodyFraction;
    }

    private Body[] FindBodies(bool[] isOnOpenEdge)
    {
        var parents = Enumerable.Range(0, _mesh.Positions.Length).ToArray();
        for (var corner = 0; corner < _mesh.Points.Length; corner++)
            parents[FindRoot(_mesh.Points[corner])] = FindRoot(_mesh.Points[WeldedMesh.Next(corner)]);

        var bodies = new Body[parents.Length];
        for (var point = 0; point < bodies.Length; point++)
        {
            var root = FindRoot(point);
            bodies[root] ??= new Body();
            bodies[point] = bodies[root];
            bodies[point].Add(point, _mesh.Positions[point], isOnOpenEdge[point]);
        }

        for (var face = 0; face < _mesh.FaceCount; face++)
            bodies[_mesh.Points[face * 3]].AddFace(_mesh.Cross(face), _mesh.PositionOf(face * 3));
        return bodies;

        int FindRoot(int point)
        {
            while (parents[point] != point)
            {
                parents[point] = parents[parents[point]];
                point = parents[point];
            }

            return point;
        }
    }

    private void KeepBodiesApart(Body[] bodies)
    {
        for (var face = 0; face < _mesh.FaceCount; face++)
        {
            var a = _mesh.PositionOf(face * 3);
            var b = _mesh.PositionOf(face * 3 + 1);
            var c = _mesh.PositionOf(face * 3 + 2);
            var cross = _mesh.Cross(face);
            if (cross.LengthSquared() < 1e-16f)
                continue;

            foreach (var other in bodies)
            {
                if (other == _bodies[_mesh.Points[face * 3]] || !other.IsNear(a, b, c))
                    continue;

                foreach (var point in other.Points)
                    KeepApart(face, point, cross, toSecond: b - a, toThird: c - a);
            }
        }
    }

    /// <summary>Limits a triangle and a point so that neither can pass through the other.</summary>
    /// <param name="toSecond">From the first corner of the triangle to the second one.</param>
    /// <param name="toThird">From the first corner to the third one.</param>
    private void KeepApart(int face, int point, Vector3 cross, Vector3 toSecond, Vector3 toThird)
    {
        var offset = _mesh.Positions[point] - _mesh.PositionOf(face * 3);
        var area = cross.Length();
        var gap = Vector3.Dot(offset, cross) / area;

        // Surfaces that touch can't be seen from anywhere.
        if (MathF.Abs(gap) is > MaxGap or < MinGap)
            return;

        // The point must lie straight above or below the triangle.
        var u = Vector3.Dot(Vector3.Cross(offset, toThird), cross);
        var v = Vector3.Dot(Vector3.Cross(toSecond, offset), cross);
        if (u < 0 || v < 0 || u + v > area * area)
            return;

        var cornerAtPoint = _mesh.CornerAt(_mesh.FacesOf[point][0], point);
        if (SurfaceLook.Difference(_mesh.Corners[face * 3], _mesh.Corners[cornerAtPoint]) < MinVisibleDifference)
            return;

        var width = MathF.Min(_bodies[point].Width, _bodies[_mesh.Points[face * 3]].Width);
        var towards = cross / area * MathF.Sign(gap);
        var space = MathF.Abs(gap) * GapFraction;
        AddLimit(point, -towards, space, width);
        for (var corner = face * 3; corner < face * 3 + 3; corner++)
            AddLimit(_mesh.Points[corner], towards, space, width);
    }

    private void AddLimit(int point, Vector3 normal, float space, float width)
    {
        var limits = _limits[point];
        for (var i = 0; i < limits.Count; i++)
        {
            if (Vector3.Dot(limits[i].Plane.Normal, normal) < MinParallelCosine)
                continue;

            limits[i] = limits[i] with { Space = MathF.Min(limits[i].Space, space), Width = MathF.Max(limits[i].Width, width) };
            return;
        }

        var plane = new Plane(normal, -Vector3.Dot(normal, _mesh.Positions[point]));
        limits.Add(new Limit(plane, space, width));
    }

    /// <summary>
    /// Limits the movement of a point: if it rises above the plane by more than the space, a part of this width disappears or
    /// becomes visible.
    /// </summary>
    private readonly record struct Limit(Plane Plane, float Space, float Width);

    /// <summary>A connected part of the mesh.</summary>
    private sealed class Body
    {
        private Vector3 _min = new(float.MaxValue);
        private Vector3 _max = new(float.MinValue);

        /// <summary>Sum of the positions of all points on open edges.</summary>
        private Vector3 _openEdgeSum;

        private int _openEdgePointCount;
        private float _volume;
        private float _surface;

        public List<int> Points { get; } = [];

        public bool IsClosed => _openEdgePointCount == 0;

        public float Thickness => 2 * MathF.Abs(_volume) / _surface;

        /// <summary>The middle one of its three dimensions.</summary>
        public float Width
        {
            get
            {
                var size = _max - _min;
                var one = MathF.Max(size.X, size.Y);
                var other = MathF.Min(size.X, size.Y);
                return MathF.Max(other, MathF.Min(one, size.Z));
            }
        }

        public void Add(int point, Vector3 position, bool isOnOpenEdge)
        {
            Points.Add(point);
            _min = Vector3.Min(_min, position);
            _max = Vector3.Max(_max, position);
            if (isOnOpenEdge)
            {
                _openEdgeSum += position;
                _openEdgePointCount++;
            }
        }

        /// <summary>All points must have been added before.</summary>
        public void AddFace(Vector3 cross, Vector3 position)
        {
            // Measured from the centre of the opening, the missing faces have no volume.
            var middle = IsClosed ? (_min + _max) / 2 : _openEdgeSum / _openEdgePointCount;
            _volume += Vector3.Dot(cross, position - middle) / 6;
            _surface += cross.Length() / 2;
        }

        public bool IsNear(Vector3 a, Vector3 b, Vector3 c)
        {
            var min = Vector3.Min(a, Vector3.Min(b, c)) - new Vector3(MaxGap);
            var max = Vector3.Max(a, Vector3.Max(b, c)) + new Vector3(MaxGap);
            return min.X < _max.X && min.Y < _max.Y && min.Z < _max.Z && max.X > _min.X && max.Y > _min.Y && max.Z > _min.Z;
        }
    }
}
