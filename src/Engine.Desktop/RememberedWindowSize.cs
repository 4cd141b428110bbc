using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// Gives the window the size that it had when the game was last closed. The first time, it covers most of the monitor, unless
/// the processor does the drawing, since every pixel then takes time.
/// </summary>
internal sealed class RememberedWindowSize : IDisposable
{
    private const string WidthKey = "WindowWidth";
    private const string HeightKey = "WindowHeight";
    private const string IsMaximizedKey = "WindowIsMaximized";

    /// <summary>Fraction of the monitor's width or height.</summary>
    private const float DefaultFraction = 0.8f;

    /// <summary>Height of Windows' task bar without a display scale. The title bar above the window needs less.</summary>
    private const float TaskBarHeight = 48;

    private readonly Preferences _preferences;
    private readonly Screen _screen;

    public RememberedWindowSize(GameLoop loop)
    {
        _preferences = loop.Module<Preferences>();
        _screen = loop.Module<Screen>();
        Restore();

        // Raised before the window changes to full screen, which has a size of its own.
        _screen.Changed += Store;
    }

    public void Dispose()
    {
        _screen.Changed -= Store;
        Store();
    }

    private void Restore()
    {
        var monitor = Raylib.GetCurrentMonitor();
        var monitorSize = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var size = new Vector2(_preferences.GetInt(WidthKey), _preferences.GetInt(HeightKey));

        // The game may now be on a smaller monitor. The window library crashes if a size isn't positive.
        if (size.X <= 0 || size.Y <= 0 || size.X > monitorSize.X || size.Y > monitorSize.Y)
            size = DefaultSize(monitorSize);

        var corner = Raylib.GetMonitorPosition(monitor) + Vector2.Max(monitorSize - size, Vector2.Zero) / 2;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        if (_preferences.GetInt(IsMaximizedKey) == 1)
            Raylib.MaximizeWindow();
    }

    private static Vector2 DefaultSize(Vector2 monitorSize)
    {
        var size = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        if (!GraphicsDriver.IsSoftware)
        {
            var scale = MathF.Floor(DefaultFraction * MathF.Min(monitorSize.X / 16, monitorSize.Y / 9));
            size = Vector2.Max(size, new Vector2(16, 9) * scale);
        }

        // With a large display scale, the window would fill the monitor, and Windows' task bar would hide the lowest buttons.
        if (OperatingSystem.IsWindows())
        {
            var freeHeight = monitorSize.Y - 2 * TaskBarHeight * Raylib.GetWindowScaleDPI().Y;
            size *= Math.Clamp(freeHeight / size.Y, 0.5f, 1);
        }

        return size;
    }

    private void Store()
    {
        // On Windows, a minimised window has no size.
        if (Raylib.IsWindowFullscreen() || Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode) || Raylib.IsWindowMinimized())
            return;

        var isMaximized = Raylib.IsWindowMaximized();
        _preferences.Set(IsMaximizedKey, isMaximized ? 1 : 0, changesOften: true);
        if (isMaximized)
            return;

        _preferences.Set(WidthKey, Raylib.GetScreenWidth(), changesOften: true);
        _preferences.Set(HeightKey, Raylib.GetScreenHeight(), changesOften: true);
    }
}
