using System.Numerics;
using Engine.Modelling;

namespace Engine.Tests.Drawing;

public sealed class MeshTests
{
    /// <summary>Two towers, three apart.</summary>
    private static readonly Engine.Drawing.Mesh Gate = new Shape
    {
        Shapes.Box(1, 4, 1, 0).At(-2, 0, 0),
        Shapes.Box(1, 4, 1, 0).At(2, 0, 0),
    }.ToMesh("Gate");

    [Theory]
    [InlineData(2, 10, true)]
    [InlineData(0.3f, 10, false)]
    [InlineData(2, 3, false)]
    public void A_mesh_blocks_the_way_where_it_is_and_not_where_only_its_bounds_are(float x, float length, bool isBlocked) =>
        Assert.Equal(isBlocked, Gate.Blocks(new Vector3(x, 1.2f, -5), new Vector3(0.1f, 0.3f, length)));
}
