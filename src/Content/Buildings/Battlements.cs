using System.Numerics;
using Content.Units;
using Engine.Drawing;
using Engine.Scenes;

namespace Content.Buildings;

/// <summary>Puts archers wherever on a building of the raiders a man could stand and be seen from before it.</summary>
internal static class Battlements
{
    /// <summary>Between two points that are looked at.</summary>
    private const float Cell = 0.2f;

    /// <summary>Half the room for a man's feet, in cells.</summary>
    private const int Room = 1;

    /// <summary>How uneven the floor may be; on a keep without any that is even, they stand on what there is.</summary>
    private const float Even = 0.12f, Uneven = 0.35f;

    private const float Lowest = 1.3f, Highest = 4.2f;

    /// <summary>Between two men.</summary>
    private const float Apart = 1.5f;

    private const int OnKeep = 4, OnGate = 2;

    /// <param name="look">Has the mesh, whose front is along Z.</param>
    public static void ManKeep(SceneObject look, Mesh keep)
    {
        var relief = new Relief([keep]);
        var posts = Find(relief, OnKeep, Even);
        Man(look, posts.Count > 0 ? posts : Find(relief, OnKeep, Uneven), isGate: false);
    }

    /// <inheritdoc cref="ManKeep"/>
    /// <param name="parts">All in the same place: nobody stands on one of them and within another.</param>
    public static void ManGate(SceneObject look, IReadOnlyList<Mesh> parts) =>
        Man(look, Find(new Relief(parts), OnGate, Even), isGate: true);

    private static void Man(SceneObject look, IReadOnlyList<Vector3> posts, bool isGate)
    {
        foreach (var post in posts)
        {
            var guard = Figures.Hunter.Build();
            guard.Transform.LocalPosition = post;
            guard.Components.Add(new WallGuard(isGate));
            look.Add(guard);
        }
    }

    /// <summary>The foremost come first.</summary>
    private static List<Vector3> Find(Relief relief, int most, float step)
    {
        var found = new List<Vector3>();
        for (var row = relief.Rows - 1 - Room; row >= Room && found.Count < most; row--)
        {
            // From the middle to the sides: they stand in pairs.
            for (var i = 0; i < relief.Columns && found.Count < most; i++)
            {
                var column = relief.Columns / 2 + (i % 2 == 0 ? 1 : -1) * ((i + 1) / 2);
                if (column < Room || column >= relief.Columns - Room || !IsFloor(relief, column, row, step))
                    continue;
                var place = relief.PlaceOf(column, row);
                if (found.TrueForAll(other => Vector3.Distance(other, place) > Apart))
                    found.Add(place);
            }
        }

        return found;
    }

    private static bool IsFloor(Relief relief, int column, int row, float step)
    {
        var height = relief[column, row];
        for (var x = -Room; x <= Room; x++)
        {
            for (var z = -Room; z <= Room; z++)
            {
                if (MathF.Abs(relief[column + x, row + z] - height) > step)
                    return false;
            }
        }

        return height is > Lowest and < Highest;
    }

    /// <summary>How high a building is at each point, as one would see it from above.</summary>
    private sealed class Relief
    {
        private readonly Vector3 _low;
        private readonly float[,] _heights;

        public Relief(IReadOnlyList<Mesh> parts)
        {
            _low = parts.Select(static part => part.Bounds.Min).Aggregate(Vector3.Min);
            var size = parts.Select(static part => part.Bounds.Max).Aggregate(Vector3.Max) - _low;
            _heights = new float[(int)(size.X / Cell) + 1, (int)(size.Z / Cell) + 1];
            foreach (var part in parts)
            {
                for (var i = 0; i < part.Indices.Length; i += 3)
                    Raise(Corner(part, i), Corner(part, i + 1), Corner(part, i + 2));
            }
        }

        public int Columns => _heights.GetLength(0);

        public int Rows => _heights.GetLength(1);

        public float this[int column, int row] => _heights[column, row];

        public Vector3 PlaceOf(int column, int row) =>
            new(_low.X + column * Cell, _heights[column, row], _low.Z + row * Cell);

        private static Vector3 Corner(Mesh mesh, int index) => mesh.Vertices[mesh.Indices[index]].Position;

        /// <summary>To the top of a triangle, wherever it covers a point.</summary>
        private void Raise(Vector3 a, Vector3 b, Vector3 c)
        {
            var area = (b.X - a.X) * (c.Z - a.Z) - (c.X - a.X) * (b.Z - a.Z);
            if (MathF.Abs(area) < 1e-6f)
                return;
            var (low, high) = (Vector3.Min(a, Vector3.Min(b, c)) - _low, Vector3.Max(a, Vector3.Max(b, c)) - _low);
            for (var column = (int)MathF.Ceiling(low.X / Cell); column <= high.X / Cell; column++)
            {
                for (var row = (int)MathF.Ceiling(low.Z / Cell); row <= high.Z / Cell; row++)
                {
                    var (x, z) = (_low.X + column * Cell, _low.Z + row * Cell);
                    var toB = ((x - a.X) * (c.Z - a.Z) - (c.X - a.X) * (z - a.Z)) / area;
                    var toC = ((b.X - a.X) * (z - a.Z) - (x - a.X) * (b.Z - a.Z)) / area;
                    if (toB >= 0 && toC >= 0 && toB + toC <= 1)
                        _heights[column, row] = MathF.Max(_heights[column, row], a.Y + toB * (b.Y - a.Y) + toC * (c.Y - a.Y));
                }
            }
        }
    }
}
