using System.Reflection;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Opens the window with the settings that suit the graphics driver.</summary>
internal static class WindowSetup
{
    public static void Open(string title, Vector2 size, bool isHidden)
    {
        SoftwareDrawing.AwaitPreload();
        VirtualDisplay.StartIfNeeded(size);
        GraphicsDriver.Listen(isWatched: !isHidden);

        // AlwaysRunWindow: otherwise, the library would block while the window is minimised, and the game couldn't react when the
        // system asks it to end.
        var flags = ConfigFlags.ResizableWindow | ConfigFlags.HighDpiWindow | ConfigFlags.AlwaysRunWindow
            | (isHidden ? ConfigFlags.HiddenWindow : 0);
        var isMultisampled = !GraphicsDriver.IsProbablySoftware;
        if (!isMultisampled)
            SoftwareDrawing.UseDriverThread();

        OpenWith(isMultisampled ? flags | ConfigFlags.Msaa4xHint : flags);
        if (isMultisampled && GraphicsDriver.IsSoftware)
        {
            SoftwareDrawing.UseDriverThread();
            Raylib.CloseWindow();
            Raylib.ClearWindowState(ConfigFlags.Msaa4xHint);
            OpenWith(flags);
        }

        if (!OperatingSystem.IsMacOS())
        {
            // With a display scale, the library measures a new window and the mouse in points. Once the size has changed, it
            // measures the window in pixels, but the mouse still in points. This makes it use pixels for both from the start.
            Raylib.SetWindowSize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
            Raylib.SetMouseScale(1, 1);
        }

        SoftwareDrawing.KeepMemory();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(320, 180);
        if (!isHidden)
            ShowIcon();

        void OpenWith(ConfigFlags windowFlags)
        {
            Raylib.SetConfigFlags(windowFlags);
            Raylib.InitWindow((int)size.X, (int)size.Y, title);
        }
    }

    /// <summary>Sets the icon for the title bar and the task bar, if the program has one.</summary>
    private static void ShowIcon()
    {
        using var icon = Assembly.GetEntryAssembly()?.GetManifestResourceStream("Icon.png");
        if (icon is null)
            return;

        var bytes = new byte[icon.Length];
        icon.ReadExactly(bytes);
        var image = Raylib.LoadImageFromMemory(".png", bytes);
        Raylib.SetWindowIcon(image);
        Raylib.UnloadImage(image);
    }
}
