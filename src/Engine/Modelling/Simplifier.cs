using System.Numerics;

namespace Engine.Modelling;

/// <summary>
/// Makes a shape lighter by collapsing, again and again, the edge that changes the surface least. The error of a
/// point is its squared distance from the planes of the faces that it has swallowed.
/// </summary>
internal static class Simplifier
{
    public static Shape Simplify(Shape shape, float share)
    {
        var points = shape.Points.ToArray();
        var faces = shape.Faces.ToArray();
        var isGone = new bool[faces.Length];
        var owner = Enumerable.Range(0, points.Length).ToArray();
        var facesOf = new List<int>[points.Length];
        var errors = new Quadric[points.Length];
        var revision = new int[points.Length];
        for (var i = 0; i < points.Length; i++)
            facesOf[i] = new List<int>(8);
        for (var i = 0; i < faces.Length; i++)
        {
            var plane = Quadric.Of(points[faces[i].A], points[faces[i].B], points[faces[i].C]);
            foreach (var point in (ReadOnlySpan<int>)[faces[i].A, faces[i].B, faces[i].C])
            {
                facesOf[point].Add(i);
                errors[point] += plane;
            }
        }

        KeepRims(shape, errors);
        var queue = new PriorityQueue<(int From, int To, int Revision), double>(faces.Length * 3);
        for (var i = 0; i < faces.Length; i++)
            Offer(faces[i]);
        var left = faces.Length;
        var wanted = (int)(faces.Length * share);
        while (left > wanted && queue.TryDequeue(out var edge, out _))
        {
            var (from, to) = (edge.From, edge.To);
            if (owner[from] != from || owner[to] != to || edge.Revision != revision[from] + revision[to])
                continue;
            owner[from] = to;
            errors[to] += errors[from];
            points[to] = Best(from, to);
            revision[to] += revision[from] + 1;
            foreach (var index in facesOf[from])
            {
                if (isGone[index])
                    continue;
                var face = Renamed(faces[index], from, to);
                faces[index] = face;
                if (face.A == face.B || face.B == face.C || face.C == face.A)
                {
                    isGone[index] = true;
                    left--;
                }
                else
                {
                    facesOf[to].Add(index);
                }
            }

            foreach (var index in facesOf[to])
            {
                if (!isGone[index])
                    Offer(faces[index]);
            }
        }

        var simple = new Shape();
        simple.Points.AddRange(points);
        for (var i = 0; i < faces.Length; i++)
        {
            if (!isGone[i] && simple.Cross(faces[i]).LengthSquared() > 1e-12f)
                simple.Faces.Add(faces[i]);
        }

        return simple;

        void Offer(in Face face)
        {
            OfferEdge(face.A, face.B);
            OfferEdge(face.B, face.C);
            OfferEdge(face.C, face.A);
        }

        void OfferEdge(int from, int to)
        {
            var place = Best(from, to);
            // A little weight on the length makes small parts go before the corners of large ones.
            var cost = (errors[from] + errors[to]).At(place) + 1e-3 * (points[from] - points[to]).LengthSquared();
            queue.Enqueue((from, to, revision[from] + revision[to]), cost);
        }

        Vector3 Best(int from, int to)
        {
            var error = errors[from] + errors[to];
            var (a, b) = (points[from], points[to]);
            var middle = (a + b) / 2;
            var (atA, atB, atMiddle) = (error.At(a), error.At(b), error.At(middle));
            return atMiddle <= atA && atMiddle <= atB ? middle : atA < atB ? a : b;
        }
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
                if (edges.Contains((to, from)))
                    continue;
                var upright = Vector3.Normalize(shape.Cross(face)) * (shape.Points[to] - shape.Points[from]).Length();
                var wall = Quadric.Of(shape.Points[from], shape.Points[to], shape.Points[from] + upright);
                errors[from] += wall;
                errors[to] += wall;
            }
        }
    }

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
            if (area < 1e-9f)
                return default;
            var n = cross / area;
            double x = n.X, y = n.Y, z = n.Z, w = -Vector3.Dot(n, a);
            return new Quadric(x * x * area, x * y * area, x * z * area, x * w * area, y * y * area, y * z * area,
                y * w * area, z * z * area, z * w * area, w * w * area);
        }

        public static Quadric operator +(Quadric a, Quadric b) => new(a.Xx + b.Xx, a.Xy + b.Xy, a.Xz + b.Xz,
            a.Xw + b.Xw, a.Yy + b.Yy, a.Yz + b.Yz, a.Yw + b.Yw, a.Zz + b.Zz, a.Zw + b.Zw, a.Ww + b.Ww);

        public double At(Vector3 p) =>
            Xx * p.X * p.X + Yy * p.Y * p.Y + Zz * p.Z * p.Z + Ww
            + 2 * (Xy * p.X * p.Y + Xz * p.X * p.Z + Yz * p.Y * p.Z + Xw * p.X + Yw * p.Y + Zw * p.Z);
    }
}
