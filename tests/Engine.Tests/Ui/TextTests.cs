/*
 * Checks how texts are measured, wrapped, shrunk and edited, and how lists scroll. Most tests rely
 * on the metrics of the test stage, where a letter is 0.6 times as wide as the size of its font,
 * so that expected widths can be calculated. Others replace the metrics of the Fonts module, with
 * real fonts or with ThreeFonts, and then add or change the text so that it is measured with them.
 * Typing and scrolling are scripted through stage.Player and happen when the stage runs.
 */
using Engine.Desktop.Ui;
using Engine.Ui.Texts;
using R3;

namespace Engine.Tests.Ui;

public sealed class TextTests
{
    /// <summary>Width of each letter in texts of the default size, without real fonts.</summary>
    private const float LetterWidth = 0.6f * 30;
    /// <summary>
    /// A letter of size 30 is 18 wide and one of size 60 is 36, as wide as two. A tag that is shown
    /// as text adds its own characters: 3 for &lt;b&gt; and 7 for &lt;/size&gt;.
    /// </summary>
    [Theory]
    [InlineData("<size=60>A</size>", "<size=30>AA</size>", 0)]
    [InlineData("<color=#FF0000>A<size=60>A</size></color>", "AAA", 0)]
    [InlineData("a < b > c", "a < b > c", 0)]
    [InlineData("<nobr>two words</nobr>", "two words", 0)]
    // Unknown tags, and closing tags without an opening one, are shown as text.
    [InlineData("<b>A", "A", 3)]
    [InlineData("</size>A", "A", 7)]
    public void Tags_change_the_letters_and_take_no_room(string taggedText, string plainText, int moreLetters)
    {
        var tagged = new Text(taggedText);
        var plain = new Text(plainText);
        using var stage = new UiStage(tagged, plain);

        Assert.Equal(plain.NaturalWidth + moreLetters * LetterWidth, tagged.NaturalWidth, 2f);
    }

    [Fact]
    public void A_literal_text_shows_its_brackets()
    {
        var text = new Text("<size=60>A</size>") { IsLiteral = true };
        using var stage = new UiStage(text);

        // The opening tag has 9 characters, the letter is 1 and the closing tag has 7.
        Assert.Equal(17 * LetterWidth, text.NaturalWidth, 0.5f);
    }

    [Fact]
    public void A_text_shrinks_to_its_box_and_says_when_it_cannot()
    {
        // Ten letters are 10 * 18 = 180 wide at the default size, too much for 100. At the
        // smallest size of 16 they are 10 * 9.6 = 96 and fit.
        var rigid = new Text("Ten letter").Sized(100, 40);
        var shrinking = new Text("Ten letter") { MinSize = 16 }.Sized(100, 40);
        using var stage = new UiStage(rigid, shrinking);
        Assert.True(rigid.IsCut);
        Assert.False(shrinking.IsCut);

        // 25 letters are 240 wide even at size 16.
        shrinking.Value = "Ten letters and many more";
        Assert.True(shrinking.IsCut);

        // Here the height is the limit: three lines of size 16 don't fit into 40.
        shrinking.Value = "A\nB\nC";
        Assert.True(shrinking.IsCut);

        shrinking.Value = "Letters";
        shrinking.Wraps = true;
        Assert.False(shrinking.IsCut);

        // Wrapping doesn't break a word, and 11 * 9.6 = 105.6 is more than 100.
        shrinking.Value = "Unbreakable";
        Assert.True(shrinking.IsCut);
    }

    [Fact]
    public void Real_fonts_wrap_between_words_but_not_within_what_belongs_together()
    {
        var text = new Text("Build a tower <nobr>+250 % faster</nobr>") { Wraps = true, Size = 40 }
            .Wide(400).Fitting(Axes.Vertical);
        using var stage = new UiStage();
        // The metrics are exchanged before the text joins the canvas, so its first layout already
        // uses the real fonts.
        stage.Loop.Module<Fonts>().Metrics = new FontLibrary();
        stage.Canvas.With(text);
        stage.Play();
        // The text should take two lines here, with the part in nobr kept whole on the second. The
        // single line measured next confirms it, because it must be as high as this half.
        var lineHeight = text.Rect.Height / 2;

        text.Value = "Build a tower";
        stage.Play();
        Assert.Equal(lineHeight, text.Rect.Height, 1f);

        // Cyrillic and Chinese letters must get a plausible width as well, be it from the main
        // font or from another.
        text.Value = "Быстрее 漢字";
        stage.Play();
        Assert.InRange(text.NaturalWidth, 200, 260);
    }

    [Fact]
    public void A_plate_is_no_wider_than_the_lines_of_its_text()
    {
        var line = new Text("four four");
        var text = new Text("four four four four") { Wraps = true };
        var plate = new Row { Padding = new Margins(20, 0) }.Fitting().With(text);
        using var stage = new UiStage(line, plate);

        // Three words would fit into the first line, but two lines of two words make a narrower plate.
        text.MaxWidth = line.NaturalWidth * 1.7f;
        stage.Play();
        // The padding adds 20 on the left and on the right, and nothing above or below. The height
        // therefore halves later, when one line is left, and 0.6 leaves some tolerance.
        Assert.Equal(line.NaturalWidth + 40, plate.RectOf().Width, 0.5f);

        var heightOfTwoLines = plate.RectOf().Height;
        text.Value = line.Value;
        stage.Play();
        Assert.Equal(line.NaturalWidth + 40, plate.RectOf().Width, 0.5f);
        Assert.InRange(plate.RectOf().Height, 1, heightOfTwoLines * 0.6f);
    }

    [Fact]
    public void Another_order_of_fallback_fonts_changes_the_letters_that_the_main_font_lacks()
    {
        var family = new FontFamily("Main", "Narrow", "Wide");
        var text = new Text("a漢") { Font = family, Size = 10 };
        using var stage = new UiStage(text);
        stage.Loop.Module<Fonts>().Metrics = new ThreeFonts();

        // At size 10, the main font gives 10 for the a. It lacks the other letter, which comes
        // from the first fallback font: 5 from Narrow, or 20 from Wide after the reordering. The
        // text itself isn't touched then, so it has to notice the change of the family.
        text.Value = "a漢漢";
        Assert.Equal(10 + 5 + 5, text.NaturalWidth);

        family.Reorder(["Wide", "Narrow"]);
        Assert.Equal(10 + 20 + 20, text.NaturalWidth);
    }

    [Fact]
    public void Typing_edits_at_the_caret_and_uses_the_clipboard()
    {
        var field = new TextInput { Text = new Text().Stretched(), MaxCharacters = 12 }.Sized(300, 60)
            .And(new Image());
        field.With(field.Text);
        using var stage = new UiStage(field);

        stage.Player.Click(field).Type("holm").Tap(Key.Home).Type("My ");
        stage.Play();
        Assert.Equal("My holm", field.Value);

        // Cutting empties the field, and pasting 7 characters twice would make 14. The limit of 12
        // leaves "My holmMy ho", from which Backspace takes the last letter.
        stage.Player.Hold(Key.Control).Tap(Key.A).Tap(Key.X).Tap(Key.V).Tap(Key.V).LetGo(Key.Control).Tap(Key.Backspace);
        stage.Play();
        Assert.Equal("My holm", stage.Loop.Module<Clipboard>().Text);
        Assert.Equal("My holmMy h", field.Value);
    }

    [Fact]
    public void A_long_list_scrolls_by_wheel_drag_and_code_and_never_past_its_ends()
    {
        var rows = Enumerable.Range(0, 20).Select(_ => new Button().High(50).And(new Image())).ToArray();
        var list = new Column { Stretches = true };
        foreach (var row in rows)
            list.With(row);
        var view = new ScrollView().Sized(300, 400).With(list);
        using var stage = new UiStage(view);
        var clicks = 0;
        rows[0].Clicked.Subscribe(_ => clicks++);

        // Twenty rows of 50 make 1000, of which 400 are in view. Position 1 is the top of the list
        // and 0 its end.
        Assert.Equal(600, view.MaxOffset.Y);
        Assert.Equal(300, rows[0].Rect.Width);
        Assert.Equal(1, view.VerticalPosition);

        stage.Player.MoveTo(view).Wheel(-1);
        stage.Play(1);
        Assert.InRange(view.VerticalPosition, 0.7f, 0.9f);

        view.ScrollToCenter(rows[10].Rect);
        // The middle of row 10 is at 525 and half the view is 200, so the list scrolls by 325 of
        // 600, to about 0.458. For the last row it would be 775, which is limited to 600.
        Assert.Equal(1 - (10 * 50 + 25 - 200) / 600f, view.VerticalPosition, 0.001f);

        view.ScrollToCenter(rows[19].Rect);
        Assert.Equal(0, view.VerticalPosition, 0.001f);

        // Dragging the list by a button doesn't press the button.
        view.VerticalPosition = 1;
        // Dragging up by 200 alone leads to 1 - 200 / 600 = 0.67. Dragging down by 900 later goes
        // far past the top, and the list must come to rest at exactly 1.
        stage.Player.Drag(rows[0], new(0, 200));
        stage.Play(3);
        Assert.InRange(view.VerticalPosition, 0, 0.75f);

        stage.Player.Drag(view, new(0, -900));
        stage.Play(3);
        Assert.Equal(1, view.VerticalPosition);
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void A_list_glides_on_equally_far_at_each_frame_rate_but_not_if_the_pointer_has_rested()
    {
        var distance = Glide(framesPerSecond: 30);
        Assert.InRange(distance, 100, 1000);
        // The frame rate changes how the drag is divided into steps, so the distances may differ
        // slightly, but by no more than 15 %.
        Assert.InRange(Glide(framesPerSecond: 144) / distance, 0.85f, 1.15f);
        Assert.InRange(Glide(framesPerSecond: 30, restSeconds: 0.5), 0, 1);

        // Returns how far the list scrolls after the pointer has dragged it for a fifth of a second.
        static float Glide(int framesPerSecond, double restSeconds = 0)
        {
            var view = new ScrollView().Sized(300, 400).With(new Image().Sized(300, 5000));
            using var stage = new UiStage(view);

            stage.Player.MoveTo(view).Press();
            // 6 frames at 30 per second and 28 at 144, as the division drops the rest. The last
            // step ends at exactly 200 in both cases.
            var frames = framesPerSecond / 5;
            for (var i = 1; i <= frames; i++)
                stage.Player.MoveTo(ScriptedInput.PositionOf(view) + new Vector2(0, 200f * i / frames));
            // Runs single frames until the script is done, so that no frame passes between the
            // last move and the release unless a rest is asked for.
            while (!stage.Player.IsDone)
                stage.Loop.RunVirtual(1.0 / framesPerSecond, framesPerSecond);
            stage.Loop.RunVirtual(restSeconds, framesPerSecond);

            // Read before the release, so that the distance of the drag itself doesn't count. The
            // position falls while the list scrolls on, which makes the result positive. The list
            // can scroll by 5000 - 400 = 4600, far more than the glide may take, so its end
            // doesn't cut the result.
            var before = view.VerticalPosition;
            stage.Player.Release();
            stage.Loop.RunVirtual(3, framesPerSecond);
            return (before - view.VerticalPosition) * view.MaxOffset.Y;
        }
    }

    private sealed class ThreeFonts : IFontMetrics
    {
        public FontLine GetLine(string font) => new(1, 0.3f, 0.7f);

        public bool TryGetAdvance(string font, int character, out float advance)
        {
            // Advances are for size 1 and get multiplied by the size of the text. Main has no
            // characters from 128 on, and returning false for them sends the search to the
            // fallback fonts.
            advance = font switch { "Main" => 1, "Narrow" => 0.5f, _ => 2 };
            return font != "Main" || character < 128;
        }
    }
}
