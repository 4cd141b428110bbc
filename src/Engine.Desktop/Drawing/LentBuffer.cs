using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// A graphics buffer for an array that never changes. Uses <see cref="LentMemory"/> if the driver supports it.
/// </summary>
internal sealed unsafe class LentBuffer<T> : IDisposable
    where T : unmanaged
{
    private GCHandle _pin;

    /// <param name="holdsIndices">
    /// Whether these are vertex indices, for which graphics cards need another type of buffer.
    /// </param>
    public LentBuffer(T[] data, bool holdsIndices = false)
    {
        var bytes = data.Length * sizeof(T);
        if (LentMemory.IsSupported)
        {
            _pin = GCHandle.Alloc(data, GCHandleType.Pinned);
            Id = LentMemory.Lend((void*)_pin.AddrOfPinnedObject(), bytes);
            return;
        }

        fixed (T* start = data)
        {
            Id = holdsIndices
                ? Rlgl.LoadVertexBufferElement(start, bytes, dynamic: false)
                : Rlgl.LoadVertexBuffer(start, bytes, dynamic: false);
        }
    }

    public uint Id { get; }

    /// <summary>Deletes the buffer. Must not be called while draw calls that use it are waiting.</summary>
    public void Dispose()
    {
        Rlgl.UnloadVertexBuffer(Id);
        if (_pin.IsAllocated)
            _pin.Free();
    }
}
