/*
 * Checks the cell sizes that two grid layouts derive from the size of their panel and the number
 * of its children. AddPanel puts the panel on a canvas in the stage of the loop and fills it with
 * empty cells. The size is then worked out either by running a frame or by calling
 * AdjustGridLayout directly.
 */
using Kestal;

namespace Studio.Tests.Kestal;

public sealed class GridTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// Six children in 300 by 200 make 2 columns of 3 rows, so a cell is 300 / 2 by 200 / 3. Fixing
    /// the rows turns this into 3 columns of 2 rows, and without Expand both sides take the smaller
    /// length.
    /// </summary>
    public static TheoryData<ContentFitterGridGroup, int, Vector2> Fittings => new()
    {
        { new(), 6, new(150, 66.67f) },
        { new() { Expand = false }, 6, new(66.67f, 66.67f) },
        { new() { FixesRows = true }, 6, new(100, 100) },
        { new(), 10, new(100, 50) },
        { new() { MinColumn = 4 }, 10, new(75, 66.67f) },
        { new() { RoundType = ERoundType.Ceil, MaxWidth = 80 }, 6, new(80, 100) },
    };

    [Theory]
    [MemberData(nameof(Fittings), DisableDiscoveryEnumeration = true)]
    public void Cells_fit_a_panel_of_300_by_200(ContentFitterGridGroup grid, int children, Vector2 cellSize)
    {
        AddPanel(grid.Sized(300, 200), children);

        _loop.RunFrame(0.03);

        Assert.Equal(cellSize, Round(grid.CellSize));
        Assert.All(grid.Object.Children, child => Assert.Equal(cellSize, Round(((RectTransform)child.Transform).Size)));
    }

    /// <summary>
    /// Spacing is taken off before dividing: 5 children make 3 columns and 2 rows, so (600 - 20) /
    /// 3 by (400 - 10) / 2.
    /// </summary>
    [Theory]
    [InlineData(2, false, 295, 400)]
    [InlineData(3, false, 600, 400)]
    [InlineData(4, false, 295, 195)]
    [InlineData(5, false, 193.33f, 195)]
    [InlineData(4, true, 142.5f, 400)]
    public void A_grid_of_600_by_400_adapts_to_its_children(int children, bool oneRow, float width, float height)
    {
        var grid = new GridLayout { Spacing = new(10) };
        var panel = new AdaptiveGrid { SquaredOrder = oneRow, ScaleWidth = false }.Sized(600, 400).And(grid);
        AddPanel(panel, children);

        panel.AdjustGridLayout();

        Assert.Equal(new Vector2(width, height), Round(grid.CellSize));
    }

    private void AddPanel(SceneComponent panel, int children)
    {
        _loop.Stage.Add(Canvas.OnScreen("CanvasUI", 0, panel).Object);
        for (var i = 0; i < children; i++)
            panel.Object.Add(new SceneObject("cell", new RectTransform()));
    }

    private static Vector2 Round(Vector2 value) => Vector2.Round(value * 100) / 100;
}
