using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Who draws. The window library says it only while it opens the window; its warnings belong in the log.</summary>
internal static unsafe class GraphicsDriver
{
    private const string NameLabel = "Renderer:";

    /// <summary>No interface, no such version, no fitting pixels.</summary>
    private static readonly string[] NoWindow =
        ["GLFW: Failed to initialize", "GLFW: Error: 65542", "GLFW: Error: 65543", "GLFW: Error: 65545"];

    private static readonly string[] SoftwareNames = ["llvmpipe", "softpipe", "swrast", "SwiftShader", "GDI Generic"];

    private static bool s_isWatched;

    public static string Name { get; private set; } = "";

    /// <summary>
    /// Whether to draw as on a graphics card even where there is none. It is slower then, but a machine without a card can check
    /// the pictures that most players see.
    /// </summary>
    public static bool ActsAsCard { get; set; }

    /// <summary>The processor does the drawing: pixels are dear, and multisampling costs half the frames.</summary>
    public static bool IsSoftware =>
        !ActsAsCard && Array.Exists(SoftwareNames, name => Name.Contains(name, StringComparison.Ordinal));

    public static RenderSettings Habits => IsSoftware ? RenderSettings.OfProcessors : RenderSettings.OfCards;

    /// <summary>A guess before the window is open; it spares most machines the second try.</summary>
    public static bool IsProbablySoftware =>
        !ActsAsCard && OperatingSystem.IsLinux() && (!Directory.Exists("/dev/dri") || VirtualDisplay.IsRunning);

    /// <param name="isWatched">Somebody is there to read why no window opens.</param>
    public static void Listen(bool isWatched)
    {
        s_isWatched = isWatched;
        Raylib.SetTraceLogLevel(TraceLogLevel.Info);
        Raylib.SetTraceLogCallback(&Hear);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(int level, sbyte* format, sbyte* arguments)
    {
        var text = Raylib_cs.Logging.GetLogMessage((nint)format, (nint)arguments).Trim();
        var label = text.IndexOf(NameLabel, StringComparison.Ordinal);
        if (label >= 0)
            Name = text[(label + NameLabel.Length)..].Trim();
        else if (Array.Exists(NoWindow, text.StartsWith))
            GiveUp();
        else if (level >= (int)TraceLogLevel.Warning)
            Log.Warning(text);
    }

    /// <summary>The library would go on without a window and crash, so there is no way back from here.</summary>
    private static void GiveUp()
    {
        FatalErrorMessage.Show("The window can't be opened: this computer's graphics driver has no OpenGL 3.3.",
            s_isWatched);
        Environment.Exit(DesktopProgram.Failure);
    }
}
