using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Two triangles from -1 to 1, for shaders that fill a surface: sky and water.</summary>
internal sealed unsafe class FlatSheet : IDisposable
{
    private readonly uint _array = Rlgl.LoadVertexArray();
    private readonly uint _vertices;

    public FlatSheet()
    {
        Span<Vector3> corners =
        [
            new(-1, -1, 0), new(1, -1, 0), new(1, 1, 0),
            new(-1, -1, 0), new(1, 1, 0), new(-1, 1, 0),
        ];
        Rlgl.EnableVertexArray(_array);
        fixed (Vector3* data = corners)
            _vertices = Rlgl.LoadVertexBuffer(data, corners.Length * sizeof(Vector3), false);
        Rlgl.SetVertexAttribute(0, 3, Rlgl.FLOAT, false, sizeof(Vector3), 0);
        Rlgl.EnableVertexAttribute(0);
        Rlgl.DisableVertexArray();
    }

    public void Draw()
    {
        Rlgl.EnableVertexArray(_array);
        Rlgl.DrawVertexArray(0, 6);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_array);
        Rlgl.UnloadVertexBuffer(_vertices);
    }
}
