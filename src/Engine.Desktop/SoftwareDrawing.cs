using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Spares memory and time where the processor draws. A graphics card needs nothing of it.</summary>
internal static unsafe partial class SoftwareDrawing
{
    // The C library's numbers for its options.
    private const int TrimThreshold = -1;
    private const int TopPad = -2;
    private const int MapThreshold = -3;

    // OpenGL's numbers for a texture of depths.
    private const int Texture2D = 0x0DE1;
    private const int Depths16 = 0x81A5;
    private const int DepthPart = 0x1902;
    private const int UnsignedShort = 0x1403;

    /// <summary>In bytes. The driver's own thread takes a copy of no more at once.</summary>
    private const int LargestPiece = 8000;

    private static Thread? s_warming;

    /// <summary>
    /// Asks for a thread that prepares the drawing while the game goes on. Only a processor that draws by itself has so
    /// much to prepare. To be called before the window opens.
    /// </summary>
    public static void PrepareElsewhere()
    {
        if (!OperatingSystem.IsLinux())
            return;
        SetVariable("mesa_glthread", "true", 0);
        // Or the driver would tell each player about the first one.
        SetVariable("MESA_DEBUG", "silent", 0);
    }

    /// <summary>
    /// Brings data to a buffer from its beginning on. In one piece it would wait, without a graphics card, until the driver has
    /// done all that it was asked before.
    /// </summary>
    public static void Write(uint buffer, void* data, int bytes)
    {
        var most = GraphicsDriver.IsSoftware ? LargestPiece : bytes;
        for (var from = 0; from < bytes; from += most)
            Rlgl.UpdateVertexBuffer(buffer, (byte*)data + from, Math.Min(most, bytes - from), from);
    }

    /// <summary>
    /// Has another thread load the driver while the program prepares to open its window. One that draws with the
    /// processor brings a whole compiler along.
    /// </summary>
    public static void Warm()
    {
        if (!GraphicsDriver.IsProbablySoftware)
            return;
        PrepareElsewhere();
        s_warming = new Thread(static () => Try(Load)) { IsBackground = true };
        s_warming.Start();

        static void Load()
        {
            // Never closed: the driver would leave again.
            if (VirtualDisplay.OpenDisplay(null) is not 0 and var display)
                _ = AskScreen(display, 0);
        }
    }

    /// <summary>Two threads mustn't begin with the driver at once.</summary>
    public static void AwaitWarm() => s_warming?.Join();

    /// <summary>Native libraries read the process's own environment, which the framework only copies.</summary>
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    internal static partial int SetVariable(string name, string value, int overwrite);

    /// <summary>
    /// Lets the processor's other cores begin with what was drawn so far, while this one prepares more. A graphics
    /// card does so by itself.
    /// </summary>
    public static void Flush() => AskSoftware(FlushCommands);

    /// <summary>The same, but waits until they are done with it: what they draw takes memory until then.</summary>
    public static void Finish() => AskSoftware(FinishCommands);

    /// <summary>
    /// The driver asks for memory in every picture and gives it back. The C library would hand it on to the system each
    /// time, and fetching it again takes up to a third of a picture's time. Textures come and go more seldom: their memory is
    /// given back.
    /// </summary>
    public static void KeepMemory() => AskSoftware(static () =>
    {
        _ = SetMemoryOption(TrimThreshold, 512 << 20);
        _ = SetMemoryOption(TopPad, 16 << 20);
        _ = SetMemoryOption(MapThreshold, 256 << 10);
    });

    /// <summary>Gives the system what <see cref="KeepMemory"/> has kept, which takes some milliseconds.</summary>
    public static void ReturnMemory() => AskSoftware(static () => _ = TrimMemory(0));

    /// <summary>
    /// A square texture of depths to draw into. Without a graphics card it takes the program's own memory; half of that
    /// will do for shadows, with steps of some millimetres.
    /// </summary>
    public static uint LoadDepths(int size)
    {
        if (!OperatingSystem.IsLinux() || !GraphicsDriver.IsSoftware)
            return Rlgl.LoadTextureDepth(size, size, false);
        var texture = Rlgl.LoadTextureDepth(1, 1, false);
        Rlgl.EnableTexture(texture);
        SetTextureImage(Texture2D, 0, Depths16, size, size, 0, DepthPart, UnsignedShort, 0);
        Rlgl.DisableTexture();
        return texture;
    }

    /// <summary>
    /// All shaders are made. Without a graphics card the compiler's own tables would stay in the program's memory: 6 MB,
    /// which a shader that is made later brings back.
    /// </summary>
    public static void ReleaseCompiler() => AskSoftware(ReleaseShaderCompiler);

    /// <summary>For what only spares memory or time where the processor draws.</summary>
    public static void AskSoftware(Action ask)
    {
        if (OperatingSystem.IsLinux() && GraphicsDriver.IsSoftware)
            Try(ask);
    }

    private static void Try(Action ask)
    {
        try
        {
            ask();
        }
        catch (Exception exception) when (exception is EntryPointNotFoundException or DllNotFoundException)
        {
            // Other libraries than the usual ones: more memory or time, but nothing is amiss.
        }
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glReleaseShaderCompiler")]
    private static partial void ReleaseShaderCompiler();

    [LibraryImport("libGL.so.1", EntryPoint = "glXQueryExtensionsString")]
    private static partial nint AskScreen(nint display, int screen);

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
