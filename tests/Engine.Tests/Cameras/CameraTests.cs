/*
 * Runs a game loop in virtual time and checks what the main view shows as virtual cameras are
 * added, switched, followed and turned. A test puts cameras on the stage, changes them, advances
 * the shared loop with RunVirtual and then reads Eye or View, which ask the MainCamera module
 * afresh each time. The test of screen points builds its CameraView directly and needs no frames.
 * xUnit makes a new instance for each test, so no cameras carry over from one to the next.
 */
namespace Engine.Tests.Cameras;

public sealed class CameraTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    private CameraView View => _loop.Module<MainCamera>().View;

    private Vector3 Eye => View.Position;

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void The_camera_of_highest_priority_is_shown_after_a_blend_and_gives_way_again()
    {
        AddCamera("play", new Vector3(0, 10, 0), priority: 1);
        var close = AddCamera("close", new Vector3(8, 2, 0), priority: 5);
        close.Object.Active = false;
        _loop.RunVirtual(0.1);
        Assert.Equal(new Vector3(0, 10, 0), Eye);

        close.Object.Active = true;
        // The blend must still be under way here: an X of 2 to 6 lies between 0 of "play" and 8 of
        // "close". The exact comparison after another 0.5 s demands that it has ended by 0.85 s.
        _loop.RunVirtual(0.35);
        Assert.InRange(Eye.X, 2, 6);

        _loop.RunVirtual(0.5);
        Assert.Equal(new Vector3(8, 2, 0), Eye);

        close.Object.Active = false;
        _loop.RunVirtual(1);
        Assert.Equal(new Vector3(0, 10, 0), Eye);
    }

    [Fact]
    public void A_new_scene_shows_its_camera_at_once()
    {
        // The cameras stand at X 50 and -50, so a blend into the second scene would show an X in
        // between; the exact match after 0.04 s demands a cut.
        foreach (var (name, x) in new[] { ("harbour", 50), ("hill", -50) })
        {
            _loop.Stage.Catalog.Add(name, scene => scene.Add(new SceneObject
            {
                Transform = { LocalPosition = new Vector3(x, 0, 0) },
                Components = { new VirtualCamera() },
            }));
            _loop.Stage.Load(name);
            _loop.RunVirtual(0.04);
            Assert.Equal(x, Eye.X);
        }
    }

    [Fact]
    public void A_following_camera_trails_by_its_lag_and_snaps_after_a_jump()
    {
        var hero = _loop.Stage.Add(new SceneObject("hero"));
        var camera = AddCamera("follow", Vector3.Zero, priority: 1);
        camera.Follow = hero.Transform;
        camera.Offset = new Vector3(0, 10, 0);
        camera.Lag = Vector3.One;
        // Lets the camera settle above the hero, so that the way measured next starts at X 0.
        _loop.RunVirtual(0.1);

        hero.Transform.Position = new Vector3(10, 0, 0);
        _loop.RunVirtual(0.1);
        Assert.InRange(Eye.X, 2, 6);

        _loop.RunVirtual(1);
        Assert.InRange(Eye.X, 9.8f, 10);

        hero.Transform.Position = new Vector3(50, 0, 0);
        // Without the snap, the camera would still be on its way from about 10 to 50 after 0.05 s.
        camera.Snap();
        _loop.RunVirtual(0.05);
        Assert.Equal(50, Eye.X);
    }

    [Theory]
    [InlineData(0, 0, 959.9f, 960.1f, 539.9f, 540.1f)]
    [InlineData(1, 0, 1100, 1160, 539.9f, 540.1f)]
    [InlineData(0, 1, 959.9f, 960.1f, 680, 740)]
    public void Points_to_the_right_and_above_are_there_on_screen_and_come_back(float x, float y,
        float minScreenX, float maxScreenX, float minScreenY, float maxScreenY)
    {
        // The eye is 10 in front of the plane Z = 0, hence the depth of 10. Half the picture's
        // height there is 10 * tan(17.5°) = 3.15 units for 540 pixels, or about 171 pixels per
        // unit. So X = 1 lands near 960 + 171 = 1131, and Y = 1 near 540 + 171 = 711, as screen Y
        // grows upwards.
        var view = new CameraView(new Vector3(0, 0, -10), Quaternion.Identity, 35, new Vector2(1920, 1080));
        var point = new Vector3(x, y, 0);

        var screen = view.WorldToScreen(point);
        var back = view.ScreenToWorld(new Vector2(screen.X, screen.Y), screen.Z);

        Assert.Equal(10, screen.Z, 4);
        Assert.InRange(screen.X, minScreenX, maxScreenX);
        Assert.InRange(screen.Y, minScreenY, maxScreenY);
        Assert.True(Vector3.Distance(point, back) < 1e-3f);
    }

    [Fact]
    public void A_camera_that_turns_with_the_place_keeps_its_distance_and_looks_on_at_the_hero()
    {
        var hero = _loop.Stage.Add(new SceneObject("hero") { Transform = { LocalPosition = new Vector3(30, 0, 5) } });
        var camera = AddCamera("turning", Vector3.Zero, priority: 1);
        camera.Follow = hero.Transform;
        camera.Offset = new Vector3(0, 0, -10);
        // At the hero's X of 30 this gives 90 degrees, which turns the offset (0, 0, -10) into
        // (-10, 0, 0). The eye is then at X 20 and looks along +X.
        camera.Heading = static position => position.X * 3;
        _loop.RunVirtual(0.1);

        AssertNear(new Vector3(20, 0, 5), Eye);
        AssertNear(Vector3.UnitX, View.DirectionThrough(View.ScreenSize / 2));

        static void AssertNear(Vector3 expected, Vector3 actual) => Assert.InRange(Vector3.Distance(expected, actual), 0, 0.001f);
    }

    /// <summary>
    /// Returns the component rather than its object, so that a test can set up following later and
    /// still reach the object through it.
    /// </summary>
    private VirtualCamera AddCamera(string name, Vector3 position, int priority)
    {
        var camera = new VirtualCamera { Priority = priority };
        _loop.Stage.Add(new SceneObject(name) { Transform = { LocalPosition = position }, Components = { camera } });
        return camera;
    }
}
