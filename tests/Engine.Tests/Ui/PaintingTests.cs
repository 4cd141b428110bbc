using Engine.Ui.Painting;

namespace Engine.Tests.Ui;

public sealed class PaintingTests : IDisposable
{
    private readonly UiStage _ui = new();
    private readonly UiFrame _frame = new();

    public void Dispose() => _ui.Dispose();

    [Fact]
    public void A_text_without_a_size_keeps_its_letters_large()
    {
        var plain = WidthOf(new Text("Ten letter").At(Side.Center));
        Assert.True(plain > 100);
        Assert.Equal(plain, WidthOf(new Text("Ten letter") { MinSize = 10 }.At(Side.Center)), 0.1f);
    }

    [Fact]
    public void A_window_that_fades_as_one_is_put_together_before_it_is_shown()
    {
        var group = new FadeGroup { FadesAsImage = true, Alpha = 0.5f };
        _ui.Canvas.With(new Image().Sized(50, 50),
            group.Sized(60, 60).With(new Image().Stretched(), new FadeGroup { Alpha = 0.5f }.With(new Image())),
            new Image().Sized(50, 50));
        Paint();
        Assert.Equal([(0, false), (1, false), (0, true), (0, false)], Batches());
        Assert.Equal(127.5f, _frame.Vertices[_frame.Batches[2].FirstQuad * 4].Color >> 24, 1f);

        group.Alpha = 1;
        Paint();
        Assert.Equal([(0, false)], Batches());

        List<(int, bool)> Batches()
        {
            var found = new List<(int, bool)>();
            foreach (var batch in _frame.Batches)
                found.Add((batch.Layer, batch.ShowsLayer));
            return found;
        }
    }

    /// <summary>A window in front of another one, which is in front of the HUD. Each of them has one image.</summary>
    [Theory]
    [InlineData(1, true, 0.4f, true, 2)]
    [InlineData(1, true, 0.6f, true, 1)]
    [InlineData(1, true, 0.9f, false, 2)]
    [InlineData(0.9f, false, 0.1f, true, 2)]
    [InlineData(0, false, 0.9f, false, 2)]
    public void A_window_hides_what_is_behind_it_from_half_visible_until_it_closes(float backAlpha, bool isBackOpen,
        float frontAlpha, bool isFrontOpen, int images)
    {
        _ui.Canvas.With(new Image().Sized(50, 50), Window(backAlpha, isBackOpen), Window(frontAlpha, isFrontOpen));
        Paint();
        Assert.Equal(images, _frame.Vertices.Length / 4);

        static UiPart Window(float alpha, bool isOpen) => new Box()
            .And(new FadeGroup { Alpha = alpha, Interactable = isOpen }, new HidesUiBehind()).With(new Image().Sized(50, 50));
    }

    /// <summary>Otherwise, the card of a new building would be invisible if another window was open before.</summary>
    [Fact]
    public void A_window_on_a_disabled_canvas_hides_nothing()
    {
        _ui.Canvas.With(new Box().And(new HidesUiBehind()));
        _ui.Canvas.Enabled = false;
        _ui.Loop.Stage.Add(Canvas.OnScreen("CanvasUIOverlay", 1, new Image().Sized(50, 50)).Object);
        Paint();
        Assert.Equal(1, _frame.Vertices.Length / 4);
    }

    [Fact]
    public void A_list_fades_out_only_where_it_goes_on()
    {
        var list = new Column();
        for (var i = 0; i < 12; i++)
            list.With(new Image().Sized(300, 50));
        var view = new ScrollView { EdgeFadeWidth = 40 }.Sized(300, 400).With(list);
        _ui.Canvas.With(view);
        Assert.Equal((0, 40), Fades());
        view.VerticalPosition = 0.5f;
        Assert.Equal((40, 40), Fades());
        view.VerticalPosition = 0;
        Assert.Equal((40, 0), Fades());

        (float Top, float Bottom) Fades()
        {
            Paint();
            foreach (var batch in _frame.Batches)
            {
                if (batch.MaskEdge is { } rim)
                    return (InUnits(rim.Fade.Top), InUnits(rim.Fade.Bottom));

                float InUnits(float pixels) => MathF.Round(pixels / view.Transform.WorldScale.X);
            }

            return (0, 0);
        }
    }

    [Fact]
    public void Large_boxes_share_changes_of_the_shader()
    {
        for (var i = 0; i < 4; i++)
            _ui.Canvas.With(new Image(new RoundedBox { Radius = 20 }).Sized(300, 300));
        Paint();
        Assert.Equal(5, _frame.Batches.Length);
    }

    private float WidthOf(Text text)
    {
        _ui.Canvas.With(text);
        Paint();
        text.Object.DestroyNow();
        var min = float.MaxValue;
        var max = float.MinValue;
        foreach (var vertex in _frame.Vertices)
        {
            min = MathF.Min(min, vertex.Position.X);
            max = MathF.Max(max, vertex.Position.X);
        }

        return (max - min) / 2 * _ui.Loop.Module<Screen>().Size.X;
    }

    private void Paint()
    {
        _ui.Play();
        _ui.Loop.Module<Canvases>().Paint(_frame, new Squares());
    }

    private sealed class Squares : IGlyphSource
    {
        private static readonly Glyph Square = new(Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.One, 0.1f);

        public bool TryGetGlyph(string font, int character, out Glyph glyph)
        {
            glyph = Square;
            return true;
        }

        public Glyph GetIcon(VectorIcon sign) => Square;
    }
}
