using Engine.Drawing;
using Engine.Ui.Layout;
using Engine.Ui.Painting;
using Engine.Ui.Texts;

namespace Engine.Ui;

/// <summary>Shows letters. The tags that it knows are those of <see cref="RichText"/>.</summary>
public sealed class Text : Graphic, ILayoutContent
{
    public static readonly FontFamily DefaultFont = new("OpenSans-ExtraBold", "Roboto-Black");

    /// <summary>Of a line: it has room for accents above and below, which captions may do without.</summary>
    private const float HeightTolerance = 0.4f;

    private readonly TextLayout _layout = new();
    private string _value;
    private FontFamily _font = DefaultFont;
    private float _size = 30;
    private float _leastSize;
    private float _mostWidth;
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

    /// <summary>If given, letters shrink down to this size when the text needs more room than it has.</summary>
    public float LeastSize
    {
        get => _leastSize;
        set => Change(ref _leastSize, value);
    }

    public float LineSpacing
    {
        get => _lineSpacing;
        set => Change(ref _lineSpacing, value);
    }

    /// <summary>Goes on in the next line where the rectangle ends.</summary>
    public bool Wraps
    {
        get => _wraps;
        set => Change(ref _wraps, value);
    }

    /// <summary>
    /// If given, a text that wraps asks for no more width than this, and for no more than its lines take: what lies
    /// around it fits it.
    /// </summary>
    public float MostWidth
    {
        get => _mostWidth;
        set => Change(ref _mostWidth, value);
    }

    /// <summary>Shows brackets and tags as they are: for what players typed, and for names from outside.</summary>
    public bool IsLiteral
    {
        get => _isLiteral;
        set => Change(ref _isLiteral, value);
    }

    /// <summary>Where the text stands in its rectangle.</summary>
    public Vector2 Alignment { get; set; } = Side.Center;

    /// <summary>Width of the line around the letters.</summary>
    public float Outline { get; set; }

    public Color OutlineColor { get; set; } = Color.Black;

    /// <summary>How far below the letters their shadow lies; it has the colour of the outline.</summary>
    public float Drop { get; set; }

    /// <summary>The colour that the letters run into towards their feet.</summary>
    public Color? Foot { get; set; }

    /// <summary>
    /// The letters need more room than the rectangle has, even at their least size. For checks of screens.
    /// </summary>
    public bool IsCut
    {
        get
        {
            var room = Rect.Size;
            // Without a size of its own, a text stands around a point and takes what it needs.
            if (room.X <= 0 || room.Y <= 0)
                return false;
            Arrange();
            return _layout.Size.X * _scale > room.X + 2 || _layout.Size.Y * _scale > HighestIn(room) + 2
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
        var least = axis == 1 || _wraps ? 0 : _leastSize > 0 ? natural.X * _leastSize / _size : natural.X;
        return new LayoutSize(least, axis == 0 ? natural.X : natural.Y);
    }

    /// <summary>The width that the text takes in one line, or in as many as <see cref="MostWidth"/> makes of it.</summary>
    public float NaturalWidth => MeasureNatural().X;

    /// <summary>Where the letter at this place of the value begins, in local units; its end if there is none.</summary>
    internal float CaretAt(int index)
    {
        Arrange();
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
        Arrange();
        var top = TopOfLayout();
        // While it fades, what is dark goes first: the letters before it would turn grey.
        var edge = OutlineColor.WithAlpha(OutlineColor.A * Color.A * brush.Alpha * brush.Alpha);
        // All outlines come first: none may lie on a letter beside it.
        if (Drop > 0)
            PaintLetters(brush, top - Drop, edge, Outline);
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
                var foot = forced is null && Foot is { } below ? below.WithAlpha(below.A * Color.A) : color;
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
        // In the middle, capital letters shall have as much room above as below.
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
            var width = _wraps && _mostWidth > 0 ? _mostWidth : float.PositiveInfinity;
            Build(width);
            if (Alignment.X == Side.Center.X)
                Balance(width);
            _natural = _layout.Size;
        }

        return _natural;
    }

    /// <summary>Lays the letters out for the rectangle as it is now, if they aren't.</summary>
    private void Arrange()
    {
        var room = Rect.Size;
        if (_builtFor == room && _builtFont == _font.Version)
            return;
        _scale = 1;
        // Where the rectangle has no size, the text stands around a point and takes what it needs.
        var bounds = new Vector2(room.X > 0 ? room.X : float.PositiveInfinity,
            room.Y > 0 ? room.Y : float.PositiveInfinity);
        Build(_wraps ? bounds.X : float.PositiveInfinity);
        if (_leastSize > 0)
            Shrink(bounds);
        if (_wraps && Alignment.X == Side.Center.X)
            Balance(bounds.X / _scale);
        _builtFor = room;
    }

    /// <summary>
    /// Makes the lines of a few words in the middle of something about equally long: no word stands alone.
    /// </summary>
    private void Balance(float width)
    {
        var lines = _layout.Lines.Length;
        if (lines is < 2 or > 4 || _layout.BreaksWords || !float.IsFinite(width))
            return;
        var (tooNarrow, enough) = (width / 3, width);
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

    private void Shrink(Vector2 room)
    {
        var least = MathF.Min(1, _leastSize / _size);
        while (_scale > least && (_layout.Size.X * _scale > room.X + 0.5f
            || _layout.Size.Y * _scale > HighestIn(room) || _layout.BreaksWords))
        {
            _scale = MathF.Max(least, _wraps
                ? _scale * 0.94f
                : MathF.Min(_scale * 0.999f,
                    MathF.Min(room.X / _layout.Size.X, HighestIn(room) / _layout.Size.Y)));
            if (_wraps)
                Build(room.X / _scale);
        }
    }

    private float HighestIn(Vector2 room) => room.Y * (1 + HeightTolerance / _layout.Lines.Length);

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
