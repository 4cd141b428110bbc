using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Polls the mouse on its own thread, independently of the frame rate. The window library only reports the current state of
/// the buttons, and so misses clicks that are shorter than a frame.
/// </summary>
internal sealed partial class MouseWatch : IDisposable
{
    private const int PollMilliseconds = 8;

    // Constants of X11.
    private const int X11FirstButton = 1 << 8;
    private const int X11AllPointers = 1;
    private const int X11ButtonPressed = 15;
    private const int X11ExtensionEvent = 35;

    // Constants of Windows.
    private const int WindowsFirstButton = 1;
    private const int WindowsSecondButton = 2;
    private const int WindowsSwapsButtons = 23;

    private readonly ConcurrentQueue<(Vector2 Position, bool IsDown)> _changes = new();

    /// <summary>Connection to the X11 display; 0 on Windows.</summary>
    private readonly nint _display;

    private readonly ManualResetEvent _end = new(initialState: false);

    private MouseWatch(nint display)
    {
        _display = display;
        if (display != 0)
            SubscribeToPresses();

        Poll();
        new Thread(Watch) { IsBackground = true, Name = "Mouse", Priority = ThreadPriority.AboveNormal }.Start();
    }

    /// <summary>Position of the pointer on the desktop, from the upper left.</summary>
    public Vector2 Position { get; private set; }

    public bool IsDown { get; private set; }

    /// <returns>Null if the system isn't supported.</returns>
    public static MouseWatch? Start()
    {
        if (OperatingSystem.IsWindows())
            return new MouseWatch(0);

        if (!OperatingSystem.IsLinux())
            return null;

        var display = OpenDisplay(0);
        return display != 0 ? new MouseWatch(display) : null;
    }

    /// <summary>Takes the next press or release of the main button, in the order in which they happened.</summary>
    public bool TryTake(out (Vector2 Position, bool IsDown) change) => _changes.TryDequeue(out change);

    public void Dispose() => _end.Set();

    private void Watch()
    {
        while (!_end.WaitOne(PollMilliseconds))
        {
            var wasDown = IsDown;
            var wasPressed = Poll();
            if (IsDown != wasDown)
            {
                _changes.Enqueue((Position, IsDown));
            }
            else if (wasPressed && !IsDown)
            {
                // Tapping a touchpad presses and releases the button at once.
                _changes.Enqueue((Position, true));
                _changes.Enqueue((Position, false));
            }
        }

        if (_display != 0)
            _ = CloseDisplay(_display);
    }

    /// <returns>Whether the button was pressed since the last call, even if it has been released again.</returns>
    private bool Poll()
    {
        if (_display == 0)
        {
            _ = GetCursorPos(out var point);
            var button = GetSystemMetrics(WindowsSwapsButtons) != 0 ? WindowsSecondButton : WindowsFirstButton;

            // The highest bit, which is the sign, is set while the button is down; the lowest one if it was pressed since the
            // last call.
            var state = GetAsyncKeyState(button);
            Position = new Vector2(point.X, point.Y);
            IsDown = state < 0;
            return (state & 1) != 0;
        }

        // This must come before the state of the button is read, or a press in between would count twice.
        var wasPressed = ReadPresses();
        _ = QueryPointer(_display, RootWindow(_display), out _, out _, out var x, out var y, out _, out _, out var buttons);
        Position = new Vector2(x, y);
        IsDown = (buttons & X11FirstButton) != 0;
        return wasPressed;
    }

    private unsafe void SubscribeToPresses()
    {
        var major = 2;
        var minor = 2;
        var events = 1 << X11ButtonPressed;
        var mask = new EventMask { Device = X11AllPointers, Length = sizeof(int), Events = &events };
        try
        {
            if (QueryInputVersion(_display, ref major, ref minor) == 0)
                _ = SelectEvents(_display, RootWindow(_display), ref mask, 1);
        }
        catch (DllNotFoundException)
        {
            // Without this library, presses that are shorter than the polling interval are missed.
        }
    }

    private bool ReadPresses()
    {
        var wasPressed = false;
        while (Pending(_display) > 0)
        {
            _ = NextEvent(_display, out var eventData);
            if (eventData.Type != X11ExtensionEvent || GetEventData(_display, ref eventData) == 0)
                continue;

            wasPressed |= Marshal.PtrToStructure<RawEvent>(eventData.Data).Button == 1;
            FreeEventData(_display, ref eventData);
        }

        return wasPressed;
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
    private static partial int NextEvent(nint display, out ExtensionEvent eventData);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetEventData")]
    private static partial int GetEventData(nint display, ref ExtensionEvent eventData);

    [LibraryImport("libX11.so.6", EntryPoint = "XFreeEventData")]
    private static partial void FreeEventData(nint display, ref ExtensionEvent eventData);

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

    /// <summary>As large as XEvent, the union of all events.</summary>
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
