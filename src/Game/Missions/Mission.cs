using Game.Buildings;
using Game.Goods;
using Game.Guide;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Missions;

/// <summary>A timer that a mission waits for.</summary>
/// <param name="TotalTime">Total duration in seconds.</param>
public readonly record struct TimerStartData(DateTime CompleteDateTime, int TotalTime);

/// <summary>
/// A task for the player. It ends only once, and then all its subscriptions are disposed. Each subclass is a type of
/// mission.
/// </summary>
public abstract class Mission : IInitialize, IDisposable
{
    /// <summary>Seconds between two checks whether piles have grown so much that the arrow should lead to one.</summary>
    protected const double PileCheckSeconds = 1;

    /// <summary>Height of an offer of missing goods between a building and its arrow, in world units.</summary>
    private const float OfferHeight = 2.2f;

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
    private GoodsErrand? _errand;
    private bool _isClaim;
    private bool _hasReservedGoods;

    [Inject]
    private readonly ICameraHighlightController _cameraHighlightController = null!;

    [Inject]
    private readonly ITargetIndicatorsController _targetIndicatorsController = null!;

    [Inject]
    private readonly ICurrencyController _currencyController = null!;

    [Inject]
    private readonly IResourceTargetProvider _resourceTargetProvider = null!;

    [Inject]
    private readonly GoodsForTask _goodsForTask = null!;

    [Inject]
    private readonly GoodsSearch _goodsSearch = null!;

    public MissionData MissionData { get; set; } = null!;

    public Observable<string> OnCompleteWithError => _onCompleteWithError;

    public Observable<Mission> OnCompleteWithSkipped => _onCompleteWithSkipped;

    public Observable<Mission> OnComplete => _onComplete;

    public Observable<Mission> OnUpdateProgress => _onUpdateProgress;

    public Observable<Unit> OnUpdateCaption => _onUpdateCaption;

    public Observable<TimerStartData> OnTimerStart => _onTimerStart;

    /// <summary>Raised with the goods that the player still has to bring.</summary>
    public Observable<IReadOnlyList<CurrencyAmount>> OnShowResources => _onShowResources;

    public Observable<Unit> OnHideResources => _onHideResources;

    /// <summary>Picture of the subject if it changes during the game, otherwise null.</summary>
    public virtual Picture? Picture => null;

    /// <summary>Subscriptions that are disposed when the mission ends.</summary>
    public CompositeDisposable Disposable { get; } = [];

    public bool IsDispose { get; private set; }

    public bool HasError { get; set; }

    public bool IsComplete { get; private set; }

    /// <summary>Suffix for the text key of a special caption. The normal caption is used if there is no such text.</summary>
    public virtual string CaptionSuffix => MissionData.ParamX;

    /// <summary>The translated caption, with placeholders for its parameters.</summary>
    public string CaptionTemplate { get; private set; } = "";

    /// <summary>The arrow to the place where the player has to act, or null.</summary>
    public Transform? Indicator => _arrow?.Transform;

    /// <summary>False if the mission can't be completed any more.</summary>
    public virtual bool IsPossible => true;

    /// <summary>Whether the player can ask where to go.</summary>
    public virtual bool CanShowTarget => Indicator is not null;

    /// <summary>Whether the mission has several steps. Otherwise no numbers are shown.</summary>
    public virtual bool HasSteps => !GetProgressBarText().EndsWith("/1", StringComparison.Ordinal);

    /// <summary>Whether this mission replaces one that can't be done yet.</summary>
    public bool IsMockMission => OriginalMissionParams.Length > 0;

    /// <summary>Type and parameters of the replaced mission, as in analytics events. Empty if there is none.</summary>
    public string OriginalMissionParams { get; private set; } = "";

    /// <summary>Id of the building that makes the replacement necessary.</summary>
    public string BuildingIdMissionReplaced { get; private set; } = "";

    protected ICurrencyController CurrencyController => _currencyController;

    /// <summary>Raised when the player has received a currency, and when no amount has changed for a second.</summary>
    protected Observable<Unit> CurrencyChanges => CurrencyController.OnCurrencyAdd.AsUnitObservable()
        .Merge(CurrencyController.OnCurrencyChangeSequenceComplete);

    /// <summary>Whether the mission has an arrow. Daily missions have none, and don't end if there is no target for it.</summary>
    protected bool HasArrow => GetArrowType() != MissionArrowType.None;

    private MissionArrow Arrow => _arrow ??= new MissionArrow(_targetIndicatorsController);

    private GoodsErrand Errand => _errand ??= new GoodsErrand(_currencyController, _goodsSearch);

    public void SetMockData(string originalMissionParams, string buildingId)
    {
        OriginalMissionParams = originalMissionParams;
        BuildingIdMissionReplaced = buildingId;
    }

    public void SetCaptionTemplate(string value)
    {
        CaptionTemplate = value;
        _onUpdateCaption.OnNext(Unit.Default);
    }

    public virtual void Initialize() => Init();

    public virtual void Dispose()
    {
        if (_hasReservedGoods)
            ReserveGoods([]);

        _flight?.Kill();
        DestroyIndicator();
        IsDispose = true;
        Disposable.Dispose();
    }

    public virtual string GetCaption() => "";

    /// <summary>The progress that is saved, from 0 to 1.</summary>
    public virtual float GetProgressValue() => 0;

    public virtual string GetProgressBarText() => "";

    public virtual float GetProgressBarValue() => GetProgressValue();

    /// <summary>Returns the currency that an offer should give to help with this mission.</summary>
    public virtual CurrencyAmount? GetRewardForUiOffer() => null;

    /// <summary>Returns a mission that has to be completed first, and the id of the building that makes it necessary.</summary>
    public virtual (MissionData? Row, string BuildingId) GetMockMissionData() => (null, "");

    public virtual void SetProgress(float progress)
    {
    }

    /// <summary>Adds the rewards of the last battle, as main missions don't run on islands.</summary>
    public virtual void CountLastBattle()
    {
    }

    /// <summary>Returns the seconds before the mission is initialized.</summary>
    public virtual float DelayInit() => 0;

    public virtual void UpdateProgress() => _onUpdateProgress.OnNext(this);

    /// <summary>Moves the camera to the place where the player has to act.</summary>
    /// <param name="complete">Called at the end, or at once if there is no target or the camera is moving already.</param>
    public virtual Tween? FlyToTarget(Action? complete) => FlyToTarget(Indicator, complete);

    /// <summary>Moves the camera to any place, such as the source of a missing currency.</summary>
    public virtual Tween? FlyToTarget(Transform? target, Action? complete) => MoveCameraTo(target, isAsked: true, complete);

    /// <inheritdoc cref="GoodsSearch.FindNextStep"/>
    public Transform? FindNextStep(CurrencyAmount needed) => _goodsSearch.FindNextStep(needed, _arrow?.Target);

    /// <summary>Moves the camera to a place, unless it is moving already, and highlights the place with an arrow.</summary>
    /// <param name="isAsked">Whether the player has asked to see the place.</param>
    protected Tween? MoveCameraTo(Transform? target, bool isAsked, Action? complete = null)
    {
        if (!target.Exists() || _flight is { HasEnded: false })
        {
            complete?.Invoke();
            return null;
        }

        Arrow.HighlightTarget(target);
        _flight = _cameraHighlightController.MoveCameraToTarget(target, () =>
        {
            _flight = null;
            Arrow.EndHighlight();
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
        if (Indicator is null && HasArrow)
            CompleteWithSkipped();
    }

    public void ShowIndicator(bool isVisible) => _arrow?.Show(isVisible);

    /// <summary>Whether the player has claimed the reward. Only used by daily missions.</summary>
    public bool IsClaim() => _isClaim;

    public void SetClaim(bool value) => _isClaim = value;

    public CurrencyAmount? GetReward()
    {
        if (_reward is null)
            TryGetMissionReward(MissionData, out _reward);
        return _reward;
    }

    /// <summary>Returns the points that a daily mission adds towards the chests of the day.</summary>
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

    /// <summary>Moves the arrow to this place. Null removes it.</summary>
    /// <param name="yOffset">Height of the arrow above the place. Only the large arrow of the tutorial uses it.</param>
    protected void CreateIndicator(Transform? root, float yOffset = 0)
    {
        if (!IsDispose)
            Arrow.Point(GetArrowType(), root, yOffset, CreateCustomArrow);
    }

    /// <summary>Called instead of creating an arrow if the target is a button and not in the level.</summary>
    /// <returns>Removes the custom arrow when it is disposed.</returns>
    protected virtual IDisposable CreateCustomArrow(Transform root)
    {
        Log.Error($"[{nameof(Mission)}] Mission '{MissionData.MissionType}' not implement logic for custom arrow");
        return R3.Disposable.Empty;
    }

    protected void DestroyIndicator() => _arrow?.Dispose();

    /// <inheritdoc cref="GoodsErrand.FindGoodsToFetch"/>
    protected Transform? FindGoodsToFetch(IEnumerable<CurrencyAmount> needed, bool needsAll = false) =>
        Errand.FindGoodsToFetch(needed, needsAll, _arrow?.Target);

    /// <summary>
    /// Points to the place where a price is paid, or to the source of missing goods until the player can pay everything.
    /// </summary>
    protected void PointToPayment(IReadOnlyList<CurrencyAmount> price, Transform place) =>
        CreateIndicator(FindGoodsToFetch(price, needsAll: true) ?? place);

    /// <summary>Raises the arrow while missing goods are offered above the building.</summary>
    protected void SubscribeChangeIndicatorOffset(GameEntity building)
    {
        if (GetArrowType() != MissionArrowType.Tutorial)
            return;

        _resourceTargetProvider.OnShowMissingResources.Where(entity => entity == building && !Errand.IsFetching)
            .Subscribe(_ => _arrow?.SetAdditionalHeight(OfferHeight)).AddTo(Disposable);
        _resourceTargetProvider.OnHideMissingResources.Where(entity => entity == building)
            .Subscribe(_ => _arrow?.SetAdditionalHeight(0)).AddTo(Disposable);
    }

    protected void StartTimer(DateTime completeDateTime, int totalTime) =>
        _onTimerStart.OnNext(new TimerStartData(completeDateTime, totalTime));

    /// <summary>Shows the missing goods on the card of the mission, and reserves them.</summary>
    /// <param name="zone">The zone where the goods are paid, if there is one.</param>
    protected void ShowResources(IReadOnlyList<CurrencyAmount> amounts, TriggerZone? zone = null)
    {
        ReserveGoods(amounts, zone);
        ShowMissingGoods(amounts);
    }

    /// <summary>Shows the missing goods on the card of the mission, without reserving them.</summary>
    protected void ShowMissingGoods(IReadOnlyList<CurrencyAmount> amounts) => _onShowResources.OnNext(amounts);

    protected void HideResources()
    {
        ReserveGoods([]);
        _onHideResources.OnNext(Unit.Default);
    }

    /// <summary>Reserves goods, so that nothing else takes them from the player. Daily missions reserve nothing.</summary>
    protected void ReserveGoods(IReadOnlyList<CurrencyAmount> price, TriggerZone? zone = null)
    {
        if (!HasArrow)
            return;

        _hasReservedGoods = price.Count > 0;
        var materialZones = price.Where(good => !CurrencyController.HasCurrency(good)).Select(good => FindMaterialZone(good.Id));
        _goodsForTask.SetRequired(price, [zone, .. materialZones]);
    }

    /// <summary>Returns where the workshop that makes this currency takes its material, or null.</summary>
    private TriggerZone? FindMaterialZone(string currency) =>
        _resourceTargetProvider.GetProductionCurrenciesBuildings(currency)?.Entity is { HasResourceConverter: true } workshop
            ? workshop.ResourceConverter.Data.DropTriggerZone
            : null;

    /// <summary>Sets <see cref="IsComplete"/> before the event, so that handlers can't end the mission again.</summary>
    private void End(Action raiseEvent)
    {
        if (IsComplete)
            return;

        IsComplete = true;
        raiseEvent();
        Dispose();
    }
}
