namespace Engine.Landscapes;

public enum Ground : byte
{
    Sea,
    Sand,
    Grass,
    DarkGrass,
    Path,
    Cliff,
}

/// <summary>
/// A level drawn with letters, one for each cell, with north at the top and the centre at the origin. The legend tells
/// which ground is below a letter. <see cref="Places"/> finds the letters that stand for objects.
/// </summary>
public sealed class TextMap
{
    /// <summary>Width of a cell, in world units.</summary>
    public const float CellSize = 2;

    private readonly string[] _rows;
    private readonly IReadOnlyDictionary<char, Ground> _legend;

    private TextMap(string[] rows, IReadOnlyDictionary<char, Ground> legend)
    {
        _rows = rows;
        _legend = legend;
        Width = rows[0].Length;
        Depth = rows.Length;
    }

    public int Width { get; }

    public int Depth { get; }

    public Vector2 Size => new Vector2(Width, Depth) * CellSize;

    /// <summary>The ground of a cell, counted from the south-west corner. Outside the map there is sea.</summary>
    public Ground this[int x, int z] =>
        x < 0 || z < 0 || x >= Width || z >= Depth ? Ground.Sea : _legend[_rows[Depth - 1 - z][x]];

    /// <exception cref="FormatException">Names the line and the column of the first mistake.</exception>
    public static TextMap Parse(string text, IReadOnlyDictionary<char, Ground> legend)
    {
        var rows = text.ReplaceLineEndings("\n").TrimEnd('\n').Split('\n');
        if (rows[0].Length == 0)
            throw new FormatException("The map is empty");

        for (var row = 0; row < rows.Length; row++)
        {
            if (rows[row].Length != rows[0].Length)
            {
                throw new FormatException(
                    $"Line {row + 1} of the map has {rows[row].Length} cells, but the first line has {rows[0].Length}");
            }

            for (var column = 0; column < rows[row].Length; column++)
            {
                if (!legend.ContainsKey(rows[row][column]))
                {
                    throw new FormatException($"Line {row + 1}, column {column + 1} of the map: "
                        + $"'{rows[row][column]}' is not in the legend ({string.Concat(legend.Keys)})");
                }
            }
        }

        return new TextMap(rows, legend);
    }

    /// <summary>The centres (x, z) of all cells with this letter.</summary>
    public IEnumerable<Vector2> Places(char letter)
    {
        for (var z = 0; z < Depth; z++)
        {
            for (var x = 0; x < Width; x++)
            {
                if (_rows[Depth - 1 - z][x] == letter)
                    yield return (new Vector2(x, z) + new Vector2(0.5f)) * CellSize - Size / 2;
            }
        }
    }

    /// <summary>
    /// How much of the ground around a point is of some kind, from 0 to 1, interpolated between cells. Where it is
    /// one half, the border is round, although the letters form steps.
    /// </summary>
    public float GetFraction(Vector2 point, Func<Ground, bool> isKind)
    {
        var cell = (point + Size / 2) / CellSize;
        var x = (int)MathF.Floor(cell.X);
        var z = (int)MathF.Floor(cell.Y);
        var across = Noise.Weights(cell.X - x);
        var along = Noise.Weights(cell.Y - z);

        var fraction = 0f;
        for (var j = 0; j < 3; j++)
        {
            for (var i = 0; i < 3; i++)
            {
                if (isKind(this[x + i - 1, z + j - 1]))
                    fraction += across[i] * along[j];
            }
        }

        return fraction;
    }
}
