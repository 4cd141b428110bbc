using Game.Effects;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Buildings;

/// <inheritdoc/>
/// <remarks>
/// Buildings are visited in their turn, and then one after the other. A request for a single target starts at once: the
/// visit that it interrupts ends early, but its callbacks are still called. Callbacks for the return of the camera wait until
/// it is really back at the hero.
/// </remarks>
public sealed class CameraHighlightController(
    ITargetCameraController targetCameraController,
    IInputProvider inputProvider,
    ICharactersController charactersController,
    PresentationQueue presentationQueue,
    PoolController poolController,
    SignalBus signalBus,
    IBuildingHints buildingHints,
    GameData gameData,
    GameLoop loop)
    : ICameraHighlightController, IInitialize, IDisposable
{
    /// <summary>
    /// Minimum fraction of the distance to the target that the camera moves. With half of it, the hero and the target are
    /// equally far from the centre of the screen.
    /// </summary>
    private const float MinDistanceFraction = 0.5f;

    /// <summary>
    /// Minimum movement of the camera, in world units. If a shorter one would be enough to show the target, the player sees it
    /// already, and the camera stays.
    /// </summary>
    private const float MinCameraMovement = 1.5f;

    private readonly Subject<Unit> _onMoveCameraStart = new();
    private readonly Subject<Unit> _onMoveCameraComplete = new();
    private readonly Dictionary<BuildingView, CameraVisit> _waitingVisits = [];
    private readonly CallbackList _returnCallbacks = new();
    private CameraVisit? _currentVisit;
    private IDisposable? _inputBlock;
    private LoopTask? _currentStep;

    public Observable<Unit> OnMoveCameraStart => _onMoveCameraStart;

    public Observable<Unit> OnMoveCameraComplete => _onMoveCameraComplete;

    public int BuildingsQueueCount => _waitingVisits.Count;

    public bool HasMoveProcess => _inputBlock is not null;

    public void Initialize() =>
        signalBus.Subscribe<SignalMoveCameraToTarget>(signal => MoveCameraToTarget(signal.Target, isAsked: signal.IsAsked));

    public void Dispose() => _currentStep?.Kill();

    public IDisposable SetHasOtherProcess() => presentationQueue.Hold();

    public void AddInQueue(BuildingView buildingView, Action<BuildingView>? moveToBuildingComplete,
        Action? moveToPlayerComplete)
    {
        _returnCallbacks.Add(moveToPlayerComplete);
        if (_waitingVisits.TryGetValue(buildingView, out var waitingVisit))
        {
            waitingVisit.OnReveal(NotifyCaller);
            return;
        }

        var newVisit = new CameraVisit(
            () => targetCameraController.LookWithHero(GetPosition(buildingView)), gameData.delayMoveToUnlock);
        newVisit.OnArrival(() => PlayArrivalSound(buildingView));
        newVisit.OnReveal(() => Reveal(buildingView));
        newVisit.OnReveal(NotifyCaller);
        _waitingVisits[buildingView] = newVisit;
        presentationQueue.Add(Presentation.Plot, () => VisitBuilding(buildingView), gameData.delayBeforeMoveToUnlock);

        void NotifyCaller()
        {
            if (buildingView.Exists())
                moveToBuildingComplete?.Invoke(buildingView);
        }
    }

    public void MoveCameraToMainPlayer(Action? moveToPlayerComplete = null)
    {
        EndCurrentVisit();
        _returnCallbacks.Add(moveToPlayerComplete);
        _inputBlock ??= InputPlayerBlocked();
        targetCameraController.TargetCamera?.RequestedAt = null;

        var hero = charactersController.PlayerMain;
        var heroPosition = hero.Exists() ? hero.Transform.Position : charactersController.GetPlayerMainSpawnPoint();
        _currentStep =
            targetCameraController.MoveToBySpeed(heroPosition, gameData.speedMoveToUnlock, FinishReturn, FinishReturn);
    }

    public Tween MoveCameraToTarget(Transform target, Action? complete = null, Action? completeFlyToTarget = null,
        bool isAsked = false)
    {
        var position = targetCameraController.LookWithHero(target.Position, MinDistanceFraction);
        if (isAsked && !HasMoveProcess && targetCameraController.TargetCamera is { } camera && IsNear(camera, position))
            return ShowWithoutMoving(camera, complete, completeFlyToTarget);

        var flight = VisitPosition(gameData.delayMoveToUnlock, position, complete, completeFlyToTarget);
        targetCameraController.TargetCamera?.RequestedAt = isAsked ? loop.Clock.UnscaledTime : null;
        return flight;
    }

    public Tween MoveCameraToTarget(float focusDelay, Transform target, Action? complete = null,
        Action? completeFlyToTarget = null)
    {
        targetCameraController.TargetCamera?.Goal = target.Position;
        return VisitPosition(focusDelay, target.Position, complete, completeFlyToTarget);
    }

    public void SpawnVfxUpgradeAvailable(GameEntity entity)
    {
        var trigger = entity.UpgradeTrigger.Data;
        var spawnPoint = trigger.UpgradeTriggerZone?.Transform ?? entity.Building.Transform;
        SpawnEffect(trigger.VfxUpgradeAvailableHighlightCamera, spawnPoint.Position);
    }

    public IDisposable InputPlayerBlocked() =>
        Disposable.Combine(targetCameraController.BlockFollowToLeader(), inputProvider.SetMoveBlocked());

    public void WaitBuildingHighlightComplete(Action complete) => presentationQueue.Add(Presentation.News, complete);

    /// <summary>Returns the position of the zone where a new building is paid, or else that of the building.</summary>
    private static Vector3 GetPosition(BuildingView building)
    {
        var trigger = building.Entity is { HasBuildTrigger: true } entity ? entity.BuildTrigger.Data : null;
        var target = trigger?.BuildTriggerZone?.Transform ?? building.Transform;
        return target.Position;
    }

    private static bool IsNear(TargetCameraView camera, Vector3 position)
    {
        var movement = position - camera.Transform.Position;
        return (movement with { Y = 0 }).Length() < MinCameraMovement;
    }

    /// <summary>Calls the callbacks of a visit, after the same delays, but leaves the camera where it is.</summary>
    private Tween ShowWithoutMoving(TargetCameraView camera, Action? complete, Action? completeFlyToTarget)
    {
        completeFlyToTarget?.Invoke();

        // The caller may have closed a window for this, which opens again at the end.
        var hold = presentationQueue.Hold();
        loop.Timers.AfterUnscaled(gameData.delayMoveToUnlock, () =>
        {
            hold.Dispose();
            complete?.Invoke();
        }).EndWith(camera);
        return Change.Wait(gameData.delayMoveToUnlock);
    }

    private void VisitBuilding(BuildingView building)
    {
        _waitingVisits.Remove(building, out var visit);
        if (!building.Exists())
            return;

        // Before the flight, so that the camera never shows a plot with the message about the previous one.
        if (building.Level == 0)
            buildingHints.ShowNextLevel(building);

        StartVisit(visit!);
    }

    private void VisitNextOrReturn()
    {
        var previousVisit = _currentVisit;

        // For a new plot, the first entry in the queue only announces it, which adds another one for the visit.
        while (presentationQueue.TryContinue(Presentation.Plot))
        {
            if (_currentVisit != previousVisit)
                return;
        }

        MoveCameraToMainPlayer();
    }

    private Tween VisitPosition(float focusDelay, Vector3 position, Action? complete, Action? completeFlyToTarget)
    {
        EndCurrentVisit();
        _returnCallbacks.Add(complete);
        var flight = StartVisit(new CameraVisit(() => position, focusDelay).OnArrival(completeFlyToTarget));

        // A separate tween: callers may kill it, for example together with an object, and the camera has to return nevertheless.
        return Change.Wait((float)flight.Duration);
    }

    private Tween StartVisit(CameraVisit visit)
    {
        _currentVisit = visit;
        _inputBlock ??= InputPlayerBlocked();
        _onMoveCameraStart.OnNext(Unit.Default);
        var flight = targetCameraController.MoveToBySpeed(visit.GetPosition(), gameData.speedMoveToUnlock,
            () => HandleArrival(visit), () => HandleInterruption(visit));
        _currentStep = flight;
        return flight;
    }

    /// <summary>Called when another flight has taken over the camera. It returns to the hero after a delay.</summary>
    private void HandleInterruption(CameraVisit visit)
    {
        _currentStep = loop.Timers.AfterUnscaled(visit.StaySeconds, VisitNextOrReturn);
        visit.Finish();
    }

    private void HandleArrival(CameraVisit visit)
    {
        // Scheduled before the callbacks, since these may move the camera.
        _currentStep = loop.Timers.AfterUnscaled(visit.StaySeconds / 2, () =>
        {
            _currentStep = loop.Timers.AfterUnscaled(visit.StaySeconds / 2, VisitNextOrReturn);
            visit.Reveal();
        });
        visit.Arrive();
    }

    private void EndCurrentVisit()
    {
        _currentStep?.Kill();
        _currentStep = null;

        // Reset before the callbacks, since these may start another visit.
        var endedVisit = _currentVisit;
        _currentVisit = null;
        endedVisit?.Finish();
    }

    private void FinishReturn()
    {
        _currentStep = null;
        _inputBlock?.Dispose();
        _inputBlock = null;
        _returnCallbacks.InvokeAll();
        _onMoveCameraComplete.OnNext(Unit.Default);
    }

    private void Reveal(BuildingView building)
    {
        if (!building.Exists())
            return;

        if (building.Entity.HasBuildTrigger)
            SpawnEffect(building.Entity.BuildTrigger.Data.VfxBuildHighlightCamera, GetPosition(building));
        signalBus.Fire(new SignalPlayFeedback(building.FeedbackAvailableForBuilding));
    }

    private void PlayArrivalSound(BuildingView building)
    {
        if (!building.Exists())
            return;

        var sounds = gameData.Sounds;
        var isReward = building.Entity.HasRwCard || building.Entity.HasRwChest;
        signalBus.Fire(new SignalPlaySoundFx(isReward ? sounds.SoundTargetHighlight : sounds.SoundBuildingHighlight));
    }

    private void SpawnEffect(Template? effect, Vector3 position) =>
        poolController.Spawn(effect, root: null, poolController.VfxDefaultLifeTime)?.Transform.Position = position;
}
