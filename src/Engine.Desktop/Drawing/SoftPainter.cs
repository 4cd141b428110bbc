/*
 * Draws the quads of a SoftGeometry in one indexed call, with premultiplied blending. Three sets
 * of vertex array, vertex buffer and index buffer are used in rotation, and _turn selects the set
 * that Draw, Grow and Release work on. Draw uploads the vertices each time, while indices are
 * written only when Grow replaces a set.
 */
using Engine.Cameras;
using Engine.Drawing;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Draws round particles, trails and lines, all with one call.</summary>
internal sealed unsafe class SoftPainter : IDisposable
{
    private readonly ShaderProgram _shader = new("soft");
    private readonly uint[] _arrays = new uint[3];
    private readonly uint[] _vertices = new uint[3];
    private readonly uint[] _indices = new uint[3];
    /// <summary>
    /// Quads that fit into each set. 0 means that it has no buffers, so Release skips it.
    /// </summary>
    private readonly int[] _capacities = new int[3];
    private int _turn;

    public void Draw(SoftGeometry geometry, in CameraView view, Daylight light, double time)
    {
        var quads = geometry.QuadCount;
        if (quads == 0)
            return;
        // Buffers take turns, so that none is written while an earlier frame still reads it.
        _turn = (_turn + 1) % _arrays.Length;
        // Each set grows on its own turn, to a power of two of at least 256, so 300 quads get room
        // for 512. Slowly rising counts then seldom reallocate.
        if (_capacities[_turn] < quads)
            Grow(Math.Max(256, (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)quads)));
        fixed (SoftVertex* vertices = geometry.Vertices)
            GraphicsDriver.Write(_vertices[_turn], vertices, quads * 4 * sizeof(SoftVertex));
        Rlgl.EnableColorBlend();
        // A change of the mode resets the current shader, so it comes first.
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        _shader.Use(view.ViewProjection, light, time);
        // Without depth writes, the transparent parts of a quad don't hide what is drawn behind it
        // later.
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableVertexArray(_arrays[_turn]);
        Rlgl.DrawVertexArrayElements(0, quads * 6, null);
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    public void Dispose()
    {
        // Release works on the set of _turn, so the field itself is the counter.
        for (_turn = 0; _turn < _arrays.Length; _turn++)
            Release();
        _shader.Dispose();
    }

    private void Grow(int quads)
    {
        Release();
        quads = Math.Min(quads, SoftGeometry.MostQuads);
        var indices = new ushort[quads * 6];
        // Two triangles share four vertices: quad 1 gets the indices 4, 5, 6 and 4, 6, 7.
        for (var i = 0; i < indices.Length; i++)
            indices[i] = (ushort)(i / 6 * 4 + (i % 6) switch { 0 or 3 => 0, 1 => 1, 2 or 4 => 2, _ => 3 });
        _capacities[_turn] = quads;
        _arrays[_turn] = Rlgl.LoadVertexArray();
        // While bound, the array records the index buffer and attributes, so Draw only has to
        // enable it.
        Rlgl.EnableVertexArray(_arrays[_turn]);
        _vertices[_turn] = Rlgl.LoadVertexBuffer(null, quads * 4 * sizeof(SoftVertex), true);
        fixed (ushort* data = indices)
            _indices[_turn] = Rlgl.LoadVertexBufferElement(data, indices.Length * sizeof(ushort), false);
        Attribute(0, 3, Rlgl.FLOAT, false, 0);
        Attribute(1, 2, Rlgl.FLOAT, false, 12);
        Attribute(2, 3, Rlgl.FLOAT, false, 20);
        Attribute(3, 4, Rlgl.UNSIGNED_BYTE, true, 32);
        Rlgl.DisableVertexArray();

        static void Attribute(uint index, int size, int type, bool normalized, int offset)
        {
            Rlgl.SetVertexAttribute(index, size, type, normalized, sizeof(SoftVertex), offset);
            Rlgl.EnableVertexAttribute(index);
        }
    }

    private void Release()
    {
        if (_capacities[_turn] == 0)
            return;
        Rlgl.UnloadVertexArray(_arrays[_turn]);
        Rlgl.UnloadVertexBuffer(_vertices[_turn]);
        Rlgl.UnloadVertexBuffer(_indices[_turn]);
        _capacities[_turn] = 0;
    }
}
