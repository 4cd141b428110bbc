using System.Runtime.InteropServices;

namespace Engine.Ui.Painting;

/// <summary>A coarse grid over the screen, in which cells can be marked. Each row is a bit mask.</summary>
internal sealed class ScreenCells
{
    private const int Columns = 64;
    private const int Rows = 36;

    private readonly ulong[] _rows = new ulong[Rows];

    public void Clear() => Array.Clear(_rows);

    public void Add(in Block block)
    {
        for (var row = block.FirstRow; row <= block.LastRow; row++)
            _rows[row] |= block.ColumnBits;
    }

    public bool Touches(in Block block)
    {
        for (var row = block.FirstRow; row <= block.LastRow; row++)
        {
            if ((_rows[row] & block.ColumnBits) != 0)
                return true;
        }

        return false;
    }

    /// <summary>Marks exactly those cells that aren't marked in the other grid.</summary>
    public void Invert(ScreenCells other)
    {
        for (var row = 0; row < Rows; row++)
            _rows[row] = ~other._rows[row];
    }

    /// <summary>
    /// Converts the marked cells to a few rectangles that don't overlap, and clears the grid. They are fractions of the
    /// screen from its bottom left.
    /// </summary>
    public void MoveTo(List<Rect> areas)
    {
        for (var row = 0; row < Rows; row++)
        {
            while (_rows[row] != 0)
            {
                // The first marked cells of the row, and all rows above in which the same cells are marked.
                var firstColumn = BitOperations.TrailingZeroCount(_rows[row]);
                var adjacentCount = BitOperations.TrailingZeroCount(~(_rows[row] >> firstColumn));
                var columnCount = Math.Min(adjacentCount, Columns - firstColumn);
                var columns = Bits(firstColumn, columnCount);
                var endRow = row;
                while (endRow < Rows && (_rows[endRow] & columns) == columns)
                {
                    _rows[endRow] &= ~columns;
                    endRow++;
                }

                areas.Add(new Rect((float)firstColumn / Columns, (float)row / Rows, (float)columnCount / Columns,
                    (float)(endRow - row) / Rows));
            }
        }
    }

    private static ulong Bits(int first, int count) => (ulong.MaxValue >> (Columns - count)) << first;

    /// <summary>All cells that a rectangle on the screen touches.</summary>
    [StructLayout(LayoutKind.Auto)]
    public readonly struct Block
    {
        /// <summary>Takes both corners in clip space, from -1 to 1.</summary>
        public Block(Vector2 min, Vector2 max)
        {
            var (left, right) = CellsBetween(min.X, max.X, Columns);
            (FirstRow, LastRow) = CellsBetween(min.Y, max.Y, Rows);
            ColumnBits = Bits(left, right - left + 1);
        }

        public int FirstRow { get; }

        public int LastRow { get; }

        /// <summary>The columns as a bit mask.</summary>
        public ulong ColumnBits { get; }

        private static (int First, int Last) CellsBetween(float from, float to, int count)
        {
            var first = Math.Clamp((int)((from + 1) / 2 * count), 0, count - 1);
            var last = Math.Clamp((int)MathF.Ceiling((to + 1) / 2 * count) - 1, first, count - 1);
            return (first, last);
        }
    }
}
