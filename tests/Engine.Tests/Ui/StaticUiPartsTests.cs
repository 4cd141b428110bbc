using Engine.Ui.Painting;

namespace Engine.Tests.Ui;

public sealed class StaticUiPartsTests : IDisposable
{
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
        Assert.Equal((0, 1), Quads());
        Paint(FramesUntilStatic);
        Assert.Equal((1, 0), Quads());
        var mark = _parts.Hash;
        Paint(FramesUntilStatic);
        Assert.Equal(mark, _parts.Hash);

        image.Color = Color.White.WithAlpha(0.5f);
        Paint(1);
        Assert.Equal((0, 1), Quads());
        Assert.NotEqual(mark, _parts.Hash);
    }

    [Fact]
    public void What_lies_over_something_that_moves_is_painted_after_it()
    {
        var moving = new Image().At(Side.Center).Sized(40, 40);
        _ui.Canvas.With(new Image().At(Side.Center).Sized(60, 60), moving, new Image().At(Side.Center).Sized(20, 20),
            new Image().At(Side.TopLeft).Sized(50, 50));
        for (var i = 0; i < FramesUntilStatic; i++)
        {
            moving.Color = Color.White.WithAlpha(0.5f + i * 0.01f);
            Paint(1);
        }

        Assert.Equal((2, 2), Quads());
    }

    [Fact]
    public void The_reported_areas_cover_all_unchanged_parts_and_do_not_overlap()
    {
        _ui.Canvas.With(new Image().At(Side.Center).Sized(300, 200), new Image().At(Side.Center).Sized(200, 300),
            new Image().Stretched());
        Paint(FramesUntilStatic);
        Assert.Equal(1, _parts.StaticAreas.Sum(static place => place.Width * place.Height), 0.001f);
    }

    private void Paint(int pictures)
    {
        _ui.Play();
        for (var i = 0; i < pictures; i++)
        {
            _ui.Loop.Module<Canvases>().Paint(_frame, Fake.For<IGlyphSource>());
            _parts.Sort(_frame);
        }
    }

    private (int Standing, int Moving) Quads()
    {
        var standing = 0;
        var moving = 0;
        foreach (var batch in _parts.StaticBatches)
            standing += batch.QuadCount;
        foreach (var batch in _parts.MovingBatches)
            moving += batch.QuadCount;
        return (standing, moving);
    }
}
