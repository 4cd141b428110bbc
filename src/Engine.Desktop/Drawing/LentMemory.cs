using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// Lets a driver that draws with the processor read data where they lie. A copy of every mesh would take 10 MB.
/// </summary>
internal static unsafe partial class LentMemory
{
    // OpenGL's numbers for a buffer that lies in the program's own memory and is never written.
    private const int OwnMemory = 0x9160;
    private const int NeverWritten = 0x88E4;

    private static readonly Lazy<bool> Works = new(Try);

    /// <summary>Whether this driver does it.</summary>
    public static bool IsKnown => Works.Value;

    /// <summary>Makes a buffer of data that stay where they are until it is gone.</summary>
    public static uint Lend(void* data, int bytes)
    {
        MakeBuffers(1, out var buffer);
        UseBuffer(OwnMemory, buffer);
        FillBuffer(OwnMemory, bytes, data, NeverWritten);
        UseBuffer(OwnMemory, 0);
        return buffer;
    }

    private static bool Try()
    {
        var works = false;
        SoftwareDrawing.AskSoftware(() =>
        {
            while (GetError() != 0)
            {
                // Somebody else's.
            }

            var some = 0;
            var buffer = Lend(&some, sizeof(int));
            works = GetError() == 0;
            Rlgl.UnloadVertexBuffer(buffer);
        });
        return works;
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glGenBuffers")]
    private static partial void MakeBuffers(int count, out uint buffer);

    [LibraryImport("libGL.so.1", EntryPoint = "glBindBuffer")]
    private static partial void UseBuffer(int target, uint buffer);

    [LibraryImport("libGL.so.1", EntryPoint = "glBufferData")]
    private static partial void FillBuffer(int target, nint bytes, void* data, int usage);

    [LibraryImport("libGL.so.1", EntryPoint = "glGetError")]
    private static partial int GetError();
}
