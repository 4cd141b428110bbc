using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// Lets a software renderer read data directly from the program's memory. Copies of all meshes would take 10 MB.
/// </summary>
internal static unsafe partial class LentMemory
{
    // The OpenGL constants EXTERNAL_VIRTUAL_MEMORY_BUFFER_AMD and STATIC_DRAW.
    private const int ExternalMemory = 0x9160;
    private const int StaticDraw = 0x88E4;

    private static readonly Lazy<bool> TestResult = new(Test);

    /// <summary>Whether the driver supports this.</summary>
    public static bool IsSupported => TestResult.Value;

    /// <summary>Creates a buffer that refers to the data, which must not move until the buffer is deleted.</summary>
    public static uint Lend(void* data, int bytes)
    {
        MakeBuffers(1, out var buffer);
        UseBuffer(ExternalMemory, buffer);
        FillBuffer(ExternalMemory, bytes, data, StaticDraw);
        UseBuffer(ExternalMemory, 0);
        return buffer;
    }

    private static bool Test()
    {
        var works = false;
        SoftwareDrawing.RunIfSoftware(() =>
        {
            while (GetError() != 0)
            {
                // Clears errors of earlier calls.
            }

            var value = 0;
            var buffer = Lend(&value, sizeof(int));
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
