/*
 * Checks meshes in three respects: what blocks a way, how far a lighter level of detail may differ
 * from the full mesh, and whether tiles keep their edges when they are reduced. The two tests of
 * lighter meshes go through GetLighter, which waits until the reduced mesh is ready.
 */
namespace Engine.Tests.Drawing;

public sealed class MeshTests
{
    /// <summary>Two towers with a gap of three units between them.</summary>
    private static readonly Mesh Gate = new Shape
    {
        Shapes.Box(1, 4, 1, 0).At(-2, 0, 0),
        Shapes.Box(1, 4, 1, 0).At(2, 0, 0),
    }.ToMesh("Gate");

    /// <summary>
    /// The towers fill X from 1.5 to 2.5 on either side and their fronts are at Z -0.5. X 2 hits a
    /// tower, 0.3 passes through the gap although it is inside the bounds, and length 3 ends at Z
    /// -2, before the tower.
    /// </summary>
    [Theory]
    [InlineData(2, 10, true)]
    [InlineData(0.3f, 10, false)]
    [InlineData(2, 3, false)]
    public void A_mesh_blocks_the_way_where_it_is_and_not_where_only_its_bounds_are(float x, float length, bool isBlocked) =>
        Assert.Equal(isBlocked, Gate.Blocks(new Vector3(x, 1.2f, -5), new Vector3(0.1f, 0.3f, length)));

    [Fact]
    public void Lighter_meshes_keep_their_outline_and_all_that_lies_on_it()
    {
        var blue = Color.Hex("#0000FF");
        var post = new Shape { Shapes.Cylinder(0.5f, 2, 24), Shapes.Box(0.3f, 0.4f, 0.02f, 0).At(0, 1, -0.5f).Paint(blue) }
            .ToMesh("Post", new Finish { Darkening = 0 });

        var lighter = GetLighter(post, 0.06f);

        Assert.Same(post, post.GetLevelOfDetail(0));
        Assert.InRange(lighter.TriangleCount, 20, post.TriangleCount * 0.65f);
        // 0.12 is twice the error of 0.06, since opposite sides may both move.
        Assert.True((lighter.Bounds.Size - post.Bounds.Size).Length() < 0.12f);
        var bluePositions = lighter.Vertices.Where(vertex => vertex.Rgba8 == blue.ToRgba8())
            .Select(static vertex => vertex.Position).ToHashSet();
        // Vertices on different faces share positions, so the set leaves the plate's 8 corners.
        Assert.Equal(8, bluePositions.Count);
    }

    [Fact]
    public void Lighter_tiles_still_join_their_neighbours()
    {
        // A flat grid, with two triangles between each four vertices.
        const int side = 9;
        const int last = side - 1;
        var vertices = Enumerable.Range(0, side * side)
            .Select(static i => new Vertex(new Vector3(i % side, 0, i / side), Vector3.UnitY, 0)).ToArray();
        // Vertices in the last column or row start no cell. Cell 0 gives 0, 9, 1 and 1, 9, 10.
        var indices = Enumerable.Range(0, side * side).Where(static i => i % side < last && i / side < last)
            .SelectMany(static i => (int[])[i, i + side, i + 1, i + 1, i + side, i + side + 1]);
        var tile = new Mesh("Tile", vertices, [.. indices.Select(static index => (ushort)index)]) { IsTile = true };

        var lighter = GetLighter(tile, 0.01f);

        var edge = vertices.Select(static vertex => vertex.Position)
            .Where(static position => position.X is 0 or last || position.Z is 0 or last).ToHashSet();
        // The first argument is the larger set: no edge position may be missing.
        Assert.Subset(lighter.Vertices.Select(static vertex => vertex.Position).ToHashSet(), edge);
        Assert.True(lighter.TriangleCount < tile.TriangleCount / 2);
    }

    private static Mesh GetLighter(Mesh mesh, float error)
    {
        // This result is dropped. The call asks for the level, which is fetched after the wait.
        mesh.GetLevelOfDetail(error);
        LevelsOfDetail.WaitForAll();
        return mesh.GetLevelOfDetail(error);
    }
}
