/*
 * Checks the geometry of modelled shapes: their faces must close, face outwards and enclose the
 * expected volume, and a mesh must get darker towards its foot. Bodies supplies one theory with a
 * row for each shape. The name in a row only serves the failure message.
 */
using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Engine.Tests.Modelling;

public class ShapeTests
{
    /// <summary>
    /// The volumes can be worked out by hand: the dented outline has the area 16 - 6 = 10 and the
    /// depth 2, which makes 20. Shapes for afar are measured as the coarse bodies they are, so a
    /// cylinder of 9 sides has 5.8 instead of 6.28.
    /// </summary>
    public static TheoryData<string, Shape, float> Bodies => new()
    {
        { "box", Box(2, 3, 4, 0), 24 },
        { "bevelled box", Box(2, 3, 4, 0.05f), 24 },
        { "cylinder", Cylinder(1, 2, 32), 6.28f },
        { "ball", Ball(1, 24, 16), 4.19f },
        { "capsule", Capsule(0.5f, 3, 16), 2.2f },
        { "lump", Icosphere(1, fine: true), 3.66f },
        { "loft", Loft(0.1f, (2, 2, 0), (2, 2, 3)), 12 },
        { "dented outline", Extrude([new(0, 0), new(4, 0), new(4, 4), new(2, 1), new(0, 4)], 2, 0.05f), 20 },
        { "tube", Tube(16, (new(0, 0, 0), 0.5f), (new(0, 0, 4), 0.5f)), 3.14f },
        { "ring", Ring(2, 0.5f, 32, 16), 9.87f },
        { "cylinder for afar", WithLowDetail(static () => Cylinder(1, 2, 9, 0)), 5.8f },
        { "lump for afar", WithLowDetail(static () => Icosphere(1)), 2.54f },
        { "loft for afar", WithLowDetail(static () => Loft(0.3f, (2, 2, 0), (2, 2, 3))), 11.5f },
        { "tube for afar", WithLowDetail(static () => Tube(7, (new(0, 0, 0), 0.5f), (new(0, 0, 4), 0.5f))), 2.74f },
        { "ring for afar", WithLowDetail(static () => Ring(2, 0.5f, 12, 8)), 8.5f },
        { "box and cylinder for afar",
            WithLowDetail(static () => [WithLowDetail(static () => Box(1, 1, 1)), Cylinder(1, 2, 9, 0)]), 6.8f },
        { "mirrored box", Box(2, 3, 4).Scale(-1, 1, 1), 24 },
        { "hip roof", HipRoof(4, 2, 6), 21.2f },
        { "bent, twisted and tapered box", Box(1, 4, 1).Twist(30).Bend(20).Taper(0.9f), 3.6f },
    };

    [Theory]
    [MemberData(nameof(Bodies))]
    public void Bodies_are_closed_and_face_outwards(string name, Shape shape, float volume)
    {
        // In a closed body, each edge belongs to a second face as well, in the opposite direction.
        var edges = shape.Faces
            .SelectMany(static face => new (int From, int To)[] { (face.A, face.B), (face.B, face.C), (face.C, face.A) })
            .ToHashSet();
        // Edges are compared by point index, so neighbouring faces must share their points. Two
        // points in the same place would count as a gap.
        Assert.All(edges, edge => Assert.Contains((edge.To, edge.From), edges));

        // A body whose faces point inwards has a negative volume.
        var actual = shape.Faces.Sum(face =>
            Vector3.Dot(shape.Points[face.A], Vector3.Cross(shape.Points[face.B], shape.Points[face.C])) / 6);
        // The limit of 12 % leaves room for flat facets and bevels, but rejects a mirrored box
        // whose faces were not turned round, as that has -24.
        Assert.True(MathF.Abs(actual - volume) < volume * 0.12f, $"{name} has the volume {actual}");
    }

    [Fact]
    public void A_mesh_darkens_towards_its_foot()
    {
        var mesh = new Shape { Box(2, 1, 2), Cylinder(0.5f, 2).Up(1) }.ToMesh("Post");

        Assert.True(Brightness(mesh.Vertices.MinBy(vertex => vertex.Position.Y)) < 0.8f);
        Assert.Equal(1, Brightness(mesh.Vertices.MaxBy(vertex => vertex.Position.Y)), 0.05f);

        static float Brightness(Vertex vertex) => (vertex.Rgba8 & 255) / 255f;
    }
}
