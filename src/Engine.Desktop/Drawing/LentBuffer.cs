using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>An array that never changes, for the graphics card. Without one it is <see cref="LentMemory"/>.</summary>
internal sealed unsafe class LentBuffer<T> : IDisposable
    where T : unmanaged
{
    private GCHandle _place;

    /// <param name="isOfIndices">The graphics card keeps them apart from all others.</param>
    public LentBuffer(T[] data, bool isOfIndices = false)
    {
        var bytes = data.Length * sizeof(T);
        if (LentMemory.IsKnown)
        {
            _place = GCHandle.Alloc(data, GCHandleType.Pinned);
            Id = LentMemory.Lend((void*)_place.AddrOfPinnedObject(), bytes);
            return;
        }

        fixed (T* start = data)
            Id = isOfIndices ? Rlgl.LoadVertexBufferElement(start, bytes, false) : Rlgl.LoadVertexBuffer(start, bytes, false);
    }

    public uint Id { get; }

    /// <summary>Nothing that waits to be drawn may still need it.</summary>
    public void Dispose()
    {
        Rlgl.UnloadVertexBuffer(Id);
        if (_place.IsAllocated)
            _place.Free();
    }
}
