using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>
/// Finds what of a model is in people's way: its solid bodies are cut at a few heights between shin and brow, and each
/// piece gets an obstacle. One steps over what is lower and walks below what is higher, so that a gate closes no more
/// than its posts do.
/// </summary>
public static class Outline
{
    private static readonly float[] Cuts = [0.25f, 0.6f, 1, 1.5f];

    /// <summary>Thinner things are brushed aside.</summary>
    private const float Thinnest = 0.1f;

    /// <summary>Closes the ground where a thing stands that looks like the model.</summary>
    /// <param name="ground">The height of the floor at a point (x, z); level without it.</param>
    public static void AddTo(SceneObject thing, Mesh mesh, Func<Vector2, float>? ground = null)
    {
        foreach (var obstacle in Of(mesh, thing.Transform, ground ?? (static _ => 0)))
            thing.Add(obstacle);
    }

    /// <param name="place">Where the model stands already.</param>
    /// <param name="ground">The height of the floor at a point (x, z).</param>
    public static IEnumerable<NavigationObstacle> Of(Mesh mesh, Transform place, Func<Vector2, float> ground)
    {
        var triangles = CrossSection.Weld(mesh);
        var heights = new float[mesh.Vertices.Length];
        var pieces = new List<Piece>();
        foreach (var body in Groups.OfBodies(triangles, heights.Length).Sort(triangles.Distinct()))
        {
            var (extent, low, high) = (new Piece(), float.MaxValue, float.MinValue);
            foreach (var vertex in body)
            {
                var point = Vector3.Transform(mesh.Vertices[vertex].Position, place.WorldMatrix);
                extent.Add(point);
                heights[vertex] = point.Y;
                (low, high) = (MathF.Min(low, point.Y), MathF.Max(high, point.Y));
            }

            // Measured from its middle: a log across a slope is no wall because one end of it hangs in the air.
            var floor = ground(extent.Middle);
            foreach (var vertex in body)
                heights[vertex] -= floor;
            // Boards and rails may lie between two cuts.
            (low, high) = (low - floor, high - floor);
            if (low > Cuts[0] && high < Cuts[^1] && !Array.Exists(Cuts, cut => cut >= low && cut <= high))
                pieces.Add(new Piece(body.Select(vertex => mesh.Vertices[vertex].Position)));
        }

        foreach (var cut in Cuts)
            pieces.AddRange(CrossSection.At(cut, mesh, triangles, heights).Select(static line => new Piece(line)));
        pieces.RemoveAll(static piece => MathF.Max(piece.Size.X, piece.Size.Y) < Thinnest);
        Merge(pieces);
        return pieces.Select(static piece => piece.ToObstacle());
    }

    /// <summary>
    /// Leaves out what hardly sticks out of another piece, and makes two into one where that closes little more ground.
    /// </summary>
    private static void Merge(List<Piece> pieces)
    {
        const float waste = 0.25f;
        pieces.Sort(static (one, other) => other.Area.CompareTo(one.Area));
        for (var i = 0; i < pieces.Count; i++)
        {
            for (var j = pieces.Count - 1; j > i; j--)
            {
                var (one, other) = (pieces[i], pieces[j]);
                var shared = Vector2.Max(Vector2.Zero, Vector2.Min(one.Max, other.Max) - Vector2.Max(one.Min, other.Min));
                var both = Vector2.Max(one.Max, other.Max) - Vector2.Min(one.Min, other.Min);
                var isInside = MathF.Max(both.X - one.Size.X, both.Y - one.Size.Y) < Thinnest;
                if (!isInside && both.X * both.Y > one.Area + other.Area - shared.X * shared.Y + waste)
                    continue;
                pieces.RemoveAt(j);
                if (isInside)
                    continue;
                one.Add(other);
                j = pieces.Count;
            }
        }
    }

    private sealed class Piece
    {
        private readonly List<Vector2> _points = [];

        public Piece()
        {
        }

        public Piece(IEnumerable<Vector3> points)
        {
            foreach (var point in points)
                Add(point);
        }

        public Vector2 Min { get; private set; } = new(float.MaxValue);

        public Vector2 Max { get; private set; } = new(float.MinValue);

        public Vector2 Middle => (Min + Max) / 2;

        public Vector2 Size => Max - Min;

        public float Area => Size.X * Size.Y;

        public void Add(Vector3 point)
        {
            _points.Add(new Vector2(point.X, point.Z));
            (Min, Max) = (Vector2.Min(Min, _points[^1]), Vector2.Max(Max, _points[^1]));
        }

        public void Add(Piece other)
        {
            _points.AddRange(other._points);
            (Min, Max) = (Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));
        }

        /// <summary>A disc or a box, whichever is smaller.</summary>
        public NavigationObstacle ToObstacle()
        {
            var radius = _points.Max(point => Vector2.Distance(point, Middle));
            var center = new Vector3(Middle.X, 0, Middle.Y);
            return MathF.PI * radius * radius < Area
                ? new NavigationObstacle { Center = center, Radius = radius }
                : new NavigationObstacle { Center = center, Size = Size };
        }
    }
}
