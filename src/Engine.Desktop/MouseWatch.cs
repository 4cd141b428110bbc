using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Looks at the mouse a hundred times a second, however long a frame takes: the window library only tells how things are when
/// it is asked, and forgets a click that was shorter than the frame.
/// </summary>
internal sealed partial class MouseWatch : IDisposable
{
    private const int Pause = 8;
    private const int X11FirstButton = 1 << 8;
    private const int X11AllPointers = 1, X11ButtonPressed = 15, X11ExtensionEvent = 35;
    private const int WindowsFirstButton = 1, WindowsSecondButton = 2, WindowsSwapsButtons = 23;

    private readonly ConcurrentQueue<(Vector2 Place, bool IsDown)> _changes = new();
    private readonly nint _display;
    private readonly ManualResetEvent _end = new(initialState: false);

    private MouseWatch(nint display)
    {
        _display = display;
        if (display != 0)
            AskForPresses();
        Look();
        new Thread(Watch) { IsBackground = true, Name = "Mouse", Priority = ThreadPriority.AboveNormal }.Start();
    }

    /// <summary>Desktop points from the upper left.</summary>
    public Vector2 Place { get; private set; }

    public bool IsDown { get; private set; }

    /// <returns>Null where the system doesn't tell.</returns>
    public static MouseWatch? Start()
    {
        if (OperatingSystem.IsWindows())
            return new MouseWatch(0);
        return OperatingSystem.IsLinux() && OpenDisplay(0) is not 0 and var display ? new MouseWatch(display) : null;
    }

    /// <summary>What the button has done since, in order.</summary>
    public bool TryTake(out (Vector2 Place, bool IsDown) change) => _changes.TryDequeue(out change);

    public void Dispose() => _end.Set();

    private void Watch()
    {
        while (!_end.WaitOne(Pause))
        {
            var wasDown = IsDown;
            var wasPressed = Look();
            if (IsDown == wasDown && (!wasPressed || IsDown))
                continue;
            // A finger that taps a pad presses and lets go at once.
            if (IsDown == wasDown)
                _changes.Enqueue((Place, true));
            _changes.Enqueue((Place, IsDown));
        }

        if (_display != 0)
            _ = CloseDisplay(_display);
    }

    /// <returns>Whether the button has been pressed since, though it may be up again.</returns>
    private bool Look()
    {
        if (_display == 0)
        {
            _ = GetCursorPos(out var point);
            var button = GetSystemMetrics(WindowsSwapsButtons) != 0 ? WindowsSecondButton : WindowsFirstButton;
            var state = GetAsyncKeyState(button);
            (Place, IsDown) = (new Vector2(point.X, point.Y), state < 0);
            return (state & 1) != 0;
        }

        // Before the look at the button, or a press in between would count twice.
        var wasPressed = HearPresses();
        _ = QueryPointer(_display, RootWindow(_display), out _, out _, out var x, out var y, out _, out _, out var buttons);
        (Place, IsDown) = (new Vector2(x, y), (buttons & X11FirstButton) != 0);
        return wasPressed;
    }

    private unsafe void AskForPresses()
    {
        var (major, minor) = (2, 2);
        var events = 1 << X11ButtonPressed;
        var wish = new EventMask { Device = X11AllPointers, Length = sizeof(int), Events = &events };
        try
        {
            if (QueryInputVersion(_display, ref major, ref minor) == 0)
                _ = SelectEvents(_display, RootWindow(_display), ref wish, 1);
        }
        catch (DllNotFoundException)
        {
            // Then only what lasts longer than a pause is noticed.
        }
    }

    private bool HearPresses()
    {
        var isHeard = false;
        while (Pending(_display) > 0)
        {
            _ = NextEvent(_display, out var told);
            if (told.Type != X11ExtensionEvent || GetEventData(_display, ref told) == 0)
                continue;
            isHeard |= Marshal.PtrToStructure<RawEvent>(told.Data).Button == 1;
            FreeEventData(_display, ref told);
        }

        return isHeard;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint OpenDisplay(nint name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nint RootWindow(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XQueryPointer")]
    private static partial int QueryPointer(nint display, nint window, out nint root, out nint child, out int rootX,
        out int rootY, out int x, out int y, out uint buttons);

    [LibraryImport("libX11.so.6", EntryPoint = "XPending")]
    private static partial int Pending(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XNextEvent")]
    private static partial int NextEvent(nint display, out ExtensionEvent told);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetEventData")]
    private static partial int GetEventData(nint display, ref ExtensionEvent told);

    [LibraryImport("libX11.so.6", EntryPoint = "XFreeEventData")]
    private static partial void FreeEventData(nint display, ref ExtensionEvent told);

    [LibraryImport("libXi.so.6", EntryPoint = "XIQueryVersion")]
    private static partial int QueryInputVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6", EntryPoint = "XISelectEvents")]
    private static partial int SelectEvents(nint display, nint window, ref EventMask masks, int count);

    [LibraryImport("user32.dll")]
    private static partial short GetAsyncKeyState(int key);

    [LibraryImport("user32.dll")]
    private static partial int GetCursorPos(out Point point);

    [LibraryImport("user32.dll")]
    private static partial int GetSystemMetrics(int index);

    [StructLayout(LayoutKind.Sequential)]
    private struct Point
    {
        public int X;
        public int Y;
    }

    [StructLayout(LayoutKind.Sequential)]
    private unsafe struct EventMask
    {
        public int Device;
        public int Length;
        public int* Events;
    }

    /// <summary>As large as the largest event.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    private struct ExtensionEvent
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public uint Cookie;
        public nint Data;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct RawEvent
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public nuint Time;
        public int Device;
        public int Source;
        public int Button;
    }
}
