namespace Engine.Input;

/// <summary>Keys that the game or its tools listen to.</summary>
public enum Key
{
    None, Up, Down, Left, Right, W, A, S, D, C, V, X, Space, Enter, Escape, Tab, Backspace, Delete, Home, End,
    Shift, Control,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}

/// <param name="Id">0 for the mouse; fingers count from 1.</param>
/// <param name="Position">Screen pixels from the bottom left.</param>
public readonly record struct RawPointer(int Id, Vector2 Position, bool IsDown);

/// <summary>
/// All input of one frame as the devices report it. The window fills it from its events; tests and scripted players
/// fill the same record.
/// </summary>
public sealed class InputFrame
{
    public List<RawPointer> Pointers { get; } = [];

    public HashSet<Key> KeysDown { get; } = [];

    /// <summary>Characters typed since the last frame.</summary>
    public List<char> Typed { get; } = [];

    /// <summary>Notches of the wheel, positive away from the hand.</summary>
    public float Wheel { get; set; }

    /// <summary>The left stick of the pad, each axis from -1 to 1, y up; zero without a pad.</summary>
    public Vector2 PadStick { get; set; }

    /// <summary>The pad's confirming button.</summary>
    public bool PadConfirm { get; set; }

    public bool PadCancel { get; set; }

    /// <summary>Another window has the input. Whatever is missing here was not let go by the player.</summary>
    public bool IsAway { get; set; }

    /// <summary>The arrow keys or WASD as a direction, y up.</summary>
    public Vector2 Arrows => new(Held(Key.Right, Key.D) - Held(Key.Left, Key.A),
        Held(Key.Up, Key.W) - Held(Key.Down, Key.S));

    /// <summary>The player does something, with whatever device.</summary>
    public bool IsTouched
    {
        get
        {
            foreach (var pointer in Pointers)
            {
                if (pointer.IsDown)
                    return true;
            }

            return KeysDown.Count > 0 || PadStick != Vector2.Zero || PadConfirm || PadCancel;
        }
    }

    public void Clear()
    {
        Pointers.Clear();
        KeysDown.Clear();
        Typed.Clear();
        Wheel = 0;
        PadStick = Vector2.Zero;
        PadConfirm = PadCancel = IsAway = false;
    }

    private int Held(Key key, Key other) => KeysDown.Contains(key) || KeysDown.Contains(other) ? 1 : 0;
}

/// <summary>Where input comes from: the window, or a script.</summary>
public interface IInputSource
{
    void Read(InputFrame into);
}
