/*
 * Checks in which order the camera, the hero and the building act when a new building is
 * presented. Faked camera, highlight and plot services write what they are asked to do into one
 * list of events, and a Village runs the real building code against them. A test adds plots,
 * starts the level, fires the signal that prepares a building, lets virtual time pass and compares
 * the list.
 */
using Game.Buildings;
using Game.World;
using R3;

namespace Game.Tests.Buildings;

public sealed class StagedBuildTests : IDisposable
{
    /// <summary>X position to which the camera never gets, since something else takes control of it on the way.</summary>
    private const float InterruptedX = 13;

    private readonly Village _village;
    private readonly List<string> _events = [];
    /// <summary>
    /// Set by BlockPlayer, cleared when its result is disposed, and read by the faked camera as
    /// IsBlockFollowToLeader.
    /// </summary>
    private bool _isPlayerBlocked;

    public StagedBuildTests()
    {
        var camera = Fake.For<ITargetCameraController>(
            (nameof(ITargetCameraController.IsBlockFollowToLeader), () => _isPlayerBlocked),
            (nameof(ITargetCameraController.MoveToBySpeed),
                (Vector3 to, float _, Action? arrived, Action? interrupted) => Fly(to, arrived, interrupted)));
        var highlights = Fake.For<ICameraHighlightController>(
            (nameof(ICameraHighlightController.InputPlayerBlocked), () => BlockPlayer()),
            (nameof(ICameraHighlightController.MoveCameraToMainPlayer), (Action? complete) => Return(complete)));
        var plots = Fake.For<IBuildTriggerZoneAddedReactiveSystem>(
            (nameof(IBuildTriggerZoneAddedReactiveSystem.BuildProcessDone),
                (GameEntity building, Action? complete, bool _) => Build(building, complete)));
        // The village hands these three out wherever a type they implement is requested and not
        // bound, in place of its silent fakes.
        _village = new Village(camera, highlights, plots);
    }

    public void Dispose() => _village.Dispose();

    [Fact]
    public void Two_buildings_that_want_to_be_seen_are_shown_one_after_the_other()
    {
        foreach (var (id, x) in new[] { ("Gate", 5), ("Tower", 8) })
        {
            _village.AddPlot(id, roles: new OcBuildTrigger
            {
                BuildAction = EBuildingBuildAction.CameraTargetOutIn,
                BuildActionCameraTarget = AddPoint(x),
            });
        }

        _village.StartLevel();
        // Both signals are fired before any time passes, so the second request arrives while the
        // first building is still waiting to be shown.
        foreach (var id in new[] { "Gate", "Tower" })
            _village.Container.Signals.Fire(new SignalBuildingBuildPrepare(_village[id]));
        // Both buildings are noted in the saved game at once, before the camera has moved.
        Assert.Equal(["Gate", "Tower"], _village.Record.LevelVo.BuildingBuildPrepare);

        _village.Play(10);
        // The second flight has to wait for the first return. With this build action a building
        // stands only after the camera has arrived.
        Assert.Equal(["fly to 5", "Gate stands", "return", "fly to 8", "Tower stands", "return"], _events);
    }

    [Fact]
    public void A_tour_shows_each_stop_when_the_camera_is_there()
    {
        var flag = _village.Add(new SceneObject("flag"));
        _village.AddPlot("Harbour", roles: new OcBuildTrigger
        {
            BuildAction = EBuildingBuildAction.FlyToTarget,
            FlyToTargetSettings = new()
            {
                Targets =
                [
                    new() { FlyToTargetTransform = AddPoint(3), FocusOnTargetDelay = 1 },
                    new() { FlyToTargetTransform = AddPoint(7), ActiveOnFocus = flag },
                ],
            },
        });
        _village.StartLevel();

        _village.Container.Signals.Fire(new SignalBuildingBuildPrepare(_village["Harbour"]));
        _village.Play(1.5);
        // The flag's stop takes at least 3 seconds to reach: a flight of 1, a delay of 1 and
        // another flight of 1. After 1.5 seconds it must still be hidden.
        Assert.False(flag.Active);

        _village.Play(5);
        Assert.True(flag.Active);
        // On a tour the building stands before the first flight, and the camera returns once at
        // the end, not after each stop.
        Assert.Equal(["Harbour stands", "fly to 3", "fly to 7", "return"], _events);
    }

    [Fact]
    public void A_tour_that_loses_the_camera_lets_go_of_the_hero_and_hides_nothing()
    {
        var flag = _village.Add(new SceneObject("flag"));
        _village.AddPlot("Harbour", roles: new OcBuildTrigger
        {
            BuildAction = EBuildingBuildAction.FlyToTarget,
            FlyToTargetSettings = new()
            {
                Targets =
                [
                    new() { FlyToTargetTransform = AddPoint(InterruptedX) },
                    new() { FlyToTargetTransform = AddPoint(7), ActiveOnFocus = flag },
                ],
            },
        });
        _village.StartLevel();

        _village.Container.Signals.Fire(new SignalBuildingBuildPrepare(_village["Harbour"]));
        _village.Play(5);

        Assert.False(_isPlayerBlocked);
        // The second stop was never reached, but its flag must be visible all the same, or it
        // would stay hidden for good.
        Assert.True(flag.Active);
        // An interrupted tour neither flies on to 7 nor asks for the camera to return, because
        // something else controls it now.
        Assert.Equal(["Harbour stands", $"fly to {InterruptedX}"], _events);
    }

    private Tween Fly(Vector3 to, Action? arrived, Action? interrupted)
    {
        _events.Add($"fly to {to.X}");
        // A flight lasts one second whatever the distance, then calls exactly one of the two
        // callbacks. The exact comparison works because AddPoint passes the same constant through
        // unchanged.
        return Change.Wait(1).OnComplete(() => (to.X == InterruptedX ? interrupted : arrived)?.Invoke());
    }

    private IDisposable BlockPlayer()
    {
        _isPlayerBlocked = true;
        // The hero stays blocked until the caller disposes this result, which is how the tests
        // notice a block that was not released.
        return Disposable.Create(() => _isPlayerBlocked = false);
    }

    private void Return(Action? complete)
    {
        _events.Add("return");
        complete?.Invoke();
    }

    private void Build(GameEntity building, Action? complete)
    {
        // The building is finished at once, so its place in the list is the moment at which
        // construction was requested.
        _events.Add($"{building.Building.BuildingData.Id} stands");
        complete?.Invoke();
    }

    private Transform AddPoint(float x) =>
        _village.Add(new SceneObject { Transform = { LocalPosition = new(x, 0, 0) } }).Transform;
}
