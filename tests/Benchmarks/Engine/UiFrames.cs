/*
 * Measures a frame of a canvas with a grid of cards, including its painting into a UiFrame, but
 * without a window. The constructor builds the grid and runs a virtual second, so that the first
 * layout isn't measured. Each round changes one text, runs a frame and then paints, reusing the
 * same UiFrame. SquareLetters supplies the glyphs, so no real font is needed.
 */
using Engine.Ui.Painting;

namespace Benchmarks.Engine;

/// <summary>A screen full of cards with captions, amounts and buttons. One of the amounts changes in every frame.</summary>
public sealed class UiFrames : Benchmark
{
    private const int Cards = 120;

    private static readonly string[] Amounts = ["250", "1.2K", "3:45"];

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly UiFrame _frame = new();
    private readonly SquareLetters _glyphs = new();
    private readonly Text _amount = new("250");
    private int _round;

    public UiFrames()
    {
        var box = new RoundedBox { BorderWidth = 3, Lip = 5, Shadow = 8 };
        var grid = new GridLayout { CellSize = new Vector2(180, 90) }.Stretched();
        for (var i = 0; i < Cards; i++)
        {
            // The box is shared by all cards and buttons. The first card gets the text that Round
            // changes.
            grid.With(new Row { Spacing = 4 }.And(new Image(box)).With(
                new Text("Sharper axe") { Outline = 2 },
                new Button().Sized(60, 40).And(new Image(box)).With(i == 0 ? _amount : new Text("250"))));
        }

        _loop.Stage.Add(Canvas.OnScreen("CanvasUI", 0, grid).Object);
        _loop.RunVirtual(1);
    }

    public override string Name => $"UI: a frame with {Cards} cards, laid out and made ready for drawing";

    public override string ExpectedResult => "under 1 ms, no allocation";

    public override void Round()
    {
        // The first round sets the 250 that is already there. From the second on, each value
        // differs from the one before: 1.2K, 3:45, 250 and so on.
        _amount.Value = Amounts[_round % Amounts.Length];
        _round++;
        _loop.RunFrame(1 / 30.0);
        _loop.Module<Canvases>().Paint(_frame, _glyphs);
    }

    public override void Dispose()
    {
        _loop.Dispose();
        base.Dispose();
    }

    private sealed class SquareLetters : IGlyphSource
    {
        private static readonly Glyph Square = new(Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.One, 0.2f);

        public bool TryGetGlyph(string font, int character, out Glyph glyph)
        {
            glyph = Square;
            // A space has no glyph to draw, but the out parameter must be set anyway.
            return character != ' ';
        }

        public Glyph GetIcon(VectorIcon sign) => Square;
    }
}
