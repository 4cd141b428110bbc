/*
 * Paints small canvases into a UiFrame and checks the batches and vertices that come out, without
 * a graphics device. Paint first plays the stage, so that changes made by a test take effect, and
 * then lets the Canvases module fill the one frame that the tests read. A quad has four vertices,
 * which is why counts are divided by four. Squares replaces the fonts, giving the same glyph for
 * every character. xUnit creates a new instance for each test, so stage and frame are not shared
 * between tests.
 */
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
        // The text gets a place but no size. An empty box must not count as one that the letters
        // have to shrink into, so allowing sizes down to 10 may not change the width.
        var width = MeasureWidth(new Text("Ten letter").At(Side.Center));
        var widthOfShrinking = MeasureWidth(new Text("Ten letter") { MinSize = 10 }.At(Side.Center));

        Assert.True(width > 100);
        Assert.Equal(width, widthOfShrinking, 0.1f);
    }

    [Fact]
    public void A_window_that_fades_as_one_is_put_together_before_it_is_shown()
    {
        var group = new FadeGroup { FadesAsImage = true, Alpha = 0.5f };
        _ui.Canvas.With(new Image().Sized(50, 50),
            group.Sized(60, 60).With(new Image().Stretched(), new FadeGroup { Alpha = 0.5f }.With(new Image())),
            new Image().Sized(50, 50));

        Paint();
        // In order: the first image on the screen, the content of the group on layer 1, that layer
        // shown on the screen, and the last image. The inner group does not ask to fade as an
        // image and gets no layer of its own.
        Assert.Equal([(0, false), (1, false), (0, true), (0, false)], GetBatches());
        // The highest byte of a colour is its alpha, and 0.5 * 255 = 127.5. It is read from the
        // first vertex of the quad that shows the layer.
        Assert.Equal(127.5f, _frame.Vertices[_frame.Batches[2].FirstQuad * 4].Color >> 24, 1f);

        // A fully visible group needs no layer, so everything fits into a single batch.
        group.Alpha = 1;
        Paint();
        Assert.Equal([(0, false)], GetBatches());

        List<(int Layer, bool ShowsLayer)> GetBatches()
        {
            var batches = new List<(int, bool)>();
            foreach (var batch in _frame.Batches)
                batches.Add((batch.Layer, batch.ShowsLayer));
            return batches;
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
        // Later children are in front. With a back window of 1 and a front one of 0.4, the back
        // one hides the HUD but is not hidden yet, which leaves 2 images. At 0.6 the front one
        // hides both others. In the fourth case one of three images is left out as well, although
        // the back window is closing and the front one is only at 0.1; the count does not tell
        // which.
        _ui.Canvas.With(new Image().Sized(50, 50), CreateWindow(backAlpha, isBackOpen), CreateWindow(frontAlpha, isFrontOpen));

        Paint();

        Assert.Equal(images, _frame.Vertices.Length / 4);

        // A window that is closing is represented by a group that is no longer interactable.
        static UiPart CreateWindow(float alpha, bool isOpen) => new Box()
            .And(new FadeGroup { Alpha = alpha, Interactable = isOpen }, new HidesUiBehind()).With(new Image().Sized(50, 50));
    }

    /// <summary>Otherwise, the card of a new building would be invisible if another window was open before.</summary>
    [Fact]
    public void A_window_on_a_disabled_canvas_hides_nothing()
    {
        // The window sits on the canvas that gets disabled, and the one image on another canvas,
        // so exactly one quad has to remain.
        _ui.Canvas.With(new Box().And(new HidesUiBehind()));
        _ui.Canvas.Enabled = false;
        _ui.Loop.Stage.Add(Canvas.OnScreen("CanvasUIOverlay", 1, new Image().Sized(50, 50)).Object);

        Paint();

        Assert.Equal(1, _frame.Vertices.Length / 4);
    }

    [Fact]
    public void A_list_fades_out_only_where_it_goes_on()
    {
        // Twelve rows of 50 make 600 units in a view of 400, so the list can scroll by 200. A
        // vertical position of 1 is the top and 0 the end.
        var list = new Column();
        for (var i = 0; i < 12; i++)
            list.With(new Image().Sized(300, 50));
        var view = new ScrollView { EdgeFadeWidth = 40 }.Sized(300, 400).With(list);
        _ui.Canvas.With(view);
        AssertFades(top: 0, bottom: 40);

        view.VerticalPosition = 0.5f;
        AssertFades(top: 40, bottom: 40);

        view.VerticalPosition = 0;
        AssertFades(top: 40, bottom: 0);

        void AssertFades(float top, float bottom)
        {
            Paint();
            // Takes the fade of the first batch with a masked edge. Without such a batch it stays
            // zero, and the checks for 40 fail.
            var fade = default(Margins);
            foreach (var batch in _frame.Batches)
            {
                if (batch.MaskEdge is { } edge)
                {
                    fade = edge.Fade;
                    break;
                }
            }

            Assert.Equal(top, InUnits(fade.Top));
            Assert.Equal(bottom, InUnits(fade.Bottom));
        }

        // The fade is stored in pixels. Dividing by the world scale turns it back into units of
        // the canvas, and rounding removes the error of that division.
        float InUnits(float pixels) => MathF.Round(pixels / view.Transform.WorldScale.X);
    }

    [Fact]
    public void Large_boxes_share_changes_of_the_shader()
    {
        for (var i = 0; i < 4; i++)
            _ui.Canvas.With(new Image(new RoundedBox { Radius = 20 }).Sized(300, 300));

        Paint();

        // Two batches for each of four boxes would make 8. Five are left if neighbours share one
        // at each of the three places where they meet.
        Assert.Equal(5, _frame.Batches.Length);
    }

    /// <summary>
    /// Expects nothing else on the canvas, because the extremes are taken over all vertices of the
    /// frame. The text is destroyed after painting so that it doesn't count in the next
    /// measurement; the frame still holds its vertices. A frame without vertices gives negative
    /// infinity, which fails the check for more than 100.
    /// </summary>
    private float MeasureWidth(Text text)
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

        // Positions run from -1 to 1 across the screen, so half their difference is the share of
        // its width.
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
