using Game.Buildings;
using Game.Entities;
using Game.Goods;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.Workshops;

/// <summary>The pile of goods in front of a building.</summary>
public class OcCollectionZone : ObjectComponent, IClickable
{
    private readonly Subject<CurrencyAmount> _onCollectCurrency = new();
    private readonly Subject<Picture?> _onSetIconResource = new();
    private GameData _gameData = null!;
    private IRewardProvider _rewardProvider = null!;
    private IUpgradeBuildingXCapacityPlusY _capacityUpgrades = null!;

    /// <summary>The zone in which the hero collects the pile.</summary>
    public TriggerZone? CollectTriggerZone { get; init; }

    public StockZone? StockZone { get; init; }

    public UiBuildingFullWarningView? UiBuildingFullWarningView { get; init; }

    /// <summary>Whether the capacity depends on the player's level instead of <see cref="ConvertersData"/>.</summary>
    public bool ShouldOverrideMaxResourceAmount { get; init; }

    /// <summary>
    /// The currency whose default reward determines the capacity, if <see cref="ShouldOverrideMaxResourceAmount"/> is
    /// set.
    /// </summary>
    public CurrencyData? CurrencyDataForCalculateMaxResourceAmount { get; init; }

    /// <summary>The capacity as a multiple of the default reward, by building level.</summary>
    public IReadOnlyList<float> MaximumAmountMultLevelData { get; init; } = [];

    /// <summary>
    /// The entity of this building while the hero stands at the pile or the warehouse collects it, otherwise null.
    /// </summary>
    public GameEntity? LastActiveEntity { get; set; }

    /// <summary>Whether the warehouse collects the pile. The goods then don't need any space on the hero's back.</summary>
    public bool IsCollectedByWarehouse { get; set; }

    public bool IsFull { get; set; }

    public Picture? IconResource { get; private set; }

    public Observable<CurrencyAmount> OnCollectCurrency => _onCollectCurrency;

    public Observable<Picture?> OnSetIconResource => _onSetIconResource;

    SceneComponent? IClickable.VisiblePart => StockZone is { IsEmpty: false } ? StockZone : null;

    (float Height, float Radius) IClickable.ClickArea => (0.5f, 1.2f);

    TriggerZone? IClickable.Zone => CollectTriggerZone;

    private string BuildingId => Entity.Building.BuildingData.Id;

    public void Construct(GameData gameData, IRewardProvider rewardProvider,
        IUpgradeBuildingXCapacityPlusY capacityUpgrades, ILocalizationSetter localizationSetter)
    {
        _gameData = gameData;
        _rewardProvider = rewardProvider;
        _capacityUpgrades = capacityUpgrades;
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
    }

    public void CollectCurrency(CurrencyAmount amount) => _onCollectCurrency.OnNext(amount);

    public void SetIconResource(Picture? icon)
    {
        IconResource = icon;
        _onSetIconResource.OnNext(icon);
    }

    /// <summary>Returns the capacity, including the effects of technologies.</summary>
    public int MaxResourceAmount(int level) =>
        _capacityUpgrades.GetUpgradeValue(BuildingId, GetBaseValueResourceAmount(level));

    /// <summary>Returns the maximum number of pieces that are seen on the pile.</summary>
    public int MaxVisualAmount(int level) => Math.Min(StockZone?.GetMaxFormationCapacity() ?? 0,
        GetCollectionZoneDataByBuildingLevel(level)?.OutVisCapacity ?? 0);

    /// <summary>Returns the capacity without the effects of technologies.</summary>
    public int GetBaseValueResourceAmount(int level) => ShouldOverrideMaxResourceAmount
        ? GetOverrideMaxResourceAmount(level)
        : GetCollectionZoneDataByBuildingLevel(level)?.OutCapacity ?? 0;

    public int GetOverrideMaxResourceAmount(int level)
    {
        if (CurrencyDataForCalculateMaxResourceAmount is not { } currency)
            return 0;

        var table = _gameData.GetDataBase<CurrenciesData>();
        var multiplier = _rewardProvider.GetMult(table.GetDataById(currency.Id)?.SRMult ?? "");
        var reward = table.GetDefaultCurrencyAmountForSmartMode(currency.Id) * multiplier;
        return (int)(MaximumAmountMultLevelData.OfLevel(level) * reward);
    }

    /// <summary>Whether the building harvests or produces these goods.</summary>
    public bool IsFor(string currencyId) =>
        GetCollectionZoneDataByBuildingLevel(Entity.Building.Level)?.OutCurrency == currencyId;

    public ConvertersDataVo? GetCollectionZoneDataByBuildingLevel(int level) =>
        _gameData.GetDataBase<ConvertersData>().GetConvertersDataVo(BuildingId, level);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        CollectTriggerZone?.CurrencyTween?.Kill();
        CollectTriggerZone?.CurrencyTween = null;
    }

    private void CheckData()
    {
        var maxLevel = Entity.Building.BuildingData.MaxLevel;

        // Levels without a row use the last one, so this only finds buildings without any row.
        for (var level = 1; level < maxLevel; level++)
        {
            if (GetCollectionZoneDataByBuildingLevel(level) is null)
                Log.Error($"CheckData data error for level : {level}; name : {Object.Name}; id = {BuildingId}", this);
        }

        var visibleCapacity = StockZone?.GetMaxFormationCapacity() ?? 0;
        if (GetCollectionZoneDataByBuildingLevel(maxLevel) is { } row && row.OutVisCapacity > visibleCapacity)
        {
            Log.Error($"MaxVisualAmount {Object.Name} error data for maxLevel : {maxLevel}; "
                + $"maxFormationCapacity = {visibleCapacity}; outVisCapacity = {row.OutVisCapacity}", this);
        }
    }
}
