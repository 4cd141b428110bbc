using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Switches the window to full screen and back. On no desktop may it hide the window that the player switches to.</summary>
internal sealed class FullScreen
{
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

    /// <summary>The window manager covers its panels, and shows the window as before afterwards.</summary>
    private void ToggleForWindowManager()
    {
        if (IsOn)
        {
            _windowCorner = Raylib.GetWindowPosition();
            _windowSize = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
            // Otherwise, the monitor's resolution would change to the size of the window.
            var monitor = Raylib.GetCurrentMonitor();
            Raylib.SetWindowSize(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        }

        Raylib.ToggleFullscreen();
        if (IsOn)
            return;
        Raylib.SetWindowSize((int)_windowSize.X, (int)_windowSize.Y);
        Raylib.SetWindowPosition((int)_windowCorner.X, (int)_windowCorner.Y);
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
