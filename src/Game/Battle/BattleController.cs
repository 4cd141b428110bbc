using System.Numerics;
using Engine.Composition;
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui;
using Game.Buildings;
using Game.Effects;
using Game.Entities;
using Game.Saves;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Battle;

/// <inheritdoc/>
/// <param name="rules">Asked for late: some of the rules want to know how the battle goes.</param>
/// <remarks>Its delays go on while the game is held; only the countdown to defeat waits, as its number does.</remarks>
public sealed class BattleController(SignalBus signalBus, ICharactersController charactersController,
    ISceneController sceneController, Lazy<IBootstrap> rules, GameData gameData, LevelOpening levelOpening,
    ArmyTransfer armyTransfer, ITargetCameraController targetCameraController, IBuildingsController buildingsController,
    IGameDataController gameDataController, IProgressBattleController progressBattleController, GameLoop loop,
    IBallistaAddedReactiveSystem ballista, IUiLevelNumberViewPresenter levelNumberViewPresenter, BattleEnd battleEnd)
    : IBattleController, IInitialize, IDisposable
{
    private const double SecondsBetween = 0.25;

    /// <summary>Seconds in which a hero without soldiers may stand at his ship before he is asked to go on.</summary>
    private const double Breath = 4;

    /// <summary>Share of his speed.</summary>
    private const float Walking = 0.1f;

    /// <summary>Units from where he has landed.</summary>
    private const float AtShip = 3;

    private readonly Subject<Unit> _onTravelLose = new();
    private DisposableBag _disposable;
    private TimedCall? _heroWatch;
    private TimedCall? _defeatTimer;
    private double _stoodAlone;
    private IDisposable? _pause;

    public bool IsLevelPrepareComplete => levelOpening.IsComplete;

    public bool IsBattleComplete { get; private set; }

    public Observable<Unit> OnTravelLose => _onTravelLose;

    public bool IsLeftAlone => _stoodAlone > 0;

    public bool IsBattleWinInTravel { get; private set; }

    private bool IsHeroDown => charactersController.PlayerMain is { } hero && !hero.Exists();

    private bool IsInland => charactersController.PlayerMain is { } hero
        && Vector3.Distance(hero.Transform.Position, charactersController.GetPlayerMainSpawnPoint()) > AtShip;

    private GameDataVo Record => gameDataController.CurrentGameData;

    public void Initialize()
    {
        signalBus.Subscribe<SignalLevelStart>(LevelStart);
        signalBus.Subscribe<SignalBattleComplete>(signal =>
        {
            if (signal.IsWin)
                BattleWon();
            else
                HeroDown();
        });
        signalBus.Subscribe<SignalGamePause>(signal => Pause(signal.Pause));
        signalBus.Subscribe<SignalPlayersSoldiersOver>(SoldiersOver);
        signalBus.Subscribe<SignalBuildingDestroyAllEnemies>(() =>
        {
            if (IsBattleWinInTravel)
                charactersController.StartPlayVictoryAnimationLoopPlayers();
        });
    }

    public void Dispose()
    {
        _disposable.Dispose();
        _pause?.Dispose();
    }

    /// <summary>The last result counts, even if an earlier one was better.</summary>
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

    private void LevelStart()
    {
        if (sceneController.IsFirstGameInit)
            loop.Timers.NextFrame(() => sceneController.IsFirstGameInit = false);
        if (sceneController.IsTravelLevel)
        {
            Record.LevelPlayerVirtual++;
            signalBus.Fire<SignalSaveGame>();
            armyTransfer.Land();
        }

        levelOpening.Begin();
    }

    private void BattleWon()
    {
        if (sceneController.IsTravelLevel)
        {
            IsBattleWinInTravel = true;
            progressBattleController.Complete();
            _heroWatch?.Kill();
            StopDefeatTimer();
            if (buildingsController.LeftEnemyBuildings == 0)
                charactersController.StartPlayVictoryAnimationLoopPlayers();
            Settle();
        }

        IsBattleComplete = true;
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundLevelComplete));
    }

    /// <summary>He comes back: an island is lost only with the last of his soldiers.</summary>
    private void HeroDown()
    {
        StopDefeatTimer();
        levelNumberViewPresenter.Tell("ui_hero_fallen");
        After(gameData.respawnMainPlayerDelay, () => targetCameraController.MoveToBySpeed(
            charactersController.GetPlayerMainSpawnPoint(), gameData.speedMoveToRespawn,
            charactersController.RespawnMainCharacter, charactersController.RespawnMainCharacter));
    }

    private void Settle()
    {
        SaveCompleteLevelStarsCount();
        battleEnd.Settle(IsBattleWinInTravel);
    }

    private void SoldiersOver()
    {
        if (!sceneController.IsTravelLevel)
            return;
        if (ballista.IsInAttackProcess)
            ballista.OnAttackComplete.Take(1).Subscribe(_ => WatchHero());
        else
            WatchHero();
    }

    private void WatchHero()
    {
        // Those he left behind in a retreat may still fall.
        if (_heroWatch is not null || IsBattleComplete)
            return;
        _heroWatch = loop.Timers.Every(SecondsBetween, CheckHero);
        _heroWatch.AddTo(ref _disposable);
        // When he falls himself, there may never have been any.
        if (!IsHeroDown)
            levelNumberViewPresenter.Tell("ui_soldiers_fallen");
        CheckHero();
    }

    /// <summary>
    /// Nothing is lost while the hero comes back, fights on alone, is on his way to the last of them, aims a ballista or
    /// reads what he is offered, nor once he has found new soldiers. Only who stands about at his ship, where he also comes back
    /// when he has fallen, gives up: at first he may only want to catch his breath.
    /// </summary>
    private void CheckHero()
    {
        var hero = charactersController.PlayerMain;
        if (charactersController.Players.Any(unit => unit != hero))
        {
            _heroWatch?.Kill();
            _heroWatch = null;
            StopDefeatTimer();
        }
        else if (IsHeroDown || hero is { IsFighting: true } || hero?.CurrentNormalizedSpeed > Walking
            || ballista.IsInAttackProcess || loop.Stage.Find<FocusScope>() is not null)
        {
            StopDefeatTimer();
        }
        else if ((_stoodAlone += SecondsBetween) > Breath && _defeatTimer is null && !IsInland)
        {
            levelNumberViewPresenter.ShowDefeatTimer(gameData.defeatTravelDelayTime);
            _defeatTimer = loop.Timers.After(gameData.defeatTravelDelayTime, Lose);
            _defeatTimer.AddTo(ref _disposable);
        }
    }

    private void StopDefeatTimer()
    {
        _stoodAlone = 0;
        if (_defeatTimer is null)
            return;
        _defeatTimer.Kill();
        _defeatTimer = null;
        levelNumberViewPresenter.HideDefeatTimer();
    }

    private void Lose()
    {
        IsBattleComplete = true;
        _heroWatch?.Kill();
        ballista.DeactivateTriggerZones();
        charactersController.LoseBattle();
        Settle();
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundDefeat));
        _onTravelLose.OnNext(Unit.Default);
        StopDefeatTimer();
    }

    private void Pause(bool isPaused)
    {
        rules.Value.Pause(isPaused);
        _pause?.Dispose();
        _pause = isPaused ? loop.Clock.Hold() : null;
    }

    private TimedCall After(float seconds, Action call)
    {
        var timer = loop.Timers.AfterUnscaled(seconds, call);
        timer.AddTo(ref _disposable);
        return timer;
    }
}
