using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>A square from -1 to 1, for shaders that fill the whole viewport or a flat surface such as water.</summary>
internal sealed unsafe class UnitSquare : IDisposable
{
    private readonly uint _array = Rlgl.LoadVertexArray();
    private readonly uint _vertices;

    public UnitSquare()
    {
        Span<Vector3> corners =
        [
            new(-1, -1, 0), new(1, -1, 0), new(1, 1, 0),
            new(-1, -1, 0), new(1, 1, 0), new(-1, 1, 0),
        ];
        Rlgl.EnableVertexArray(_array);
        fixed (Vector3* data = corners)
            _vertices = Rlgl.LoadVertexBuffer(data, corners.Length * sizeof(Vector3), dynamic: false);
        Rlgl.SetVertexAttribute(0, 3, Rlgl.FLOAT, normalized: false, sizeof(Vector3), 0);
        Rlgl.EnableVertexAttribute(0);
        Rlgl.DisableVertexArray();
    }

    public void Draw()
    {
        Rlgl.EnableVertexArray(_array);
        Rlgl.DrawVertexArray(0, 6);
    }

    /// <summary>Fills areas that are given as fractions of the frame. Afterwards, the viewport is the whole frame.</summary>
    public void Draw(IReadOnlyList<Rect> areas, Vector2 size)
    {
        // PERF: foreach would allocate an enumerator in every frame.
        for (var i = 0; i < areas.Count; i++)
        {
            var from = FirstPixel(areas[i].Min);
            var to = FirstPixel(areas[i].Max);
            Rlgl.Viewport((int)from.X, (int)from.Y, (int)(to.X - from.X), (int)(to.Y - from.Y));
            Draw();
        }

        Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);

        // The first pixel whose centre is inside. The offset is slightly less than half a pixel, as fractions of odd sizes
        // aren't exact.
        Vector2 FirstPixel(Vector2 fraction)
        {
            var pixel = fraction * size - new Vector2(0.499f);
            return new Vector2(MathF.Ceiling(pixel.X), MathF.Ceiling(pixel.Y));
        }
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_array);
        Rlgl.UnloadVertexBuffer(_vertices);
    }
}
