using System.Collections.Concurrent;
using System.Numerics;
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
    private const int WindowsFirstButton = 1, WindowsSecondButton = 2, WindowsSwapsButtons = 23;

    private readonly ConcurrentQueue<(Vector2 Place, bool IsDown)> _changes = new();
    private readonly nint _display;
    private readonly ManualResetEvent _end = new(initialState: false);

    private MouseWatch(nint display)
    {
        _display = display;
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
            Look();
            if (IsDown != wasDown)
                _changes.Enqueue((Place, IsDown));
        }

        if (_display != 0)
            _ = CloseDisplay(_display);
    }

    private void Look()
    {
        if (_display == 0)
        {
            _ = GetCursorPos(out var point);
            var button = GetSystemMetrics(WindowsSwapsButtons) != 0 ? WindowsSecondButton : WindowsFirstButton;
            (Place, IsDown) = (new Vector2(point.X, point.Y), GetAsyncKeyState(button) < 0);
            return;
        }

        _ = QueryPointer(_display, RootWindow(_display), out _, out _, out var x, out var y, out _, out _, out var buttons);
        (Place, IsDown) = (new Vector2(x, y), (buttons & X11FirstButton) != 0);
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
}
