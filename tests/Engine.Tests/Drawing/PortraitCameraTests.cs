/*
 * Checks how far a portrait camera stands from a hero: a long sword pushes it back, unless a frame
 * is given.
 */
namespace Engine.Tests.Drawing;

public sealed class PortraitCameraTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_long_sword_makes_a_hero_small_unless_his_picture_has_a_frame()
    {
        Assert.True(GetDistance(swordLength: 6, frame: null) > 2 * GetDistance(swordLength: 1, frame: null));

        // The frame has the width and height of the body, so the sword's length must no longer
        // matter.
        var frame = new Vector2(1, 2);
        Assert.Equal(GetDistance(swordLength: 1, frame), GetDistance(swordLength: 6, frame), 0.001f);
    }

    private static float GetDistance(float swordLength, Vector2? frame)
    {
        var hero = new SceneObject("hero")
        {
            Components =
            {
                new MeshRenderer(Shapes.Box(1, 2, 1, 0).ToMesh("body")),
                new MeshRenderer(Shapes.Box(swordLength, 0.1f, 0.1f, 0).ToMesh("sword")),
            },
        };
        var camera = new PortraitCamera(new ModelPicture(hero, 100, 100) { Frame = frame });
        // The hero stands at the origin, so the length of the camera's position is its distance.
        return camera.View(new Vector2(100)).Position.Length();
    }
}
