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
/// The castle of an island. Once the battle is won it can be taken: the hero steps into its zone, and the show of the
/// level begins, which is put together from the steps below.
/// </summary>
public class CompleteLevelTriggerZone : BuildingView
{
    private const float CloudSeconds = 2;

    private SignalBus _signalBus = null!;
    private IUiVictoryViewPresenter _victoryScreen = null!;
    private ICharactersController _charactersController = null!;
    private IInputProvider _inputProvider = null!;
    private ITargetCameraController _cameraController = null!;
    private IBuildingsProvider _buildingsProvider = null!;
    private ICurrencyController _currencyController = null!;
    private ISoundController _soundController = null!;
    private GameData _gameData = null!;
    private IProgressBattleController _progress = null!;
    private IUiLevelNumberViewPresenter _heading = null!;
    private IUiCharactersIndicatorViewPresenter _indicators = null!;
    private OcOpenIsland? _openIsland;
    private bool _canActivate;

    public TriggerZone? TriggerZone { get; init; }

    /// <summary>Where the hero goes in.</summary>
    public Transform? PlayerMainExitPoint { get; init; }

    /// <summary>Shows the capture; the show switches it on.</summary>
    public SceneObject? VirtualCamera { get; init; }

    /// <summary>Closes ground about the castle until it is taken.</summary>
    public NavigationObstacle? NavMeshObstacle { get; init; }

    public SceneObject? VictoryEffects { get; init; }

    /// <summary>Plays the capture.</summary>
    public Action<CompleteLevelTriggerZone>? CaptureShow { get; init; }

    public SoundFxData? SoundVictory { get; init; }

    public Template<FeedbackPlayer>? FeedbackCastleCapture { get; init; }

    public IReadOnlyList<CurrencyAmount> AddCurrencyOnCapture { get; init; } = [];

    /// <summary>What the battle has earned.</summary>
    public int Stars => _progress.GetCurrentStarsCount();

    public override bool IsSaved => false;

    public void Construct(SignalBus signalBus, IUiVictoryViewPresenter victoryScreen,
        ICharactersController charactersController, IInputProvider inputProvider,
        ITargetCameraController cameraController, IBuildingsProvider buildingsProvider,
        ICurrencyController currencyController, ISoundController soundController, GameData gameData,
        IProgressBattleController progress, IUiLevelNumberViewPresenter heading,
        IUiCharactersIndicatorViewPresenter indicators)
    {
        (_progress, _heading, _indicators) = (progress, heading, indicators);
        (_signalBus, _victoryScreen, _charactersController) = (signalBus, victoryScreen, charactersController);
        (_inputProvider, _cameraController, _buildingsProvider) = (inputProvider, cameraController, buildingsProvider);
        (_currencyController, _soundController, _gameData) = (currencyController, soundController, gameData);
        TriggerZone?.OnActivate.Subscribe(_ => ActivateTriggerZone()).EndWith(TriggerZone);
        Switch(TriggerZone?.Object, false);
        Switch(VirtualCamera, false);
        Switch(VictoryEffects, false);
        signalBus.Subscribe<SignalBattleComplete>(signal =>
        {
            if (signal.IsWin)
                LevelComplete();
        }).EndWith(this);
    }

    /// <summary>The island that lies behind this one.</summary>
    public void SetOpenIsland(OcOpenIsland openIsland) => _openIsland = openIsland;

    /// <summary>The battle is won: the castle can be taken, unless the way on is open already.</summary>
    public void LevelComplete()
    {
        if (_openIsland is { HasEntity: true } island && island.Entity.HasBuildingView
            && island.Entity.BuildingView.BuildingView.Level > 0)
            return;
        _canActivate = true;
        _heading.Tell("ui_storm", () => !_canActivate);
        Switch(TriggerZone?.Object, true);
    }

    public void ActivateTriggerZone()
    {
        if (!_canActivate)
            return;
        _canActivate = false;
        _soundController.PlayMusicTrack(false);
        Switch(TriggerZone?.Object, false);
        if (NavMeshObstacle is { } closed)
            closed.Enabled = false;
        // For good: the way leads home from here.
        _inputProvider.HideInput();
        // They would cover the banner and those who cheer.
        _heading.Hide();
        _indicators.Hide();
        _signalBus.Fire(new SignalHideAllUi(null));
        _signalBus.Fire(new SignalPlaySoundFx(SoundVictory));
        CaptureShow?.Invoke(this);
        foreach (var currency in AddCurrencyOnCapture.Where(static currency => currency.IsValid))
            _currencyController.AddCurrency(currency);
    }

    // The steps of the show.

    public void ShowVictoryUI() => _victoryScreen.Open();

    /// <summary>Nothing more is done here.</summary>
    public void LoadNextLevel() => _signalBus.Fire<SignalLevelComplete>();

    public void FlyToOpenIsland(Action? complete)
    {
        if (_buildingsProvider.GetActiveOpenIsland() is not { OpenIslandCameraTargetPoint: { } point } island)
        {
            complete?.Invoke();
            return;
        }

        Switch(island.CloudIslandRoot, true);
        _cameraController.MoveToBySpeed(point.Transform.Position, _gameData.speedMoveToRespawn,
            () => ShowHideClouds(island, complete), () => ShowHideClouds(island, complete));
    }

    public void FlyBackToCastle(Action? complete) => _cameraController.MoveToBySpeed(
        (_buildingsProvider.GetBuildingViewById(BuildingData.CastleId) ?? this).Transform.Position,
        2 * _gameData.speedMoveToRespawn,
        complete, complete);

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
        if (PlayerMainExitPoint is not { } gate
            || _charactersController.PlayerMain?.Get<NavigationAgent>() is not { } agent)
            return;
        agent.Enabled = true;
        agent.SetDestination(gate.Position);
    }

    public void HideMainCharacter() => _charactersController.ShowPlayerMain(false);

    public void ShowRewardFX()
    {
        Switch(VictoryEffects, true);
        LevelView.SetAnimationTrigger("victory");
        _signalBus.Fire(new SignalPlayFeedback(FeedbackCastleCapture));
    }

    public void PinchZone() =>
        TriggerZone?.Transform.PunchScale(0.1f, 0.2f).Looped();

    private static void Switch(SceneObject? part, bool value)
    {
        if (part is not null)
            part.Active = value;
    }
}
