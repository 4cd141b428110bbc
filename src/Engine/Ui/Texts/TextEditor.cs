namespace Engine.Ui.Texts;

/// <summary>A single line of text with a caret and a selection.</summary>
internal sealed class TextEditor
{
    public string Value { get; private set; } = "";

    public int MaxCharacters { get; set; } = 200;

    public int Caret { get; private set; }

    /// <summary>The other end of the selection; equal to the caret if nothing is selected.</summary>
    public int Anchor { get; private set; }

    public int First => Math.Min(Caret, Anchor);

    public int Last => Math.Max(Caret, Anchor);

    public string Selection => Value[First..Last];

    public void Reset(string value)
    {
        Value = value.Length > MaxCharacters ? value[..MaxCharacters] : value;
        Caret = Anchor = Value.Length;
    }

    public void MoveTo(int caret, bool keepsAnchor)
    {
        Caret = Math.Clamp(caret, 0, Value.Length);
        if (!keepsAnchor)
            Anchor = Caret;
    }

    /// <summary>
    /// Moves the caret by a letter or word. If there is a selection that isn't being extended, the caret only moves to
    /// its left or right end.
    /// </summary>
    public void Move(int step, bool keepsAnchor, bool byWord)
    {
        if (!keepsAnchor && Caret != Anchor)
        {
            MoveTo(step < 0 ? First : Last, keepsAnchor: false);
            return;
        }

        var position = Caret + step;
        while (byWord && position > 0 && position < Value.Length && !IsStartOfWord(position))
            position += step;
        MoveTo(position, keepsAnchor);
    }

    public void SelectAll()
    {
        Anchor = 0;
        Caret = Value.Length;
    }

    /// <summary>Replaces the selection. Text beyond the character limit is dropped.</summary>
    public void Insert(string text)
    {
        var space = MaxCharacters - Value.Length + (Last - First);
        text = text.Length > space ? text[..Math.Max(0, space)] : text;
        var start = First;
        Value = string.Concat(Value.AsSpan(0, start), text, Value.AsSpan(Last));
        Caret = Anchor = start + text.Length;
    }

    /// <summary>Deletes the selection or, if there is none, the letter before (-1) or after (1) the caret.</summary>
    public void Erase(int step)
    {
        if (Caret == Anchor)
            Move(step, keepsAnchor: true, byWord: false);
        Insert("");
    }

    private bool IsStartOfWord(int position) => Value[position - 1] == ' ' && Value[position] != ' ';
}
