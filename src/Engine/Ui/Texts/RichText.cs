using System.Globalization;
using Engine.Drawing;

namespace Engine.Ui.Texts;

/// <summary>Format of a letter.</summary>
/// <param name="Color">Null for the colour of the text.</param>
internal readonly record struct LetterStyle(float Size, Color? Color, bool IsUnbroken);

/// <summary>
/// Reads a text character by character and applies the tags <c>&lt;size=N&gt;</c>, <c>&lt;color=#RRGGBB[AA]&gt;</c> and
/// <c>&lt;nobr&gt;</c>, which can be nested. Everything else is plain text, including other brackets.
/// </summary>
internal ref struct RichText(ReadOnlySpan<char> text, float size, bool readsTags)
{
    private const int MaxDepth = 16;

    private readonly ReadOnlySpan<char> _text = text;
    private TagStack<float> _sizes;
    private TagStack<Color> _colors;
    private int _noBreakDepth;
    private int _position;

    public int Character { get; private set; }

    /// <summary>Index of the character in the text, including tags.</summary>
    public int Index { get; private set; }

    public readonly LetterStyle Style =>
        new(_sizes.Count > 0 ? _sizes.Top : size, _colors.Count > 0 ? _colors.Top : null, _noBreakDepth > 0);

    public bool MoveNext()
    {
        SkipTags();
        if (_position >= _text.Length)
            return false;

        Index = _position;
        var isSurrogatePair = char.IsHighSurrogate(_text[_position]) && _position + 1 < _text.Length
            && char.IsLowSurrogate(_text[_position + 1]);
        if (isSurrogatePair)
        {
            Character = char.ConvertToUtf32(_text[_position], _text[_position + 1]);
            _position += 2;
        }
        else
        {
            Character = _text[_position];
            _position++;
        }

        return true;
    }

    /// <summary>Applies all tags before the next character.</summary>
    private void SkipTags()
    {
        var canContinue = readsTags;
        while (canContinue && _position < _text.Length && _text[_position] == '<')
            canContinue = ReadTag();
    }

    /// <returns>False if the bracket doesn't begin a valid tag. It is then shown as text.</returns>
    private bool ReadTag()
    {
        var end = _text[_position..].IndexOf('>');
        if (end < 0)
            return false;

        var tag = _text.Slice(_position + 1, end - 1);
        var isTag = tag switch
        {
            "/size" => _sizes.Pop(),
            "/color" => _colors.Pop(),
            "/nobr" => EndNoBreak(),
            "nobr" => BeginNoBreak(),
            _ when tag.StartsWith("size=") && TryParseSize(tag[5..], out var newSize) => _sizes.Push(newSize),
            _ when tag.StartsWith("color=") && Color.TryParse(tag[6..], out var newColor) => _colors.Push(newColor),
            _ => false,
        };
        if (isTag)
            _position += end + 1;
        return isTag;
    }

    private static bool TryParseSize(ReadOnlySpan<char> text, out float size)
    {
        var isNumber = float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out size);
        if (!isNumber || !float.IsFinite(size))
            return false;

        size = Math.Clamp(size, 1, 1000);
        return true;
    }

    private bool BeginNoBreak()
    {
        _noBreakDepth++;
        return true;
    }

    private bool EndNoBreak()
    {
        if (_noBreakDepth == 0)
            return false;

        _noBreakDepth--;
        return true;
    }

    [System.Runtime.CompilerServices.InlineArray(MaxDepth)]
    private struct Slots<T>
    {
        private T _first;
    }

    private struct TagStack<T>
    {
        private Slots<T> _items;

        public int Count { get; private set; }

        public readonly T Top => _items[Count - 1];

        /// <returns>False if the tags are nested too deeply. The tag is then shown as text.</returns>
        public bool Push(T item)
        {
            if (Count == MaxDepth)
                return false;

            _items[Count++] = item;
            return true;
        }

        public bool Pop()
        {
            if (Count == 0)
                return false;

            Count--;
            return true;
        }
    }
}
