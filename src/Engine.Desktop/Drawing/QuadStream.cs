using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// Uploads and draws quads that change in every frame. Three buffers are used in turn, so that none is written while the
/// graphics card still reads it.
/// </summary>
internal sealed unsafe class QuadStream<TCorner> : IDisposable
    where TCorner : unmanaged
{
    private const int MinCapacity = 1024;

    private readonly int[] _floatCounts;
    private readonly int _colorCount;
    private readonly uint _indexBuffer;
    private readonly uint[] _vertexArrays = new uint[3];
    private readonly uint[] _vertexBuffers = new uint[3];
    private readonly int[] _capacities = new int[3];
    private int _current;

    /// <param name="maxQuads">Maximum number of quads in a draw call.</param>
    /// <param name="floats">Layout of a vertex: the number of floats in each of its vectors. The colours follow them.</param>
    public QuadStream(int maxQuads, int[] floats, int colors)
    {
        _floatCounts = floats;
        _colorCount = colors;
        var indices = new ushort[maxQuads * 6];
        for (var i = 0; i < indices.Length; i++)
        {
            var corner = (i % 6) switch { 0 or 3 => 0, 1 => 1, 2 or 4 => 2, _ => 3 };
            indices[i] = (ushort)(i / 6 * 4 + corner);
        }

        fixed (ushort* data = indices)
            _indexBuffer = Rlgl.LoadVertexBufferElement(data, indices.Length * sizeof(ushort), dynamic: false);
    }

    public void Upload(ReadOnlySpan<TCorner> corners)
    {
        _current = (_current + 1) % _vertexArrays.Length;
        if (_capacities[_current] < corners.Length)
        {
            var capacity = (int)BitOperations.RoundUpToPowerOf2((uint)corners.Length);
            Grow(Math.Max(MinCapacity, capacity));
        }

        fixed (TCorner* data = corners)
            SoftwareDrawing.Write(_vertexBuffers[_current], data, corners.Length * sizeof(TCorner));
    }

    /// <summary>Binds the buffers that were uploaded last.</summary>
    public void Use()
    {
        Rlgl.EnableVertexArray(_vertexArrays[_current]);
        Rlgl.EnableVertexBuffer(_vertexBuffers[_current]);
    }

    /// <summary>
    /// Draws some of the uploaded quads. Must be called after <see cref="Use"/>, with a shader whose attributes are in the
    /// order of the layout.
    /// </summary>
    public void Draw(int firstQuad, int quadCount)
    {
        var attribute = 0u;
        var start = firstQuad * 4 * sizeof(TCorner);
        foreach (var count in _floatCounts)
        {
            Rlgl.SetVertexAttribute(attribute, count, Rlgl.FLOAT, normalized: false, sizeof(TCorner), start);
            attribute++;
            start += count * sizeof(float);
        }

        for (var i = 0; i < _colorCount; i++)
        {
            Rlgl.SetVertexAttribute(attribute, 4, Rlgl.UNSIGNED_BYTE, normalized: true, sizeof(TCorner), start);
            attribute++;
            start += sizeof(uint);
        }

        Rlgl.DrawVertexArrayElements(0, quadCount * 6, null);
    }

    public void Dispose()
    {
        for (_current = 0; _current < _vertexArrays.Length; _current++)
            Release();
        Rlgl.UnloadVertexBuffer(_indexBuffer);
    }

    private void Grow(int corners)
    {
        Release();
        _capacities[_current] = corners;

        _vertexArrays[_current] = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_vertexArrays[_current]);
        _vertexBuffers[_current] = Rlgl.LoadVertexBuffer(null, corners * sizeof(TCorner), dynamic: true);
        Rlgl.EnableVertexBufferElement(_indexBuffer);
        for (var attribute = 0; attribute < _floatCounts.Length + _colorCount; attribute++)
            Rlgl.EnableVertexAttribute((uint)attribute);
        Rlgl.DisableVertexArray();
    }

    private void Release()
    {
        if (_capacities[_current] == 0)
            return;

        Rlgl.UnloadVertexArray(_vertexArrays[_current]);
        Rlgl.UnloadVertexBuffer(_vertexBuffers[_current]);
        _capacities[_current] = 0;
    }
}
