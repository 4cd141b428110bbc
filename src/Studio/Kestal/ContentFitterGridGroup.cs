namespace Kestal;

public enum ERoundType : byte
{
    /// <summary>Rounds to the nearest integer, and halves to the even one.</summary>
    Default,
    Floor,
    Ceil,
}

/// <summary>Arranges its children in a nearly square grid, and sizes the cells so that they fit into the rectangle.</summary>
public sealed class ContentFitterGridGroup : GravinGridLayoutGroup
{
    /// <summary>How the square root of the number of children is rounded.</summary>
    public ERoundType RoundType { get; init; }

    /// <summary>Whether the rounded number is the number of rows instead of columns.</summary>
    public bool FixesRows { get; init; }

    /// <summary>Whether cells fill all the space. Otherwise they are squares.</summary>
    public bool Expand { get; init; } = true;

    public float MaxWidth { get; init; } = float.PositiveInfinity;

    public float MaxHeight { get; init; } = float.PositiveInfinity;

    /// <summary>Minimum number of columns or, with <see cref="FixesRows"/>, of rows.</summary>
    public int MinColumn { get; init; }

    public override void Place(int axis)
    {
        // Without children, the cells keep their size.
        if (Children.Count > 0)
            FitCellsInRectangle(Children.Count);
        base.Place(axis);
    }

    private void FitCellsInRectangle(int cellCount)
    {
        var minFixedCount = Math.Max(1, MinColumn);
        var fixedCount = Math.Max(minFixedCount, Round(MathF.Sqrt(cellCount)));
        var otherCount = (int)MathF.Ceiling((float)cellCount / fixedCount);
        Constraint = FixesRows ? GridConstraint.FixedRows : GridConstraint.FixedColumns;
        ConstraintCount = fixedCount;

        var columns = FixesRows ? otherCount : fixedCount;
        var rows = FixesRows ? fixedCount : otherCount;
        var width = GetCellSize(Rect.Width - Padding.Width, Spacing.X, columns);
        var height = GetCellSize(Rect.Height - Padding.Height, Spacing.Y, rows);
        if (!Expand)
        {
            width = MathF.Min(width, height);
            height = width;
        }

        CellSize = new Vector2(MathF.Min(width, MaxWidth), MathF.Min(height, MaxHeight));

        static float GetCellSize(float space, float spacing, int cells) =>
            (MathF.Max(0, space) - MathF.Max(0, spacing * (cells - 1))) / cells;
    }

    private int Round(float value) => (int)(RoundType switch
    {
        ERoundType.Floor => MathF.Floor(value),
        ERoundType.Ceil => MathF.Ceiling(value),
        _ => MathF.Round(value),
    });
}
