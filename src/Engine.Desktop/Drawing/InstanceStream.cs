using Engine.Drawing;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// Brings the places and colours of all copies to the graphics card. Several buffers take turns, so that none is
/// written while an earlier frame still reads it.
/// </summary>
internal sealed unsafe class InstanceStream : IDisposable
{
    private readonly uint[] _buffers = new uint[3];
    private readonly int[] _capacities = new int[3];
    private MeshInstance[] _staged = new MeshInstance[1024];
    private int _turn;
    private int _count;

    public uint Buffer => _buffers[_turn];

    public void Begin()
    {
        _turn = (_turn + 1) % _buffers.Length;
        _count = 0;
    }

    /// <summary>Where the instances will begin in the buffer.</summary>
    public int Add(ReadOnlySpan<MeshInstance> instances)
    {
        var first = _count;
        _count += instances.Length;
        if (_count > _staged.Length)
            Array.Resize(ref _staged, Math.Max(_count, _staged.Length * 2));
        instances.CopyTo(_staged.AsSpan(first));
        return first;
    }

    public void Upload()
    {
        if (_count == 0)
            return;
        fixed (MeshInstance* data = _staged)
        {
            if (_capacities[_turn] < _count)
            {
                if (_capacities[_turn] > 0)
                    Rlgl.UnloadVertexBuffer(_buffers[_turn]);
                _capacities[_turn] = _staged.Length;
                _buffers[_turn] = Rlgl.LoadVertexBuffer(data, _staged.Length * sizeof(MeshInstance), true);
            }
            else
            {
                Rlgl.UpdateVertexBuffer(_buffers[_turn], data, _count * sizeof(MeshInstance), 0);
            }
        }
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
