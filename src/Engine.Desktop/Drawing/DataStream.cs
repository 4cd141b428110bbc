using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// Uploads data that changes in every frame, such as the transforms and colours of all instances. Three buffers are used in
/// turn, so that none is written while the graphics card still reads it.
/// </summary>
internal sealed unsafe class DataStream<T> : IDisposable
    where T : unmanaged
{
    private readonly uint[] _buffers = new uint[3];
    private readonly int[] _capacities = new int[3];
    private T[] _data = new T[1024];
    private int _currentBuffer;
    private int _count;

    public uint Buffer => _buffers[_currentBuffer];

    public void Begin()
    {
        _currentBuffer = (_currentBuffer + 1) % _buffers.Length;
        _count = 0;
    }

    /// <summary>Adds data and returns the index of its first element in the buffer.</summary>
    public int Add(ReadOnlySpan<T> data)
    {
        var first = _count;
        _count += data.Length;
        if (_count > _data.Length)
            Array.Resize(ref _data, Math.Max(_count, _data.Length * 2));
        data.CopyTo(_data.AsSpan(first));
        return first;
    }

    public void Upload()
    {
        if (_count == 0)
            return;

        fixed (T* data = _data)
        {
            if (_capacities[_currentBuffer] < _count)
            {
                if (_capacities[_currentBuffer] > 0)
                    Rlgl.UnloadVertexBuffer(_buffers[_currentBuffer]);
                _capacities[_currentBuffer] = _data.Length;
                _buffers[_currentBuffer] = Rlgl.LoadVertexBuffer(data, _data.Length * sizeof(T), dynamic: true);
            }
            else
            {
                SoftwareDrawing.Write(_buffers[_currentBuffer], data, _count * sizeof(T));
            }
        }
    }

    /// <summary>Releases all memory. The buffers grow again as needed.</summary>
    public void Shrink()
    {
        Dispose();
        Array.Clear(_capacities);
        _data = new T[1024];
    }

    public void Dispose()
    {
        for (var i = 0; i < _buffers.Length; i++)
        {
            if (_capacities[i] > 0)
                Rlgl.UnloadVertexBuffer(_buffers[i]);
        }
    }
}
