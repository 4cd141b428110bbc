/*
 * Checks which triangles of a static mesh are chosen for drawing: back faces and faces off screen
 * are left out, but nothing that the camera sees may be missing. Gather runs a frame from a given
 * position, and GetDrawnTriangles turns the chosen indices back into corner positions. The row's
 * object stays at the origin, so these positions can be compared with world coordinates directly.
 */
namespace Engine.Tests.Drawing;

public sealed class VisibleTrianglesTests : IDisposable
{
    /// <summary>A row of boxes along X, with enough triangles for the selection of visible faces to start.</summary>
    private static readonly Mesh Row = CreateRow(12);

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly FrameContent _content = new() { CullsTriangles = true };

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Static_objects_are_drawn_without_the_back_faces_that_the_camera_cannot_see()
    {
        AddRow();

        Gather(new Vector3(0, 12, -20));

        // From outside, between one and three of a box's six sides are visible, hence a sixth to a
        // half of the triangles.
        Assert.InRange(_content.Solid.TriangleCount, Row.TriangleCount / 6, Row.TriangleCount / 2);
        // A triangle with all its corners beyond Z 0.49 lies on the back, turned away from the
        // camera at Z -20.
        Assert.All(GetDrawnTriangles(), triangle => Assert.False(triangle.All(corner => corner.Z > 0.49f)));
    }

    [Fact]
    public void Faces_off_screen_are_left_out_until_the_camera_moves_there()
    {
        AddRow();

        Gather(new Vector3(-30, 12, -20));
        // Takes the left end of the triangle that starts furthest right. It must be below 0, so no
        // drawn triangle lies wholly in the right half.
        var rightmost = GetDrawnTriangles().Max(triangle => triangle.Min(corner => corner.X));
        Gather(new Vector3(30, 12, -20));
        var leftmost = GetDrawnTriangles().Min(triangle => triangle.Max(corner => corner.X));

        Assert.InRange(rightmost, -30, 0);
        Assert.InRange(leftmost, 0, 30);
    }

    [Fact]
    public void Every_face_that_a_camera_nearby_sees_is_there()
    {
        AddRow();
        var firstCamera = new Vector3(0, 12, -20);
        Gather(firstCamera);

        // The camera moves by about half a unit. Whether or not the first selection is used again,
        // it must suffice for the new view.
        var secondCamera = firstCamera + new Vector3(0.4f, 0.1f, 0.3f);
        Gather(secondCamera);

        // Arrays would be compared by reference, tuples are compared by their corners.
        var drawn = GetDrawnTriangles().Select(triangle => (triangle[0], triangle[1], triangle[2])).ToHashSet();
        var frustum = new Frustum(View(secondCamera).ViewProjection);
        foreach (var triangle in GetTriangles(Row, Row.Indices))
        {
            var (a, b, c) = (triangle[0], triangle[1], triangle[2]);
            // The cross product of two edges points out of the front, so a positive product with
            // the way to the camera means that the front is seen.
            var facesCamera = Vector3.Dot(Vector3.Cross(b - a, c - a), secondCamera - a) > 0;
            if (facesCamera && (frustum.Touches(a, 0) || frustum.Touches(b, 0) || frustum.Touches(c, 0)))
                Assert.Contains((a, b, c), drawn);
        }
    }

    private static Mesh CreateRow(int count)
    {
        var box = Shapes.Box(1, 1, 1, 0).ToMesh("box");
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        for (var i = 0; i < count; i++)
        {
            // Centres the row: 12 boxes stand from X -27.5 to 27.5, 5 apart.
            var offset = new Vector3((i - (count - 1) / 2f) * 5, 0, 0);
            // Must come before the vertices are added, as their count so far is the offset for
            // this box's indices.
            indices.AddRange(box.Indices.Select(index => (ushort)(index + vertices.Count)));
            vertices.AddRange(box.Vertices.Select(vertex => vertex with { Position = vertex.Position + offset }));
        }

        return new Mesh("row", [.. vertices], [.. indices]);
    }

    private static IEnumerable<Vector3[]> GetTriangles(Mesh mesh, IEnumerable<ushort> indices) =>
        indices.Select(index => mesh.Vertices[index].Position).Chunk(3);

    private static CameraView View(Vector3 from) => new(from, Rotations.Euler(30, 0, 0), 40, new Vector2(1280, 720));

    private IEnumerable<Vector3[]> GetDrawnTriangles() =>
        _content.Solid.Filled.ToArray().SelectMany(batch => GetTriangles(batch.Mesh, batch.VisibleTriangles!.Indices.ToArray()));

    private void AddRow() => _loop.Stage.Add(new SceneObject()).Add(new MeshRenderer(Row));

    private void Gather(Vector3 from) => _content.Gather(_loop.Module<VisualList>().All, View(from), RenderLayers.World,
        Vector3.Normalize(new Vector3(-1, 2, -1)), new ReusedShadows { IncludesStatic = true });
}
