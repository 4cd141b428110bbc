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

    private const int OnKeep = 4, OnGate = 1;

    /// <param name="look">Has the mesh, whose front is along Z.</param>
    public static void ManKeep(SceneObject look, Mesh keep)
    {
        var heights = Heights(keep);
        var posts = Find(heights, keep, OnKeep, Even);
        Man(look, posts.Count > 0 ? posts : Find(heights, keep, OnKeep, Uneven), isGate: false);
    }

    /// <inheritdoc cref="ManKeep"/>
    public static void ManGate(SceneObject look, Mesh gate) => Man(look, Find(Heights(gate), gate, OnGate, Even), isGate: true);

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
    private static List<Vector3> Find(float[,] heights, Mesh building, int most, float step)
    {
        var (columns, low) = (heights.GetLength(0), building.Bounds.Min);
        var found = new List<Vector3>();
        for (var row = heights.GetLength(1) - 1 - Room; row >= Room && found.Count < most; row--)
        {
            // From the middle to the sides: they stand in pairs.
            for (var i = 0; i < columns && found.Count < most; i++)
            {
                var column = columns / 2 + (i % 2 == 0 ? 1 : -1) * ((i + 1) / 2);
                if (column < Room || column >= columns - Room || !IsFloor(heights, column, row, step))
                    continue;
                var place = new Vector3(low.X + column * Cell, heights[column, row], low.Z + row * Cell);
                if (found.TrueForAll(other => Vector3.Distance(other, place) > Apart))
                    found.Add(place);
            }
        }

        return found;
    }

    private static bool IsFloor(float[,] heights, int column, int row, float step)
    {
        var height = heights[column, row];
        for (var x = -Room; x <= Room; x++)
        {
            for (var z = -Room; z <= Room; z++)
            {
                if (MathF.Abs(heights[column + x, row + z] - height) > step)
                    return false;
            }
        }

        return height is > Lowest and < Highest;
    }

    /// <summary>Of what one would see from above.</summary>
    private static float[,] Heights(Mesh building)
    {
        var (low, size) = (building.Bounds.Min, building.Bounds.Size);
        var heights = new float[(int)(size.X / Cell) + 1, (int)(size.Z / Cell) + 1];
        for (var i = 0; i < building.Indices.Length; i += 3)
            Raise(heights, low, Corner(building, i), Corner(building, i + 1), Corner(building, i + 2));
        return heights;
    }

    private static Vector3 Corner(Mesh mesh, int index) => mesh.Vertices[mesh.Indices[index]].Position;

    /// <summary>To the top of a triangle, wherever it covers a point.</summary>
    private static void Raise(float[,] heights, Vector3 origin, Vector3 a, Vector3 b, Vector3 c)
    {
        var area = (b.X - a.X) * (c.Z - a.Z) - (c.X - a.X) * (b.Z - a.Z);
        if (MathF.Abs(area) < 1e-6f)
            return;
        var (low, high) = (Vector3.Min(a, Vector3.Min(b, c)) - origin, Vector3.Max(a, Vector3.Max(b, c)) - origin);
        for (var column = (int)MathF.Ceiling(low.X / Cell); column <= high.X / Cell; column++)
        {
            for (var row = (int)MathF.Ceiling(low.Z / Cell); row <= high.Z / Cell; row++)
            {
                var (x, z) = (origin.X + column * Cell, origin.Z + row * Cell);
                var toB = ((x - a.X) * (c.Z - a.Z) - (c.X - a.X) * (z - a.Z)) / area;
                var toC = ((b.X - a.X) * (z - a.Z) - (x - a.X) * (b.Z - a.Z)) / area;
                if (toB >= 0 && toC >= 0 && toB + toC <= 1)
                    heights[column, row] = MathF.Max(heights[column, row], a.Y + toB * (b.Y - a.Y) + toC * (c.Y - a.Y));
            }
        }
    }
}
