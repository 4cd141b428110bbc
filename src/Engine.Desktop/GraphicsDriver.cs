using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// The name of the graphics driver, which the window library only prints while it opens the window. Its warnings are logged.
/// </summary>
internal static unsafe class GraphicsDriver
{
    private const string NameLabel = "Renderer:";

    /// <summary>
    /// Start of the messages after which there is no window. The numbers are error codes of the window library.
    /// </summary>
    private static readonly string[] FatalMessages =
    [
        "GLFW: Failed to initialize", "PLATFORM: Failed to initialize", "GLFW: Error: 65542", "GLFW: Error: 65543",
        "GLFW: Error: 65545",
    ];

    private static readonly string[] SoftwareNames = ["llvmpipe", "softpipe", "swrast", "SwiftShader", "GDI Generic"];

    private static bool s_isWatched;

    public static string Name { get; private set; } = "";

    /// <summary>
    /// Whether to draw as with a graphics card even if there is none. This is slower, but shows on any computer what most players
    /// see.
    /// </summary>
    public static bool ActsAsCard { get; set; }

    /// <summary>
    /// Whether the processor does the drawing. Every pixel then takes time, and multisampling would halve the frame rate.
    /// </summary>
    public static bool IsSoftware =>
        !ActsAsCard && Array.Exists(SoftwareNames, name => Name.Contains(name, StringComparison.Ordinal));

    public static RenderSettings Settings => IsSoftware ? RenderSettings.OfProcessors : RenderSettings.OfCards;

    /// <summary>
    /// A guess before the window is open. If it is wrong, the window has to be opened a second time with other settings.
    /// </summary>
    public static bool IsProbablySoftware =>
        !ActsAsCard && OperatingSystem.IsLinux() && (!Directory.Exists("/dev/dri") || VirtualDisplay.IsRunning);

    /// <summary>Starts reading the messages of the window library. Must be called before the window is opened.</summary>
    /// <param name="isWatched">Whether a player is there to read why no window opens.</param>
    public static void Listen(bool isWatched)
    {
        s_isWatched = isWatched;
        Raylib.SetTraceLogLevel(TraceLogLevel.Info);
        Raylib.SetTraceLogCallback(&OnMessage);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnMessage(int level, sbyte* format, sbyte* arguments)
    {
        var text = Raylib_cs.Logging.GetLogMessage((nint)format, (nint)arguments).Trim();
        var label = text.IndexOf(NameLabel, StringComparison.Ordinal);
        if (label >= 0)
            Name = text[(label + NameLabel.Length)..].Trim();
        else if (Array.Exists(FatalMessages, text.StartsWith))
            ExitWithoutWindow();
        else if (level >= (int)TraceLogLevel.Warning)
            Log.Warning(text);
    }

    /// <summary>Ends the program at once, since the window library would continue without a window and crash.</summary>
    private static void ExitWithoutWindow()
    {
        FatalErrorMessage.Show("The window can't be opened: this computer's graphics driver has no OpenGL 3.3.",
            s_isWatched);
        Environment.Exit(DesktopProgram.Failure);
    }
}
