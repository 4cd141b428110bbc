using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine.Ui.Texts;

/// <param name="Position">The pen on the baseline, relative to the top left of the text. Y is negative.</param>
internal readonly record struct PlacedLetter(
    int Character,
    int Index,
    string Font,
    Vector2 Position,
    float Advance,
    float Size,
    Color? Color);

/// <param name="First">Index of the first letter.</param>
internal readonly record struct TextLine(int First, int Count, float Width, float Baseline);

/// <summary>Positions of all letters of a text. All lines are left-aligned here.</summary>
internal sealed class TextLayout
{
    private readonly List<PlacedLetter> _letters = [];
    private readonly List<TextLine> _lines = [];

    public ReadOnlySpan<PlacedLetter> Letters => CollectionsMarshal.AsSpan(_letters);

    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(_lines);

    public Vector2 Size { get; private set; }

    /// <summary>Whether a word was too long for a line and had to be split.</summary>
    public bool BreaksWords { get; private set; }

    /// <param name="width">Maximum width of a line. Infinite for no wrapping.</param>
    /// <param name="lineSpacing">Multiple of the font's own line height.</param>
    public void Build(ReadOnlySpan<char> text, Fonts fonts, FontFamily family, float size, bool readsTags, float width,
        float lineSpacing)
    {
        _letters.Clear();
        _lines.Clear();
        Size = Vector2.Zero;
        BreaksWords = false;

        var builder = new LineBuilder(this, fonts.Metrics.GetLine(family.Main), width, lineSpacing, size);
        var source = new RichText(text, size, readsTags);
        while (source.MoveNext())
        {
            if (source.Character is '\r' or '\u200B')
                continue;

            var style = source.Style;
            if (source.Character == '\n')
            {
                builder.Break(style.Size);
                continue;
            }

            var (font, advance) = fonts.Find(family, source.Character == '\t' ? ' ' : source.Character);
            builder.Add(source.Character, source.Index, font, advance * style.Size, style);
        }

        builder.End();
    }

    private struct LineBuilder(TextLayout layout, FontLine font, float width, float spacing, float size)
    {
        private int _lineStart;
        private float _x;
        private float _y;
        private float _maxLetterSize;

        /// <summary>Index of the first letter after the last possible line break.</summary>
        private int _lastBreak;

        public void Add(int character, int index, string fontName, float advance, LetterStyle style)
        {
            var isBlank = character is ' ' or '\t';
            var fits = _x + advance <= width + 0.01f;
            if (!fits && !isBlank && layout._letters.Count > _lineStart)
                Wrap(style.IsUnbroken);

            layout._letters.Add(new PlacedLetter(character, index, fontName, new Vector2(_x, 0), advance, style.Size,
                style.Color));
            _x += advance;
            _maxLetterSize = MathF.Max(_maxLetterSize, style.Size);

            // Chinese and Japanese have no spaces: a line may end after any character.
            var canBreakAfter = isBlank || character is '-' or '/' or >= 0x2E80 and < 0xAC00;
            if (canBreakAfter && !style.IsUnbroken)
                _lastBreak = layout._letters.Count;
        }

        /// <param name="emptySize">Letter size that gives an empty line its height.</param>
        public void Break(float emptySize)
        {
            if (_maxLetterSize == 0)
                _maxLetterSize = emptySize;
            FinishLine(layout._letters.Count);
        }

        public void End()
        {
            if (_maxLetterSize == 0)
                _maxLetterSize = size;
            FinishLine(layout._letters.Count);
            layout.Size = new Vector2(layout.Size.X, -_y);
        }

        private void Wrap(bool isUnbroken)
        {
            // A word that is longer than a line is split anywhere, except within a no-break tag.
            var splitsWord = _lastBreak <= _lineStart;
            if (splitsWord && isUnbroken)
                return;

            var letters = layout._letters;
            var end = splitsWord ? letters.Count : _lastBreak;
            layout.BreaksWords |= splitsWord;
            FinishLine(end, isWrapped: true);

            // The letters after the break move to the next line.
            for (var i = end; i < letters.Count; i++)
            {
                letters[i] = letters[i] with { Position = new Vector2(_x, 0) };
                _x += letters[i].Advance;
                _maxLetterSize = MathF.Max(_maxLetterSize, letters[i].Size);
            }
        }

        private void FinishLine(int end, bool isWrapped = false)
        {
            var baseline = _y - font.Ascent * _maxLetterSize;
            var lineWidth = 0f;
            for (var i = _lineStart; i < end; i++)
            {
                var letter = layout._letters[i];
                layout._letters[i] = letter with { Position = new Vector2(letter.Position.X, baseline) };

                // Spaces at the end of a wrapped line don't count towards its width.
                if (!isWrapped || letter.Character != ' ')
                    lineWidth = letter.Position.X + letter.Advance;
            }

            layout._lines.Add(new TextLine(_lineStart, end - _lineStart, lineWidth, baseline));
            layout.Size = new Vector2(MathF.Max(layout.Size.X, lineWidth), 0);

            _y -= (font.Ascent + font.Descent) * _maxLetterSize * spacing;
            _x = 0;
            _maxLetterSize = 0;
            _lineStart = end;
            _lastBreak = end;
        }
    }
}
