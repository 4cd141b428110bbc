using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>A mesh in the memory of the graphics card.</summary>
internal sealed unsafe class MeshBuffers(Mesh mesh) : IDisposable
{
    private const int FirstInstanceAttribute = 3;

    /// <summary>OpenGL's number for three parts with a sign, and two bits that are left.</summary>
    private const int TenBits = 0x8D9F;

    private readonly int _indexCount = mesh.Indices.Length;
    private readonly LentBuffer<Vertex> _vertices = new(mesh.Vertices);
    private readonly LentBuffer<ushort> _indices = new(mesh.Indices, isOfIndices: true);

    /// <summary>The frame in which the mesh was drawn last.</summary>
    public long LastUse { get; set; }

    /// <summary>All meshes share it: without a graphics card one for each would take 5 MB.</summary>
    public static uint LoadArray()
    {
        var array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        for (uint index = 0; index < FirstInstanceAttribute + 6; index++)
        {
            Rlgl.EnableVertexAttribute(index);
            if (index >= FirstInstanceAttribute)
                Rlgl.SetVertexAttributeDivisor(index, 1);
        }

        return array;
    }

    /// <param name="instances">The buffer that holds the copies' data, from <paramref name="first"/> on.</param>
    public void Draw(uint instances, int first, int count)
    {
        Prepare(instances, first, _indices.Id);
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
        _vertices.Dispose();
        _indices.Dispose();
    }

    private void Prepare(uint instances, int first, uint indices)
    {
        Rlgl.EnableVertexBufferElement(indices);
        Rlgl.EnableVertexBuffer(_vertices.Id);
        Rlgl.SetVertexAttribute(0, 3, Rlgl.FLOAT, false, sizeof(Vertex), 4);
        Rlgl.SetVertexAttribute(1, 4, TenBits, true, sizeof(Vertex), 0);
        Rlgl.SetVertexAttribute(2, 4, Rlgl.UNSIGNED_BYTE, true, sizeof(Vertex), 16);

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
}
