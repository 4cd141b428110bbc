/*
 * Takes two points, ten units before and behind the camera at the screen's center, and projects
 * them back to the screen.
 */
using Game.World;

namespace Game.Tests.World;

public sealed class GameCameraProviderTests
{
    [Fact]
    public void Only_points_in_front_of_the_camera_are_on_the_screen()
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1));
        var provider = new GameCameraProvider(loop);
        var center = provider.Camera.ScreenSize / 2;
        var inFront = provider.Camera.ScreenToWorld(center, 10);
        var behind = provider.Camera.ScreenToWorld(center, -10);

        Assert.Equal(center.Y, provider.GetScreenPosition(inFront).Y, 0.1f);
        // A negative Y marks the point as off the screen, although it lies on the line through the
        // center.
        Assert.True(provider.GetScreenPosition(behind).Y < 0);
    }
}
