namespace Engine.Drawing;

/// <summary>
/// How far the surface of a mesh may rise or sink before something comes to light that lay below. A band lies close round a
/// hat, and a beam hardly comes out of its wall: they would be gone long before they are too small to be seen.
/// </summary>
internal sealed class MeshRoom
{
    /// <summary>Two surfaces may both move, and shall not meet.</summary>
    private const float PartOfGap = 0.45f;

    /// <summary>Paths and flowers lie on the ground.</summary>
    private const float AboveTile = 0.012f;

    /// <summary>Nobody sees which of two leaves lies before the other.</summary>
    private const float OtherColor = 0.2f;

    /// <summary>More, and a rail would be gone before its time.</summary>
    private const float PartOfBody = 0.6f;

    /// <summary>Thinner things, compared with their width, may lie on something else.</summary>
    private const float Sheet = 0.2f;

    /// <summary>Surfaces farther apart are in nobody's way.</summary>
    private const float Near = 0.1f;

    private const float Flush = 0.002f;

    /// <summary>Planes that differ less, given by a cosine, hold a point alike.</summary>
    private const float SamePlane = 0.99f;

    private readonly WeldedMesh _mesh;
    private readonly Body[] _bodies;
    private readonly float[] _depths;
    private readonly List<Limit>[] _limits;

    /// <param name="isRim">Where it is open.</param>
    public MeshRoom(WeldedMesh mesh, bool[] isRim, bool isTile)
    {
        _mesh = mesh;
        _bodies = FindBodies(isRim);
        _limits = Array.ConvertAll(_bodies, static _ => new List<Limit>(0));
        var all = _bodies.Distinct().ToArray();
        _depths = Array.ConvertAll(_bodies, body => isTile ? AboveTile
            : body.Thickness < Sheet * body.Width ? body.Thickness * PartOfGap
            : all.Length == 1 && body.IsClosed ? float.MaxValue : mesh.IsOutline ? body.Thickness : body.Thickness * PartOfBody);
        if (all.Length > 1)
            KeepApart(all);
    }

    /// <summary>How wide a thing is lost if an end of an edge comes to a place.</summary>
    /// <param name="depth">So far the surface is from there.</param>
    public float LossAt(int point, Vector3 place, float depth)
    {
        var loss = depth > _depths[point] ? _bodies[point].Width : 0;
        foreach (var limit in _limits[point])
        {
            if (limit.Width > loss && Plane.DotCoordinate(limit.Plane, place) > limit.Room)
                loss = limit.Width;
        }

        return loss;
    }

    public void Join(int from, int to) => _limits[to].AddRange(_limits[from]);

    private Body[] FindBodies(bool[] isRim)
    {
        var first = Enumerable.Range(0, _mesh.Places.Length).ToArray();
        for (var corner = 0; corner < _mesh.Points.Length; corner++)
            first[First(_mesh.Points[corner])] = First(_mesh.Points[WeldedMesh.Next(corner)]);
        var bodies = new Body[first.Length];
        for (var point = 0; point < bodies.Length; point++)
        {
            bodies[point] = bodies[First(point)] ??= new Body();
            bodies[point].Add(point, _mesh.Places[point], isRim[point]);
        }

        for (var face = 0; face < _mesh.FaceCount; face++)
            bodies[_mesh.Points[face * 3]].AddFace(_mesh.Cross(face), _mesh.PlaceOf(face * 3));
        return bodies;

        int First(int point)
        {
            while (first[point] != point)
                point = first[point] = first[first[point]];
            return point;
        }
    }

    private void KeepApart(Body[] bodies)
    {
        for (var face = 0; face < _mesh.FaceCount; face++)
        {
            var (a, b, c) = (_mesh.PlaceOf(face * 3), _mesh.PlaceOf(face * 3 + 1), _mesh.PlaceOf(face * 3 + 2));
            var cross = _mesh.Cross(face);
            if (cross.LengthSquared() < 1e-16f)
                continue;
            foreach (var other in bodies)
            {
                if (other == _bodies[_mesh.Points[face * 3]] || !other.IsNear(a, b, c))
                    continue;
                foreach (var point in other.Points)
                    KeepApart(face, point, cross, b - a, c - a);
            }
        }
    }

    private void KeepApart(int face, int point, Vector3 cross, Vector3 second, Vector3 third)
    {
        var apart = _mesh.Places[point] - _mesh.PlaceOf(face * 3);
        var area = cross.Length();
        var gap = Vector3.Dot(apart, cross) / area;
        // What is flush could be seen from nowhere.
        if (MathF.Abs(gap) is > Near or < Flush)
            return;
        // Only what lies above or below the triangle itself.
        var (along, aside) = (Vector3.Dot(Vector3.Cross(apart, third), cross), Vector3.Dot(Vector3.Cross(second, apart), cross));
        if (along < 0 || aside < 0 || along + aside > area * area
            || MeshSimplifier.Difference(_mesh.Corners[face * 3], _mesh.Corners[_mesh.CornerAt(_mesh.FacesOf[point][0], point)]) < OtherColor)
            return;
        var width = MathF.Min(_bodies[point].Width, _bodies[_mesh.Points[face * 3]].Width);
        var (towards, room) = (cross / area * MathF.Sign(gap), MathF.Abs(gap) * PartOfGap);
        Hold(point, -towards, room, width);
        for (var corner = face * 3; corner < face * 3 + 3; corner++)
            Hold(_mesh.Points[corner], towards, room, width);
    }

    private void Hold(int point, Vector3 normal, float room, float width)
    {
        var limits = _limits[point];
        for (var i = 0; i < limits.Count; i++)
        {
            if (Vector3.Dot(limits[i].Plane.Normal, normal) < SamePlane)
                continue;
            limits[i] = limits[i] with { Room = MathF.Min(limits[i].Room, room), Width = MathF.Max(limits[i].Width, width) };
            return;
        }

        limits.Add(new Limit(new Plane(normal, -Vector3.Dot(normal, _mesh.Places[point])), room, width));
    }

    /// <summary>A point that rises higher above the plane hides something of that width, or lets it come out.</summary>
    private readonly record struct Limit(Plane Plane, float Room, float Width);

    /// <summary>What hangs together.</summary>
    private sealed class Body
    {
        private Vector3 _min = new(float.MaxValue);
        private Vector3 _max = new(float.MinValue);
        private Vector3 _rim;
        private int _rimPoints;
        private float _volume;
        private float _surface;

        public List<int> Points { get; } = [];

        public bool IsClosed => _rimPoints == 0;

        public float Thickness => 2 * MathF.Abs(_volume) / _surface;

        /// <summary>Its second side.</summary>
        public float Width
        {
            get
            {
                var size = _max - _min;
                var (one, other) = (MathF.Max(size.X, size.Y), MathF.Min(size.X, size.Y));
                return MathF.Max(other, MathF.Min(one, size.Z));
            }
        }

        public void Add(int point, Vector3 place, bool isRim)
        {
            Points.Add(point);
            (_min, _max) = (Vector3.Min(_min, place), Vector3.Max(_max, place));
            if (isRim)
                (_rim, _rimPoints) = (_rim + place, _rimPoints + 1);
        }

        /// <summary>Expects all points.</summary>
        public void AddFace(Vector3 cross, Vector3 place)
        {
            // Seen from its open side, what is missing there has no volume.
            var middle = IsClosed ? (_min + _max) / 2 : _rim / _rimPoints;
            _volume += Vector3.Dot(cross, place - middle) / 6;
            _surface += cross.Length() / 2;
        }

        public bool IsNear(Vector3 a, Vector3 b, Vector3 c)
        {
            var min = Vector3.Min(a, Vector3.Min(b, c)) - new Vector3(Near);
            var max = Vector3.Max(a, Vector3.Max(b, c)) + new Vector3(Near);
            return min.X < _max.X && min.Y < _max.Y && min.Z < _max.Z && max.X > _min.X && max.Y > _min.Y && max.Z > _min.Z;
        }
    }
}
