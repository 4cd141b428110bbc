namespace Engine.Ui.Layout;

public enum GridConstraint
{
    /// <summary>As many columns as fit.</summary>
    Flexible,
    FixedColumns,
    FixedRows,
}

/// <summary>
/// Places children in cells of equal size, row by row from the top left. The last row is aligned separately: five cells
/// in centred rows of three end with a centred pair.
/// </summary>
public class GridLayout : LayoutGroup
{
    private Vector2 _cellSize = new(100);
    private Vector2 _spacing;
    private GridConstraint _constraint;
    private int _constraintCount = 2;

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

    public override LayoutSize Measure(int axis)
    {
        var count = Children.Count;
        var cells = _constraint switch
        {
            GridConstraint.FixedColumns => axis == 0 ? _constraintCount : DivideUp(count, _constraintCount),
            GridConstraint.FixedRows => axis == 1 ? _constraintCount : DivideUp(count, _constraintCount),
            _ when axis == 0 => Math.Max(1, (int)MathF.Ceiling(MathF.Sqrt(count))),
            _ => DivideUp(count, FittingCells(0)),
        };
        var preferred = Extent(axis, cells) + Padding.Along(axis);
        var min = _constraint == GridConstraint.Flexible && axis == 0 ? Extent(axis, 1) + Padding.Along(axis) : preferred;
        return new LayoutSize(min, preferred);
    }

    public override void Place(int axis)
    {
        var count = Children.Count;
        if (count == 0)
            return;
        var (columns, rows) = CountCells(count);
        var lastRow = count % columns == 0 ? columns : count % columns;
        var (used, cell) = axis == 0
            ? (Math.Min(columns, count), _cellSize.X)
            : (Math.Min(DivideUp(count, columns), rows), _cellSize.Y);
        var start = StartOf(axis, Extent(axis, used));
        var lastStart = axis == 0 ? StartOf(axis, Extent(axis, Math.Min(lastRow, count))) : start;
        for (var i = 0; i < count; i++)
        {
            var isInLastRow = i >= count - lastRow;
            var index = axis == 0 ? i % columns : i / columns;
            PlaceChild(Children[i], axis, (isInLastRow ? lastStart : start) + (cell + SpacingOn(axis)) * index, cell);
        }
    }

    private (int Columns, int Rows) CountCells(int count) => _constraint switch
    {
        GridConstraint.FixedColumns => (_constraintCount, DivideUp(count, _constraintCount)),
        GridConstraint.FixedRows => (DivideUp(count, _constraintCount), _constraintCount),
        _ => (FittingCells(0), FittingCells(1)),
    };

    private int FittingCells(int axis)
    {
        var step = (axis == 0 ? _cellSize.X : _cellSize.Y) + SpacingOn(axis);
        return step <= 0
            ? int.MaxValue
            : Math.Max(1, (int)((SizeAlong(axis) - Padding.Along(axis) + SpacingOn(axis) + 0.001f) / step));
    }

    private float SpacingOn(int axis) => axis == 0 ? _spacing.X : _spacing.Y;

    private float Extent(int axis, int cells) =>
        (axis == 0 ? _cellSize.X : _cellSize.Y) * cells + SpacingOn(axis) * Math.Max(0, cells - 1);

    private static int DivideUp(int count, int by) => count <= by ? 1 : (count + by - 1) / by;
}
