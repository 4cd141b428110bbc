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

    private Vector2 _natural = new(-1);
    private Vector2 _builtFor = new(-1);
    private int _builtFont;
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
            return _layout.Size.X * _scale > space.X + 2 || _layout.Size.Y * _scale > MaxHeightIn(space) + 2
                || _layout.BreaksWords;
        }
    }

    private Fonts Fonts => Loop.Module<Fonts>();

    public LayoutSize Measure(int axis)
    {
        if (axis == 1 && _wraps)
        {
            Build(Rect.Width);
            return new LayoutSize(0, _layout.Size.Y);
        }

        var natural = MeasureNatural();
        var min = axis == 1 || _wraps ? 0 : _minSize > 0 ? natural.X * _minSize / _size : natural.X;
        return new LayoutSize(min, axis == 0 ? natural.X : natural.Y);
    }

    /// <summary>
    /// Width of the text if the rectangle doesn't limit it: in a single line, or wrapped at <see cref="MaxWidth"/>.
    /// </summary>
    public float NaturalWidth => MeasureNatural().X;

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
        var edge = OutlineColor.WithAlpha(OutlineColor.A * Color.A * brush.Alpha * brush.Alpha);

        // All outlines are painted before the letters, so that none covers a neighbouring letter.
        if (ShadowOffset > 0)
            PaintLetters(brush, top - ShadowOffset, edge, Outline);
        if (Outline > 0)
            PaintLetters(brush, top, edge, Outline);
        PaintLetters(brush, top, null, 0);
    }

    private void PaintLetters(Brush brush, float top, Color? forced, float outline)
    {
        foreach (ref readonly var line in _layout.Lines)
        {
            var start = StartOf(line);
            foreach (ref readonly var letter in _layout.Letters.Slice(line.First, line.Count))
            {
                if (!brush.Glyphs.TryGetGlyph(letter.Font, letter.Character, out var glyph))
                    continue;

                var size = letter.Size * _scale;
                var color = forced ?? (letter.Color is { } own ? own.WithAlpha(own.A * Color.A) : Color);
                var foot = forced is null && BottomColor is { } below ? below.WithAlpha(below.A * Color.A) : color;
                brush.Glyph(glyph, new Vector2(start, top) + letter.Position * _scale, size, color, foot,
                    outline / size);
            }
        }
    }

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

        // Vertical centring uses the height of capital letters instead of the line height.
        var lines = _layout.Lines;
        var font = Fonts.Metrics.GetLine(_font.Main);
        var capsMiddle = (lines[0].Baseline + font.CapHeight * _size + lines[^1].Baseline) / 2;
        var off = -_layout.Size.Y / 2 - capsMiddle;
        return top + off * _scale * (1 - MathF.Abs(Alignment.Y * 2 - 1));
    }

    private Vector2 MeasureNatural()
    {
        if (_natural.X < 0 || _builtFont != _font.Version)
        {
            var width = _wraps && _maxWidth > 0 ? _maxWidth : float.PositiveInfinity;
            Build(width);
            if (Alignment.X == Side.Center.X)
                Balance(width);
            _natural = _layout.Size;
        }

        return _natural;
    }

    /// <summary>Updates the layout if the rectangle or the font has changed.</summary>
    private void UpdateLayout()
    {
        var space = Rect.Size;
        if (_builtFor == space && _builtFont == _font.Version)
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
        _builtFor = space;
    }

    /// <summary>
    /// Gives the lines of a short centred text about the same length, so that no single word is left in the last line.
    /// </summary>
    private void Balance(float width)
    {
        var lines = _layout.Lines.Length;
        if (lines is < 2 or > 4 || _layout.BreaksWords || !float.IsFinite(width))
            return;

        var tooNarrow = width / 3;
        var enough = width;
        for (var i = 0; i < 6; i++)
        {
            var between = (tooNarrow + enough) / 2;
            Build(between);
            if (_layout.Lines.Length > lines || _layout.BreaksWords)
                tooNarrow = between;
            else
                enough = between;
        }

        Build(enough);
    }

    private void Shrink(Vector2 space)
    {
        var min = MathF.Min(1, _minSize / _size);
        while (_scale > min && (_layout.Size.X * _scale > space.X + 0.5f
            || _layout.Size.Y * _scale > MaxHeightIn(space) || _layout.BreaksWords))
        {
            _scale = MathF.Max(min, _wraps
                ? _scale * 0.94f
                : MathF.Min(_scale * 0.999f,
                    MathF.Min(space.X / _layout.Size.X, MaxHeightIn(space) / _layout.Size.Y)));
            if (_wraps)
                Build(space.X / _scale);
        }
    }

    private float MaxHeightIn(Vector2 space) => space.Y * (1 + MaxLineOverflow / _layout.Lines.Length);

    private void Build(float width)
    {
        _layout.Build(_value, Fonts, _font, _size, !_isLiteral, width, _lineSpacing);
        _builtFont = _font.Version;
        _builtFor = new Vector2(-1);
    }

    private void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;

        setting = value;
        _natural = _builtFor = new Vector2(-1);
        if (HasObject)
            Rect.MarkLayout();
    }
}
