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

    private readonly int[] _floats;
    private readonly int _colors;
    private readonly uint _indices;
    private readonly uint[] _arrays = new uint[3];
    private readonly uint[] _corners = new uint[3];
    private readonly int[] _capacities = new int[3];
    private int _turn;

    /// <param name="maxQuads">Maximum number of quads in a draw call.</param>
    /// <param name="floats">Layout of a vertex: the number of floats in each of its vectors. The colours follow them.</param>
    public QuadStream(int maxQuads, int[] floats, int colors)
    {
        _floats = floats;
        _colors = colors;
        var indices = new ushort[maxQuads * 6];
        for (var i = 0; i < indices.Length; i++)
            indices[i] = (ushort)(i / 6 * 4 + (i % 6) switch { 0 or 3 => 0, 1 => 1, 2 or 4 => 2, _ => 3 });
        fixed (ushort* data = indices)
            _indices = Rlgl.LoadVertexBufferElement(data, indices.Length * sizeof(ushort), false);
    }

    public void Upload(ReadOnlySpan<TCorner> corners)
    {
        _turn = (_turn + 1) % _arrays.Length;
        if (_capacities[_turn] < corners.Length)
            Grow(Math.Max(MinCapacity, (int)BitOperations.RoundUpToPowerOf2((uint)corners.Length)));
        fixed (TCorner* data = corners)
            SoftwareDrawing.Write(_corners[_turn], data, corners.Length * sizeof(TCorner));
    }

    /// <summary>Binds the buffers that were uploaded last.</summary>
    public void Use()
    {
        Rlgl.EnableVertexArray(_arrays[_turn]);
        Rlgl.EnableVertexBuffer(_corners[_turn]);
    }

    /// <summary>
    /// Draws some of the uploaded quads. Must be called after <see cref="Use"/>, with a shader whose attributes are in the
    /// order of the layout.
    /// </summary>
    public void Draw(int first, int count)
    {
        var attribute = 0u;
        var start = first * 4 * sizeof(TCorner);
        foreach (var length in _floats)
        {
            Rlgl.SetVertexAttribute(attribute++, length, Rlgl.FLOAT, false, sizeof(TCorner), start);
            start += length * sizeof(float);
        }

        for (var i = 0; i < _colors; i++, start += sizeof(uint))
            Rlgl.SetVertexAttribute(attribute++, 4, Rlgl.UNSIGNED_BYTE, true, sizeof(TCorner), start);
        Rlgl.DrawVertexArrayElements(0, count * 6, null);
    }

    public void Dispose()
    {
        for (_turn = 0; _turn < _arrays.Length; _turn++)
            Release();
        Rlgl.UnloadVertexBuffer(_indices);
    }

    private void Grow(int corners)
    {
        Release();
        _capacities[_turn] = corners;
        _arrays[_turn] = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_arrays[_turn]);
        _corners[_turn] = Rlgl.LoadVertexBuffer(null, corners * sizeof(TCorner), true);
        Rlgl.EnableVertexBufferElement(_indices);
        for (var attribute = 0; attribute < _floats.Length + _colors; attribute++)
            Rlgl.EnableVertexAttribute((uint)attribute);
        Rlgl.DisableVertexArray();
    }

    private void Release()
    {
        if (_capacities[_turn] == 0)
            return;

        Rlgl.UnloadVertexArray(_arrays[_turn]);
        Rlgl.UnloadVertexBuffer(_corners[_turn]);
        _capacities[_turn] = 0;
    }
}
