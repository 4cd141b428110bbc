namespace Kestal;

/// <summary>Adapts the columns and the cell size of the object's <see cref="GridLayout"/> to the number of children.</summary>
public sealed class AdaptiveGrid : SceneComponent
{
    private GridLayout? _gridLayout;
    private float _initialHeight;

    /// <summary>Whether the width of the rectangle depends on the number of children, too.</summary>
    public bool ScaleWidth { get; init; } = true;

    /// <summary>Whether all children are in one row.</summary>
    public bool SquaredOrder { get; init; }

    /// <summary>The largest width that <see cref="ScaleWidth"/> sets.</summary>
    public float InitialWidth { get; init; }

    /// <summary>Updates the grid. Must be called when the number of children has changed.</summary>
    public void AdjustGridLayout()
    {
        if (_gridLayout is null)
            return;

        // The cells are made for the size that the rectangle has before it is changed below.
        var rect = this.RectOf();
        var size = rect.Size;
        var (columns, rows, isNarrow) = GetArrangement(Object.Children.Count);
        if (ScaleWidth && !SquaredOrder)
            rect.SizeDelta = new Vector2(isNarrow ? InitialWidth / 1.5f : InitialWidth, _initialHeight);

        var space = size - new Vector2(_gridLayout.Padding.Width, _gridLayout.Padding.Height);
        var cells = new Vector2(columns, rows);
        _gridLayout.CellSize = (space - _gridLayout.Spacing * (cells - Vector2.One)) / cells;
        _gridLayout.Constraint = GridConstraint.FixedColumns;
        _gridLayout.ConstraintCount = columns;

        foreach (var child in Object.Children)
            child.Get<AdaptiveGridElement>()?.AdjustRectTransforms();
    }

    protected override void OnEnabled()
    {
        _gridLayout = Get<GridLayout>() ?? Object.Add(new GridLayout());
        _initialHeight = this.RectOf().Height;
        AdjustGridLayout();
    }

    private (int Columns, int Rows, bool IsNarrow) GetArrangement(int count) => (SquaredOrder, count) switch
    {
        (_, 0) => (1, 1, true),
        (true, _) => (count, 1, false),
        (_, 1 or 2) => (count, 1, true),

        // Three cells aren't fitted: they are in one column, and each is as large as the whole rectangle.
        (_, 3) => (1, 1, false),
        (_, 4) => (2, 2, true),
        _ => GetSquareArrangement(count),
    };

    private static (int Columns, int Rows, bool IsNarrow) GetSquareArrangement(int count)
    {
        var columns = (int)MathF.Ceiling(MathF.Sqrt(count));
        var rows = (int)MathF.Ceiling((float)count / columns);
        return (columns, rows, false);
    }
}
