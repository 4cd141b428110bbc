using Game.Battle;
using Game.Entities;
using R3;

namespace Game.Guide;

/// <summary>
/// One thing that a level teaches: a sentence, an arrow to what it speaks of, and what the player has to do. Each kind of
/// step is a class that says when it is done.
/// </summary>
public abstract class TutorialStep : SceneComponent
{
    private readonly Subject<TutorialStep> _onActivate = new();
    private readonly Subject<TutorialStep> _onComplete = new();
    private TargetIndicatorBase? _indicator;
    private TimedCall? _captionDelay;

    [Inject]
    private readonly ITargetIndicatorsController _indicators = null!;

    [Inject]
    private readonly IUiHintsViewPresenter _hints = null!;

    [Inject]
    private readonly IUiBattleActivateMapViewPresenter _battleMap = null!;

    /// <summary>For the statistics.</summary>
    public required string StepName { get; init; }

    /// <summary>Have to be complete first.</summary>
    public IReadOnlyList<TutorialStep> RequiredSteps { get; init; } = [];

    /// <summary>The mission of the chain that the step explains: it begins and ends with it. 0 for none.</summary>
    public int MissionNumber { get; init; }

    /// <summary>Seconds before the step begins to work.</summary>
    public float DelayActivateSeconds { get; init; }

    /// <summary>Seconds from then to the caption.</summary>
    private const float ShowCaptionDelay = 0.7f;

    /// <summary>A key of the texts; empty for none. It stays until the step is done.</summary>
    public string Caption { get; init; } = "";

    /// <summary>Seconds after which the step is over in any case; 0 for never.</summary>
    public float AutocompleteTime { get; init; }

    public bool IsComplete { get; private set; }

    public bool IsActive { get; private set; }

    public Observable<TutorialStep> OnActivate => _onActivate;

    public Observable<TutorialStep> OnComplete => _onComplete;

    /// <summary>The name in the saved game; empty if it was forgotten.</summary>
    public string Guid
    {
        get
        {
            if (Get<MapGuid>() is { } mark)
                return mark.Guid;
            Log.Error($"not found guid for {Object.Name}", this);
            return "";
        }
    }

    /// <summary>What listens and waits for the player while the step is active.</summary>
    protected CompositeDisposable Disposable { get; private set; } = [];

    public void Activate()
    {
        if (IsComplete || IsActive)
            return;
        Disposable = [];
        IsActive = true;
        _onActivate.OnNext(this);
        After(DelayActivateSeconds, Begin);
    }

    public void Complete()
    {
        if (!IsActive)
            return;
        (IsActive, IsComplete) = (false, true);
        Disposable.Dispose();
        CompleteStep();
        if (_indicator.Exists())
            _indicator.Object.Destroy();
        HideHint();
        _onComplete.OnNext(this);
    }

    /// <summary>As the saved game knows it: nobody is told.</summary>
    public void SetIsComplete(bool value) => IsComplete = value;

    /// <summary>Looks whether there is anything left to do, and waits for it.</summary>
    protected abstract void ActivateStep();

    protected virtual void CompleteStep()
    {
    }

    /// <summary>Shows the player where to go, as long as the step is active.</summary>
    protected void PointTo(Transform place)
    {
        if (_indicator.Exists())
            _indicator.Object.Destroy();
        _indicator = _indicators.CreateIndicator(place, 0);
        _indicator.IsLesson = true;
    }

    protected override void OnDestroyed() => Disposable.Dispose();

    private void Begin()
    {
        ActivateStep();
        if (!IsActive)
            return;
        _captionDelay = After(ShowCaptionDelay, ShowHint);
        if (AutocompleteTime > 0)
            After(AutocompleteTime, Complete);
        _battleMap.OnShow.Subscribe(_ => Cover(true)).AddTo(Disposable);
        _battleMap.OnHide.Subscribe(_ => Cover(false)).AddTo(Disposable);
    }

    private TimedCall After(float seconds, Action call)
    {
        var timer = Loop.Timers.After(seconds, call);
        Disposable.Add(timer);
        return timer;
    }

    /// <summary>The map has nothing to do with what is taught here.</summary>
    private void Cover(bool value)
    {
        if (_indicator.Exists())
            _indicator.Show(!value);
        _captionDelay?.Kill();
        if (value)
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
        // Another step may have something to say by now.
        if (_hints.Advice != Caption)
            return;
        _hints.HideSimpleHint();
        if (isUnderstood)
            _hints.ShowRewardFx();
    }
}
