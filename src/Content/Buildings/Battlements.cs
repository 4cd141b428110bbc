using System.Numerics;
using Engine.Drawing;

namespace Content.Buildings;

/// <summary>Finds places on a building where a man could stand and be seen from before it.</summary>
internal static class Battlements
{
    /// <summary>Between two points that are looked at.</summary>
    private const float Cell = 0.2f;

    /// <summary>Half the room for a man's feet, and how uneven the floor may be.</summary>
    private const float Room = 0.2f, Step = 0.12f;

    private const float Lowest = 1.3f, Highest = 4.2f;

    /// <summary>Between two men.</summary>
    private const float Apart = 1.5f;

    /// <returns>Places on the mesh, whose front is along Z. The foremost come first.</returns>
    public static IReadOnlyList<Vector3> Of(Mesh building, int most)
    {
        var (low, high) = (building.Bounds.Min, building.Bounds.Max);
        var (columns, rows) = ((int)((high.X - low.X) / Cell) + 1, (int)((high.Z - low.Z) / Cell) + 1);
        var heights = new float[columns, rows];
        for (var i = 0; i < building.Indices.Length; i += 3)
            Raise(heights, low, Corner(building, i), Corner(building, i + 1), Corner(building, i + 2));
        var found = new List<Vector3>();
        var reach = (int)(Room / Cell);
        for (var row = rows - 1 - reach; row >= reach && found.Count < most; row--)
        {
            // From the middle to the sides: they stand in pairs.
            for (var i = 0; i < columns && found.Count < most; i++)
            {
                var column = columns / 2 + (i % 2 == 0 ? 1 : -1) * ((i + 1) / 2);
                if (column < reach || column >= columns - reach || !IsFloor(heights, column, row, reach))
                    continue;
                var place = low with { Y = heights[column, row] } + new Vector3(column * Cell, 0, row * Cell);
                if (found.TrueForAll(other => Vector3.Distance(other, place) > Apart))
                    found.Add(place);
            }
        }

        return found;
    }

    private static Vector3 Corner(Mesh mesh, int index) => mesh.Vertices[mesh.Indices[index]].Position;

    private static bool IsFloor(float[,] heights, int column, int row, int reach)
    {
        var height = heights[column, row];
        for (var x = -reach; x <= reach; x++)
        {
            for (var z = -reach; z <= reach; z++)
            {
                if (MathF.Abs(heights[column + x, row + z] - height) > Step)
                    return false;
            }
        }

        return height is > Lowest and < Highest;
    }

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
