/*
 * Turns keyboard and pointer input into edits of a TextEditor, which owns the value, caret and
 * selection, and mirrors that state in a Text and two images. While the field has focus, each
 * update first applies typed characters and keys, then copies a changed value to the Text, and
 * last places caret and selection, so that they are measured on the new layout. Presses and drags
 * move the caret through the same letter positions. Text has to be assigned before OnCreated,
 * which prepares it and attaches both images.
 */
using Engine.Drawing;
using Engine.Input;
using Engine.Ui.Texts;

namespace Engine.Ui;

/// <summary>A single-line text field with the usual keys for moving, selecting, copying and pasting.</summary>
public sealed class TextInput : Selectable, IDragHandler
{
    private const double FirstRepeatSeconds = 0.4;
    private const double NextRepeatSeconds = 0.04;

    /// <summary>Part of each second in which the blinking caret is visible.</summary>
    private const double CaretVisibleSeconds = 0.55;

    private static readonly Key[] RepeatedKeys = [Key.Left, Key.Right, Key.Backspace, Key.Delete];

    private readonly TextEditor _editor = new();
    /// <summary>
    /// Keys that were down at the last reading. A key that is down now but missing here is a new
    /// press.
    /// </summary>
    private readonly HashSet<Key> _keysBefore = [];
    private readonly Image _caret = new() { CatchesPointer = false };
    private readonly Image _selection = new() { CatchesPointer = false };
    /// <summary>
    /// Shared by all keys, so pressing another key also delays the repetition of one that is
    /// already held.
    /// </summary>
    private double _nextRepeatTime;
    private double _blinkStartTime;

    public TextInput()
    {
        ScalesOnHover = false;
    }

    public string Value
    {
        get => _editor.Value;
        set
        {
            // Reset moves the caret to the end and drops the selection, so assigning the same
            // value again must not reach it.
            if (value == _editor.Value)
                return;

            _editor.Reset(value);
            ShowValue();
        }
    }

    /// <summary>Displays the value as plain, left-aligned text.</summary>
    public Text? Text { get; set; }

    /// <summary>Placeholder for an empty field.</summary>
    public Text? Hint { get; set; }

    public int MaxCharacters
    {
        get => _editor.MaxCharacters;
        // A lower limit leaves the present value as it is until the next edit or assignment.
        set => _editor.MaxCharacters = value;
    }

    /// <summary>Filter for typed and pasted characters. Null accepts all.</summary>
    public Func<char, bool>? Accepts { get; set; }

    public Color SelectionColor { get; set; } = new(0.24f, 0.61f, 0.94f, 0.4f);

    public bool IsFocused { get; private set; }

    public override void OnSelect()
    {
        IsFocused = IsUsable;
        _blinkStartTime = Clock.UnscaledTime;
        // A key that is already down when the field gets selected doesn't count as a new press.
        _keysBefore.UnionWith(Loop.Module<InputDevices>().Now.KeysDown);
    }

    public override void OnDeselect()
    {
        IsFocused = false;
        Text?.Rect.AnchoredPosition = new Vector2(0, Text.Rect.AnchoredPosition.Y);
    }

    public override void OnPress(PointerEvent pointer)
    {
        base.OnPress(pointer);
        // Sets the anchor too, from which a following drag extends the selection.
        _editor.MoveTo(IndexAt(pointer), keepsAnchor: false);
    }

    public void OnDragBegin(PointerEvent pointer)
    {
    }

    public void OnDrag(PointerEvent pointer) => _editor.MoveTo(IndexAt(pointer), keepsAnchor: true);

    public void OnDragEnd(PointerEvent pointer)
    {
    }

    protected override void OnCreated()
    {
        if (Text is null)
            return;

        // Each character of a tag needs a letter of its own, or the caret would have no position
        // between them.
        Text.IsLiteral = true;
        Text.Alignment = Side.Left;
        Text.With(_selection.Sized(0, 0).At(Side.Left), _caret.Sized(3, 0).At(Side.Left));
        ShowValue();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Focus lost here only returns through OnSelect, even if the field becomes usable again.
        if (IsFocused && !IsUsable)
            IsFocused = false;
        if (IsFocused)
            ReadKeys(Loop.Module<InputDevices>().Now);
        ShowCaret();
    }

    private void ReadKeys(InputFrame input)
    {
        var valueBefore = _editor.Value;
        var isExtending = input.KeysDown.Contains(Key.Shift);
        var isCommand = input.KeysDown.Contains(Key.Control);
        if (!isCommand)
            InsertAccepted(input.TypedCharacters);

        foreach (var key in input.KeysDown)
        {
            var isNew = !_keysBefore.Contains(key);
            // A key pressed at 10.0 s acts at once, then from 10.4 s on about every 0.04 s, at
            // most once per update. Keys outside RepeatedKeys act once per press.
            if (!isNew && (!RepeatedKeys.Contains(key) || Clock.UnscaledTime < _nextRepeatTime))
                continue;

            _nextRepeatTime = Clock.UnscaledTime + (isNew ? FirstRepeatSeconds : NextRepeatSeconds);
            _blinkStartTime = Clock.UnscaledTime;
            Press(key, isExtending, isCommand);
        }

        _keysBefore.Clear();
        _keysBefore.UnionWith(input.KeysDown);
        if (_editor.Value != valueBefore)
            ShowValue();
    }

    private void Press(Key key, bool isExtending, bool isCommand)
    {
        var clipboard = Loop.Module<Clipboard>();
        switch (key)
        {
            case Key.Left:
                _editor.Move(-1, isExtending, isCommand);
                break;
            case Key.Right:
                _editor.Move(1, isExtending, isCommand);
                break;
            case Key.Home:
                _editor.MoveTo(0, isExtending);
                break;
            case Key.End:
                // MoveTo clamps this to the length of the value.
                _editor.MoveTo(int.MaxValue, isExtending);
                break;
            case Key.Backspace:
                _editor.Erase(-1);
                break;
            case Key.Delete:
                _editor.Erase(1);
                break;
            case Key.A when isCommand:
                _editor.SelectAll();
                break;
            // Without a selection nothing is copied, so the clipboard keeps its content.
            case Key.C or Key.X when isCommand && _editor.Selection != "":
                clipboard.Text = _editor.Selection;
                if (key == Key.X)
                    _editor.Insert("");
                break;
            case Key.V when isCommand:
                InsertAccepted(clipboard.Text);
                break;
            case Key.Escape:
                Loop.Module<Pointers>().Select(target: null);
                break;
        }
    }

    private void InsertAccepted(IEnumerable<char> typed)
    {
        // Dropping control characters keeps the value on one line: a pasted "a\nb" becomes "ab".
        // Without a filter the comparison is null != false, which is true.
        var accepted = typed.Where(letter => !char.IsControl(letter) && Accepts?.Invoke(letter) != false);
        var text = string.Concat(accepted);
        // Inserting an empty text would delete the selection, and this runs on updates without
        // typing too.
        if (text != "")
            _editor.Insert(text);
    }

    private int IndexAt(PointerEvent pointer)
    {
        if (Text is null)
            return 0;

        var x = pointer.PointIn(Text.Rect).X;
        var index = 0;
        // Passes each letter whose middle is left of the pointer, which gives the nearest gap.
        // With letters 20 wide and x = 25, the middle at 10 is passed and the one at 30 is not, so
        // the index is 1.
        while (index < _editor.Value.Length && (Text.CaretAt(index) + Text.CaretAt(index + 1)) / 2 < x)
            index++;
        return index;
    }

    private void ShowValue()
    {
        Text?.Value = _editor.Value;
        Hint?.Object.Active = _editor.Value == "";
    }

    private void ShowCaret()
    {
        if (Text is null)
            return;

        // The cycle lasts one second: 2.3 s after the last key the caret is visible, at 2.7 s it
        // is hidden.
        _caret.Object.Active = IsFocused && (Clock.UnscaledTime - _blinkStartTime) % 1 < CaretVisibleSeconds;
        _selection.Object.Active = IsFocused && _editor.First != _editor.Last;
        if (!IsFocused)
            return;

        var height = Text.Size * 1.2f;
        var left = Text.Rect.Rect.Min.X;
        var caretX = Text.CaretAt(_editor.Caret) - left;
        _caret.Color = Text.Color;
        _caret.Rect.Place(Side.Left, Side.Left, Side.Left, new Vector2(caretX, 0), new Vector2(3, height));

        var start = Text.CaretAt(_editor.First) - left;
        var end = Text.CaretAt(_editor.Last) - left;
        _selection.Color = SelectionColor;
        _selection.Rect.Place(Side.Left, Side.Left, Side.Left, new Vector2(start, 0), new Vector2(end - start, height));

        KeepInView(caretX);
    }

    /// <summary>Scrolls a long line so that the caret stays visible.</summary>
    private void KeepInView(float caretX)
    {
        var space = Text!.Rect.ParentRect!.Width - 4;
        var shift = Text.Rect.AnchoredPosition.X;
        // Moves the text only as far as needed to keep caretX + shift between 0 and space. With a
        // space of 200 and the caret at 260, a shift of 0 becomes -60; back at 30, it becomes -30.
        // The inner Max keeps the upper bound from falling below the lower one, for which Clamp
        // would throw.
        shift = Math.Clamp(shift, -caretX, MathF.Max(-caretX, space - caretX));
        // A positive shift would leave a gap before the first letter.
        Text.Rect.AnchoredPosition = new Vector2(MathF.Min(0, shift), Text.Rect.AnchoredPosition.Y);
    }
}
