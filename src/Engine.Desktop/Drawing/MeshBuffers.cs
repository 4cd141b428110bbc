using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>A mesh in the memory of the graphics card.</summary>
internal sealed unsafe class MeshBuffers : IDisposable
{
    private const int FirstInstanceAttribute = 3;

    /// <summary>OpenGL's number for three parts with a sign, and two bits that are left.</summary>
    private const int TenBits = 0x8D9F;

    private readonly uint _array;
    private readonly uint _vertices;
    private readonly uint _indices;
    private readonly int _indexCount;
    private uint _usedIndices;

    public MeshBuffers(Mesh mesh)
    {
        _indexCount = mesh.Indices.Length;
        _array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_array);
        fixed (Vertex* vertices = mesh.Vertices)
            _vertices = Rlgl.LoadVertexBuffer(vertices, mesh.Vertices.Length * sizeof(Vertex), false);
        fixed (ushort* indices = mesh.Indices)
            _indices = Rlgl.LoadVertexBufferElement(indices, mesh.Indices.Length * sizeof(ushort), false);
        _usedIndices = _indices;
        Attribute(0, 3, Rlgl.FLOAT, false, sizeof(Vertex), 4);
        Attribute(1, 4, TenBits, true, sizeof(Vertex), 0);
        Attribute(2, 4, Rlgl.UNSIGNED_BYTE, true, sizeof(Vertex), 16);
        for (uint index = FirstInstanceAttribute; index < FirstInstanceAttribute + 6; index++)
        {
            Rlgl.EnableVertexAttribute(index);
            Rlgl.SetVertexAttributeDivisor(index, 1);
        }

        Rlgl.DisableVertexArray();
    }

    /// <summary>The frame in which the mesh was drawn last.</summary>
    public long LastUse { get; set; }

    /// <param name="instances">The buffer that holds the copies' data, from <paramref name="first"/> on.</param>
    public void Draw(uint instances, int first, int count)
    {
        Prepare(instances, first, _indices);
        Rlgl.DrawVertexArrayElementsInstanced(0, _indexCount, null, count);
    }

    /// <summary>Draws one copy with other indices than the mesh's own.</summary>
    public void DrawPart(uint instances, int instance, uint indices, int firstIndex, int indexCount)
    {
        Prepare(instances, instance, indices);
        Rlgl.DrawVertexArrayElementsInstanced(firstIndex, indexCount, null, 1);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_array);
        Rlgl.UnloadVertexBuffer(_vertices);
        Rlgl.UnloadVertexBuffer(_indices);
    }

    private void Prepare(uint instances, int first, uint indices)
    {
        Rlgl.EnableVertexArray(_array);
        if (_usedIndices != indices)
        {
            Rlgl.EnableVertexBufferElement(indices);
            _usedIndices = indices;
        }

        Rlgl.EnableVertexBuffer(instances);
        var stride = sizeof(MeshInstance);
        var start = first * stride;
        for (var column = 0; column < 3; column++)
        {
            Rlgl.SetVertexAttribute((uint)(FirstInstanceAttribute + column), 4, Rlgl.FLOAT, false, stride,
                start + column * 16);
        }

        for (var colors = 0; colors < 3; colors++)
        {
            Rlgl.SetVertexAttribute((uint)(FirstInstanceAttribute + 3 + colors), 4, Rlgl.UNSIGNED_BYTE, true, stride,
                start + 48 + colors * 4);
        }
    }

    private static void Attribute(uint index, int size, int type, bool normalized, int stride, int offset)
    {
        Rlgl.SetVertexAttribute(index, size, type, normalized, stride, offset);
        Rlgl.EnableVertexAttribute(index);
    }
}
