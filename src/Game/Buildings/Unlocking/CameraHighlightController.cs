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
    PresentationQueue presentations,
    PoolController poolController,
    SignalBus signalBus,
    IBuildingHints hints,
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
    /// Minimum movement of the camera, in world units. If the target is closer, the player sees it already, and the camera
    /// stays.
    /// </summary>
    private const float MinCameraMovement = 1.5f;

    private readonly Subject<Unit> _onMoveCameraStart = new();
    private readonly Subject<Unit> _onMoveCameraComplete = new();
    private readonly Dictionary<BuildingView, CameraVisit> _waiting = [];
    private readonly CallbackList _whenBack = new();
    private CameraVisit? _visit;
    private IDisposable? _inputBlock;
    private LoopTask? _step;

    public Observable<Unit> OnMoveCameraStart => _onMoveCameraStart;

    public Observable<Unit> OnMoveCameraComplete => _onMoveCameraComplete;

    public int BuildingsQueueCount => _waiting.Count;

    public bool HasMoveProcess => _inputBlock is not null;

    public void Initialize() =>
        signalBus.Subscribe<SignalMoveCameraToTarget>(signal => MoveCameraToTarget(signal.Target, isAsked: signal.IsAsked));

    public void Dispose() => _step?.Kill();

    public IDisposable SetHasOtherProcess() => presentations.Hold();

    public void AddInQueue(BuildingView buildingView, Action<BuildingView>? moveToBuildingComplete,
        Action? moveToPlayerComplete)
    {
        _whenBack.Add(moveToPlayerComplete);
        Action? arrived = moveToBuildingComplete is null ? null : () =>
        {
            if (buildingView.Exists())
                moveToBuildingComplete(buildingView);
        };
        if (_waiting.TryGetValue(buildingView, out var waiting))
        {
            waiting.OnReveal(arrived);
            return;
        }

        _waiting[buildingView] = new CameraVisit(
            () => targetCameraController.LookWithHero(GetPlace(buildingView)), gameData.delayMoveToUnlock)
            .OnArrival(() => PlayArrivalSound(buildingView)).OnReveal(() => Reveal(buildingView)).OnReveal(arrived);
        presentations.Add(Presentation.Plot, () => Visit(buildingView), gameData.delayBeforeMoveToUnlock);
    }

    public void MoveCameraToMainPlayer(Action? moveToPlayerComplete = null)
    {
        Interrupt();
        _whenBack.Add(moveToPlayerComplete);
        _inputBlock ??= InputPlayerBlocked();
        targetCameraController.TargetCamera?.RequestedAt = null;
        var hero = charactersController.PlayerMain;
        var place = hero.Exists() ? hero.Transform.Position : charactersController.GetPlayerMainSpawnPoint();
        _step = targetCameraController.MoveToBySpeed(place, gameData.speedMoveToUnlock, Return, Return);
    }

    public Tween MoveCameraToTarget(Transform target, Action? complete = null, Action? completeFlyToTarget = null,
        bool isAsked = false)
    {
        var place = targetCameraController.LookWithHero(target.Position, MinDistanceFraction);
        if (isAsked && !HasMoveProcess && targetCameraController.TargetCamera is { } camera
            && ((place - camera.Transform.Position) with { Y = 0 }).Length() < MinCameraMovement)
        {
            completeFlyToTarget?.Invoke();

            // The caller may have closed a window for this, which opens again at the end.
            var hold = presentations.Hold();
            loop.Timers.AfterUnscaled(gameData.delayMoveToUnlock, () =>
            {
                hold.Dispose();
                complete?.Invoke();
            }).EndWith(camera);
            return Change.Wait(gameData.delayMoveToUnlock);
        }

        var flight = Visit(gameData.delayMoveToUnlock, place, complete, completeFlyToTarget);
        targetCameraController.TargetCamera?.RequestedAt = isAsked ? loop.Clock.UnscaledTime : null;
        return flight;
    }

    public Tween MoveCameraToTarget(float focusDelay, Transform target, Action? complete = null,
        Action? completeFlyToTarget = null)
    {
        targetCameraController.TargetCamera?.Goal = target.Position;
        return Visit(focusDelay, target.Position, complete, completeFlyToTarget);
    }

    public void SpawnVfxUpgradeAvailable(GameEntity entity)
    {
        var trigger = entity.UpgradeTrigger.Data;
        Spawn(trigger.VfxUpgradeAvailableHighlightCamera,
            (trigger.UpgradeTriggerZone?.Transform ?? entity.BuildingView.BuildingView.Transform).Position);
    }

    public IDisposable InputPlayerBlocked() =>
        Disposable.Combine(targetCameraController.BlockFollowToLeader(), inputProvider.SetMoveBlocked());

    public void WaitBuildingHighlightComplete(Action complete) => presentations.Add(Presentation.News, complete);

    private static Vector3 GetPlace(BuildingView building) => building.Entity is { HasBuildTrigger: true } entity
        && entity.BuildTrigger.Data.BuildTriggerZone is { } zone
            ? zone.Transform.Position
            : building.Transform.Position;

    private void Visit(BuildingView building)
    {
        _waiting.Remove(building, out var visit);
        if (!building.Exists())
            return;

        // Before the flight, so that the camera never shows a plot with the message about the previous one.
        if (building.Level == 0)
            hints.ShowNextLevel(building);
        Visit(visit!);
    }

    private void VisitNextOrReturn()
    {
        var last = _visit;

        // For a new plot, the first entry in the queue only announces it, which adds another one for the visit.
        while (presentations.TryContinue(Presentation.Plot))
        {
            if (_visit != last)
                return;
        }

        MoveCameraToMainPlayer();
    }

    private Tween Visit(float focusDelay, Vector3 place, Action? complete, Action? completeFlyToTarget)
    {
        Interrupt();
        _whenBack.Add(complete);
        var flight = Visit(new CameraVisit(() => place, focusDelay).OnArrival(completeFlyToTarget));

        // A separate tween: callers may kill it, for example together with an object, and the camera has to return nevertheless.
        return Change.Wait((float)flight.Duration);
    }

    private Tween Visit(CameraVisit visit)
    {
        _visit = visit;
        _inputBlock ??= InputPlayerBlocked();
        _onMoveCameraStart.OnNext(Unit.Default);
        var flight = targetCameraController.MoveToBySpeed(visit.Place(), gameData.speedMoveToUnlock, () => Stay(visit),
            () => HandleInterruption(visit));
        _step = flight;
        return flight;
    }

    /// <summary>Called when another flight has taken over the camera. It returns to the hero after a delay.</summary>
    private void HandleInterruption(CameraVisit visit)
    {
        _step = loop.Timers.AfterUnscaled(visit.Stay, VisitNextOrReturn);
        visit.Finish();
    }

    private void Stay(CameraVisit visit)
    {
        // Scheduled before the callbacks, since these may move the camera.
        _step = loop.Timers.AfterUnscaled(visit.Stay / 2, () =>
        {
            _step = loop.Timers.AfterUnscaled(visit.Stay / 2, VisitNextOrReturn);
            visit.Reveal();
        });
        visit.Arrive();
    }

    private void Interrupt()
    {
        _step?.Kill();
        _step = null;
        var visit = _visit;
        _visit = null;
        visit?.Finish();
    }

    private void Return()
    {
        _step = null;
        _inputBlock?.Dispose();
        _inputBlock = null;
        _whenBack.InvokeAll();
        _onMoveCameraComplete.OnNext(Unit.Default);
    }

    private void Reveal(BuildingView building)
    {
        if (!building.Exists())
            return;

        if (building.Entity.HasBuildTrigger)
            Spawn(building.Entity.BuildTrigger.Data.VfxBuildHighlightCamera, GetPlace(building));
        signalBus.Fire(new SignalPlayFeedback(building.FeedbackAvailableForBuilding));
    }

    private void PlayArrivalSound(BuildingView building)
    {
        if (!building.Exists())
            return;

        var sounds = gameData.Sounds;
        signalBus.Fire(new SignalPlaySoundFx(building.Entity.HasRwCard || building.Entity.HasRwChest
            ? sounds.SoundTargetHighlight
            : sounds.SoundBuildingHighlight));
    }

    private void Spawn(Template? effect, Vector3 place) =>
        poolController.Spawn(effect, null, poolController.VfxDefaultLifeTime)?.Transform.Position = place;
}
