using Game.Buildings;
using Game.Effects;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;
using R3;

namespace Game.Battle;

/// <summary>
/// The castle of an island. When the battle is won, the hero captures it by entering its zone. That starts a cutscene, which
/// is composed of the public methods below.
/// </summary>
public class CompleteLevelTriggerZone : BuildingView
{
    private const float CloudSeconds = 2;

    private SignalBus _signalBus = null!;
    private IUiVictoryViewPresenter _victoryViewPresenter = null!;
    private ICharactersController _charactersController = null!;
    private IInputProvider _inputProvider = null!;
    private ITargetCameraController _targetCameraController = null!;
    private IBuildingsProvider _buildingsProvider = null!;
    private ICurrencyController _currencyController = null!;
    private ISoundController _soundController = null!;
    private GameData _gameData = null!;
    private IProgressBattleController _progressBattleController = null!;
    private IUiLevelNumberViewPresenter _levelNumberViewPresenter = null!;
    private IUiCharactersIndicatorViewPresenter _charactersIndicatorViewPresenter = null!;
    private OcOpenIsland? _openIsland;
    private bool _canActivate;

    public TriggerZone? TriggerZone { get; init; }

    /// <summary>The hero walks to this point when he enters the castle.</summary>
    public Transform? PlayerMainExitPoint { get; init; }

    /// <summary>Camera for the cutscene, which activates it.</summary>
    public SceneObject? VirtualCamera { get; init; }

    /// <summary>Blocks the ground around the castle until it is captured.</summary>
    public NavigationObstacle? NavMeshObstacle { get; init; }

    public SceneObject? VictoryEffects { get; init; }

    /// <summary>Plays the cutscene.</summary>
    public Action<CompleteLevelTriggerZone>? CaptureShow { get; init; }

    public SoundFxData? SoundVictory { get; init; }

    public Template<FeedbackPlayer>? FeedbackCastleCapture { get; init; }

    public IReadOnlyList<CurrencyAmount> AddCurrencyOnCapture { get; init; } = [];

    /// <summary>Number of stars that were earned in the battle.</summary>
    public int Stars => _progressBattleController.GetCurrentStarsCount();

    public override bool IsSaved => false;

    public void Construct(SignalBus signalBus, IUiVictoryViewPresenter victoryViewPresenter,
        ICharactersController charactersController, IInputProvider inputProvider,
        ITargetCameraController targetCameraController, IBuildingsProvider buildingsProvider,
        ICurrencyController currencyController, ISoundController soundController, GameData gameData,
        IProgressBattleController progressBattleController, IUiLevelNumberViewPresenter levelNumberViewPresenter,
        IUiCharactersIndicatorViewPresenter charactersIndicatorViewPresenter)
    {
        _signalBus = signalBus;
        _victoryViewPresenter = victoryViewPresenter;
        _charactersController = charactersController;
        _inputProvider = inputProvider;
        _targetCameraController = targetCameraController;
        _buildingsProvider = buildingsProvider;
        _currencyController = currencyController;
        _soundController = soundController;
        _gameData = gameData;
        _progressBattleController = progressBattleController;
        _levelNumberViewPresenter = levelNumberViewPresenter;
        _charactersIndicatorViewPresenter = charactersIndicatorViewPresenter;

        TriggerZone?.OnActivate.Subscribe(_ => ActivateTriggerZone()).EndWith(TriggerZone);
        TriggerZone?.Object.Active = false;
        VirtualCamera?.Active = false;
        VictoryEffects?.Active = false;
        signalBus.OnVictory(LevelComplete).EndWith(this);
    }

    /// <summary>Sets the island that can be reached from this castle.</summary>
    public void SetOpenIsland(OcOpenIsland openIsland) => _openIsland = openIsland;

    /// <summary>Called when the battle is won. Allows the capture, unless the next island is already open.</summary>
    public void LevelComplete()
    {
        if (_openIsland is { HasEntity: true } island && island.Entity.HasBuildingView
            && island.Entity.Building.Level > 0)
        {
            return;
        }

        _canActivate = true;

        // A player who quits before the capture receives the rewards at the next start.
        foreach (var currency in AddCurrencyOnCapture.Where(static currency => currency.IsValid))
            _currencyController.AddTransaction(currency, isWaiting: true);

        _levelNumberViewPresenter.ShowMessage("ui_storm", () => !_canActivate);
        TriggerZone?.Object.Active = true;
    }

    public void ActivateTriggerZone()
    {
        if (!_canActivate)
            return;

        _canActivate = false;
        _soundController.PlayMusicTrack(isPlaying: false);
        TriggerZone?.Object.Active = false;
        NavMeshObstacle?.Enabled = false;

        // The stick isn't shown again, since the player returns home after the capture.
        _inputProvider.HideInput();

        // The heading and the indicators would cover the victory banner and the cheering soldiers.
        _levelNumberViewPresenter.Hide();
        _charactersIndicatorViewPresenter.Hide();
        _signalBus.Fire(new SignalHideAllUi(null));

        _signalBus.Fire(new SignalPlaySoundFx(SoundVictory));
        CaptureShow?.Invoke(this);
        foreach (var currency in AddCurrencyOnCapture)
            _currencyController.CompleteTransaction(currency);
    }

    // Steps of the cutscene.

    public void ShowVictoryUI() => _victoryViewPresenter.Open();

    /// <summary>Reports that the level is complete.</summary>
    public void LoadNextLevel() => _signalBus.Fire<SignalLevelComplete>();

    public void FlyToOpenIsland(Action? complete)
    {
        if (_buildingsProvider.GetActiveOpenIsland() is not { OpenIslandCameraTargetPoint: { } point } island)
        {
            complete?.Invoke();
            return;
        }

        island.CloudIslandRoot?.Active = true;
        _targetCameraController.MoveToBySpeed(point.Transform.Position, _gameData.speedMoveToRespawn,
            complete: () => ShowHideClouds(island, complete), interrupted: () => ShowHideClouds(island, complete));
    }

    public void FlyBackToCastle(Action? complete)
    {
        var castle = _buildingsProvider.GetBuildingViewById(BuildingData.CastleId) ?? this;
        _targetCameraController.MoveToBySpeed(castle.Transform.Position, 2 * _gameData.speedMoveToRespawn, complete,
            interrupted: complete);
    }

    public void ShowHideClouds(OcOpenIsland openIsland, Action? complete)
    {
        foreach (var cloud in openIsland.CloudIslandRoot?.Children.ToArray() ?? [])
            cloud.Transform.ScaleTo(0, CloudSeconds);
        Loop.Timers.AfterUnscaled(CloudSeconds, () =>
        {
            complete?.Invoke();
            openIsland.HideIslandCloud();
        }).EndWith(this);
    }

    public void MoveMainCharacterToBuilding()
    {
        if (PlayerMainExitPoint is not { } exitPoint
            || _charactersController.PlayerMain?.Get<NavigationAgent>() is not { } agent)
        {
            return;
        }

        agent.Enabled = true;
        agent.SetDestination(exitPoint.Position);
    }

    public void HideMainCharacter() => _charactersController.ShowPlayerMain(false);

    public void ShowRewardFX()
    {
        VictoryEffects?.Active = true;
        LevelView.SetAnimationTrigger("victory");
        _signalBus.Fire(new SignalPlayFeedback(FeedbackCastleCapture));
    }

    public void PinchZone() =>
        TriggerZone?.Transform.PunchScale(0.1f, 0.2f).Looped();
}
