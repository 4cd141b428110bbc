using Game.Effects;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Buildings;

/// <inheritdoc/>
/// <remarks>
/// Buildings wait for each other. Whoever asks for a target gets the camera at once; what is interrupted by that
/// happens unseen, and whoever waits for the camera's return is told when it is really back. The player ends a tour with
/// any key.
/// </remarks>
public sealed class CameraHighlightController(ITargetCameraController targetCameraController,
    IInputProvider inputProvider, ICharactersController charactersController, BuildingUnlocker unlocker,
    PoolController poolController, SignalBus signalBus, GameData gameData, GameLoop loop)
    : ICameraHighlightController, IInitialize, ITick, IDisposable
{
    /// <summary>Seconds between two looks whether everything has been shown.</summary>
    private const double WaitPollSeconds = 5 / 30.0;

    /// <summary>Whoever is shown a place wants to find it again.</summary>
    private const float SecondsToLook = 2.2f;

    /// <summary>Who has asked for it goes there, or back, when he likes. After that he has gone for a cup of tea.</summary>
    private const float LongestLook = 15;

    /// <summary>To what somebody has asked for: so the hero and the thing are equally far from the middle.</summary>
    private const float HalfWay = 0.5f;

    /// <summary>Units by which the picture would have to move: whoever stands there already sees it as it is.</summary>
    private const float SamePicture = 1.5f;

    private readonly Subject<Unit> _onMoveCameraStart = new();
    private readonly Subject<Unit> _onMoveCameraComplete = new();
    private readonly Queue<(BuildingView Building, CameraVisit Visit)> _buildingsQueue = [];
    private readonly Waiting _whenBack = new();
    private readonly Waiting _whenAllShown = new();
    private readonly InputFrame _input = loop.Module<InputDevices>().Now;
    private readonly Pointers _pointers = loop.Module<Pointers>();
    private CameraVisit? _visit;
    private IDisposable? _hold;
    private LoopTask? _step;
    private TimedCall? _waitPoll;
    private double _leftAt;
    private bool _hasOtherProcess;
    private bool _isAway;
    private bool _wasTouched;

    /// <summary>Holds the button that the player has pressed for it. Those beside it ask for the same.</summary>
    private SceneObject? _askedWith;

    public Observable<Unit> OnMoveCameraStart => _onMoveCameraStart;

    public Observable<Unit> OnMoveCameraComplete => _onMoveCameraComplete;

    public int BuildingsQueueCount => _buildingsQueue.Count;

    public bool HasMoveProcess { get; private set; }

    private bool IsAskedAgain => _askedWith is not null && _pointers.IsHeld && _pointers.Selected?.Parent == _askedWith;

    public void Initialize() =>
        signalBus.Subscribe<SignalMoveCameraToTarget>(signal => MoveCameraToTarget(signal.Target, isAsked: signal.IsAsked));

    public void Tick()
    {
        // A key that was held before doesn't count, for the player was only walking, and neither does another click on what
        // sent the camera away.
        var isBegun = _isAway && !_wasTouched && _input.IsTouched;
        if (isBegun && (loop.Clock.UnscaledTime - _leftAt < Pointers.DoubleClick || IsAskedAgain))
            return;
        if (isBegun)
            EndTour();
        _wasTouched = _input.IsTouched;
    }

    public void Dispose()
    {
        _step?.Kill();
        _waitPoll?.Kill();
    }

    public void SetHasOtherProcess(bool value)
    {
        _hasOtherProcess = value;
        if (value)
            Interrupt();
        else if (_hold is not null && !HasMoveProcess)
            GoOn();
        else
            CheckQueue();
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
        if (HasMoveProcess || _hasOtherProcess)
            return;
        HasMoveProcess = true;
        // Whoever has sent the camera away may let go of it before this visit begins.
        if (targetCameraController.IsBlockFollowToLeader)
            _hold ??= InputPlayerBlocked();
        _step = loop.Timers.AfterUnscaled(gameData.delayBeforeMoveToUnlock, GoOn);
    }

    public void MoveCameraToMainPlayer(Action? moveToPlayerComplete = null)
    {
        Interrupt();
        _whenBack.Add(moveToPlayerComplete);
        HasMoveProcess = true;
        _hold ??= InputPlayerBlocked();
        targetCameraController.TargetCamera?.AskedAt = null;
        var hero = charactersController.PlayerMain;
        var place = hero.Exists() ? hero.Transform.Position : charactersController.GetPlayerMainSpawnPoint();
        _step = targetCameraController.MoveToBySpeed(place, gameData.speedMoveToUnlock, Return, Return);
    }

    public Tween MoveCameraToTarget(Transform target, Action? complete = null, Action? completeFlyToTarget = null,
        bool isAsked = false)
    {
        var place = targetCameraController.LookWithHero(target.Position, HalfWay);
        if (isAsked && !HasMoveProcess && targetCameraController.TargetCamera is { } camera
            && ((place - camera.Transform.Position) with { Y = 0 }).Length() < SamePicture)
        {
            completeFlyToTarget?.Invoke();
            loop.Timers.AfterUnscaled(SecondsToLook, () => complete?.Invoke()).EndWith(camera);
            return Change.Wait(SecondsToLook);
        }

        var flight = Visit(isAsked ? LongestLook : SecondsToLook, place, complete, completeFlyToTarget);
        _askedWith = isAsked ? _pointers.Selected?.Parent : null;
        targetCameraController.TargetCamera?.AskedAt = isAsked ? loop.Clock.UnscaledTime : null;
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

    private void CheckQueue()
    {
        if (!HasMoveProcess && !_hasOtherProcess && _buildingsQueue.Count > 0)
            GoOn();
    }

    /// <summary>To the next building, or home.</summary>
    private void GoOn()
    {
        while (!_hasOtherProcess && _buildingsQueue.TryDequeue(out var next))
        {
            if (!next.Building.Exists())
                continue;
            Visit(next.Visit);
            return;
        }

        // Who hasn't lost sight of the hero doesn't hold him up.
        if (_hold is null)
            Return();
        else
            MoveCameraToMainPlayer();
    }

    private void EndTour()
    {
        Interrupt();
        FinishQueue();
        MoveCameraToMainPlayer();
    }

    private void FinishQueue()
    {
        while (_buildingsQueue.TryDequeue(out var left))
            left.Visit.Finish();
    }

    private Tween Visit(float focusDelay, Vector3 place, Action? complete, Action? completeFlyToTarget)
    {
        Interrupt();
        _whenBack.Add(complete);
        var flight = Visit(new CameraVisit(() => place, focusDelay).OnArrival(completeFlyToTarget));
        // The caller may tie what he gets to an object and so end it. The camera has to come back all the same.
        return Change.Wait((float)flight.Duration);
    }

    private Tween Visit(CameraVisit visit)
    {
        if (!_isAway)
            _leftAt = loop.Clock.UnscaledTime;
        _visit = visit;
        _isAway = HasMoveProcess = true;
        _hold ??= InputPlayerBlocked();
        _onMoveCameraStart.OnNext(Unit.Default);
        var flight = targetCameraController.MoveToBySpeed(visit.Place(), gameData.speedMoveToUnlock, () => Stay(visit),
            () => Lose(visit));
        _step = flight;
        return flight;
    }

    /// <summary>Somebody else has sent the camera elsewhere. When he has had his time, it comes home.</summary>
    private void Lose(CameraVisit visit)
    {
        _step = loop.Timers.AfterUnscaled(MathF.Min(visit.Stay, SecondsToLook), GoOn);
        visit.Finish();
    }

    private void Stay(CameraVisit visit)
    {
        // Before the call, which may send the camera elsewhere.
        _step = loop.Timers.AfterUnscaled(visit.Stay / 2, () =>
        {
            _step = loop.Timers.AfterUnscaled(visit.Stay / 2, GoOn);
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
        _isAway = HasMoveProcess = false;
        _hold?.Dispose();
        _hold = null;
        _whenBack.Tell();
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

    private void Spawn(Template? effect, Vector3 place)
    {
        if (poolController.Spawn(effect, null, poolController.VfxDefaultLifeTime) is { } spawned)
            spawned.Transform.Position = place;
    }

    private void CheckAllShown()
    {
        CheckQueue();
        if (unlocker.IsBlocked || _buildingsQueue.Count > 0 || HasMoveProcess || _hasOtherProcess)
            return;
        _waitPoll?.Kill();
        _waitPoll = null;
        // Some of them ask again: they are answered in the same round.
        while (!_whenAllShown.IsEmpty)
            _whenAllShown.Tell();
    }
}
