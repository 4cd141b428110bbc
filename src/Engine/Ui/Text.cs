using Engine.Drawing;
using Engine.Ui.Layout;
using Engine.Ui.Painting;
using Engine.Ui.Texts;

namespace Engine.Ui;

/// <summary>Shows text with the tags of <see cref="RichText"/>.</summary>
public sealed class Text : Graphic, ILayoutContent
{
    public static readonly FontFamily DefaultFont = new("OpenSans-ExtraBold", "Roboto-Black");

    /// <summary>
    /// Fraction of a line's height by which a text may exceed its rectangle. It is only space for accents.
    /// </summary>
    private const float MaxLineOverflow = 0.4f;

    private readonly TextLayout _layout = new();
    private string _value;
    private FontFamily _font = DefaultFont;
    private float _size = 30;
    private float _minSize;
    private float _maxWidth;
    private float _lineSpacing = 0.86f;
    private bool _wraps;
    private bool _isLiteral;

    /// <summary>Size of the text if the rectangle doesn't limit it. Negative until it is measured.</summary>
    private Vector2 _naturalSize = new(-1);

    /// <summary>Size of the rectangle that the layout was made for. Negative if the layout is out of date.</summary>
    private Vector2 _spaceOfLayout = new(-1);

    private int _fontVersionOfLayout;

    /// <summary>Factor by which the letters are smaller than in the layout, to fit into the rectangle.</summary>
    private float _scale = 1;

    public Text(string value = "") => _value = value;

    public string Value
    {
        get => _value;
        set => Change(ref _value, value ?? "");
    }

    public FontFamily Font
    {
        get => _font;
        set => Change(ref _font, value);
    }

    public float Size
    {
        get => _size;
        set => Change(ref _size, value);
    }

    /// <summary>If set, the text shrinks down to this font size when it doesn't fit.</summary>
    public float MinSize
    {
        get => _minSize;
        set => Change(ref _minSize, value);
    }

    public float LineSpacing
    {
        get => _lineSpacing;
        set => Change(ref _lineSpacing, value);
    }

    /// <summary>Wraps lines at the width of the rectangle.</summary>
    public bool Wraps
    {
        get => _wraps;
        set => Change(ref _wraps, value);
    }

    /// <summary>
    /// Maximum width that a wrapping text requests from its layout. Shorter text requests less, so that a box around it
    /// fits tightly.
    /// </summary>
    public float MaxWidth
    {
        get => _maxWidth;
        set => Change(ref _maxWidth, value);
    }

    /// <summary>Shows tags as plain text. For player input and names from outside the game.</summary>
    public bool IsLiteral
    {
        get => _isLiteral;
        set => Change(ref _isLiteral, value);
    }

    public Vector2 Alignment { get; set; } = Side.Center;

    /// <summary>Width of the outline.</summary>
    public float Outline { get; set; }

    public Color OutlineColor { get; set; } = Color.Black;

    /// <summary>Distance of the shadow below the letters. It has the colour of the outline.</summary>
    public float ShadowOffset { get; set; }

    /// <summary>Second colour of a vertical gradient, at the bottom of the letters.</summary>
    public Color? BottomColor { get; set; }

    /// <summary>Whether the text doesn't fit, even at its smallest size. For tests.</summary>
    public bool IsCut
    {
        get
        {
            var space = Rect.Size;

            // A rectangle without a size doesn't limit the text.
            if (space.X <= 0 || space.Y <= 0)
                return false;

            UpdateLayout();
            return Exceeds(space, widthTolerance: 2, heightTolerance: 2);
        }
    }

    private Fonts Fonts => Loop.Module<Fonts>();

    public LayoutSize Measure(int axis)
    {
        if (axis == 1 && _wraps)
        {
            Build(Rect.Width);
            return new LayoutSize(Min: 0, _layout.Size.Y);
        }

        var naturalSize = MeasureNaturalSize();
        if (axis == 1)
            return new LayoutSize(Min: 0, naturalSize.Y);

        var minWidth = _minSize > 0 ? naturalSize.X * _minSize / _size : naturalSize.X;
        return new LayoutSize(_wraps ? 0 : minWidth, naturalSize.X);
    }

    /// <summary>
    /// Width of the text if the rectangle doesn't limit it: in a single line, or wrapped at <see cref="MaxWidth"/>.
    /// </summary>
    public float NaturalWidth => MeasureNaturalSize().X;

    /// <summary>Local X position of the letter at this index of the value, or of the end of the text.</summary>
    internal float CaretAt(int index)
    {
        UpdateLayout();
        var line = _layout.Lines[0];
        var start = StartOf(line);
        foreach (var letter in _layout.Letters)
        {
            if (letter.Index >= index)
                return start + letter.Position.X * _scale;
        }

        return start + line.Width * _scale;
    }

    internal override void Paint(Brush brush)
    {
        if (Color.A <= 0 || _value.Length == 0)
            return;

        UpdateLayout();
        var top = TopOfLayout();

        // Outlines fade out faster than the letters, which would look grey otherwise.
        var outlineColor = OutlineColor.WithAlpha(OutlineColor.A * Color.A * brush.Alpha * brush.Alpha);

        // All outlines are painted before the letters, so that none covers a neighbouring letter.
        if (ShadowOffset > 0)
            PaintLetters(brush, top - ShadowOffset, outlineColor, Outline);
        if (Outline > 0)
            PaintLetters(brush, top, outlineColor, Outline);
        PaintLetters(brush, top, outlineColor: null, outline: 0);
    }

    /// <param name="outlineColor">Replaces the colours of the letters. Null paints the letters themselves.</param>
    /// <param name="outline">Width by which the letters are enlarged.</param>
    private void PaintLetters(Brush brush, float top, Color? outlineColor, float outline)
    {
        foreach (ref readonly var line in _layout.Lines)
        {
            var start = StartOf(line);
            foreach (ref readonly var letter in _layout.Letters.Slice(line.First, line.Count))
            {
                if (!brush.Glyphs.TryGetGlyph(letter.Font, letter.Character, out var glyph))
                    continue;

                var size = letter.Size * _scale;
                var topColor = outlineColor ?? Faded(letter.Color) ?? Color;
                var bottomColor = outlineColor ?? Faded(BottomColor) ?? topColor;
                var position = new Vector2(start, top) + letter.Position * _scale;
                brush.PaintGlyph(glyph, position, size, topColor, bottomColor, outline / size);
            }
        }
    }

    /// <summary>Applies the opacity of the text to another colour.</summary>
    private Color? Faded(Color? color) => color?.WithAlpha(color.Value.A * Color.A);

    private float StartOf(TextLine line)
    {
        var rect = Rect.Rect;
        return rect.Min.X + (rect.Width - line.Width * _scale) * Alignment.X;
    }

    private float TopOfLayout()
    {
        var rect = Rect.Rect;
        var height = _layout.Size.Y * _scale;
        var top = rect.Min.Y + height + (rect.Height - height) * Alignment.Y;

        // Centred texts use the height of capital letters instead of the line height; those at the top or bottom don't.
        var lines = _layout.Lines;
        var font = Fonts.Metrics.GetLine(_font.Main);
        var capsMiddle = (lines[0].Baseline + font.CapHeight * _size + lines[^1].Baseline) / 2;
        var capsOffset = -_layout.Size.Y / 2 - capsMiddle;
        var centredFraction = 1 - MathF.Abs(Alignment.Y * 2 - 1);
        return top + capsOffset * _scale * centredFraction;
    }

    private Vector2 MeasureNaturalSize()
    {
        if (_naturalSize.X >= 0 && _fontVersionOfLayout == _font.Version)
            return _naturalSize;

        var width = _wraps && _maxWidth > 0 ? _maxWidth : float.PositiveInfinity;
        Build(width);
        if (Alignment.X == Side.Center.X)
            Balance(width);
        _naturalSize = _layout.Size;
        return _naturalSize;
    }

    /// <summary>Updates the layout if the rectangle or the font has changed.</summary>
    private void UpdateLayout()
    {
        var space = Rect.Size;
        if (_spaceOfLayout == space && _fontVersionOfLayout == _font.Version)
            return;

        _scale = 1;

        // An axis without a size doesn't limit the text.
        var bounds = new Vector2(space.X > 0 ? space.X : float.PositiveInfinity,
            space.Y > 0 ? space.Y : float.PositiveInfinity);
        Build(_wraps ? bounds.X : float.PositiveInfinity);
        if (_minSize > 0)
            Shrink(bounds);

        if (_wraps && Alignment.X == Side.Center.X)
            Balance(bounds.X / _scale);
        _spaceOfLayout = space;
    }

    /// <summary>
    /// Gives the lines of a short centred text about the same length, so that no single word is left in the last line.
    /// </summary>
    private void Balance(float width)
    {
        var lineCount = _layout.Lines.Length;
        if (lineCount is < 2 or > 4 || _layout.BreaksWords || !float.IsFinite(width))
            return;

        // A binary search for the smallest width that needs no more lines.
        var tooNarrow = width / 3;
        var wideEnough = width;
        for (var i = 0; i < 6; i++)
        {
            var middle = (tooNarrow + wideEnough) / 2;
            Build(middle);
            if (_layout.Lines.Length > lineCount || _layout.BreaksWords)
                tooNarrow = middle;
            else
                wideEnough = middle;
        }

        Build(wideEnough);
    }

    private void Shrink(Vector2 space)
    {
        var minScale = MathF.Min(1, _minSize / _size);
        while (_scale > minScale && Exceeds(space, widthTolerance: 0.5f, heightTolerance: 0))
        {
            if (_wraps)
            {
                // A smaller text has other lines.
                _scale = MathF.Max(minScale, _scale * 0.94f);
                Build(space.X / _scale);
            }
            else
            {
                var fittingScale = MathF.Min(space.X / _layout.Size.X, MaxHeightIn(space) / _layout.Size.Y);
                _scale = MathF.Max(minScale, MathF.Min(_scale * 0.999f, fittingScale));
            }
        }
    }

    private bool Exceeds(Vector2 space, float widthTolerance, float heightTolerance) =>
        _layout.Size.X * _scale > space.X + widthTolerance
        || _layout.Size.Y * _scale > MaxHeightIn(space) + heightTolerance
        || _layout.BreaksWords;

    private float MaxHeightIn(Vector2 space) => space.Y * (1 + MaxLineOverflow / _layout.Lines.Length);

    private void Build(float width)
    {
        _layout.Build(_value, Fonts, _font, _size, readsTags: !_isLiteral, width, _lineSpacing);
        _fontVersionOfLayout = _font.Version;
        _spaceOfLayout = new Vector2(-1);
    }

    private void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;

        setting = value;
        _naturalSize = new Vector2(-1);
        _spaceOfLayout = new Vector2(-1);
        if (HasObject)
            Rect.MarkLayout();
    }
}
