using Game.Buildings;
using Game.Goods;
using Game.Guide;
using Game.World;
using R3;

namespace Game.Missions;

/// <summary>A timer that a mission waits for.</summary>
/// <param name="TotalTime">Seconds from its beginning to its end.</param>
public readonly record struct TimerStartData(DateTime CompleteDateTime, int TotalTime);

/// <summary>
/// A task that the player works on. It ends once, and everything that listened to it ends with it. Each kind of mission
/// is a class that fills in what counts and what is said.
/// </summary>
public abstract class Mission : IInitialize, IDisposable
{
    /// <summary>Room for an offer of missing goods between a building and its arrow.</summary>
    private const float AboveOffer = 2.2f;

    private readonly Subject<string> _onCompleteWithError = new();
    private readonly Subject<Mission> _onCompleteWithSkipped = new();
    private readonly Subject<Mission> _onComplete = new();
    private readonly Subject<Mission> _onUpdateProgress = new();
    private readonly Subject<Unit> _onUpdateCaption = new();
    private readonly Subject<TimerStartData> _onTimerStart = new();
    private readonly Subject<IReadOnlyList<CurrencyAmount>> _onShowResources = new();
    private readonly Subject<Unit> _onHideResources = new();
    private CurrencyAmount? _reward;
    private Tween? _flight;
    private MissionArrow? _arrow;
    private bool _isClaim;
    private bool _keepsGoods;

    [Inject]
    private readonly ICameraHighlightController _cameraHighlightController = null!;

    [Inject]
    private readonly ITargetIndicatorsController _targetIndicatorsController = null!;

    [Inject]
    private readonly ICurrencyController _currencyController = null!;

    [Inject]
    private readonly IResourceTargetProvider _resourceTargetProvider = null!;

    [Inject]
    private readonly TaskGoods _taskGoods = null!;

    protected ICurrencyController CurrencyController => _currencyController;

    /// <summary>The player has got something, or what he has paid is gone.</summary>
    protected Observable<Unit> PurseChanges => CurrencyController.OnCurrencyAdd.AsUnitObservable()
        .Merge(CurrencyController.OnCurrencyChangeSequenceComplete);

    /// <summary>Tasks of the day don't, and so they don't end where there is nothing to show.</summary>
    protected bool ShowsWay => GetArrowType() != MissionArrowType.None;

    private MissionArrow Arrow => _arrow ??= new MissionArrow(_targetIndicatorsController);

    public MissionData MissionData { get; set; } = null!;

    public Observable<string> OnCompleteWithError => _onCompleteWithError;

    public Observable<Mission> OnCompleteWithSkipped => _onCompleteWithSkipped;

    public Observable<Mission> OnComplete => _onComplete;

    public Observable<Mission> OnUpdateProgress => _onUpdateProgress;

    public Observable<Unit> OnUpdateCaption => _onUpdateCaption;

    public Observable<TimerStartData> OnTimerStart => _onTimerStart;

    /// <summary>What the player still has to bring.</summary>
    public Observable<IReadOnlyList<CurrencyAmount>> OnShowResources => _onShowResources;

    /// <summary>What it is about, if that looks different as the game goes on.</summary>
    public virtual Picture? Picture => null;

    public Observable<Unit> OnHideResources => _onHideResources;

    /// <summary>What listens to the mission, or for it.</summary>
    public CompositeDisposable Disposable { get; } = [];

    public bool IsDispose { get; private set; }

    public bool HasError { get; set; }

    public bool IsComplete { get; private set; }

    /// <summary>What the usual words would be wrong for, where there are own ones for it.</summary>
    public virtual string Wording => MissionData.ParamX;

    /// <summary>In the player's language, with places for what the mission is about.</summary>
    public string CaptionTemplate { get; private set; } = "";

    /// <summary>The arrow over the place where the player has to act.</summary>
    public Transform? Indicator => _arrow?.Transform;

    /// <summary>False when nothing in the game can bring it to its end any more.</summary>
    public virtual bool IsPossible => true;

    /// <summary>The player can have himself shown where to go.</summary>
    public virtual bool CanShowWay => Indicator is not null;

    /// <summary>Stands in for a mission that can't be done now.</summary>
    public bool IsMockMission => OriginalMissionParams.Length > 0;

    /// <summary>The mission that this one stands in for; empty for none.</summary>
    public string OriginalMissionParams { get; private set; } = "";

    /// <summary>The building that stands in its way.</summary>
    public string BuildingIdMissionReplaced { get; private set; } = "";

    public void SetMockData(string originalMissionParams, string buildingId) =>
        (OriginalMissionParams, BuildingIdMissionReplaced) = (originalMissionParams, buildingId);

    public void SetCaptionTemplate(string value)
    {
        CaptionTemplate = value;
        _onUpdateCaption.OnNext(Unit.Default);
    }

    public virtual void Initialize() => Init();

    public virtual void Dispose()
    {
        if (_keepsGoods)
            KeepGoods([]);
        _flight?.Kill();
        DestroyIndicator();
        IsDispose = true;
        Disposable.Dispose();
    }

    public virtual string GetCaption() => "";

    /// <summary>From 0 to 1, as it is saved.</summary>
    public virtual float GetProgressValue() => 0;

    public virtual string GetProgressBarText() => "";

    public virtual float GetProgressBarValue() => GetProgressValue();

    /// <summary>What is done in one step needs no number.</summary>
    public bool HasSteps => !GetProgressBarText().EndsWith("/1", StringComparison.Ordinal);

    /// <summary>What an offer of goods should give to help with this.</summary>
    public virtual CurrencyAmount? GetRewardForUiOffer() => null;

    /// <summary>A mission to do first, and the building that makes it necessary.</summary>
    public virtual (MissionData? Row, string BuildingId) GetMockMissionData() => (null, "");

    public virtual void SetProgress(float progress)
    {
    }

    /// <summary>What the last battle brought counts for the mission that sent the player there.</summary>
    public virtual void CountLastBattle()
    {
    }

    /// <summary>Seconds before the mission is set up.</summary>
    public virtual float DelayInit() => 0;

    public virtual void UpdateProgress() => _onUpdateProgress.OnNext(this);

    /// <summary>Shows the player where to act.</summary>
    /// <param name="complete">Called at once if there is nothing to show, or the camera is on its way already.</param>
    public virtual Tween? FlyToTarget(Action? complete) => FlyToTarget(Indicator, complete);

    /// <summary>Shows any place, such as where a missing good comes from.</summary>
    public virtual Tween? FlyToTarget(Transform? target, Action? complete) => Show(target, isAsked: true, complete);

    /// <param name="isAsked">The player wants to see it, and looks for as long as he likes.</param>
    protected Tween? Show(Transform? target, bool isAsked, Action? complete = null)
    {
        if (!target.Exists() || _flight is { IsOver: false })
        {
            complete?.Invoke();
            return null;
        }

        Arrow.PointAside(target);
        _flight = _cameraHighlightController.MoveCameraToTarget(target, () =>
        {
            _flight = null;
            Arrow.EndAside();
            complete?.Invoke();
        }, isAsked: isAsked).EndWith(target.Object);
        return _flight;
    }

    public void Complete() => End(() => _onComplete.OnNext(this));

    public void CompleteWithSkipped() => End(() => _onCompleteWithSkipped.OnNext(this));

    public void CompleteWithError(string error)
    {
        HasError = true;
        End(() => _onCompleteWithError.OnNext(error));
    }

    public void CheckIndicatorSkippedComplete()
    {
        if (Indicator is null && ShowsWay)
            CompleteWithSkipped();
    }

    public void ShowIndicator(bool value) => _arrow?.Show(value);

    public bool IsClaim() => _isClaim;

    public void SetClaim(bool value) => _isClaim = value;

    public CurrencyAmount? GetReward()
    {
        if (_reward is null)
            TryGetMissionReward(MissionData, out _reward);
        return _reward;
    }

    public long GetPoints() => GetReward()?.Amount ?? 0;

    public bool TryGetMissionReward(MissionData row, out CurrencyAmount? reward)
    {
        reward = row.RewardValue > 0 && CurrencyController.CurrencyData.TryGetValue(row.RewardCurrency, out var currency)
            ? new CurrencyAmount(currency, row.RewardValue)
            : null;
        return reward is not null;
    }

    public MissionArrowType GetArrowType()
    {
        if (MissionData is null)
            Log.Error($"[{GetType().Name}] GetArrowType -> MissionData is NULL");
        return Enum.TryParse<MissionArrowType>(MissionData?.ArrowType, out var type) ? type : MissionArrowType.Common;
    }

    protected virtual void Init()
    {
    }

    /// <summary>Points there, and nowhere else; null takes the arrow away.</summary>
    /// <param name="yOffset">Only the large arrow of the tutorial is raised.</param>
    protected void CreateIndicator(Transform? root, float yOffset = 0)
    {
        if (!IsDispose)
            Arrow.Point(GetArrowType(), root, yOffset, CreateCustomArrow);
    }

    /// <summary>For missions whose place is a button and not in the level.</summary>
    /// <returns>Takes it away.</returns>
    protected virtual IDisposable CreateCustomArrow(Transform root)
    {
        Log.Error($"[{nameof(Mission)}] Mission '{MissionData.MissionType}' not implement logic for custom arrow");
        return R3.Disposable.Empty;
    }

    protected void DestroyIndicator() => _arrow?.Dispose();

    /// <summary>An offer of missing goods over the building pushes the arrow up.</summary>
    protected void SubscribeChangeIndicatorOffset(GameEntity building)
    {
        if (GetArrowType() != MissionArrowType.Tutorial)
            return;
        _resourceTargetProvider.OnShowMissingResources.Where(shown => shown == building)
            .Subscribe(_ => _arrow?.Raise(AboveOffer)).AddTo(Disposable);
        _resourceTargetProvider.OnHideMissingResources.Where(hidden => hidden == building)
            .Subscribe(_ => _arrow?.Raise(0)).AddTo(Disposable);
    }

    protected void StartTimer(DateTime completeDateTime, int totalTime) =>
        _onTimerStart.OnNext(new TimerStartData(completeDateTime, totalTime));

    /// <param name="zone">Where they are to be paid, if that is at a building.</param>
    protected void ShowResources(IReadOnlyList<CurrencyAmount> amounts, TriggerZone? zone = null)
    {
        KeepGoods(amounts, zone);
        ShowLack(amounts);
    }

    /// <summary>The same for what he pays wherever he likes.</summary>
    protected void ShowLack(IReadOnlyList<CurrencyAmount> amounts) => _onShowResources.OnNext(amounts);

    protected void HideResources()
    {
        KeepGoods([]);
        _onHideResources.OnNext(Unit.Default);
    }

    /// <summary>Nothing else takes from him what his task costs. Wishes of the day keep nothing.</summary>
    protected void KeepGoods(IReadOnlyList<CurrencyAmount> price, TriggerZone? zone = null)
    {
        if (!ShowsWay)
            return;
        _keepsGoods = price.Count > 0;
        _taskGoods.Keep(price, zone);
    }

    /// <summary>Marked before anybody hears of it: whoever ends the mission again changes nothing.</summary>
    private void End(Action tell)
    {
        if (IsComplete)
            return;
        IsComplete = true;
        tell();
        Dispose();
    }
}
