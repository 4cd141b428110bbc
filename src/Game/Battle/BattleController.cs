using Game.App;
using Game.Buildings;
using Game.Effects;
using Game.Entities;
using Game.Levels;
using Game.Saves;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Battle;

/// <inheritdoc/>
/// <param name="bootstrap">Lazy, since some of the game's systems depend on the battle controller.</param>
/// <remarks>
/// Delays use real time and continue while the game is paused. Only the countdown to defeat is paused, like the number on
/// the screen.
/// </remarks>
public sealed class BattleController(
    SignalBus signalBus,
    ICharactersController charactersController,
    ISceneController sceneController,
    Lazy<IBootstrap> bootstrap,
    GameData gameData,
    LevelOpening levelOpening,
    ArmyTransfer armyTransfer,
    ITargetCameraController targetCameraController,
    IBuildingsController buildingsController,
    IGameDataController gameDataController,
    IProgressBattleController progressBattleController,
    GameLoop loop,
    IBallistaAddedReactiveSystem ballistaControl,
    IUiLevelNumberViewPresenter levelNumberView,
    BattleEnd battleEnd,
    IUiBattleActivateViewPresenter battleStartWindow)
    : IBattleController, IInitialize, IDisposable
{
    private readonly Subject<Unit> _onTravelLose = new();
    private DisposableBag _disposable;
    private TimedCall? _defeatTimer;
    private IDisposable? _clockHold;

    public bool IsLevelPrepareComplete => levelOpening.IsComplete;

    public bool IsBattleComplete { get; private set; }

    public Observable<Unit> OnTravelLose => _onTravelLose;

    public bool IsBattleWinInTravel { get; private set; }

    private bool HasSoldiers => charactersController.Players.Any(static unit => !unit.IsMainPlayer);

    private GameDataVo Record => gameDataController.CurrentGameData;

    public void Initialize()
    {
        signalBus.Subscribe<SignalLevelStart>(OnLevelStart);
        signalBus.Subscribe<SignalBattleComplete>(signal =>
        {
            if (signal.IsWin)
                OnBattleWon();
            else
                RespawnHero();
        });
        signalBus.Subscribe<SignalGamePause>(signal => Pause(signal.Pause));
        signalBus.Subscribe<SignalPlayersSoldiersOver>(OnSoldiersOver);

        // The countdown to defeat stops when a soldier returns. Soldiers who wait in a camp only count when the battle has
        // been started.
        var onReturnSoldier = charactersController.OnReturnCharacter.Where(static unit => !unit.IsEnemy)
            .Select(static _ => Unit.Default);
        var onBattleActivate = battleStartWindow.OnBattleActivate.Where(_ => HasSoldiers);
        onReturnSoldier.Merge(onBattleActivate).Where(_ => _defeatTimer is not null)
            .Subscribe(_ => StopDefeatTimer()).AddTo(ref _disposable);

        signalBus.Subscribe<SignalBuildingDestroyAllEnemies>(() =>
        {
            if (IsBattleWinInTravel)
                charactersController.StartPlayVictoryAnimationLoopPlayers();
        });
    }

    public void Dispose()
    {
        _disposable.Dispose();
        _clockHold?.Dispose();
    }

    /// <summary>Saves the stars of this battle, even if an earlier result was better.</summary>
    public void SaveCompleteLevelStarsCount()
    {
        Record.CompleteLevelStarsCount[sceneController.CurrentLevelIndex] = progressBattleController.GetCurrentStarsCount();
        signalBus.Fire<SignalSaveGame>();
    }

    public void Retreat()
    {
        if (sceneController.IsTravelLevel && !IsBattleComplete)
            Lose();
    }

    private void OnLevelStart()
    {
        LoadingTimeMonitor.Note(loop.Clock, "BattleController LevelStart begin");
        if (sceneController.IsFirstGameInit)
            loop.Timers.NextFrame(() => sceneController.IsFirstGameInit = false);
        if (sceneController.IsTravelLevel)
        {
            Record.LevelPlayerVirtual++;
            signalBus.Fire<SignalSaveGame>();
            armyTransfer.CreateSquads();
        }

        levelOpening.Begin();
    }

    private void OnBattleWon()
    {
        if (sceneController.IsTravelLevel)
        {
            IsBattleWinInTravel = true;

            // The ballista would still take a ticket, although there is nothing left to shoot at.
            ballistaControl.DeactivateTriggerZones();
            progressBattleController.Complete();
            StopDefeatTimer();
            if (buildingsController.LeftEnemyBuildings == 0)
                charactersController.StartPlayVictoryAnimationLoopPlayers();
            SaveResult();
        }

        IsBattleComplete = true;
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundLevelComplete));
    }

    /// <summary>Respawns the hero after a delay. The battle is only lost when all soldiers have fallen too.</summary>
    private void RespawnHero()
    {
        levelNumberView.ShowMessage("ui_hero_fallen");

        // Saves the new number of deaths.
        signalBus.Fire<SignalSaveGame>();
        loop.Timers.AfterUnscaled(gameData.respawnMainPlayerDelay, MoveCameraToRespawn).AddTo(ref _disposable);
    }

    private void MoveCameraToRespawn() => targetCameraController.MoveToBySpeed(
        charactersController.GetPlayerMainSpawnPoint(), gameData.speedMoveToRespawn,
        complete: charactersController.RespawnMainCharacter, interrupted: charactersController.RespawnMainCharacter);

    private void SaveResult()
    {
        SaveCompleteLevelStarsCount();
        battleEnd.SaveResult(IsBattleWinInTravel);
    }

    private void OnSoldiersOver()
    {
        if (!sceneController.IsTravelLevel)
            return;

        if (ballistaControl.IsInAttackProcess)
            ballistaControl.OnAttackComplete.Take(1).Subscribe(_ => StartDefeatTimer());
        else
            StartDefeatTimer();
    }

    /// <summary>
    /// Starts the countdown to defeat. A victory stops it, and so does a soldier who joins the hero. If that one falls too,
    /// it starts again.
    /// </summary>
    private void StartDefeatTimer()
    {
        // Soldiers can still fall after a retreat, and new ones may have arrived while the ballista was firing.
        if (_defeatTimer is not null || IsBattleComplete || HasSoldiers)
            return;

        levelNumberView.ShowDefeatTimer(gameData.defeatTravelDelayTime);
        _defeatTimer = loop.Timers.After(gameData.defeatTravelDelayTime, Lose);
        _defeatTimer.AddTo(ref _disposable);
    }

    private void StopDefeatTimer()
    {
        _defeatTimer?.Kill();
        _defeatTimer = null;
        levelNumberView.HideDefeatTimer();
    }

    private void Lose()
    {
        IsBattleComplete = true;
        ballistaControl.DeactivateTriggerZones();
        charactersController.LoseBattle();
        SaveResult();
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundDefeat));
        _onTravelLose.OnNext(Unit.Default);
        StopDefeatTimer();
    }

    private void Pause(bool isPaused)
    {
        bootstrap.Value.Pause(isPaused);
        _clockHold?.Dispose();
        _clockHold = isPaused ? loop.Clock.Hold() : null;
    }
}
