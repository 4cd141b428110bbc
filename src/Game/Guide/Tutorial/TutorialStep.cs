using Game.Battle;
using Game.Entities;
using Game.World;
using R3;

namespace Game.Guide;

/// <summary>
/// A step of a tutorial: a hint, an arrow and a task for the player. Each subclass is a kind of task and knows when it is
/// complete.
/// </summary>
public abstract class TutorialStep : SceneComponent
{
    /// <summary>Seconds between the start of the task and the hint.</summary>
    private const float ShowCaptionDelay = 0.7f;

    private readonly Subject<TutorialStep> _onActivate = new();
    private readonly Subject<TutorialStep> _onComplete = new();
    private TargetIndicatorBase? _indicator;
    private TimedCall? _captionDelay;

    [Inject]
    private readonly ITargetIndicatorsController _targetIndicatorsController = null!;

    [Inject]
    private readonly IUiHintsViewPresenter _hints = null!;

    [Inject]
    private readonly IUiBattleActivateMapViewPresenter _battleMap = null!;

    /// <summary>Name in analytics events.</summary>
    public required string StepName { get; init; }

    /// <summary>Steps that must be complete before this one starts.</summary>
    public IReadOnlyList<TutorialStep> RequiredSteps { get; init; } = [];

    /// <summary>
    /// Whether a completed step is repeated when its level starts again, as long as others that require it are incomplete.
    /// </summary>
    public virtual bool IsRepeated => false;

    /// <summary>Number of the mission that the step explains. The step starts and ends with this mission. 0 for none.</summary>
    public int MissionNumber { get; init; }

    /// <summary>Seconds between the activation and the start of the task.</summary>
    public float DelayActivateSeconds { get; init; }

    /// <summary>Text key of the hint, which stays until the step is complete. Empty for none.</summary>
    public string Caption { get; init; } = "";

    /// <summary>
    /// Seconds after which the step is completed automatically, without those in which a window covers the hint. 0 for never.
    /// </summary>
    public float AutocompleteTime { get; init; }

    public bool IsComplete { get; private set; }

    public bool IsActive { get; private set; }

    public Observable<TutorialStep> OnActivate => _onActivate;

    public Observable<TutorialStep> OnComplete => _onComplete;

    /// <summary>Id in saved games. Empty if the object has no <see cref="MapGuid"/>, which is an error.</summary>
    public string Guid
    {
        get
        {
            if (Get<MapGuid>() is { } mapGuid)
                return mapGuid.Guid;

            Log.Error($"not found guid for {Object.Name}", this);
            return "";
        }
    }

    /// <summary>Subscriptions and timers of the active step.</summary>
    protected CompositeDisposable Disposable { get; private set; } = [];

    public void Activate()
    {
        if (IsComplete || IsActive)
            return;

        Disposable = [];
        IsActive = true;
        _onActivate.OnNext(this);
        CallAfter(DelayActivateSeconds, Begin);
    }

    public void Complete()
    {
        if (!IsActive)
            return;

        IsActive = false;
        IsComplete = true;
        Disposable.Dispose();
        CompleteStep();
        if (_indicator.Exists())
            _indicator.Object.Destroy();
        HideHint();
        _onComplete.OnNext(this);
    }

    /// <summary>Restores the state from a saved game, without events.</summary>
    public void SetIsComplete(bool value) => IsComplete = value;

    /// <summary>
    /// Called when the task starts. Has to call <see cref="Complete"/> as soon as the task is done, which can be at once.
    /// </summary>
    protected abstract void ActivateStep();

    /// <summary>Called when the step is complete, before <see cref="OnComplete"/> is raised.</summary>
    protected virtual void CompleteStep()
    {
    }

    /// <summary>
    /// Shows an arrow to a building that has to be paid. A step about a mission leaves this to the mission, whose arrow also
    /// leads to missing goods.
    /// </summary>
    protected void PointToPrice(Transform target)
    {
        if (MissionNumber <= 0)
            PointTo(target);
    }

    /// <summary>Shows an arrow to this place until the step is complete.</summary>
    protected void PointTo(Transform target)
    {
        if (_indicator.Exists())
            _indicator.Object.Destroy();
        _indicator = _targetIndicatorsController.CreateIndicator(target, 0);
        _indicator.HasPriority = true;
    }

    protected override void OnDestroyed() => Disposable.Dispose();

    private void Begin()
    {
        ActivateStep();
        if (!IsActive)
            return;

        _captionDelay = CallAfter(ShowCaptionDelay, ShowHint);
        if (AutocompleteTime > 0)
            CompleteAfterReading();
        _battleMap.OnShow.Subscribe(_ => OnMapToggled(true)).AddTo(Disposable);
        _battleMap.OnHide.Subscribe(_ => OnMapToggled(false)).AddTo(Disposable);
    }

    private void CompleteAfterReading()
    {
        var secondsLeft = AutocompleteTime;
        Disposable.Add(Loop.Timers.EveryFrame(() =>
        {
            if (Loop.Module<FocusNavigator>().NeedsAnswer)
                return;

            secondsLeft -= Clock.Delta;
            if (secondsLeft <= 0)
                Complete();
        }));
    }

    private TimedCall CallAfter(float seconds, Action call)
    {
        var timer = Loop.Timers.After(seconds, call);
        Disposable.Add(timer);
        return timer;
    }

    /// <summary>Hides the arrow and the hint while the map is open.</summary>
    private void OnMapToggled(bool isOpen)
    {
        if (_indicator.Exists())
            _indicator.Show(!isOpen);
        _captionDelay?.Kill();
        if (isOpen)
            HideHint(isUnderstood: false);
        else
            ShowHint();
    }

    private void ShowHint()
    {
        if (Caption.Length > 0)
            _hints.ShowSimpleHint(Caption);
    }

    private void HideHint(bool isUnderstood = true)
    {
        // Another step may have replaced the hint.
        if (_hints.HintKey != Caption)
            return;

        _hints.HideSimpleHint();
        if (isUnderstood)
            _hints.ShowRewardFx();
    }
}
