using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Reads the keyboard, mouse, touch screen and gamepad.</summary>
/// <param name="mouse">
/// Reports short clicks. Without it, those between two calls of <see cref="Poll"/> are missed.
/// </param>
internal sealed class WindowInput(MouseWatch? mouse) : IInputSource
{
    private const float PadDeadZone = 0.2f;

    /// <summary>How many devices the window library reads at most.</summary>
    private const int MaxPads = 4;

    private static readonly (KeyboardKey Window, Key Key)[] Keys =
    [
        (KeyboardKey.Up, Key.Up), (KeyboardKey.Down, Key.Down), (KeyboardKey.Left, Key.Left),
        (KeyboardKey.Right, Key.Right), (KeyboardKey.W, Key.W), (KeyboardKey.A, Key.A), (KeyboardKey.S, Key.S),
        (KeyboardKey.D, Key.D), (KeyboardKey.C, Key.C), (KeyboardKey.V, Key.V), (KeyboardKey.X, Key.X),
        (KeyboardKey.Space, Key.Space), (KeyboardKey.Enter, Key.Enter),
        (KeyboardKey.KpEnter, Key.Enter), (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Tab, Key.Tab),
        (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete), (KeyboardKey.Home, Key.Home),
        (KeyboardKey.End, Key.End), (KeyboardKey.LeftShift, Key.Shift), (KeyboardKey.RightShift, Key.Shift),
        (KeyboardKey.LeftControl, Key.Control), (KeyboardKey.RightControl, Key.Control), (KeyboardKey.F1, Key.F1),
        (KeyboardKey.F2, Key.F2), (KeyboardKey.F3, Key.F3), (KeyboardKey.F4, Key.F4), (KeyboardKey.F5, Key.F5),
        (KeyboardKey.F6, Key.F6), (KeyboardKey.F7, Key.F7), (KeyboardKey.F8, Key.F8), (KeyboardKey.F9, Key.F9),
        (KeyboardKey.F10, Key.F10), (KeyboardKey.F11, Key.F11), (KeyboardKey.F12, Key.F12),
    ];

    private readonly Queue<RawPointer> _clicks = new();
    private readonly HashSet<Key> _pressedKeys = [];
    private readonly List<char> _typedCharacters = [];
    private float _wheel;
    private bool _isMouseDown;

    /// <summary>Whether the player has asked to close the window.</summary>
    public bool IsClosing { get; private set; }

    /// <summary>
    /// Polls the window for input. The window library forgets clicks that begin and end between two calls, so this is
    /// called several times in each frame.
    /// </summary>
    public void Poll()
    {
        Raylib.PollInputEvents();
        StoreInput();
    }

    /// <summary>Polls the window and discards all input, for example while the window is minimised.</summary>
    public void DiscardInput()
    {
        Poll();
        Clear();
    }

    /// <summary>
    /// Stores the input that the window library has just polled. Must be called whenever something else than
    /// <see cref="Poll"/> has polled it.
    /// </summary>
    public void StoreInput()
    {
        IsClosing |= Raylib.WindowShouldClose();
        for (var pressedKey = Raylib.GetKeyPressed(); pressedKey != 0; pressedKey = Raylib.GetKeyPressed())
        {
            foreach (var (window, key) in Keys)
            {
                if ((int)window == pressedKey)
                    _pressedKeys.Add(key);
            }
        }

        for (var character = Raylib.GetCharPressed(); character != 0; character = Raylib.GetCharPressed())
        {
            if (character <= char.MaxValue && !char.IsSurrogate((char)character))
                _typedCharacters.Add((char)character);
        }

        _wheel += Raylib.GetMouseWheelMove();
        if (mouse is null)
            StoreClick(Raylib.GetMousePosition(), Raylib.IsMouseButtonDown(MouseButton.Left));
        else
            StoreClicks(mouse);
    }

    public void Read(InputFrame into)
    {
        // While another window has the focus, this one isn't notified of released keys.
        into.HasLostFocus = !Raylib.IsWindowFocused();
        if (into.HasLostFocus)
        {
            Clear();
            return;
        }

        foreach (var (window, key) in Keys)
        {
            if (Raylib.IsKeyDown(window))
                into.KeysDown.Add(key);
        }

        into.KeysDown.UnionWith(_pressedKeys);
        into.TypedCharacters.AddRange(_typedCharacters);
        into.Wheel = _wheel;
        ReadPointers(into);

        // Pedals, wheels and the like count as well, so the gamepad isn't always the first device.
        for (var pad = 0; pad < MaxPads && !into.IsPadTouched; pad++)
            ReadPad(into, pad);

        _pressedKeys.Clear();
        _typedCharacters.Clear();
        _wheel = 0;
    }

    /// <summary>
    /// Presses outside the window or on another one in front of it are ignored, even if the pointer is then moved into it.
    /// </summary>
    private void StoreClicks(MouseWatch mouse)
    {
        while (mouse.TryTake(out var change))
        {
            // Only the distance to the pointer's current position is the same on the desktop and in the window.
            var point = Raylib.GetMousePosition() + change.Position - mouse.Position;
            StoreClick(point, change.IsDown && Raylib.IsCursorOnScreen());
        }
    }

    private void StoreClick(Vector2 point, bool isDown)
    {
        if (isDown == _isMouseDown)
            return;

        _isMouseDown = isDown;
        _clicks.Enqueue(new RawPointer(0, ToPixels(point), isDown));
    }

    private void Clear()
    {
        _clicks.Clear();
        _pressedKeys.Clear();
        _typedCharacters.Clear();
        _wheel = 0;
    }

    /// <summary>
    /// Press and release are reported in separate frames, each with its position, so that the game sees every click.
    /// </summary>
    private void ReadPointers(InputFrame into)
    {
        if (!_clicks.TryDequeue(out var mousePointer))
            mousePointer = new RawPointer(0, ToPixels(Raylib.GetMousePosition()), _isMouseDown);
        into.Pointers.Add(mousePointer);

        for (var i = 0; i < Raylib.GetTouchPointCount(); i++)
        {
            var point = ToPixels(Raylib.GetTouchPosition(i));
            into.Pointers.Add(new RawPointer(Raylib.GetTouchPointId(i) + 1, point, IsDown: true));
        }
    }

    private static void ReadPad(InputFrame into, int pad)
    {
        if (!Raylib.IsGamepadAvailable(pad))
            return;

        var stick = new Vector2(Raylib.GetGamepadAxisMovement(pad, GamepadAxis.LeftX),
            -Raylib.GetGamepadAxisMovement(pad, GamepadAxis.LeftY));
        var directionPad = new Vector2(
            AxisValue(GamepadButton.LeftFaceRight, GamepadButton.LeftFaceLeft),
            AxisValue(GamepadButton.LeftFaceUp, GamepadButton.LeftFaceDown));
        into.PadStick = stick.Length() > PadDeadZone ? stick : directionPad;
        into.PadConfirm = Raylib.IsGamepadButtonDown(pad, GamepadButton.RightFaceDown);
        into.PadCancel = Raylib.IsGamepadButtonDown(pad, GamepadButton.RightFaceRight);

        // The shoulder buttons select controls like Tab, since the stick only does so in windows.
        var isBack = Raylib.IsGamepadButtonDown(pad, GamepadButton.LeftTrigger1);
        if (isBack)
            into.KeysDown.Add(Key.Shift);
        if (isBack || Raylib.IsGamepadButtonDown(pad, GamepadButton.RightTrigger1))
            into.KeysDown.Add(Key.Tab);

        if (into.IsPadTouched && OperatingSystem.IsWindows())
            IdleSleep.Postpone();

        int AxisValue(GamepadButton positive, GamepadButton negative) =>
            (Raylib.IsGamepadButtonDown(pad, positive) ? 1 : 0) - (Raylib.IsGamepadButtonDown(pad, negative) ? 1 : 0);
    }

    /// <summary>Converts window coordinates from the upper left to pixels from the bottom left.</summary>
    private static Vector2 ToPixels(Vector2 point)
    {
        var pixels = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var points = Vector2.Max(new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()), Vector2.One);
        return new Vector2(point.X, points.Y - point.Y) * pixels / points;
    }
}
