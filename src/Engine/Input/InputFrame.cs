namespace Engine.Input;

/// <summary>Keys that are used by the game or its tools.</summary>
public enum Key
{
    None, Up, Down, Left, Right, W, A, S, D, C, V, X, Space, Enter, Escape, Tab, Backspace, Delete, Home, End,
    Shift, Control,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}

/// <param name="Id">0 for the mouse, from 1 for fingers.</param>
/// <param name="Position">Screen pixels from the bottom left.</param>
public readonly record struct RawPointer(int Id, Vector2 Position, bool IsDown);

/// <summary>All input of a frame. It is filled by the window, or by tests and automatic players.</summary>
public sealed class InputFrame
{
    public List<RawPointer> Pointers { get; } = [];

    public HashSet<Key> KeysDown { get; } = [];

    /// <summary>Characters typed since the last frame.</summary>
    public List<char> TypedCharacters { get; } = [];

    /// <summary>Wheel movement in notches, positive away from the user.</summary>
    public float Wheel { get; set; }

    /// <summary>
    /// The left stick or the directional pad of the gamepad, each axis from -1 to 1, y up; zero without a gamepad.
    /// </summary>
    public Vector2 PadStick { get; set; }

    public bool PadConfirm { get; set; }

    public bool PadCancel { get; set; }

    /// <summary>
    /// Whether the window has lost the focus. Keys and pointers are missing then, although the player hasn't released
    /// them.
    /// </summary>
    public bool HasLostFocus { get; set; }

    /// <summary>The arrow keys or WASD as a direction, y up.</summary>
    public Vector2 Arrows => new(Held(Key.Right, Key.D) - Held(Key.Left, Key.A),
        Held(Key.Up, Key.W) - Held(Key.Down, Key.S));

    /// <summary>Whether any key, button, finger or stick is in use.</summary>
    public bool IsTouched
    {
        get
        {
            foreach (var pointer in Pointers)
            {
                if (pointer.IsDown)
                    return true;
            }

            return KeysDown.Count > 0 || IsPadTouched;
        }
    }

    public bool IsPadTouched => PadStick != Vector2.Zero || PadConfirm || PadCancel;

    public void Clear()
    {
        Pointers.Clear();
        KeysDown.Clear();
        TypedCharacters.Clear();
        Wheel = 0;
        PadStick = Vector2.Zero;
        PadConfirm = false;
        PadCancel = false;
        HasLostFocus = false;
    }

    private int Held(Key key, Key other) => KeysDown.Contains(key) || KeysDown.Contains(other) ? 1 : 0;
}

/// <summary>Where input comes from: the window, or a script.</summary>
public interface IInputSource
{
    void Read(InputFrame into);
}
