using Game.Buildings;
using Game.Entities;
using Game.Goods;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using Game.Upgrades;
using Game.World;
using R3;

namespace Game.Workshops;

/// <summary>The pile in front of a building.</summary>
public class OcCollectionZone : ObjectComponent, IClickable
{
    private readonly Subject<CurrencyAmount> _onCollectCurrency = new();
    private readonly Subject<Picture?> _onSetIconResource = new();
    private GameData _gameData = null!;
    private IRewardProvider _rewardProvider = null!;
    private IPlayerService _playerService = null!;
    private IUpgradeBuildingXCapacityPlusY _technologies = null!;
    private (int Player, int Building) _lastLevels;
    private int _lastOverrideMaxAmount;

    /// <summary>Standing here takes the pile.</summary>
    public TriggerZone? CollectTriggerZone { get; init; }

    public StockZone? StockZone { get; init; }

    public UiBuildingFullWarningView? UiBuildingFullWarningView { get; init; }

    /// <summary>The pile grows with the player instead of following the converters' table.</summary>
    public bool ShouldOverrideMaxResourceAmount { get; init; }

    /// <summary>The currency whose usual reward is the measure then.</summary>
    public CurrencyData? CurrencyDataForCalculateMaxResourceAmount { get; init; }

    /// <summary>How many such rewards fit, by building level.</summary>
    public IReadOnlyList<float> MaximumAmountMultLevelData { get; init; } = [];

    /// <summary>Who takes the pile at the moment.</summary>
    public GameEntity? LastActiveEntity { get; set; }

    public bool IsFull { get; set; }

    public Picture? IconResource { get; private set; }

    public Observable<CurrencyAmount> OnCollectCurrency => _onCollectCurrency;

    public Observable<Picture?> OnSetIconResource => _onSetIconResource;

    SceneComponent? IClickable.Look => StockZone is { IsEmpty: false } ? StockZone : null;

    (float Height, float Radius) IClickable.Reach => (0.5f, 1.2f);

    TriggerZone? IClickable.Mark => CollectTriggerZone;

    private string BuildingId => Entity.BuildingView.BuildingView.BuildingData.Id;

    public void Construct(GameData gameData, IRewardProvider rewardProvider, IPlayerService playerService,
        IUpgradeBuildingXCapacityPlusY technologies, ILocalizationSetter localizationSetter)
    {
        (_gameData, _rewardProvider) = (gameData, rewardProvider);
        (_playerService, _technologies) = (playerService, technologies);
        if (UiBuildingFullWarningView is { } warning)
            localizationSetter.InitLocalizable(warning);
        else
            Log.Error($"error UiBuildingFullWarningView is null {Object.Name}", this);
    }

    public override void Init()
    {
        Entity.AddBuildingCollectionZone(this);
        StockZone?.StockFormation?.Init();
        CheckData();
        if (ShouldOverrideMaxResourceAmount)
            _technologies.OnValueAdd.Where(id => id == BuildingId).Subscribe(_ => OnApplyUpgrade()).AddTo(Disposable);
    }

    public void CollectCurrency(CurrencyAmount amount) => _onCollectCurrency.OnNext(amount);

    public void SetIconResource(Picture? icon)
    {
        IconResource = icon;
        _onSetIconResource.OnNext(icon);
    }

    /// <summary>How much the pile may hold.</summary>
    public int MaxResourceAmount(int level)
    {
        if (!ShouldOverrideMaxResourceAmount)
            return WithTechnologies(GetBaseValueResourceAmount(level));
        var levels = (_playerService.Player.Level.CurrentValue, level);
        if (_lastLevels != levels)
            (_lastLevels, _lastOverrideMaxAmount) = (levels, WithTechnologies(GetOverrideMaxResourceAmount(level)));
        return _lastOverrideMaxAmount;
    }

    /// <summary>How many pieces of it can be seen.</summary>
    public int MaxVisualAmount(int level) => Math.Min(StockZone?.GetMaxFormationCapacity() ?? 0,
        GetCollectionZoneDataByBuildingLevel(level)?.OutVisCapacity ?? 0);

    /// <summary>Without technologies.</summary>
    public int GetBaseValueResourceAmount(int level) => ShouldOverrideMaxResourceAmount
        ? GetOverrideMaxResourceAmount(level)
        : GetCollectionZoneDataByBuildingLevel(level)?.OutCapacity ?? 0;

    public int GetOverrideMaxResourceAmount(int level)
    {
        if (CurrencyDataForCalculateMaxResourceAmount is not { } currency)
            return 0;
        var table = _gameData.GetDataBase<CurrenciesData>();
        var reward = table.GetDefaultCurrencyAmountForSmartMode(currency.Id)
            * _rewardProvider.GetMult(table.GetDataById(currency.Id)?.SRMult ?? "");
        return (int)(MaximumAmountMultLevelData.OfLevel(level) * reward);
    }

    /// <summary>Its building harvests or makes such goods.</summary>
    public bool IsFor(string currencyId) =>
        GetCollectionZoneDataByBuildingLevel(Entity.BuildingView.BuildingView.Level)?.OutCurrency == currencyId;

    public ConvertersDataVo? GetCollectionZoneDataByBuildingLevel(int level) =>
        _gameData.GetDataBase<ConvertersData>().GetConvertersDataVo(BuildingId, level);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (CollectTriggerZone is not { } zone)
            return;
        zone.CurrencyTween?.Kill();
        zone.CurrencyTween = null;
    }

    private int WithTechnologies(int value) => _technologies.GetUpgradeValue(BuildingId, value);

    // Something was learned before anybody looked at the pile: there is nothing to correct.
    private void OnApplyUpgrade()
    {
        if (_lastLevels.Building > 0)
            _lastOverrideMaxAmount = WithTechnologies(GetOverrideMaxResourceAmount(_lastLevels.Building));
    }

    private void CheckData()
    {
        var top = Entity.BuildingView.BuildingView.BuildingData.MaxLevel;
        for (var level = 1; level < top; level++)
        {
            if (GetCollectionZoneDataByBuildingLevel(level) is null)
            {
                Log.Error($"CheckData data error for level : {level}; name : {Object.Name}; id = {BuildingId}", this);
            }
        }

        var places = StockZone?.GetMaxFormationCapacity() ?? 0;
        if (GetCollectionZoneDataByBuildingLevel(top) is { } row && row.OutVisCapacity > places)
        {
            Log.Error($"MaxVisualAmount {Object.Name} error data for maxLevel : {top}; "
                + $"maxFormationCapacity = {places}; outVisCapacity = {row.OutVisCapacity}", this);
        }
    }
}
