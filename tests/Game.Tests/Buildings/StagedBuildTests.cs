using Game.Buildings;
using Game.World;
using R3;

namespace Game.Tests.Buildings;

public sealed class StagedBuildTests : IDisposable
{
    /// <summary>X position of a building. While the camera flies there, something else takes control of it.</summary>
    private const float Taken = 13;

    private readonly Village _village;
    private readonly List<string> _seen = [];
    private bool _isAway;

    public StagedBuildTests()
    {
        _village = new Village(
            Fake.For<ITargetCameraController>(
                (nameof(ITargetCameraController.IsBlockFollowToLeader), () => _isAway),
                (nameof(ITargetCameraController.MoveToBySpeed), (Vector3 to, float _, Action? arrived, Action? interrupted) =>
                {
                    _seen.Add($"fly to {to.X}");
                    return Change.Wait(1).OnComplete(() => (to.X == Taken ? interrupted : arrived)?.Invoke());
                }
        )),
            Fake.For<ICameraHighlightController>(
                (nameof(ICameraHighlightController.InputPlayerBlocked), () =>
                {
                    _isAway = true;
                    return Disposable.Create(() => _isAway = false);
                }
        ),
                (nameof(ICameraHighlightController.MoveCameraToMainPlayer), (Action? back) =>
                {
                    _seen.Add("home");
                    back?.Invoke();
                }
        )),
            Fake.For<IBuildTriggerZoneAddedReactiveSystem>(
                (nameof(IBuildTriggerZoneAddedReactiveSystem.BuildProcessDone),
                    (GameEntity entity, Action? done, bool _) =>
                    {
                        _seen.Add($"{entity.Building.BuildingData.Id} stands");
                        done?.Invoke();
                    }
        )));
    }

    public void Dispose() => _village.Dispose();

    [Fact]
    public void Two_buildings_that_want_to_be_seen_are_shown_one_after_the_other()
    {
        foreach (var (id, x) in new[] { ("Gate", 5), ("Tower", 8) })
        {
            _village.Plot(id, roles: new OcBuildTrigger
            {
                BuildAction = EBuildingBuildAction.CameraTargetOutIn,
                BuildActionCameraTarget = PointAt(x),
            });
        }

        _village.Open();
        foreach (var id in new[] { "Gate", "Tower" })
            _village.Container.Signals.Fire(new SignalBuildingBuildPrepare(_village[id]));
        Assert.Equal(["Gate", "Tower"], _village.Record.LevelVo.BuildingBuildPrepare);

        _village.Play(10);

        Assert.Equal(["fly to 5", "Gate stands", "home", "fly to 8", "Tower stands", "home"], _seen);
    }

    [Fact]
    public void A_tour_shows_each_stop_when_the_camera_is_there()
    {
        var flag = _village.Place(new SceneObject("flag"));
        _village.Plot("Harbour", roles: new OcBuildTrigger
        {
            BuildAction = EBuildingBuildAction.FlyToTarget,
            FlyToTargetSettings = new()
            {
                Targets =
                [
                    new() { FlyToTargetTransform = PointAt(3), FocusOnTargetDelay = 1 },
                    new() { FlyToTargetTransform = PointAt(7), ActiveOnFocus = flag },
                ],
            },
        });
        _village.Open();

        _village.Container.Signals.Fire(new SignalBuildingBuildPrepare(_village["Harbour"]));
        _village.Play(1.5);
        Assert.False(flag.Active);

        _village.Play(5);

        Assert.True(flag.Active);
        Assert.Equal(["Harbour stands", "fly to 3", "fly to 7", "home"], _seen);
    }

    [Fact]
    public void A_tour_that_loses_the_camera_lets_go_of_the_hero_and_hides_nothing()
    {
        var flag = _village.Place(new SceneObject("flag"));
        _village.Plot("Harbour", roles: new OcBuildTrigger
        {
            BuildAction = EBuildingBuildAction.FlyToTarget,
            FlyToTargetSettings = new()
            {
                Targets = [new() { FlyToTargetTransform = PointAt(Taken) },
                    new() { FlyToTargetTransform = PointAt(7), ActiveOnFocus = flag }],
            },
        });
        _village.Open();

        _village.Container.Signals.Fire(new SignalBuildingBuildPrepare(_village["Harbour"]));
        _village.Play(5);

        Assert.False(_isAway);
        Assert.True(flag.Active);
        Assert.Equal(["Harbour stands", $"fly to {Taken}"], _seen);
    }

    private Transform PointAt(float x) =>
        _village.Place(new SceneObject { Transform = { LocalPosition = new(x, 0, 0) } }).Transform;
}
