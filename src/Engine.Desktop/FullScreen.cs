using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Switches the window to full screen and back. Other windows can still appear in front of it.</summary>
internal sealed class FullScreen
{
    private const int MaxMoveAttempts = 20;

    private bool _wasMaximized;
    private Vector2 _windowCorner;
    private Vector2 _windowSize;

    public bool IsOn { get; private set; }

    public void Toggle()
    {
        IsOn = !IsOn;
        if (OperatingSystem.IsLinux())
            ToggleForWindowManager();
        else
            ToggleBorderless();
    }

    /// <summary>
    /// Covers a monitor. Must be called when its resolution has changed or another one was unplugged, as the library doesn't
    /// resize the window then.
    /// </summary>
    public void Cover(int monitor)
    {
        // The window may have come from the monitor that was unplugged.
        _windowCorner = Raylib.GetMonitorPosition(monitor);
        if (OperatingSystem.IsLinux())
            Raylib.SetWindowMonitor(monitor);
        Raylib.SetWindowPosition((int)_windowCorner.X, (int)_windowCorner.Y);
        Raylib.SetWindowSize(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
    }

    /// <summary>Uses the full screen of the window manager, which also covers panels.</summary>
    private void ToggleForWindowManager()
    {
        if (IsOn)
            EnlargeWindow();

        Raylib.ToggleFullscreen();
        if (IsOn)
            return;

        Raylib.SetWindowSize((int)_windowSize.X, (int)_windowSize.Y);
        Raylib.SetWindowPosition((int)_windowCorner.X, (int)_windowCorner.Y);
    }

    /// <summary>
    /// Makes the window as large as its monitor. Otherwise, the monitor's resolution would change to the size of the window.
    /// </summary>
    private void EnlargeWindow()
    {
        _windowCorner = Raylib.GetWindowPosition();
        _windowSize = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var monitor = Raylib.GetCurrentMonitor();
        var size = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        Raylib.SetWindowSize((int)size.X, (int)size.Y);

        // Full screen covers the monitor that shows most of the window. For a larger window, that may be another one. The
        // window manager takes a few milliseconds to move it back.
        var corner = Vector2.Min(_windowCorner, Raylib.GetMonitorPosition(monitor) + size / 4);
        for (var i = 0; i < MaxMoveAttempts && Raylib.GetCurrentMonitor() != monitor; i++)
        {
            Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
            Raylib.WaitTime(0.01);
        }
    }

    /// <summary>
    /// Makes the window as large as the monitor, without a frame. On Linux, panels would stay visible, and some window managers
    /// wouldn't make it smaller again.
    /// </summary>
    private void ToggleBorderless()
    {
        if (IsOn)
        {
            // The library only remembers the size.
            _wasMaximized = Raylib.IsWindowMaximized();
            Raylib.RestoreWindow();
        }

        Raylib.ToggleBorderlessWindowed();

        // The library has put the window in front of all others.
        Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
        if (!IsOn && _wasMaximized)
            Raylib.MaximizeWindow();
    }
}
