using System.Numerics;

namespace Engine.Drawing;

/// <summary>How far each point of the water is from land: it decides on foam and on the colour of the depth.</summary>
public sealed class ShoreField
{
    /// <summary>Points farther out than this count as open sea.</summary>
    public const float Reach = 9;

    private readonly byte[] _distances;

    /// <param name="corner">The corner of the area with the lowest x and z.</param>
    /// <param name="cellSize">Units between two samples; a quarter of a unit gives smooth beaches.</param>
    /// <param name="isLand">Whether the ground at (x, z) stands out of the water.</param>
    public ShoreField(Vector2 corner, Vector2 size, float cellSize, Func<Vector2, bool> isLand)
    {
        Corner = corner;
        Columns = Math.Max((int)MathF.Ceiling(size.X / cellSize), 1);
        Rows = Math.Max((int)MathF.Ceiling(size.Y / cellSize), 1);
        Size = new Vector2(Columns, Rows) * cellSize;
        var squares = new float[Columns * Rows];
        for (var i = 0; i < squares.Length; i++)
        {
            var point = corner + new Vector2(i % Columns + 0.5f, i / Columns + 0.5f) * cellSize;
            squares[i] = isLand(point) ? 0 : 1e7f;
        }

        SpreadDistances(squares);
        _distances = Array.ConvertAll(Smooth(squares), distance =>
            (byte)Math.Min(MathF.Sqrt(distance * cellSize / Reach) * 255f, 255f));
    }

    public Vector2 Corner { get; }

    public Vector2 Size { get; }

    public int Columns { get; }

    public int Rows { get; }

    /// <summary>
    /// Row by row along x: 0 is land, 255 is <see cref="Reach"/> or farther. In between stand the roots of the
    /// distances, since a beach needs finer steps than the open sea.
    /// </summary>
    public ReadOnlySpan<byte> Distances => _distances;

    /// <summary>Exact squared distances to the nearest zero: first along the rows, then along the columns.</summary>
    private void SpreadDistances(float[] squares)
    {
        var longest = Math.Max(Columns, Rows);
        var line = new float[longest];
        var lowest = new int[longest];
        var borders = new float[longest + 1];
        for (var row = 0; row < Rows; row++)
            Spread(row * Columns, 1, Columns);
        for (var column = 0; column < Columns; column++)
            Spread(column, Columns, Rows);

        // Each cell carries a parabola; the distance is the lower envelope of them all.
        void Spread(int first, int step, int count)
        {
            var last = 0;
            lowest[0] = 0;
            (borders[0], borders[1]) = (float.NegativeInfinity, float.PositiveInfinity);
            for (var i = 0; i < count; i++)
                line[i] = squares[first + i * step];
            for (var i = 1; i < count; i++)
            {
                var crossing = Crossing(i, lowest[last]);
                while (crossing <= borders[last])
                    crossing = Crossing(i, lowest[--last]);
                lowest[++last] = i;
                (borders[last], borders[last + 1]) = (crossing, float.PositiveInfinity);
            }

            for (int i = 0, at = 0; i < count; i++)
            {
                while (borders[at + 1] < i)
                    at++;
                squares[first + i * step] = (i - lowest[at]) * (i - lowest[at]) + line[lowest[at]];
            }
        }

        float Crossing(int a, int b) => (line[a] + a * a - line[b] - b * b) / (2f * (a - b));
    }

    /// <summary>Takes the steps of the grid out of the beach line.</summary>
    private float[] Smooth(float[] squares)
    {
        var smooth = new float[squares.Length];
        for (var row = 0; row < Rows; row++)
        {
            for (var column = 0; column < Columns; column++)
            {
                var sum = 0f;
                for (var y = -1; y <= 1; y++)
                {
                    for (var x = -1; x <= 1; x++)
                    {
                        var at = Math.Clamp(row + y, 0, Rows - 1) * Columns + Math.Clamp(column + x, 0, Columns - 1);
                        sum += MathF.Sqrt(squares[at]);
                    }
                }

                smooth[row * Columns + column] = sum / 9;
            }
        }

        return smooth;
    }
}
