using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Saves memory and time if the processor does the drawing. With a graphics card, most of this does nothing.</summary>
internal static unsafe partial class SoftwareDrawing
{
    // Options of mallopt in the C library.
    private const int TrimThreshold = -1;
    private const int TopPad = -2;
    private const int MapThreshold = -3;

    // OpenGL constants for a depth texture.
    private const int Texture2D = 0x0DE1;
    private const int Depths16 = 0x81A5;
    private const int DepthPart = 0x1902;
    private const int UnsignedShort = 0x1403;

    /// <summary>The driver's thread copies at most this many bytes at once.</summary>
    private const int MaxPieceSize = 8000;

    private static Thread? s_preloadThread;

    /// <summary>
    /// Makes the driver prepare the drawing on a thread of its own while the game continues. Must be called before the window is
    /// opened.
    /// </summary>
    public static void UseDriverThread()
    {
        if (!OperatingSystem.IsLinux())
            return;

        SetVariable("mesa_glthread", "true", overwrite: 0);

        // Otherwise, the driver would print a message about this at each start.
        SetVariable("MESA_DEBUG", "silent", overwrite: 0);
    }

    /// <summary>
    /// Writes data to the start of a vertex buffer. Without a graphics card, it is written in pieces: a larger piece would wait
    /// until the driver has executed all earlier commands.
    /// </summary>
    public static void Write(uint buffer, void* data, int bytes)
    {
        var size = GraphicsDriver.IsSoftware ? MaxPieceSize : bytes;
        for (var from = 0; from < bytes; from += size)
            Rlgl.UpdateVertexBuffer(buffer, (byte*)data + from, Math.Min(size, bytes - from), from);
    }

    /// <summary>
    /// Loads the driver on another thread while the program prepares to open its window. This takes a while, since drivers that
    /// draw with the processor contain a compiler.
    /// </summary>
    public static void Preload()
    {
        if (!GraphicsDriver.IsProbablySoftware)
            return;

        UseDriverThread();
        s_preloadThread = new Thread(static () => TryRun(Load)) { IsBackground = true };
        s_preloadThread.Start();

        static void Load()
        {
            // The display is never closed, since that would unload the driver.
            var display = VirtualDisplay.OpenDisplay(null);
            if (display != 0)
                _ = QueryExtensions(display, 0);
        }
    }

    /// <summary>Waits until the driver is loaded, since only one thread can initialize it.</summary>
    public static void AwaitPreload() => s_preloadThread?.Join();

    /// <summary>
    /// Sets an environment variable for native libraries. They don't see variables that are set with <see cref="Environment"/>.
    /// </summary>
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    internal static partial int SetVariable(string name, string value, int overwrite);

    /// <summary>
    /// Lets the driver start drawing on other cores while the game prepares more. A graphics card does this by itself.
    /// </summary>
    public static void Flush() => RunIfSoftware(FlushCommands);

    /// <summary>Lets the driver draw everything, and waits for it, since the waiting commands take memory until then.</summary>
    public static void Finish() => RunIfSoftware(FinishCommands);

    /// <summary>
    /// Makes the C library keep the memory that the driver allocates and frees in every frame. By default, it would return the
    /// memory to the system each time, and getting it again takes up to a third of the frame's time. Memory for textures is
    /// still returned, since these change less often.
    /// </summary>
    public static void KeepMemory() => RunIfSoftware(static () =>
    {
        _ = SetMemoryOption(TrimThreshold, 512 << 20);
        _ = SetMemoryOption(TopPad, 16 << 20);
        _ = SetMemoryOption(MapThreshold, 256 << 10);
    });

    /// <summary>Returns the memory from <see cref="KeepMemory"/> to the system, which takes some milliseconds.</summary>
    public static void ReturnMemory() => RunIfSoftware(static () => _ = TrimMemory(0));

    /// <summary>
    /// Creates a square depth texture to draw into. Without a graphics card, it has only 16 bits per pixel, to save memory. For
    /// shadows, the resulting steps of some millimetres are small enough.
    /// </summary>
    public static uint CreateDepthTexture(int size)
    {
        if (!OperatingSystem.IsLinux() || !GraphicsDriver.IsSoftware)
            return Rlgl.LoadTextureDepth(size, size, useRenderBuffer: false);

        var texture = Rlgl.LoadTextureDepth(1, 1, useRenderBuffer: false);
        Rlgl.EnableTexture(texture);
        SetTextureImage(Texture2D, 0, Depths16, size, size, 0, DepthPart, UnsignedShort, 0);
        Rlgl.DisableTexture();
        return texture;
    }

    /// <summary>
    /// Frees 6 MB of the shader compiler if there is no graphics card. Must be called when all shaders are compiled; the
    /// compiler returns if another one is needed later.
    /// </summary>
    public static void ReleaseCompiler() => RunIfSoftware(ReleaseShaderCompiler);

    /// <summary>Runs a function of the driver or the C library, but only if the processor does the drawing.</summary>
    public static void RunIfSoftware(Action action)
    {
        if (OperatingSystem.IsLinux() && GraphicsDriver.IsSoftware)
            TryRun(action);
    }

    private static void TryRun(Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception) when (exception is EntryPointNotFoundException or DllNotFoundException)
        {
            // Other versions of these libraries lack the function. The game then takes more memory or time.
        }
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glReleaseShaderCompiler")]
    private static partial void ReleaseShaderCompiler();

    [LibraryImport("libGL.so.1", EntryPoint = "glXQueryExtensionsString")]
    private static partial nint QueryExtensions(nint display, int screen);

    [LibraryImport("libGL.so.1", EntryPoint = "glFlush")]
    private static partial void FlushCommands();

    [LibraryImport("libGL.so.1", EntryPoint = "glFinish")]
    private static partial void FinishCommands();

    [LibraryImport("libGL.so.1", EntryPoint = "glTexImage2D")]
    private static partial void SetTextureImage(int target, int level, int format, int width, int height, int border,
        int part, int type, nint pixels);

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetMemoryOption(int option, int value);

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int TrimMemory(nuint kept);
}
