using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>The vertices and indices of a mesh in graphics memory.</summary>
internal sealed unsafe class MeshBuffers(Mesh mesh) : IDisposable
{
    private const int FirstInstanceAttribute = 3;
    private const int InstanceAttributeCount = 6;

    /// <summary>The OpenGL constant INT_2_10_10_10_REV: three signed components of 10 bits, and 2 unused bits.</summary>
    private const int PackedNormal = 0x8D9F;

    private readonly int _indexCount = mesh.Indices.Length;
    private readonly LentBuffer<Vertex> _vertices = new(mesh.Vertices);
    private readonly LentBuffer<ushort> _indices = new(mesh.Indices, holdsIndices: true);

    /// <summary>The frame in which the mesh was last drawn.</summary>
    public long LastUsedFrame { get; set; }

    /// <summary>
    /// Creates a vertex array that all meshes share. Without a graphics card, one for each mesh would take 5 MB.
    /// </summary>
    public static uint LoadArray()
    {
        var array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        for (uint index = 0; index < FirstInstanceAttribute + InstanceAttributeCount; index++)
        {
            Rlgl.EnableVertexAttribute(index);
            if (index >= FirstInstanceAttribute)
                Rlgl.SetVertexAttributeDivisor(index, 1);
        }

        return array;
    }

    /// <param name="instances">
    /// Buffer with the data of all instances. Those of this mesh start at <paramref name="firstInstance"/>.
    /// </param>
    public void Draw(uint instances, int firstInstance, int count)
    {
        BindAttributes(instances, firstInstance, _indices.Id);
        Rlgl.DrawVertexArrayElementsInstanced(0, _indexCount, null, count);
    }

    /// <summary>Draws one instance with other indices than the mesh's own.</summary>
    public void DrawPart(uint instances, int instance, uint indices, int firstIndex, int indexCount)
    {
        BindAttributes(instances, instance, indices);
        Rlgl.DrawVertexArrayElementsInstanced(firstIndex, indexCount, null, 1);
    }

    public void Dispose()
    {
        _vertices.Dispose();
        _indices.Dispose();
    }

    private void BindAttributes(uint instances, int firstInstance, uint indices)
    {
        Rlgl.EnableVertexBufferElement(indices);

        // Position, normal and colour. In Vertex, the normal comes first.
        Rlgl.EnableVertexBuffer(_vertices.Id);
        Rlgl.SetVertexAttribute(0, 3, Rlgl.FLOAT, normalized: false, sizeof(Vertex), 4);
        Rlgl.SetVertexAttribute(1, 4, PackedNormal, normalized: true, sizeof(Vertex), 0);
        Rlgl.SetVertexAttribute(2, 4, Rlgl.UNSIGNED_BYTE, normalized: true, sizeof(Vertex), 16);

        // In the layout of MeshInstance: three columns of the world matrix, and three values of four bytes.
        Rlgl.EnableVertexBuffer(instances);
        var stride = sizeof(MeshInstance);
        var start = firstInstance * stride;
        for (var column = 0; column < 3; column++)
        {
            Rlgl.SetVertexAttribute((uint)(FirstInstanceAttribute + column), 4, Rlgl.FLOAT, normalized: false, stride,
                start + column * 16);
        }

        for (var value = 0; value < 3; value++)
        {
            Rlgl.SetVertexAttribute((uint)(FirstInstanceAttribute + 3 + value), 4, Rlgl.UNSIGNED_BYTE, normalized: true, stride,
                start + 48 + value * 4);
        }
    }
}
