using System.Globalization;
using Engine.Drawing;

namespace Engine.Ui.Texts;

/// <summary>How the letters that follow look.</summary>
/// <param name="Color">Null takes the colour of the text.</param>
internal readonly record struct LetterStyle(float Size, Color? Color, bool IsUnbroken);

/// <summary>
/// Reads the tags <c>&lt;size=N&gt;</c>, <c>&lt;color=#RRGGBB[AA]&gt;</c> and <c>&lt;nobr&gt;</c>, which may stand inside
/// each other. Everything else is text, brackets included.
/// </summary>
internal ref struct RichText(ReadOnlySpan<char> text, float size, bool readsTags)
{
    private const int DeepestTag = 16;

    private readonly ReadOnlySpan<char> _text = text;
    private TagStack<float> _sizes;
    private TagStack<Color> _colors;
    private int _unbroken;
    private int _at;

    public int Character { get; private set; }

    /// <summary>Where the character stands in the text, tags counted.</summary>
    public int Index { get; private set; }

    public readonly LetterStyle Style =>
        new(_sizes.Count > 0 ? _sizes.Top : size, _colors.Count > 0 ? _colors.Top : null, _unbroken > 0);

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
            "/nobr" when _unbroken > 0 => _unbroken-- > 0,
            "nobr" => ++_unbroken > 0,
            _ when tag.StartsWith("size=") && float.TryParse(tag[5..], NumberStyles.Float, CultureInfo.InvariantCulture,
                out var wanted) && float.IsFinite(wanted) => _sizes.Push(Math.Clamp(wanted, 1, 1000)),
            _ when tag.StartsWith("color=") && Color.TryParse(tag[6..], out var wanted) => _colors.Push(wanted),
            _ => false,
        };
        if (isTag)
            _at += end + 1;
        return isTag;
    }

    [System.Runtime.CompilerServices.InlineArray(DeepestTag)]
    private struct Slots<T>
    {
        private T _first;
    }

    private struct TagStack<T>
    {
        private Slots<T> _items;

        public int Count { get; private set; }

        public readonly T Top => _items[Count - 1];

        /// <returns>False if the tags are nested too deep, which leaves them as text.</returns>
        public bool Push(T item)
        {
            if (Count == DeepestTag)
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
