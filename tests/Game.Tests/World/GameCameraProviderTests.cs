using Game.World;

namespace Game.Tests.World;

public sealed class GameCameraProviderTests
{
    [Fact]
    public void Only_points_in_front_of_the_camera_are_on_the_screen()
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1));
        var camera = new GameCameraProvider(loop);
        var middle = camera.Camera.ScreenSize / 2;

        Assert.Equal(middle.Y, camera.GetScreenPosition(camera.Camera.ScreenToWorld(middle, 10)).Y, 0.1f);
        Assert.True(camera.GetScreenPosition(camera.Camera.ScreenToWorld(middle, -10)).Y < 0);
    }
}
