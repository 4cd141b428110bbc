namespace Engine.Ui.Layout;

public enum GridConstraint
{
    /// <summary>As many columns as fit.</summary>
    Flexible,
    FixedColumns,
    FixedRows,
}

/// <summary>
/// Places children in cells of equal size, by default row by row from the top left. The last line is aligned
/// separately: five cells in centred rows of three end with a centred pair.
/// </summary>
public class GridLayout : LayoutGroup
{
    private Vector2 _cellSize = new(100);
    private Vector2 _spacing;
    private GridConstraint _constraint;
    private int _constraintCount = 2;
    private Vector2 _startCorner = Side.TopLeft;
    private bool _fillsColumns;

    public Vector2 CellSize
    {
        get => _cellSize;
        set => Change(ref _cellSize, value);
    }

    public Vector2 Spacing
    {
        get => _spacing;
        set => Change(ref _spacing, value);
    }

    public GridConstraint Constraint
    {
        get => _constraint;
        set => Change(ref _constraint, value);
    }

    /// <summary>The fixed number of columns or rows.</summary>
    public int ConstraintCount
    {
        get => _constraintCount;
        set => Change(ref _constraintCount, Math.Max(1, value));
    }

    /// <summary>The corner with the first child, such as <see cref="Side.TopRight"/>.</summary>
    public Vector2 StartCorner
    {
        get => _startCorner;
        set => Change(ref _startCorner, value);
    }

    /// <summary>Whether it fills column by column instead of row by row.</summary>
    public bool FillsColumns
    {
        get => _fillsColumns;
        set => Change(ref _fillsColumns, value);
    }

    public override LayoutSize Measure(int axis)
    {
        var count = Children.Count;
        var cells = _constraint switch
        {
            GridConstraint.FixedColumns => axis == 0 ? _constraintCount : DivideUp(count, _constraintCount),
            GridConstraint.FixedRows => axis == 1 ? _constraintCount : DivideUp(count, _constraintCount),
            _ when axis == 0 => Math.Max(1, (int)MathF.Ceiling(MathF.Sqrt(count))),
            _ => DivideUp(count, FittingCells(axis: 0)),
        };
        var preferred = Extent(axis, cells) + Padding.Along(axis);
        var canShrink = _constraint == GridConstraint.Flexible && axis == 0;
        var min = canShrink ? Extent(axis, cells: 1) + Padding.Along(axis) : preferred;
        return new LayoutSize(min, preferred);
    }

    public override void Place(int axis)
    {
        var count = Children.Count;
        if (count == 0)
            return;

        // A line is a row, or a column if the grid is filled column by column.
        var (columns, rows) = CountCells(count);
        var cellsPerLine = _fillsColumns ? rows : columns;
        var lines = _fillsColumns ? columns : rows;
        var isAlongLine = _fillsColumns ? axis == 1 : axis == 0;

        var cellsInLastLine = count % cellsPerLine == 0 ? cellsPerLine : count % cellsPerLine;
        cellsInLastLine = Math.Min(count, cellsInLastLine);
        var usedLines = Math.Min(DivideUp(count, cellsPerLine), lines);

        var cellSize = axis == 0 ? _cellSize.X : _cellSize.Y;
        var isReversed = axis == 0 ? _startCorner.X > 0.5f : _startCorner.Y < 0.5f;
        for (var i = 0; i < count; i++)
        {
            // Cells side by side on this axis, which are aligned together. The last line may have fewer.
            var usedCells = usedLines;
            if (isAlongLine)
                usedCells = i >= count - cellsInLastLine ? cellsInLastLine : Math.Min(cellsPerLine, count);

            var index = isAlongLine ? i % cellsPerLine : i / cellsPerLine;
            if (isReversed)
                index = usedCells - 1 - index;

            var start = StartOf(axis, Extent(axis, usedCells));
            PlaceChild(Children[i], axis, start + (cellSize + SpacingOn(axis)) * index, cellSize);
        }
    }

    private (int Columns, int Rows) CountCells(int count) => _constraint switch
    {
        GridConstraint.FixedColumns => (_constraintCount, DivideUp(count, _constraintCount)),
        GridConstraint.FixedRows => (DivideUp(count, _constraintCount), _constraintCount),
        _ => (FittingCells(axis: 0), FittingCells(axis: 1)),
    };

    private int FittingCells(int axis)
    {
        var step = (axis == 0 ? _cellSize.X : _cellSize.Y) + SpacingOn(axis);
        if (step <= 0)
            return int.MaxValue;

        var space = SizeAlong(axis) - Padding.Along(axis) + SpacingOn(axis) + 0.001f;
        return Math.Max(1, (int)(space / step));
    }

    private float SpacingOn(int axis) => axis == 0 ? _spacing.X : _spacing.Y;

    private float Extent(int axis, int cells) =>
        (axis == 0 ? _cellSize.X : _cellSize.Y) * cells + SpacingOn(axis) * Math.Max(0, cells - 1);

    /// <summary>Divides and rounds up, to at least 1.</summary>
    private static int DivideUp(int count, int divisor) => count <= divisor ? 1 : (count + divisor - 1) / divisor;
}
