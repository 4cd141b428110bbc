/*
 * Checks in which order the camera visits newly opened plots, and that it returns to the hero with
 * no callback lost. A fake camera records each flight and takes one second for it, while the real
 * highlight controller and PlotVisits decide where to go. Building the hut opens mill and barn
 * together, which queues two visits; tests then interrupt, block or extend that queue. Expected
 * flights end with Vector3.Zero, the way back to the hero.
 */
using Game.Buildings;
using Game.World;
using R3;

namespace Game.Tests.Buildings;

public sealed class CameraHighlightTests : IDisposable
{
    /// <summary>
    /// The places differ from each other and from zero, so a recorded position tells the target of
    /// a flight.
    /// </summary>
    private static readonly Vector3 Mill = new(10, 0, 0);
    private static readonly Vector3 Barn = new(20, 0, 0);
    private static readonly Vector3 Market = new(30, 0, 0);

    private readonly Village _village;
    private readonly List<Vector3> _flights = [];
    private readonly List<Vector3> _explainedPlaces = [];

    /// <summary>Places at which the camera has shown more of the surroundings.</summary>
    private readonly List<Vector3> _wideViews = [];

    private readonly CameraHighlightController _highlights;
    /// <summary>
    /// Shared with the fake camera, which reports itself as blocked as long as any hold is left.
    /// </summary>
    private readonly Holds _cameraHolds = new();
    private int _returnCount;

    public CameraHighlightTests()
    {
        // LookWithHero returns the place unchanged, so flights can be compared with the plots' own
        // positions. CameraOut has no place of its own and is noted under the latest flight.
        var camera = Fake.For<ITargetCameraController>(
            (nameof(ITargetCameraController.IsBlockFollowToLeader), () => _cameraHolds.Any),
            (nameof(ITargetCameraController.BlockFollowToLeader), () => _cameraHolds.Take()),
            (nameof(ITargetCameraController.LookWithHero), static (Vector3 place, float _) => place),
            (nameof(ITargetCameraController.CameraOut), (Action? _) => _wideViews.Add(_flights[^1])),
            (nameof(ITargetCameraController.MoveToBySpeed),
                (Vector3 place, float _, Action? complete, Action? _) => Fly(place, complete)));
        var hints = Fake.For<IBuildingHints>((nameof(IBuildingHints.ShowNextLevel),
            (BuildingView building) => _explainedPlaces.Add(building.Transform.Position)));
        // Showing a plot switches its pay zone on, which lets tests see whether a visit has done
        // its work.
        var plots = Fake.For<IBuildTriggerZoneAddedReactiveSystem>(
            (nameof(IBuildTriggerZoneAddedReactiveSystem.ShowTriggerZone),
                static (GameEntity plot) => plot.BuildTrigger.Data.BuildTriggerZone!.Show(true)));
        _village = new Village(camera, hints, plots);
        _village.AddPlot("Castle", standsFromTheStart: true);
        _village.AddPlot("Hut", requires: ("Castle", 1));
        AddPlot("Mill", Mill);
        AddPlot("Barn", Barn);
        _village.StartLevel();

        // Created after the level has started, so that the plots exist. PlotVisits receives this
        // same controller, whose queue the tests watch.
        _highlights = _village.Container.Make<CameraHighlightController>();
        _highlights.Initialize();
        _village.Container.Make<PlotVisits>(_highlights).Initialize();
        // Subscribed before the signal that starts the level, so no return is missed.
        _highlights.OnMoveCameraComplete.Subscribe(_ => _returnCount++);
        _village.Container.Signals.Fire<SignalLevelStart>();
    }

    public void Dispose() => _village.Dispose();

    [Fact]
    public void The_camera_shows_all_that_has_opened_and_comes_back_once()
    {
        _village.Build("Hut");
        // Both plots are unlocked now, but their zones stay hidden until the camera gets there.
        Assert.False(PayZone("Mill").Object.Active);
        Assert.False(PayZone("Barn").Object.Active);

        // Long enough for the visit to the mill, too short for the one to the barn.
        _village.Play(2.6);
        Assert.True(PayZone("Mill").Object.Active);
        Assert.False(PayZone("Barn").Object.Active);

        _village.Play(5);
        Assert.True(PayZone("Barn").Object.Active);
        Assert.Equal([Mill, Barn, Vector3.Zero], _flights);
        Assert.Equal([Mill, Barn], _wideViews);
        // The camera goes from mill to barn directly, so there is one return and not one for each
        // plot.
        Assert.Equal(1, _returnCount);
        Assert.False(_highlights.HasMoveProcess);
    }

    [Fact]
    public void The_message_about_a_building_is_replaced_before_the_camera_shows_the_next_one()
    {
        _village.Build("Hut");
        _village.Play(1.5);
        Assert.Equal([Mill], _explainedPlaces);

        _village.Play(2);
        Assert.Equal([Mill, Barn], _explainedPlaces);
        // After 3.5 seconds the camera hasn't flown back yet, so flights and explained places are
        // still the same.
        Assert.Equal(_flights, _explainedPlaces);
    }

    [Fact]
    public void Interrupting_a_visit_of_the_camera_skips_no_other_visit_and_no_callback()
    {
        var calls = new List<string>();
        var market = AddTarget("Market", Market);
        _village.Build("Hut");
        _village.Play(1.5);

        // The mill's visit is under way at 1.5 seconds. Its zone must be open right after the
        // interruption, without waiting for the new flight.
        _highlights.MoveCameraToTarget(market.Transform, () => calls.Add("back"), () => calls.Add("there"));
        Assert.True(PayZone("Mill").Object.Active);

        _village.Play(0.5);
        // The target vanishes halfway through its flight of one second; both callbacks must come
        // all the same.
        market.Destroy();
        _village.Play(8);

        // The interrupting flight goes ahead of the barn, which keeps its place in the queue.
        Assert.Equal([Mill, Market, Barn, Vector3.Zero], _flights);
        Assert.Equal(["there", "back"], calls);
        Assert.Equal(1, _returnCount);
        Assert.False(_highlights.HasMoveProcess);
    }

    [Fact]
    public void Visits_wait_while_something_else_moves_the_camera()
    {
        var isComplete = false;
        var process = _highlights.SetHasOtherProcess();
        _village.Build("Hut");
        // Registered behind the two visits, so it has to wait for both of them.
        _highlights.WaitBuildingHighlightComplete(() => isComplete = true);
        _village.Play(3);
        Assert.Empty(_flights);

        // Even a flight to somewhere else, which the player asks for, doesn't start the waiting ones.
        _highlights.MoveCameraToTarget(AddTarget("Market", Market).Transform);
        _village.Play(4);
        // The requested flight and its return happen in spite of the block, while mill and barn
        // stay queued.
        Assert.Equal([Market, Vector3.Zero], _flights);

        process.Dispose();
        _village.Play(4);
        // Four seconds after the release the visits are not over; after seven they are.
        Assert.False(isComplete);

        _village.Play(3);
        Assert.True(isComplete);
        Assert.Equal([Market, Vector3.Zero, Mill, Barn, Vector3.Zero], _flights);
    }

    [Fact]
    public void A_flight_that_waits_for_its_turn_does_not_interrupt_the_one_before()
    {
        foreach (var place in new[] { Mill, Barn })
        {
            var target = AddTarget("Chest", place).Transform;
            // Each flight is requested when its turn comes. The barn's must wait until the camera
            // has returned from the mill, or that return would be missing from the list.
            _highlights.WaitBuildingHighlightComplete(() => _highlights.MoveCameraToTarget(target));
        }

        _village.Play(9);
        Assert.Equal([Mill, Vector3.Zero, Barn, Vector3.Zero], _flights);
    }

    [Fact]
    public void The_camera_returns_even_if_nothing_else_may_be_shown()
    {
        var isBack = false;
        _highlights.MoveCameraToMainPlayer(() => isBack = true);
        // Held until the method ends, so the block is still in force when the result is checked.
        using var process = _highlights.SetHasOtherProcess();
        _village.Play(2);

        Assert.True(isBack);
    }

    [Fact]
    public void No_caller_is_left_waiting_for_a_visit_in_which_another_one_fails()
    {
        // The exception below is intended and shouldn't fill the console.
        Log.ToConsole = false;
        var calls = new List<string>();
        _village.Build("Hut");

        // Joins the visit that the barn gets for being unlocked. All requests for it share one
        // flight, so a failing callback must not stop the ones after it.
        _highlights.AddInQueue(_village["Barn"], _ => throw new InvalidOperationException("on purpose"),
            moveToPlayerComplete: null);
        _highlights.AddInQueue(_village["Barn"], _ => calls.Add("barn"), () => calls.Add("back"));
        _village.Play(8);

        Assert.Equal(["barn", "back"], calls);
        Assert.Equal([Mill, Barn, Vector3.Zero], _flights);
    }

    private Tween Fly(Vector3 place, Action? complete)
    {
        // Noted at departure, so an interrupted flight is in the list too.
        _flights.Add(place);
        return Change.Wait(1, complete);
    }

    private SceneObject AddTarget(string name, Vector3 place) =>
        _village.Add(new SceneObject(name) { Transform = { LocalPosition = place } });

    /// <summary>
    /// Works for plots from this class's AddPlot, which gives them a zone; the hut and the castle
    /// have none.
    /// </summary>
    private TriggerZone PayZone(string id) => _village[id].Entity.BuildTrigger.Data.BuildTriggerZone!;

    private void AddPlot(string id, Vector3 place)
    {
        // One zone serves as the role's data and as a component. It has an object of its own, so
        // its visibility is separate from that of the plot.
        var zone = new TriggerZone();
        var plot = _village.AddPlot(id, requires: ("Hut", 1), roles: new OcBuildTrigger
        {
            BuildTriggerZone = zone,
            UnlockAction = EBuildingUnlockAction.ShowUnlockMap,
        });
        plot.Transform.Position = place;
        plot.Object.Add(new SceneObject("Pay here") { Components = { zone } });
    }
}
