using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Keyboard, mouse, fingers and pad of the window.</summary>
/// <param name="mouse">Without it clicks are noticed only as far as somebody asks in time.</param>
internal sealed class WindowInput(MouseWatch? mouse) : IInputSource
{
    private const float PadDeadZone = 0.2f;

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
    private readonly HashSet<Key> _tapped = [];
    private readonly List<char> _typed = [];
    private float _wheel;
    private bool _isMouseDown;

    /// <summary>The player wants to leave.</summary>
    public bool IsClosing { get; private set; }

    /// <summary>
    /// Asks the window what has happened. It forgets a click that began and ended since it was asked last, so in a frame that
    /// may take long it is asked again and again.
    /// </summary>
    public void Listen()
    {
        Raylib.PollInputEvents();
        Note();
    }

    /// <summary>Hears what the player does elsewhere, which isn't meant for the game, and never comes back to it.</summary>
    public void Ignore()
    {
        Listen();
        Forget();
    }

    /// <summary>Whoever else lets the window hear the player says so here.</summary>
    public void Note()
    {
        IsClosing |= Raylib.WindowShouldClose();
        for (var tapped = Raylib.GetKeyPressed(); tapped != 0; tapped = Raylib.GetKeyPressed())
        {
            foreach (var (window, key) in Keys)
            {
                if ((int)window == tapped)
                    _tapped.Add(key);
            }
        }

        for (var typed = Raylib.GetCharPressed(); typed != 0; typed = Raylib.GetCharPressed())
        {
            if (typed <= char.MaxValue && !char.IsSurrogate((char)typed))
                _typed.Add((char)typed);
        }

        _wheel += Raylib.GetMouseWheelMove();
        if (mouse is null)
            NoteClick(Raylib.GetMousePosition(), Raylib.IsMouseButtonDown(MouseButton.Left));
        else
            NoteClicks(mouse);
    }

    public void Read(InputFrame into)
    {
        // Another window has the keys now, and would never tell this one that they were let go.
        into.IsAway = !Raylib.IsWindowFocused();
        if (into.IsAway)
        {
            Forget();
            return;
        }

        foreach (var (window, key) in Keys)
        {
            if (Raylib.IsKeyDown(window))
                into.KeysDown.Add(key);
        }

        into.KeysDown.UnionWith(_tapped);
        into.Typed.AddRange(_typed);
        into.Wheel = _wheel;
        ReadPointers(into);
        ReadPad(into);
        _tapped.Clear();
        _typed.Clear();
        _wheel = 0;
    }

    /// <summary>Whoever comes in with the button pressed has pressed something else.</summary>
    private void NoteClicks(MouseWatch mouse)
    {
        while (mouse.TryTake(out var change))
        {
            var point = Raylib.GetMousePosition() + change.Place - mouse.Place;
            var isInside = point is { X: >= 0, Y: >= 0 } && point.X < Raylib.GetScreenWidth()
                && point.Y < Raylib.GetScreenHeight();
            NoteClick(point, change.IsDown && isInside);
        }
    }

    private void NoteClick(Vector2 point, bool isDown)
    {
        if (isDown == _isMouseDown)
            return;
        _isMouseDown = isDown;
        _clicks.Enqueue(new RawPointer(0, ToPixels(point), isDown));
    }

    private void Forget()
    {
        _clicks.Clear();
        _tapped.Clear();
        _typed.Clear();
        _wheel = 0;
    }

    /// <summary>Down and up come in frames of their own, each where it happened: the game sees the whole click.</summary>
    private void ReadPointers(InputFrame into)
    {
        into.Pointers.Add(_clicks.TryDequeue(out var click)
            ? click
            : new RawPointer(0, ToPixels(Raylib.GetMousePosition()), _isMouseDown));
        for (var i = 0; i < Raylib.GetTouchPointCount(); i++)
        {
            into.Pointers.Add(new RawPointer(Raylib.GetTouchPointId(i) + 1, ToPixels(Raylib.GetTouchPosition(i)),
                true));
        }
    }

    private static void ReadPad(InputFrame into)
    {
        if (!Raylib.IsGamepadAvailable(0))
            return;
        var stick = new Vector2(Raylib.GetGamepadAxisMovement(0, GamepadAxis.LeftX),
            -Raylib.GetGamepadAxisMovement(0, GamepadAxis.LeftY));
        if (stick.Length() > PadDeadZone)
            into.PadStick = stick;
        into.PadConfirm = Raylib.IsGamepadButtonDown(0, GamepadButton.RightFaceDown);
        into.PadCancel = Raylib.IsGamepadButtonDown(0, GamepadButton.RightFaceRight);
    }

    /// <summary>From desktop points, y down, to pixels from the bottom left.</summary>
    private static Vector2 ToPixels(Vector2 point)
    {
        var pixels = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var points = Vector2.Max(new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()), Vector2.One);
        return new Vector2(point.X, points.Y - point.Y) * pixels / points;
    }
}
