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
        for (var row = block.Low; row <= block.High; row++)
            _rows[row] |= block.Across;
    }

    public bool Touches(in Block block)
    {
        for (var row = block.Low; row <= block.High; row++)
        {
            if ((_rows[row] & block.Across) != 0)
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
    public void MoveTo(List<Rect> places)
    {
        for (var row = 0; row < Rows; row++)
        {
            while (_rows[row] != 0)
            {
                var first = BitOperations.TrailingZeroCount(_rows[row]);
                var count = Math.Min(BitOperations.TrailingZeroCount(~(_rows[row] >> first)), Columns - first);
                var across = Bits(first, count);
                var end = row;
                for (; end < Rows && (_rows[end] & across) == across; end++)
                    _rows[end] &= ~across;
                places.Add(new Rect((float)first / Columns, (float)row / Rows, (float)count / Columns,
                    (float)(end - row) / Rows));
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
            var (left, right) = Cells(min.X, max.X, Columns);
            (Low, High) = Cells(min.Y, max.Y, Rows);
            Across = Bits(left, right - left + 1);
        }

        public int Low { get; }

        public int High { get; }

        public ulong Across { get; }

        private static (int First, int Last) Cells(float from, float to, int count)
        {
            var first = Math.Clamp((int)((from + 1) / 2 * count), 0, count - 1);
            return (first, Math.Clamp((int)MathF.Ceiling((to + 1) / 2 * count) - 1, first, count - 1));
        }
    }
}
