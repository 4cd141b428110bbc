using Game.Effects;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Buildings;

/// <inheritdoc/>
/// <remarks>
/// Visits to buildings are queued. A request for a single target starts at once: the visit that it interrupts ends early,
/// but its callbacks are still called. Callbacks for the return of the camera wait until it is really back at the hero.
/// </remarks>
public sealed class CameraHighlightController(ITargetCameraController targetCameraController,
    IInputProvider inputProvider, ICharactersController charactersController, BuildingUnlocker unlocker,
    PoolController poolController, SignalBus signalBus, IBuildingHints hints, GameData gameData, GameLoop loop)
    : ICameraHighlightController, IInitialize, IDisposable
{
    /// <summary>Seconds between two checks whether all visits are finished.</summary>
    private const double WaitPollSeconds = 5 / 30.0;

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
    private readonly Queue<(BuildingView Building, CameraVisit Visit)> _buildingsQueue = [];
    private readonly CallbackList _whenBack = new();
    private readonly CallbackList _whenAllShown = new();
    private CameraVisit? _visit;
    private IDisposable? _inputBlock;
    private LoopTask? _step;
    private TimedCall? _waitPoll;
    private Holds? _otherProcesses;

    public Observable<Unit> OnMoveCameraStart => _onMoveCameraStart;

    public Observable<Unit> OnMoveCameraComplete => _onMoveCameraComplete;

    public int BuildingsQueueCount => _buildingsQueue.Count;

    public bool HasMoveProcess { get; private set; }

    private bool HasOtherProcess => _otherProcesses?.Any == true;

    public void Initialize() =>
        signalBus.Subscribe<SignalMoveCameraToTarget>(signal => MoveCameraToTarget(signal.Target, isAsked: signal.IsAsked));

    public void Dispose()
    {
        _step?.Kill();
        _waitPoll?.Kill();
    }

    public IDisposable SetHasOtherProcess()
    {
        Interrupt();
        return Disposable.Combine(unlocker.Block(), (_otherProcesses ??= new Holds(Resume)).Take());
    }

    public void AddInQueue(BuildingView buildingView, Action<BuildingView>? moveToBuildingComplete,
        Action? moveToPlayerComplete)
    {
        _whenBack.Add(moveToPlayerComplete);
        Action? arrived = moveToBuildingComplete is null ? null : () =>
        {
            if (buildingView.Exists())
                moveToBuildingComplete(buildingView);
        };
        if (_buildingsQueue.FirstOrDefault(waiting => waiting.Building == buildingView).Visit is { } due)
        {
            due.OnReveal(arrived);
            return;
        }

        _buildingsQueue.Enqueue((buildingView, new CameraVisit(
            () => targetCameraController.LookWithHero(GetPlace(buildingView)), gameData.delayMoveToUnlock)
            .OnArrival(() => PlayArrivalSound(buildingView)).OnReveal(() => Reveal(buildingView)).OnReveal(arrived)));
        if (HasMoveProcess || HasOtherProcess)
            return;
        HasMoveProcess = true;
        // The camera may be released and return to the hero before this visit starts, so it is blocked now.
        if (targetCameraController.IsBlockFollowToLeader)
            _inputBlock ??= InputPlayerBlocked();
        _step = loop.Timers.AfterUnscaled(gameData.delayBeforeMoveToUnlock, VisitNextOrReturn);
    }

    public void MoveCameraToMainPlayer(Action? moveToPlayerComplete = null)
    {
        Interrupt();
        _whenBack.Add(moveToPlayerComplete);
        HasMoveProcess = true;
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
            loop.Timers.AfterUnscaled(gameData.delayMoveToUnlock, () => complete?.Invoke()).EndWith(camera);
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

    public void WaitBuildingHighlightComplete(Action complete)
    {
        _whenAllShown.Add(complete);
        _waitPoll ??= loop.Timers.EveryUnscaled(WaitPollSeconds, CheckAllShown);
    }

    private static Vector3 GetPlace(BuildingView building) => building.Entity is { HasBuildTrigger: true } entity
        && entity.BuildTrigger.Data.BuildTriggerZone is { } zone
            ? zone.Transform.Position
            : building.Transform.Position;

    private void Resume()
    {
        if (_inputBlock is not null && !HasMoveProcess)
            VisitNextOrReturn();
        else
            CheckQueue();
    }

    private void CheckQueue()
    {
        if (!HasMoveProcess && !HasOtherProcess && _buildingsQueue.Count > 0)
            VisitNextOrReturn();
    }

    /// <summary>Visits the next building in the queue, or returns to the hero.</summary>
    private void VisitNextOrReturn()
    {
        // The player may have opened a window since the building was added.
        if (!HasOtherProcess && _buildingsQueue.Count > 0 && !TryUncoverLevel())
        {
            HasMoveProcess = true;
            _step = loop.Timers.AfterUnscaled(WaitPollSeconds, VisitNextOrReturn);
            return;
        }

        while (!HasOtherProcess && _buildingsQueue.TryDequeue(out var next))
        {
            if (!next.Building.Exists())
                continue;
            // Before the flight, so that the camera never shows a plot with the message about the previous one.
            if (next.Building.Level == 0)
                hints.ShowNextLevel(next.Building);
            Visit(next.Visit);
            return;
        }

        // Without a block the camera is still at the hero, and doesn't have to return.
        if (_inputBlock is null)
            Return();
        else
            MoveCameraToMainPlayer();
    }

    /// <summary>Some windows step aside when the camera starts to move. The player has to close all others.</summary>
    /// <returns>Whether no window is open any more.</returns>
    private bool TryUncoverLevel()
    {
        var focus = loop.Module<FocusNavigator>();
        if (focus.CapturesKeys)
            _onMoveCameraStart.OnNext(Unit.Default);
        return !focus.CapturesKeys;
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
        HasMoveProcess = true;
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
        HasMoveProcess = false;
        var visit = _visit;
        _visit = null;
        visit?.Finish();
    }

    private void Return()
    {
        _step = null;
        HasMoveProcess = false;
        _inputBlock?.Dispose();
        _inputBlock = null;
        _whenBack.InvokeAll();
        _onMoveCameraComplete.OnNext(Unit.Default);
        CheckQueue();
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

    private void CheckAllShown()
    {
        CheckQueue();
        // Each callback may show something, for which the others have to wait.
        while (!unlocker.IsBlocked && _buildingsQueue.Count == 0 && !HasMoveProcess && !HasOtherProcess)
        {
            if (_whenAllShown.InvokeNext())
                continue;
            _waitPoll?.Kill();
            _waitPoll = null;
            return;
        }
    }
}
