/*
 * Reduces a shape to a share of its faces with quadric errors. One instance serves one run: the
 * constructor copies the points and faces, sums up the error of each point and queues the edges,
 * CollapseEdges takes the cheapest edges first, and ToShape gathers what remains. Points and faces
 * keep their indexes throughout, so removal only sets a flag or an owner. Queued edges aren't
 * updated either: revisions show which are out of date, and each collapse queues the edges around
 * it again.
 */
using System.Numerics;

namespace Engine.Modelling;

/// <summary>
/// Makes a shape lighter by collapsing, again and again, the edge that changes the surface least. The error of a
/// point is its squared distance from the planes of the faces that it has swallowed.
/// </summary>
internal sealed class Simplifier
{
    private readonly Vector3[] _points;
    private readonly Face[] _faces;
    private readonly bool[] _isGone;

    /// <summary>The point that has swallowed each; itself for those that are left.</summary>
    private readonly int[] _owners;

    /// <summary>
    /// Indexes into _faces. Faces that are gone stay listed, so check _isGone when reading.
    /// </summary>
    private readonly List<int>[] _facesOf;
    private readonly Quadric[] _errors;

    /// <summary>Grows when a point moves: what was queued before doesn't count any more.</summary>
    private readonly int[] _revisions;

    private readonly PriorityQueue<(int From, int To, int Revision), double> _edges;
    private int _left;

    private Simplifier(Shape shape)
    {
        _points = [.. shape.Points];
        _faces = [.. shape.Faces];
        _left = _faces.Length;
        _isGone = new bool[_faces.Length];
        _owners = [.. Enumerable.Range(0, _points.Length)];
        _facesOf = new List<int>[_points.Length];
        _errors = new Quadric[_points.Length];
        _revisions = new int[_points.Length];
        for (var i = 0; i < _points.Length; i++)
            _facesOf[i] = new List<int>(8);
        for (var i = 0; i < _faces.Length; i++)
        {
            var plane = Quadric.Of(_points[_faces[i].A], _points[_faces[i].B], _points[_faces[i].C]);
            foreach (var point in (ReadOnlySpan<int>)[_faces[i].A, _faces[i].B, _faces[i].C])
            {
                _facesOf[point].Add(i);
                _errors[point] += plane;
            }
        }

        // Must come before the edges are queued, because their costs are computed from these
        // errors.
        KeepRims(shape, _errors);
        _edges = new PriorityQueue<(int From, int To, int Revision), double>(_faces.Length * 3);
        foreach (var face in _faces)
            Offer(face);
    }

    /// <summary>
    /// Leaves the given shape unchanged. The target is rounded down: 50 faces with a share of 0.25
    /// aim for 12. A collapse inside a surface usually removes two faces, so the result can miss
    /// the target by one; it stays above if the edges run out.
    /// </summary>
    public static Shape Simplify(Shape shape, float share)
    {
        var simplifier = new Simplifier(shape);
        simplifier.CollapseEdges((int)(shape.Faces.Count * share));
        return simplifier.ToShape();
    }

    private void CollapseEdges(int wanted)
    {
        while (_left > wanted && _edges.TryDequeue(out var edge, out _))
        {
            var (from, to) = (edge.From, edge.To);
            // Revisions only grow, so an equal sum means that neither end has moved since the edge
            // was queued. An inner edge is queued from both its faces; once one entry has
            // collapsed it, the other fails the owner check.
            if (_owners[from] == from && _owners[to] == to && edge.Revision == _revisions[from] + _revisions[to])
                Collapse(from, to);
        }
    }

    private void Collapse(int from, int to)
    {
        _owners[from] = to;
        _errors[to] += _errors[from];
        _points[to] = Best(from, to);
        _revisions[to] += _revisions[from] + 1;
        foreach (var index in _facesOf[from])
        {
            if (_isGone[index])
                continue;
            var face = _faces[index] = Renamed(_faces[index], from, to);
            // A face that had both ends as corners now names one point twice and has no area left.
            if (face.A == face.B || face.B == face.C || face.C == face.A)
            {
                _isGone[index] = true;
                _left--;
            }
            else
            {
                _facesOf[to].Add(index);
            }
        }

        // The new revision has voided the queued edges of this point, so they need new entries
        // with new costs.
        foreach (var index in _facesOf[to])
        {
            if (!_isGone[index])
                Offer(_faces[index]);
        }
    }

    /// <summary>
    /// Swallowed points stay in the list, unused, so that the indexes in the faces still fit. Marks
    /// are not carried over.
    /// </summary>
    private Shape ToShape()
    {
        var simple = new Shape();
        simple.Points.AddRange(_points);
        for (var i = 0; i < _faces.Length; i++)
        {
            if (!_isGone[i] && simple.Cross(_faces[i]).LengthSquared() > 1e-12f)
                simple.Faces.Add(_faces[i]);
        }

        return simple;
    }

    private void Offer(in Face face)
    {
        Offer(face.A, face.B);
        Offer(face.B, face.C);
        Offer(face.C, face.A);
    }

    private void Offer(int from, int to)
    {
        var place = Best(from, to);
        // A little weight on the length makes small parts go before the corners of large ones.
        var cost = (_errors[from] + _errors[to]).At(place) + 1e-3 * (_points[from] - _points[to]).LengthSquared();
        _edges.Enqueue((from, to, _revisions[from] + _revisions[to]), cost);
    }

    /// <summary>Where the point that is left of an edge does least harm.</summary>
    private Vector3 Best(int from, int to)
    {
        var error = _errors[from] + _errors[to];
        var (a, b) = (_points[from], _points[to]);
        var middle = (a + b) / 2;
        var (atA, atB, atMiddle) = (error.At(a), error.At(b), error.At(middle));
        // On a flat surface all three errors are 0, and the tie goes to the middle.
        return atMiddle <= atA && atMiddle <= atB ? middle : atA < atB ? a : b;
    }

    /// <summary>
    /// Open edges, where a trunk meets the ground, would slide away for nothing: a wall along each of them holds it.
    /// </summary>
    private static void KeepRims(Shape shape, Quadric[] errors)
    {
        var edges = new HashSet<(int, int)>();
        foreach (var face in shape.Faces)
            edges.UnionWith([(face.A, face.B), (face.B, face.C), (face.C, face.A)]);
        foreach (var face in shape.Faces)
        {
            foreach (var (from, to) in (ReadOnlySpan<(int, int)>)[(face.A, face.B), (face.B, face.C), (face.C, face.A)])
            {
                // Neighbours with the same winding run along their common edge in opposite
                // directions, so an edge without its reverse is open.
                if (edges.Contains((to, from)))
                    continue;
                // As long as the edge itself, so that the wall's weight is the squared length: 4
                // for an edge of length 2.
                var upright = Vector3.Normalize(shape.Cross(face)) * (shape.Points[to] - shape.Points[from]).Length();
                var wall = Quadric.Of(shape.Points[from], shape.Points[to], shape.Points[from] + upright);
                errors[from] += wall;
                errors[to] += wall;
            }
        }
    }

    /// <summary>
    /// Only the indexes change; each corner keeps its colour.
    /// </summary>
    private static Face Renamed(Face face, int from, int to) => face with
    {
        A = face.A == from ? to : face.A,
        B = face.B == from ? to : face.B,
        C = face.C == from ? to : face.C,
    };

    /// <summary>A sum of squared distances from planes, weighted by the areas of their faces.</summary>
    private readonly record struct Quadric(
        double Xx, double Xy, double Xz, double Xw, double Yy, double Yz, double Yw, double Zz, double Zw, double Ww)
    {
        public static Quadric Of(Vector3 a, Vector3 b, Vector3 c)
        {
            var cross = Vector3.Cross(b - a, c - a);
            var area = cross.Length();
            // Without a usable normal the face adds nothing, and the division below is avoided.
            if (area < 1e-9f)
                return default;
            var n = cross / area;
            // With this w, the dot product of n and p, plus w, is the signed distance of p from
            // the plane.
            double x = n.X, y = n.Y, z = n.Z, w = -Vector3.Dot(n, a);
            return new Quadric(x * x * area, x * y * area, x * z * area, x * w * area, y * y * area, y * z * area,
                y * w * area, z * z * area, z * w * area, w * w * area);
        }

        public static Quadric operator +(Quadric a, Quadric b) => new(a.Xx + b.Xx, a.Xy + b.Xy, a.Xz + b.Xz,
            a.Xw + b.Xw, a.Yy + b.Yy, a.Yz + b.Yz, a.Yw + b.Yw, a.Zz + b.Zz, a.Zw + b.Zw, a.Ww + b.Ww);

        /// <summary>
        /// The squared distance, multiplied out. For a plane at height 2 with weight 1, Yy is 1, Yw
        /// is -2 and Ww is 4; a point at height 5 gives 25 + 4 - 20 = 9, the square of 3.
        /// </summary>
        public double At(Vector3 p) =>
            Xx * p.X * p.X + Yy * p.Y * p.Y + Zz * p.Z * p.Z + Ww
            + 2 * (Xy * p.X * p.Y + Xz * p.X * p.Z + Yz * p.Y * p.Z + Xw * p.X + Yw * p.Y + Zw * p.Z);
    }
}
