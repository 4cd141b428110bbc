using Game.Tables;
using Game.Workshops;
using Game.World;
using R3;

namespace Game.Trade;

/// <summary>A market stall. The hero brings goods, customers queue for them, and their money piles up.</summary>
public class OcTradeTent : OcShopBase, ICharacterFormationProvider
{
    private readonly Subject<Unit> _onPurchaseProcessComplete = new();
    private readonly Dictionary<int, List<TradeTentResourceLevelData>> _dataAvailableByLevelCache = [];
    private readonly Dictionary<int, List<CurrencyGroupLevelData>> _currencyGroupLevelDataCache = [];
    private GameData _gameData = null!;
    private TradeTentLevelData? _lastUsedLevelData;
    private ShopQueues? _queues;

    /// <summary>The zone in which the hero serves customers.</summary>
    public TriggerZone? TradeTriggerZonePlayerLeader { get; init; }

    /// <summary>The zone in which a hired seller serves customers. The seller takes precedence over the hero.</summary>
    public TriggerZone? TradeTriggerZonePlayer { get; init; }

    /// <summary>The pile of money that customers have paid.</summary>
    public OcCollectionZone? CollectionZone { get; init; }

    public override OcCollectionZone? FullTill => CollectionZone is { IsFull: true } ? CollectionZone : null;

    /// <summary>The queues, of which one opens with each level.</summary>
    public IReadOnlyList<OcTradeTentLevelData> LevelData { get; init; } = [];

    public ITradeTentAddedReactiveSystem TradeTentAddedReactiveSystem { get; private set; } = null!;

    public Observable<Unit> OnPurchaseProcessComplete => _onPurchaseProcessComplete;

    public int MaxQueueLength => GetDataByBuildingLevel(Level)?.MaximumQueueSize ?? 0;

    public bool HasSeller => TradeTriggerZonePlayer is { IsActive: true };

    /// <summary>Duration of an order in seconds, which depends on who serves. Null if the stall is unattended.</summary>
    public float? ServiceTime
    {
        get
        {
            if (HasSeller)
                return GetDataByBuildingLevel(Level)?.ServiceSpeedBot;

            var isHeroServing = TradeTriggerZonePlayerLeader is { IsActive: true };
            return isHeroServing ? GetDataByBuildingLevel(Level)?.ServiceSpeedPlayer : null;
        }
    }

    private ShopQueues Queues => _queues ??= new ShopQueues(LevelData);

    private int Level => Entity.Building.Level;

    public void Construct(GameData gameData, ITradeTentAddedReactiveSystem tradeTentAddedReactiveSystem)
    {
        _gameData = gameData;
        TradeTentAddedReactiveSystem = tradeTentAddedReactiveSystem;
    }

    public override void Init()
    {
        base.Init();
        Entity.AddTradeTent(this);
        Queues.HideStates();
    }

    /// <summary>Returns the data of a level or, if it is missing, the data that was returned last.</summary>
    public TradeTentLevelData? GetDataByBuildingLevel(int level)
    {
        if (_lastUsedLevelData?.BuildingLevel == level)
            return _lastUsedLevelData;

        if (Find(level) is { } levelData)
        {
            _lastUsedLevelData = levelData;
        }
        else
        {
            Log.Error($"{nameof(OcTradeTent)} GetDataByBuildingLevel {BuildingId} TradeTentLevelData error level : {level}",
                this);
        }

        return _lastUsedLevelData;
    }

    /// <summary>Returns the data of a level, or null if there is no such level.</summary>
    public TradeTentLevelData? GetDataByNextBuildingLevel(int level) => Find(level);

    /// <summary>Returns all goods up to this level, each with the data of the highest level that lists them.</summary>
    public IReadOnlyList<TradeTentResourceLevelData>? GetResourceLevelDataAvailableByLevel(int level)
    {
        if (level == 0)
            return null;

        if (_dataAvailableByLevelCache.TryGetValue(level, out var cachedResources))
            return cachedResources;

        var resources = Enumerable.Range(1, level).Reverse()
            .SelectMany(i => Find(i)?.ResourceLevelData ?? [])
            .DistinctBy(static resource => resource.Currency.Id).ToList();
        _dataAvailableByLevelCache.Add(level, resources);
        return resources;
    }

    public override IReadOnlyList<CurrencyGroupLevelData>? GetCurrencyGroupLevelData(int level)
    {
        if (GetResourceLevelDataAvailableByLevel(level) is not { } resources)
            return null;

        if (!_currencyGroupLevelDataCache.TryGetValue(level, out var groups))
        {
            groups = AsGroups(resources);
            _currencyGroupLevelDataCache.Add(level, groups);
        }

        return groups;
    }

    public static int GetMaxCapacity(CurrencyData currencyData, IEnumerable<CurrencyGroupLevelData> list) =>
        list.FirstOrDefault(group => group.Currency.Id == currencyData.Id)?.MaxCapacity ?? 0;

    public void PurchaseProcessComplete() => _onPurchaseProcessComplete.OnNext(Unit.Default);

    public CharacterFormation? GetCharacterFormationByMinOrder() => Queues.GetShortest(Level);

    public IReadOnlyList<CharacterFormation> GetAvailableCharacterFormations() => Queues.GetOpen(Level);

    public OcTradeTentLevelData? GetDataByCharacterFormation(CharacterFormation characterFormation) =>
        Queues.Find(characterFormation);

    private TradeTentLevelData? Find(int level) =>
        _gameData.GetDataBase<MarketsData>().GetDataByLevel(BuildingId, level);
}
