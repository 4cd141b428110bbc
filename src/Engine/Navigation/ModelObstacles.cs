using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>
/// Finds the parts of a model that are in people's way. Its solid parts are cut at a few heights between shin
/// and forehead, and each piece of the cross-sections becomes an obstacle. People step over what is lower and
/// walk below what is higher, so only the posts of a gate block the way.
/// </summary>
public static class ModelObstacles
{
    private static readonly float[] CutHeights = [0.25f, 0.6f, 1, 1.5f];

    /// <summary>Smaller pieces, in world units, don't block the way.</summary>
    private const float MinPieceSize = 0.1f;

    /// <summary>Blocks the ground below an object that looks like the model.</summary>
    /// <param name="ground">Height of the floor at a point (x, z); 0 everywhere if left out.</param>
    public static void AddTo(SceneObject sceneObject, Mesh mesh, Func<Vector2, float>? ground = null)
    {
        foreach (var obstacle in Of(mesh, sceneObject.Transform, ground ?? (static _ => 0)))
            sceneObject.Add(obstacle);
    }

    /// <param name="place">Final position of the model.</param>
    /// <param name="ground">Height of the floor at a point (x, z).</param>
    public static IEnumerable<NavigationObstacle> Of(Mesh mesh, Transform place, Func<Vector2, float> ground)
    {
        var triangles = CrossSection.Weld(mesh);
        var heights = new float[mesh.Vertices.Length];
        var pieces = new List<Piece>();
        var bodies = DisjointSets.OfBodies(triangles, heights.Length).GetGroups(triangles.Distinct());
        foreach (var body in bodies)
        {
            var (low, high) = MeasureHeights(mesh, body, place, ground, heights);

            // Boards and rails that lie between two cuts are added as a whole.
            var isInWay = low > CutHeights[0] && high < CutHeights[^1];
            if (isInWay && !Array.Exists(CutHeights, cut => cut >= low && cut <= high))
                pieces.Add(new Piece(body.Select(vertex => mesh.Vertices[vertex].Position)));
        }

        foreach (var cut in CutHeights)
            pieces.AddRange(CrossSection.At(cut, mesh, triangles, heights).Select(static line => new Piece(line)));

        pieces.RemoveAll(static piece => MathF.Max(piece.Size.X, piece.Size.Y) < MinPieceSize);
        Merge(pieces);
        return pieces.Select(static piece => piece.ToObstacle());
    }

    /// <summary>Measures how high the vertices of a body are above the floor, and returns the range of these heights.</summary>
    private static (float Low, float High) MeasureHeights(
        Mesh mesh, List<int> body, Transform place, Func<Vector2, float> ground, float[] heights)
    {
        var extent = new Piece();
        var low = float.MaxValue;
        var high = float.MinValue;
        foreach (var vertex in body)
        {
            var point = Vector3.Transform(mesh.Vertices[vertex].Position, place.WorldMatrix);
            extent.Add(point);
            heights[vertex] = point.Y;
            low = MathF.Min(low, point.Y);
            high = MathF.Max(high, point.Y);
        }

        // Measured from the floor at its centre: a log on a slope isn't a wall because one end hangs in the air.
        var floor = ground(extent.Middle);
        foreach (var vertex in body)
            heights[vertex] -= floor;

        return (low - floor, high - floor);
    }

    /// <summary>
    /// Leaves out pieces that hardly stick out of another one, and joins two pieces if that blocks little more ground.
    /// </summary>
    private static void Merge(List<Piece> pieces)
    {
        const float maxAddedArea = 0.25f;
        pieces.Sort(static (one, other) => other.Area.CompareTo(one.Area));
        for (var i = 0; i < pieces.Count; i++)
        {
            for (var j = pieces.Count - 1; j > i; j--)
            {
                var one = pieces[i];
                var other = pieces[j];
                var overlap = Vector2.Max(Vector2.Zero, Vector2.Min(one.Max, other.Max) - Vector2.Max(one.Min, other.Min));
                var joinedSize = Vector2.Max(one.Max, other.Max) - Vector2.Min(one.Min, other.Min);
                var coveredArea = one.Area + other.Area - overlap.X * overlap.Y;
                var isInside = MathF.Max(joinedSize.X - one.Size.X, joinedSize.Y - one.Size.Y) < MinPieceSize;
                if (!isInside && joinedSize.X * joinedSize.Y > coveredArea + maxAddedArea)
                    continue;

                pieces.RemoveAt(j);
                if (isInside)
                    continue;

                // The piece has grown, so it is compared with all the others again.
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
            Min = Vector2.Min(Min, _points[^1]);
            Max = Vector2.Max(Max, _points[^1]);
        }

        public void Add(Piece other)
        {
            _points.AddRange(other._points);
            Min = Vector2.Min(Min, other.Min);
            Max = Vector2.Max(Max, other.Max);
        }

        /// <summary>Creates a disc or a box, whichever covers less ground.</summary>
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
