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

    /// <summary>Draws it into parts of a picture, given as shares of its size. The viewport is the whole one then.</summary>
    public void Draw(IReadOnlyList<Rect> places, Vector2 size)
    {
        // PERF: an enumerator would be new memory in each picture.
        for (var i = 0; i < places.Count; i++)
        {
            var (from, to) = (FirstPixel(places[i].Min), FirstPixel(places[i].Max));
            Rlgl.Viewport((int)from.X, (int)from.Y, (int)(to.X - from.X), (int)(to.Y - from.Y));
            Draw();
        }

        Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);

        // The first whose middle lies beyond; just less than a half, as shares of odd sizes aren't exact.
        Vector2 FirstPixel(Vector2 share)
        {
            var place = share * size - new Vector2(0.499f);
            return new Vector2(MathF.Ceiling(place.X), MathF.Ceiling(place.Y));
        }
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_array);
        Rlgl.UnloadVertexBuffer(_vertices);
    }
}
