/*
 * Checks how StaticUiParts divides painted quads into those that have stood still long enough to
 * be kept and those that have to be painted anew. Paint fills the shared frame and passes it to
 * Sort after each painting, since the parts learn only from successive frames what has changed.
 * The tests then read StaticBatches, MovingBatches, Hash and StaticAreas, which describe the
 * latest sorted frame.
 */
using Engine.Ui.Painting;

namespace Engine.Tests.Ui;

public sealed class StaticUiPartsTests : IDisposable
{
    /// <summary>
    /// Must be no less than the number of equal frames that the parts wait for; otherwise, the
    /// checks for unchanged quads fail.
    /// </summary>
    private const int FramesUntilStatic = 30;

    private readonly UiStage _ui = new();
    private readonly UiFrame _frame = new();
    private readonly StaticUiParts _parts = new();

    public void Dispose() => _ui.Dispose();

    [Fact]
    public void What_stands_for_a_while_can_be_kept_until_it_changes()
    {
        var image = new Image().At(Side.TopLeft).Sized(100, 40);
        _ui.Canvas.With(image);
        Paint(1);
        AssertQuads(unchanged: 0, changing: 1);

        Paint(FramesUntilStatic);
        AssertQuads(unchanged: 1, changing: 0);

        // The hash has to stay the same while the kept quads do, and to differ once the image has
        // left them.
        var hash = _parts.Hash;
        Paint(FramesUntilStatic);
        Assert.Equal(hash, _parts.Hash);

        image.Color = Color.White.WithAlpha(0.5f);
        Paint(1);
        AssertQuads(unchanged: 0, changing: 1);
        Assert.NotEqual(hash, _parts.Hash);
    }

    [Fact]
    public void What_lies_over_something_that_moves_is_painted_after_it()
    {
        var moving = new Image().At(Side.Center).Sized(40, 40);
        var below = new Image().At(Side.Center).Sized(60, 60);
        var above = new Image().At(Side.Center).Sized(20, 20);
        var beside = new Image().At(Side.TopLeft).Sized(50, 50);
        _ui.Canvas.With(below, moving, above, beside);
        for (var i = 0; i < FramesUntilStatic; i++)
        {
            // Alpha goes from 0.5 to 0.79 in steps of 0.01, so the image differs in every frame
            // and never settles.
            moving.Color = Color.White.WithAlpha(0.5f + i * 0.01f);
            Paint(1);
        }

        // The images below and beside can be kept. The one above has not changed either, but lies
        // over the moving one and would be covered by it if it were painted earlier, so it counts
        // as changing.
        AssertQuads(unchanged: 2, changing: 2);
    }

    [Fact]
    public void The_reported_areas_cover_all_unchanged_parts_and_do_not_overlap()
    {
        _ui.Canvas.With(new Image().At(Side.Center).Sized(300, 200), new Image().At(Side.Center).Sized(200, 300),
            new Image().Stretched());
        Paint(FramesUntilStatic);
        // Areas are shares of the screen. The stretched image alone covers all of it and the
        // others lie within, so counting overlaps twice would give more than 1.
        Assert.Equal(1, _parts.StaticAreas.Sum(static area => area.Width * area.Height), 0.001f);
    }

    /// <summary>
    /// Plays the stage once and then paints the same state as often as asked. No test here shows
    /// text, so a fake source of glyphs is enough.
    /// </summary>
    private void Paint(int frames)
    {
        _ui.Play();
        for (var i = 0; i < frames; i++)
        {
            _ui.Loop.Module<Canvases>().Paint(_frame, Fake.For<IGlyphSource>());
            _parts.Sort(_frame);
        }
    }

    private void AssertQuads(int unchanged, int changing)
    {
        Assert.Equal(unchanged, CountQuads(_parts.StaticBatches));
        Assert.Equal(changing, CountQuads(_parts.MovingBatches));

        static int CountQuads(ReadOnlySpan<UiBatch> batches)
        {
            var count = 0;
            foreach (var batch in batches)
                count += batch.QuadCount;
            return count;
        }
    }
}
