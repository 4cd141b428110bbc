/*
 * Checks which parts of a model become obstacles, given the height of the ground beneath it. The
 * same gate is tried on two heights.
 */
using static Engine.Modelling.Shapes;

namespace Engine.Tests.Navigation;

public class ModelObstaclesTests
{
    [Fact]
    public void A_gate_blocks_only_the_space_of_its_posts_and_a_bush_blocks_none()
    {
        // BothSides mirrors the post to x = -2. The beam hangs at 2.2, the step is only 0.15 high,
        // and the ball is marked soft, so none of these may block.
        Shape gate =
        [
            Cylinder(0.4f, 3, 8, 0).At(2, 0, 0).BothSides(),
            Box(4.4f, 0.4f, 0.4f, 0).Up(2.2f),
            Box(4, 0.15f, 1, 0),
            Ball(1, 8, 5).At(0, 0.5f, 2).Soft(),
        ];
        var place = new SceneObject { Transform = { LocalPosition = new Vector3(10, 1, 0) } }.Transform;

        // The ground at 1 is level with the gate's foot. The centres come out as -2 and 2 rather
        // than 8 and 12, so they are relative to the object. Sorting makes the check independent
        // of their order.
        var posts = ModelObstacles.Of(gate.ToMesh("gate"), place, _ => 1).OrderBy(static post => post.Center.X).ToArray();

        Assert.Equal([-2, 2], posts.Select(static post => MathF.Round(post.Center.X, 2)));
        Assert.All(posts, static post => Assert.Equal(0.4f, post.Radius, 0.02f));

        // If the ground reaches up to its beam, the gate is a wall.
        Assert.Contains(ModelObstacles.Of(gate.ToMesh("gate"), place, _ => 2.5f), static part => part.Size.X > 4);
    }
}
