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
    private int _at;

    public int Character { get; private set; }

    /// <summary>Index of the character in the text, including tags.</summary>
    public int Index { get; private set; }

    public readonly LetterStyle Style =>
        new(_sizes.Count > 0 ? _sizes.Top : size, _colors.Count > 0 ? _colors.Top : null, _noBreakDepth > 0);

    public bool MoveNext()
    {
        while (readsTags && _at < _text.Length && _text[_at] == '<' && ReadTag())
        {
        }

        if (_at >= _text.Length)
            return false;

        Index = _at;
        if (char.IsHighSurrogate(_text[_at]) && _at + 1 < _text.Length && char.IsLowSurrogate(_text[_at + 1]))
        {
            Character = char.ConvertToUtf32(_text[_at], _text[_at + 1]);
            _at += 2;
        }
        else
        {
            Character = _text[_at++];
        }

        return true;
    }

    private bool ReadTag()
    {
        var end = _text[_at..].IndexOf('>');
        if (end < 0)
            return false;

        var tag = _text.Slice(_at + 1, end - 1);
        var isTag = tag switch
        {
            "/size" => _sizes.Pop(),
            "/color" => _colors.Pop(),
            "/nobr" when _noBreakDepth > 0 => _noBreakDepth-- > 0,
            "nobr" => ++_noBreakDepth > 0,
            _ when tag.StartsWith("size=") && float.TryParse(tag[5..], NumberStyles.Float, CultureInfo.InvariantCulture,
                out var wanted) && float.IsFinite(wanted) => _sizes.Push(Math.Clamp(wanted, 1, 1000)),
            _ when tag.StartsWith("color=") && Color.TryParse(tag[6..], out var wanted) => _colors.Push(wanted),
            _ => false,
        };
        if (isTag)
            _at += end + 1;
        return isTag;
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
