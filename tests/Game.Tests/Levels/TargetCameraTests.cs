/*
 * Checks how TargetCameraController chooses among the cameras of a level and moves the point that
 * they follow. The constructor adds a hero and three cameras, starts the container and then hands
 * over the scene data. Tests steer the controller through Camera, let virtual time pass and
 * compare Target, the lag or the widening of the cameras. Durations are chosen just before and
 * just after the moment at which something should happen.
 */
using Game.Levels;
using Game.Tables;
using Game.Units;
using Game.World;

namespace Game.Tests.Levels;

public sealed class TargetCameraTests : IDisposable
{
    /// <summary>
    /// Every camera starts with this lag, so a test can tell whether the controller has changed it
    /// and put it back.
    /// </summary>
    private static readonly Vector3 Lag = new(0.3f);

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly Container _level;
    private readonly CharacterView _hero = new();
    private readonly SceneLoadedDto _scene = new();

    public TargetCameraTests()
    {
        _loop.Stage.Add(new SceneObject("Hero") { Components = { _hero } });
        // The order gives the index in VirtualCameras: 2 is the far camera, which later tests
        // switch to.
        foreach (var name in (string[])["near", "usual", "far"])
        {
            var camera = new VirtualCamera { Lag = Lag };
            _loop.Stage.Add(new SceneObject(name) { Components = { camera } });
            _scene.VirtualCameras.Add(camera);
        }

        _level = new Container(_loop.Stage.Active);
        _level.Bind(new GameData(_loop.Module<Assets>()));
        _level.Bind(Fake.For<ICharactersController>((nameof(ICharactersController.PlayerMain), _hero)));
        _level.Bind<TargetCameraController>();
        _level.Start();
        _level.Get<ISceneDataLoad>().SetSceneData(_scene);
    }

    private ITargetCameraController Camera => _level.Get<ITargetCameraController>();

    private Vector3 Target => Camera.TargetCamera!.Transform.Position;

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// Presets are not indexes into the camera list: 2 selects the second camera and 5 the third.
    /// </summary>
    [Theory]
    [InlineData(0, "near")]
    [InlineData(2, "usual")]
    [InlineData(5, "far")]
    public void One_camera_of_the_level_looks_at_the_target(int preset, string expectedCamera)
    {
        Camera.SetCameraPreset(preset);

        var running = Assert.Single(_scene.VirtualCameras, static camera => camera.IsRunning);
        Assert.Equal(expectedCamera, running.Object.Name);
        Assert.Same(Camera.TargetCamera!.Transform, running.Follow);
    }

    /// <summary>
    /// The hero stands at the origin. A position at 3 is already in view, so nothing moves; for 10,
    /// a part of the way is enough; 40 is too far to show both, so the camera goes there fully.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 0)]
    [InlineData(10, 4, 6)]
    [InlineData(40, 40, 40)]
    public void The_camera_moves_only_as_far_as_needed_to_show_a_position_and_the_hero(float x, float minX, float maxX)
    {
        // The result depends on what the main camera sees, so its place and angle are fixed here.
        _loop.Module<MainCamera>().Show(new Vector3(0, 12, -10), Rotations.Euler(50, 0, 0), 35);

        Assert.InRange(Camera.LookWithHero(new Vector3(x, 0, 0)).X, minX, maxX);
    }

    [Fact]
    public void The_camera_leaves_the_hero_for_a_visit_and_comes_back()
    {
        _hero.Transform.Position = new Vector3(3, 0, 0);
        _loop.RunVirtual(0.1);
        Assert.Equal(_hero.Transform.Position, Target);

        // Two holds at once show that following is blocked until the last of them is disposed.
        var firstHold = Camera.BlockFollowToLeader();
        var secondHold = Camera.BlockFollowToLeader();
        var events = new List<string>();
        // At speed 1, this flight would take 97 seconds. The next call replaces it, which must run
        // its interruption callback and not its arrival.
        Camera.MoveToBySpeed(new Vector3(100, 0, 0), 1,
            () => events.Add("first arrives"), () => events.Add("first interrupted"));
        // From 3 to 53 at speed 25 takes 2 seconds, so the flight is under way after 1.9 and
        // finished after 2.1.
        Camera.MoveToBySpeed(new Vector3(53, 0, 0), 25,
            () => events.Add("second arrives"), () => events.Add("second interrupted"));
        _loop.RunVirtual(1.9);
        Assert.Equal(["first interrupted"], events);

        _loop.RunVirtual(0.2);
        Assert.Equal(["first interrupted", "second arrives"], events);
        Assert.Equal(new Vector3(53, 0, 0), Target);

        // The camera stays until both holds have ended.
        secondHold.Dispose();
        _loop.RunVirtual(1.1);
        Assert.Equal(new Vector3(53, 0, 0), Target);

        firstHold.Dispose();
        _loop.RunVirtual(1.1);
        Assert.Equal(_hero.Transform.Position, Target);
        // The lag must be back as well, not just the position.
        Assert.Equal(Lag, Camera.VirtualCamera!.Lag);
    }

    [Fact]
    public void After_a_flight_the_camera_keeps_up_with_the_hero_again_unless_it_is_held()
    {
        // The flight takes one second. Halfway the lag differs from the usual one; without a hold,
        // it is restored some time after the arrival.
        Camera.MoveToBySpeed(new Vector3(25, 0, 0), 25);
        _loop.RunVirtual(0.5);
        Assert.NotEqual(Lag, Camera.VirtualCamera!.Lag);

        _loop.RunVirtual(1.7);
        Assert.Equal(Lag, Camera.VirtualCamera.Lag);

        var oldCamera = Camera.VirtualCamera;
        Camera.MoveToBySpeed(new Vector3(50, 0, 0), 25);
        // Switches in the middle of a flight. The abandoned camera must get its lag back at once,
        // as no time passes before the check.
        Camera.SetVirtualCamera(_scene.VirtualCameras[2], checkPriority: false);
        Assert.Equal(Lag, oldCamera.Lag);
    }

    [Fact]
    public void A_wider_view_ends_even_if_the_camera_changes_meanwhile()
    {
        Camera.CameraOut();
        _loop.RunVirtual(0.5);
        // The change comes while the view is still widening, and the new camera has to take over
        // the effect.
        Camera.SetVirtualCamera(_scene.VirtualCameras[2], checkPriority: false);
        _loop.RunVirtual(1);
        Assert.True(Camera.VirtualCamera!.Widening > 0);

        Camera.CameraIn();
        _loop.RunVirtual(1.1);
        // Covers the camera that was left halfway too; otherwise it would still be widened when it
        // is used again.
        Assert.All(_scene.VirtualCameras, static camera => Assert.Equal(0, camera.Widening));
    }
}
