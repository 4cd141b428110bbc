using Engine.Composition;
using Engine.Navigation;
using Engine.Scenes;
using Engine.Tweens;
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
    private SignalBus _signalBus = null!;
    private IUiVictoryViewPresenter _victoryScreen = null!;
    private IInputProvider _inputProvider = null!;
    private ICurrencyController _currencyController = null!;
    private ISoundController _soundController = null!;
    private IProgressBattleController _progress = null!;
    private IUiLevelNumberViewPresenter _heading = null!;
    private IUiCharactersIndicatorViewPresenter _indicators = null!;
    private bool _canActivate;

    public TriggerZone? TriggerZone { get; init; }

    /// <summary>Where the hero goes in.</summary>
    public Transform? PlayerMainExitPont { get; init; }

    /// <summary>Shows the capture; the show switches it on.</summary>
    public SceneObject? VirtualCamera { get; init; }

    /// <summary>Bars the gate until the castle is taken.</summary>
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

    public void Construct(SignalBus signalBus, IUiVictoryViewPresenter victoryScreen, IInputProvider inputProvider,
        ICurrencyController currencyController, ISoundController soundController, IProgressBattleController progress,
        IUiLevelNumberViewPresenter heading, IUiCharactersIndicatorViewPresenter indicators)
    {
        (_progress, _heading, _indicators) = (progress, heading, indicators);
        (_signalBus, _victoryScreen, _inputProvider) = (signalBus, victoryScreen, inputProvider);
        (_currencyController, _soundController) = (currencyController, soundController);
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

    /// <summary>The battle is won: the castle can be taken.</summary>
    public void LevelComplete()
    {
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
        if (NavMeshObstacle is { } gate)
            gate.Enabled = false;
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

    public void ShowRewardFX()
    {
        Switch(VictoryEffects, true);
        LevelView.SetAnimationTrigger("victory");
        _signalBus.Fire(new SignalPlayFeedback(FeedbackCastleCapture));
    }

    private static void Switch(SceneObject? part, bool value)
    {
        if (part is not null)
            part.Active = value;
    }
}
