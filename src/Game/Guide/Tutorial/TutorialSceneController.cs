using Game.Effects;
using Game.Entities;
using Game.Missions;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Guide;

/// <summary>
/// Teaches the player what a level is about. Its steps lie below it; each begins as soon as those are complete that it
/// needs, and is remembered, so that nobody is taught anything twice.
/// </summary>
public sealed class TutorialSceneController : InjectedSceneComponent
{
    private readonly Subject<Unit> _onInitComplete = new();
    private List<TutorialStep> _tutorialSteps = [];
    private SignalBus _signalBus = null!;
    private Container _container = null!;
    private GameData _gameData = null!;
    private IMissionsController _missions = null!;
    private IGameDataController _gameDataController = null!;
    private bool _canActivateIncompleteSteps;

    /// <summary>Nothing is taught to whoever has a saved game.</summary>
    public bool SkipIfOldPlayer { get; init; }

    public Template<FeedbackPlayer>? FeedbackStepComplete { get; init; }

    /// <summary>The first steps have begun, if there are any.</summary>
    public Observable<Unit> OnInitComplete => _onInitComplete;

    private LevelVo Record => _gameDataController.CurrentGameData.LevelVo;

    /// <summary>There is something left to learn.</summary>
    public bool HasActiveStep() => _tutorialSteps.Exists(static step => !step.IsComplete);

    public void Construct(SignalBus signalBus, Container container, IGameDataController gameDataController,
        GameData gameData, IMissionsController missions)
    {
        (_signalBus, _container, _gameData, _missions) = (signalBus, container, gameData, missions);
        _gameDataController = gameDataController;
        if (gameData.tutorialEnable)
            gameDataController.OnSetLoadedData.Take(1).Subscribe(Prepare).EndWith(this);
        signalBus.Subscribe<SignalLevelPrepareComplete>(Begin).EndWith(this);
    }

    private void Prepare(LoadedData loaded)
    {
        if (SkipIfOldPlayer && !loaded.IsDefaultData)
            return;
        _tutorialSteps = Object.GetAllInChildren<TutorialStep>().FindAll(CanBegin);
        foreach (var step in _tutorialSteps)
        {
            _container.Inject(step);
            step.OnActivate.Subscribe(NoteActive).EndWith(this);
            step.OnComplete.Subscribe(NoteComplete).EndWith(this);
        }

        _signalBus.Subscribe<SignalCompleteTutorialSteps>(CompleteAll).EndWith(this);
        _missions.OnShowMissionInfo.Subscribe(_ => ActivateDue()).EndWith(this);
        _missions.OnCurrentMissionComplete.Where(static mission => !mission.IsMockMission)
            .Subscribe(LeaveMission).EndWith(this);
    }

    /// <summary>Without missions nothing calls for the steps that explain them, nor for what follows them.</summary>
    private bool CanBegin(TutorialStep step) =>
        (step.MissionNumber == 0 || _gameData.missionsEnable) && step.RequiredSteps.All(CanBegin);

    private void Begin()
    {
        foreach (var guid in Record.TutorialStepsCompleted)
            _tutorialSteps.Find(step => step.Guid == guid)?.SetIsComplete(true);
        _canActivateIncompleteSteps = true;
        ActivateDue();
        _onInitComplete.OnNext(Unit.Default);
    }

    private void ActivateDue()
    {
        if (!_canActivateIncompleteSteps)
            return;
        // Chosen before the first one begins: it may be complete at once, and call for others itself.
        foreach (var step in _tutorialSteps.FindAll(IsDue))
            step.Activate();
    }

    private bool IsDue(TutorialStep step) => step is { IsComplete: false, IsActive: false }
        && (step.MissionNumber == 0 || IsCurrent(step.MissionNumber))
        && step.RequiredSteps.All(required => required.IsComplete || !_tutorialSteps.Contains(required));

    private bool IsCurrent(int mission) => _missions.CurrentMission is { IsComplete: false, IsMockMission: false } current
        && current.MissionData.Number == mission;

    /// <summary>Whoever has done the mission needs no more explanation.</summary>
    private void LeaveMission(Mission mission)
    {
        foreach (var step in _tutorialSteps.FindAll(step => step.MissionNumber == mission.MissionData.Number))
        {
            if (step.IsActive)
            {
                step.Complete();
                continue;
            }

            step.SetIsComplete(true);
            Remember(step);
        }
    }

    private void Remember(TutorialStep step)
    {
        if (Record.TutorialStepsCompleted.Contains(step.Guid))
            return;
        Record.TutorialStepsCompleted.Add(step.Guid);
        _signalBus.Fire<SignalSaveGame>();
    }

    private void NoteActive(TutorialStep step)
    {
        if (Record.TutorialStepActive != step.Guid)
        {
            Record.TutorialStepActive = step.Guid;
            _signalBus.Fire<SignalSaveGame>();
        }

        _signalBus.Report("tutorial_step", ("step_name", step.StepName));
    }

    private void NoteComplete(TutorialStep step)
    {
        _signalBus.Fire(new SignalPlayFeedback(FeedbackStepComplete));
        Remember(step);
        ActivateDue();
    }

    /// <summary>The battle is won: what it had to teach is known.</summary>
    private void CompleteAll(SignalCompleteTutorialSteps signal)
    {
        _canActivateIncompleteSteps = false;
        foreach (var step in _tutorialSteps.FindAll(step => step.IsActive && step != signal.Owner))
            step.Complete();
    }
}
