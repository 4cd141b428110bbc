namespace Game.Ui;

/// <summary>Makes the cells of a grid with a fixed number of columns as wide as the grid allows.</summary>
public sealed class FitGridLayoutCellSize(GridLayout grid) : SceneComponent
{
    protected override void OnCreated()
    {
        this.RectOf().SizeChanged += Fit;
        Fit();
    }

    private void Fit()
    {
        var gaps = grid.Padding.Width + grid.Spacing.X * (grid.ConstraintCount - 1);
        grid.CellSize = grid.CellSize with { X = (this.RectOf().Width - gaps) / grid.ConstraintCount };
    }
}
