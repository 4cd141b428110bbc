using Game.App;
using Game.Effects;
using Game.Missions;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Guide;

/// <summary>
/// Runs the tutorial of a level. Its steps are child objects. Each one starts when all steps that it requires are complete.
/// Completed steps are saved, so that they aren't repeated.
/// </summary>
public sealed class TutorialSceneController : InjectedSceneComponent
{
    private readonly Subject<Unit> _onInitComplete = new();
    private List<TutorialStep> _tutorialSteps = [];
    private SignalBus _signalBus = null!;
    private Container _container = null!;
    private GameData _gameData = null!;
    private IMissionsController _missionsController = null!;
    private IGameDataController _gameDataController = null!;
    private bool _canActivateIncompleteSteps;

    /// <summary>Whether there is no tutorial for players who have a saved game.</summary>
    public bool SkipIfOldPlayer { get; init; }

    public Template<FeedbackPlayer>? FeedbackStepComplete { get; init; }

    /// <summary>Raised when the tutorial is ready and its first steps have started.</summary>
    public Observable<Unit> OnInitComplete => _onInitComplete;

    private LevelVo Record => _gameDataController.CurrentGameData.LevelVo;

    /// <summary>Whether there are incomplete steps.</summary>
    public bool HasActiveStep() => _tutorialSteps.Exists(static step => !step.IsComplete);

    public void Construct(SignalBus signalBus, Container container, IGameDataController gameDataController,
        GameData gameData, IMissionsController missionsController)
    {
        _signalBus = signalBus;
        _container = container;
        _gameData = gameData;
        _missionsController = missionsController;
        _gameDataController = gameDataController;
        if (gameData.tutorialEnable)
            gameDataController.OnSetLoadedData.Take(1).Subscribe(Prepare).EndWith(this);
        signalBus.Subscribe<SignalLevelPrepareComplete>(Begin).EndWith(this);
    }

    private void Prepare(LoadedData loaded)
    {
        if (SkipIfOldPlayer && !loaded.IsDefaultData)
            return;

        _tutorialSteps = Object.GetAllInChildren<TutorialStep>().FindAll(CanStart);
        foreach (var step in _tutorialSteps)
        {
            _container.Inject(step);
            step.OnActivate.Subscribe(OnStepActivated).EndWith(this);
            step.OnComplete.Subscribe(OnStepCompleted).EndWith(this);
        }

        _signalBus.Subscribe<SignalCompleteTutorialSteps>(CompleteActiveSteps).EndWith(this);
        _missionsController.OnShowMissionInfo.Subscribe(_ => ActivateDueSteps()).EndWith(this);
        _missionsController.OnCurrentMissionComplete.Where(static mission => !mission.IsMockMission)
            .Subscribe(CompleteStepsOf).EndWith(this);
    }

    /// <summary>
    /// Steps that explain a mission can't start while missions are disabled. Nor can the steps that require them.
    /// </summary>
    private bool CanStart(TutorialStep step) =>
        (step.MissionNumber == 0 || _gameData.missionsEnable) && step.RequiredSteps.All(CanStart);

    private void Begin()
    {
        foreach (var guid in Record.TutorialStepsCompleted)
            _tutorialSteps.Find(step => step.Guid == guid)?.SetIsComplete(true);
        foreach (var step in _tutorialSteps.FindAll(IsNeededAgain))
            step.SetIsComplete(false);

        _canActivateIncompleteSteps = true;
        ActivateDueSteps();
        _onInitComplete.OnNext(Unit.Default);
    }

    /// <summary>Whether a repeated step comes before another one that is still incomplete.</summary>
    private bool IsNeededAgain(TutorialStep step) => step.IsRepeated
        && _tutorialSteps.Exists(laterStep => !laterStep.IsComplete && laterStep.RequiredSteps.Contains(step));

    private void ActivateDueSteps()
    {
        if (!_canActivateIncompleteSteps)
            return;

        // Find all steps first: one may be complete at once, and then activates others itself.
        foreach (var step in _tutorialSteps.FindAll(IsDue))
            step.Activate();
    }

    private bool IsDue(TutorialStep step) => step is { IsComplete: false, IsActive: false }
        && (step.MissionNumber == 0 || IsCurrent(step.MissionNumber))
        && step.RequiredSteps.All(required => required.IsComplete || !_tutorialSteps.Contains(required));

    private bool IsCurrent(int missionNumber) =>
        _missionsController.CurrentMission is { IsComplete: false, IsMockMission: false } mission
        && mission.MissionData.Number == missionNumber;

    /// <summary>Completes all steps that explain this mission.</summary>
    private void CompleteStepsOf(Mission mission)
    {
        foreach (var step in _tutorialSteps.FindAll(step => step.MissionNumber == mission.MissionData.Number))
        {
            if (step.IsActive)
            {
                step.Complete();
                continue;
            }

            step.SetIsComplete(true);
            SaveCompleted(step);
        }
    }

    private void SaveCompleted(TutorialStep step)
    {
        if (Record.TutorialStepsCompleted.Contains(step.Guid))
            return;

        Record.TutorialStepsCompleted.Add(step.Guid);
        _signalBus.Fire<SignalSaveGame>();
    }

    private void OnStepActivated(TutorialStep step)
    {
        if (Record.TutorialStepActive != step.Guid)
        {
            Record.TutorialStepActive = step.Guid;
            _signalBus.Fire<SignalSaveGame>();
        }

        _signalBus.Report("tutorial_step", ("step_name", step.StepName));
    }

    private void OnStepCompleted(TutorialStep step)
    {
        _signalBus.Fire(new SignalPlayFeedback(FeedbackStepComplete));
        SaveCompleted(step);
        ActivateDueSteps();
    }

    /// <summary>Completes the active steps after a victory.</summary>
    private void CompleteActiveSteps(SignalCompleteTutorialSteps signal)
    {
        _canActivateIncompleteSteps = false;
        foreach (var step in _tutorialSteps.FindAll(step => step.IsActive && step != signal.Owner))
            step.Complete();
    }
}
