using Engine.Composition;
using Engine.Logging;
using Engine.Loop;
using Engine.Scenes;
using Game.Battle;
using Game.Entities;
using Game.Goods;
using Game.Rewards;
using R3;

namespace Game.Guide;

/// <summary>
/// One thing that a level teaches: a sentence, an arrow, and what the player has to do. Each kind of step is a class that
/// says when it is done.
/// </summary>
public abstract class TutorialStep : SceneComponent
{
    /// <summary>Seconds after which a caption has been read. The arrow stays.</summary>
    private const float ReadingSeconds = 4;

    /// <summary>
    /// Seconds after which it first comes back for who stands about, and how much longer it stays away each time: by
    /// then he knows it.
    /// </summary>
    private const float Patience = 20, Longer = 2;

    private readonly Subject<TutorialStep> _onActivate = new();
    private readonly Subject<TutorialStep> _onComplete = new();
    private TargetIndicatorBase? _indicator;
    private float _patience = Patience;

    /// <summary>Takes the caption away, or brings it back.</summary>
    private TimedCall? _next;

    [Inject]
    private readonly ITargetIndicatorsController _indicators = null!;

    [Inject]
    private readonly IUiHintsViewPresenter _hints = null!;

    [Inject]
    private readonly IUiBattleActivateMapViewPresenter _battleMap = null!;

    [Inject]
    private readonly IResourceTargetProvider _sources = null!;

    [Inject]
    private readonly IAdController _ads = null!;

    /// <summary>For the statistics.</summary>
    public required string StepName { get; init; }

    /// <summary>Have to be complete first.</summary>
    public IReadOnlyList<TutorialStep> RequiredSteps { get; init; } = [];

    /// <summary>The mission of the chain that the step explains: it begins and ends with it. 0 for none.</summary>
    public int MissionNumber { get; init; }

    /// <summary>What one needs for it: nobody is told what to do with things that he doesn't have yet.</summary>
    public IReadOnlyList<CurrencyAmount> Needs { get; init; } = [];

    /// <summary>Seconds before the step begins to work.</summary>
    public float DelayActivateSeconds { get; init; }

    /// <summary>Seconds from then to the caption.</summary>
    public float ShowCaptionDelay { get; init; } = 0.7f;

    /// <summary>A key of the texts; empty for none.</summary>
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
        // Nobody is interrupted while something is explained to him.
        if (Caption.Length > 0)
            _ads.BlockShowInterstitial(shouldBlockCriticalEvent: true).AddTo(Disposable);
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
        _next = After(ShowCaptionDelay, ShowHint);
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
        _next?.Kill();
        if (value)
            HideHint(isUnderstood: false);
        else
            ShowHint();
    }

    private void ShowHint()
    {
        if (Caption.Length == 0)
            return;
        if (_sources.FindMissing(Needs) is not null)
        {
            _next = After(ShowCaptionDelay, ShowHint);
            return;
        }

        _hints.ShowSimpleHint(Caption);
        _next = After(ReadingSeconds, () =>
        {
            HideHint(isUnderstood: false);
            Remind();
        });
    }

    private void Remind() => _next = After(_patience, () =>
    {
        if (_indicator is { IsNeeded: false })
        {
            Remind();
            return;
        }

        _patience *= Longer;
        ShowHint();
    });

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
