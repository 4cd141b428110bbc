using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The monitor that shows the window.</summary>
internal sealed class WindowMonitor(FullScreen fullScreen)
{
    private Vector2 _size;
    private int _monitorCount;

    /// <summary>Frames per second. Stays at 60 if the driver doesn't know the rate.</summary>
    public int RefreshRate { get; private set; } = 60;

    /// <summary>
    /// Adapts to the monitor. It may have been unplugged, or its resolution may have changed, and the library doesn't resize
    /// full-screen windows then.
    /// </summary>
    public void Update()
    {
        var monitor = Raylib.GetCurrentMonitor();
        var size = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var count = Raylib.GetMonitorCount();
        var hasChanged = size != _size || count < _monitorCount;
        _size = size;
        _monitorCount = count;

        // A monitor that is switched off has no size. On Linux, a window without a size would end the program. The library leaves
        // full screen then, so the window has to cover the monitor as soon as it is on again.
        if (size.X == 0)
            return;

        var refreshRate = Raylib.GetMonitorRefreshRate(monitor);
        if (refreshRate > 0)
            RefreshRate = refreshRate;
        if (fullScreen.IsOn && hasChanged)
            fullScreen.Cover(monitor);
    }
}
