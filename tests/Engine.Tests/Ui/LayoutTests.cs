/*
 * Checks where boxes, rows, columns, grids and safe areas end up once a stage has laid them out. A
 * test builds a tree with chained calls, hands it to a UiStage, and reads sizes and positions back
 * through RectOf. Sizes are in units of the canvas, while world corners are compared in pixels of
 * the screen. After a change, a test reads the new value directly, calls LayoutNow on one element,
 * or lets the stage play. Riddle stands in for content that cannot be measured, to see how the
 * rest of the layout copes.
 */
namespace Engine.Tests.Ui;

public sealed class LayoutTests
{
    /// <summary>
    /// The canvas is scaled by the smaller of width / 1920 and height / 1080, so it is at least
    /// 1920 x 1080 units large. For 960 x 1080 that is min(0.5, 1) = 0.5, and the canvas becomes
    /// 960 / 0.5 = 1920 by 1080 / 0.5 = 2160. The f in 2 / 3f matters: without it, the division of
    /// integers would give 0.
    /// </summary>
    [Theory]
    // Width, height, expected scale, and size of the canvas in its own units.
    [InlineData(1920, 1080, 1, 1920, 1080)]
    [InlineData(1280, 720, 2 / 3f, 1920, 1080)]
    [InlineData(2560, 1080, 1, 2560, 1080)]
    [InlineData(960, 1080, 0.5f, 1920, 2160)]
    public void Screens_keep_their_reference_size_in_view(float width, float height, float scale,
        float canvasWidth, float canvasHeight)
    {
        var corner = new Box().Sized(100, 50).At(Side.TopRight, -20, -10);
        using var stage = new UiStage(corner);
        stage.ResizeScreen(width, height);

        Assert.Equal(new Vector2(canvasWidth, canvasHeight), stage.Canvas.Rect.Size);

        Span<Vector3> corners = stackalloc Vector3[4];
        corner.RectOf().GetWorldCorners(corners);
        // Corner 2 is the upper right one and corner 0 the lower left one. The offsets of 20 and
        // 10 point inwards; the size of 100 x 50 comes on top of them, which gives 120 and 60,
        // both multiplied by the scale.
        AssertIsAt(new Vector2(width - 20 * scale, height - 10 * scale), corners[2]);
        AssertIsAt(new Vector2(width - 120 * scale, height - 60 * scale), corners[0]);
    }

    /// <summary>
    /// Without a safe area the box would begin 120 units from the right and 60 below the top. At
    /// 3000 x 1080 it begins at 2568 instead of 2880, so the safe area takes 312 pixels off the
    /// right. At 960 x 1920 the distances are 84 and 42, a scale of 0.7, where the width alone
    /// would give 960 / 1920 = 0.5. At 1440 x 1080 the scale likewise stays 1 instead of 0.75.
    /// </summary>
    [Theory]
    // Width, height, and the expected position of the lower left corner of the box.
    [InlineData(1920, 1080, 1800, 1020)]
    [InlineData(3000, 1080, 2568, 1020)]
    [InlineData(1440, 1080, 1320, 1020)]
    [InlineData(960, 1920, 876, 1878)]
    public void Corners_stay_in_sight_on_wide_windows_and_readable_in_narrow_ones(float width, float height, float x, float y)
    {
        var corner = new Box().Sized(100, 50).At(Side.TopRight, -20, -10);
        using var stage = new UiStage(new Box().Stretched().With(new SafeArea().With(corner)));
        stage.ResizeScreen(width, height);

        Span<Vector3> corners = stackalloc Vector3[4];
        corner.RectOf().GetWorldCorners(corners);
        AssertIsAt(new Vector2(x, y), corners[0]);
    }

    [Fact]
    public void Anchors_follow_the_parent_and_moved_elements_stay_where_they_were_put()
    {
        // The margins are left 10, right 30, top 0 and bottom 5, so the bar is 400 - 10 - 30 = 360
        // wide, and 560 once the panel is 600 wide.
        var bar = new Box().Along(Side.Bottom, 80, new Margins(10, 30, 0, 5));
        var panel = new Box().Sized(400, 300).With(bar);
        using var stage = new UiStage(panel);
        Assert.Equal(new Vector2(360, 80), bar.RectOf().Size);

        panel.RectOf().SizeDelta = new Vector2(600, 300);
        Assert.Equal(new Vector2(560, 80), bar.RectOf().Size);

        // Moving the bar by hand changes its distance from the anchor: 5 from the margin plus 100
        // makes 105. That distance has to survive the next change of the parent's height.
        bar.Transform.LocalPosition += new Vector3(0, 100, 0);
        panel.RectOf().SizeDelta = new Vector2(600, 500);
        Assert.Equal(105, bar.RectOf().AnchoredPosition.Y);

        // With another parent, the position on the screen stays the same.
        var position = bar.Transform.Position;
        bar.Object.SetParent(stage.Canvas.Object, keepWorldPlace: true);
        AssertIsAt(new Vector2(position.X, position.Y), bar.Transform.Position);
    }

    [Fact]
    public void A_row_shares_its_room_and_a_column_fits_its_content()
    {
        var icon = new Box().Sized(50, 50);
        var wide = new Box().High(20).Growing(1);
        var wider = new Box().High(20).Growing(3);
        // Of 300 units, the padding takes 2 * 5, the gaps 2 * 10 and the icon 50. The remaining
        // 220 are shared 1 : 3, which makes 55 and 165. The row is as high as its highest child
        // plus padding, 50 + 10 = 60.
        var row = new Row { Spacing = 10, Padding = 5, Alignment = Side.Center }.Wide(300).With(icon, wide, wider);
        var column = new Column { Spacing = 4 }.Fitting().With(row, new Box().Sized(100, 30));
        using var stage = new UiStage(column);

        Assert.Equal(50, icon.RectOf().Width);
        Assert.Equal(55, wide.RectOf().Width);
        Assert.Equal(165, wider.RectOf().Width);
        Assert.Equal(new Vector2(300, 60 + 4 + 30), column.RectOf().Size);

        // An inactive child gives up its gap as well as its width: 300 - 10 - 10 = 280, a quarter
        // of which is 70. The row is then only 20 + 10 = 30 high.
        icon.Object.Active = false;
        column.RectOf().LayoutNow();
        Assert.Equal(new Vector2(300, 30 + 4 + 30), column.RectOf().Size);
        Assert.Equal(70, wide.RectOf().Width);
    }

    [Fact]
    public void A_grid_centres_its_last_line_by_itself()
    {
        var cells = Enumerable.Range(0, 5).Select(_ => new Box().InRect()).ToArray();
        var grid = new GridLayout
        {
            CellSize = new Vector2(40, 20),
            Spacing = new Vector2(10),
            Alignment = Side.Top,
            Constraint = GridConstraint.FixedColumns,
            ConstraintCount = 3,
        }.Sized(200, 100);
        foreach (var cell in cells)
            grid.With(cell);
        using var stage = new UiStage(grid);

        // Three cells and two gaps take 3 * 40 + 2 * 10 = 140 of 200, so the first line starts at
        // 30 and its centres are 50, 100 and 150. The last line takes 90 and starts at 55, hence
        // 75 and 125.
        Assert.Equal([50, 100, 150, 75, 125], cells.Select(static cell => CenterOf(cell.RectOf())));
        Assert.Equal(-40, cells[4].RectOf().AnchoredPosition.Y);

        // The same in columns of two, from the top right: the odd one is alone in the third.
        grid.FillsColumns = true;
        // Five cells in three columns need two lines. Filling goes down a column first and then to
        // the left, so the fifth cell is at the top of the leftmost column.
        grid.StartCorner = Side.TopRight;
        stage.Play();
        Assert.Equal([150, 150, 100, 100, 50], cells.Select(static cell => CenterOf(cell.RectOf())));
        Assert.Equal([-10, -40, -10, -40, -10], cells.Select(static cell => cell.RectOf().AnchoredPosition.Y));

        // Subtracting the pivot's share of the width gives the left edge; 20 is half the width of
        // a cell.
        static float CenterOf(RectTransform cell) => cell.AnchoredPosition.X - cell.Width * cell.Pivot.X + 20;
    }

    [Fact]
    public void A_tree_that_can_not_be_measured_keeps_no_other_waiting_and_has_another_chance()
    {
        // Measuring the riddle throws on purpose, so the log is kept off the console.
        Log.ToConsole = false;
        var riddle = new Riddle();
        var column = new Column().Fitting().With(riddle);
        var other = new Column().Fitting().With(new Box().Sized(100, 30));
        using var stage = new UiStage(column, other);
        Assert.Equal(30, other.RectOf().Height);

        riddle.IsSolved = true;
        // IsSolved is a plain property that tells nobody about its change. Adding a box changes
        // the column itself, which is then measured again: 20 + 40 = 60.
        column.With(new Box().Sized(100, 40));
        stage.Play();
        Assert.Equal(60, column.RectOf().Height);
    }

    /// <summary>
    /// Ignores depth and allows a hundredth of a pixel, because scales such as 2 / 3 are not exact.
    /// </summary>
    private static void AssertIsAt(Vector2 expected, Vector3 actual) =>
        Assert.True(Vector2.Distance(expected, new Vector2(actual.X, actual.Y)) < 0.01f, $"{expected} != {actual}");

    private sealed class Riddle : SceneComponent, ILayoutContent
    {
        public bool IsSolved { get; set; }

        public LayoutSize Measure(int axis) => IsSolved ? new(20, 20) : throw new InvalidOperationException("how large?");
    }
}
