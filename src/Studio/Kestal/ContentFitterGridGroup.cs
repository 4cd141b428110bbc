namespace Kestal;

public enum ERoundType : byte
{
    /// <summary>To the nearest, halves to the even one.</summary>
    Default,
    Floor,
    Ceil,
}

/// <summary>Fits a nearly square number of cells into its rectangle.</summary>
public sealed class ContentFitterGridGroup : GravinGridLayoutGroup
{
    /// <summary>How the side of the square becomes a whole number.</summary>
    public ERoundType RoundType { get; init; }

    /// <summary>The rounded number counts rows; otherwise columns.</summary>
    public bool FixesRows { get; init; }

    /// <summary>Cells take all the room; otherwise they are squares.</summary>
    public bool Expand { get; init; } = true;

    public float MaxWidth { get; init; } = float.PositiveInfinity;

    public float MaxHeight { get; init; } = float.PositiveInfinity;

    /// <summary>The least number of columns or, if those are fixed, rows.</summary>
    public int MinColumn { get; init; }

    public override void Place(int axis)
    {
        // Without children there is no cell to fit: the last size stays.
        if (Children.Count > 0)
            FitCellsInRectangle(Children.Count);
        base.Place(axis);
    }

    private void FitCellsInRectangle(int cellCount)
    {
        var lines = Math.Max(Math.Max(1, MinColumn), Round(MathF.Sqrt(cellCount)));
        var across = (int)MathF.Ceiling((float)cellCount / lines);
        Constraint = FixesRows ? GridConstraint.FixedRows : GridConstraint.FixedColumns;
        ConstraintCount = lines;
        var (columns, rows) = FixesRows ? (across, lines) : (lines, across);
        var width = Fit(Rect.Width - Padding.Width, Spacing.X, columns);
        var height = Fit(Rect.Height - Padding.Height, Spacing.Y, rows);
        if (!Expand)
            width = height = MathF.Min(width, height);
        CellSize = new Vector2(MathF.Min(width, MaxWidth), MathF.Min(height, MaxHeight));

        static float Fit(float room, float spacing, int cells) =>
            (MathF.Max(0, room) - MathF.Max(0, spacing * (cells - 1))) / cells;
    }

    private int Round(float value) => (int)(RoundType switch
    {
        ERoundType.Floor => MathF.Floor(value),
        ERoundType.Ceil => MathF.Ceiling(value),
        _ => MathF.Round(value),
    });
}
