using Game.Goods;
using Game.Tables;
using Game.Workshops;
using Game.World;

namespace Game.Trade;

/// <summary>A counter of the market hall. Customers take goods from it and pay at a cashier desk.</summary>
public class OcCounter : OcShopBase
{
    private readonly Dictionary<Transform, CcCounterTrader?> _customerByPoint = [];
    private GameData _gameData = null!;
    private IPlayerService _playerService = null!;
    private List<CurrencyGroupLevelData>? _groups;

    /// <summary>Positions of customers at the counter.</summary>
    public IReadOnlyList<Transform> BotsPoints { get; init; } = [];

    /// <summary>The cashier desks at which customers pay.</summary>
    public IReadOnlyList<OcCashier> Cashiers { get; init; } = [];

    public override OcCollectionZone? FullTill
    {
        get
        {
            var areAllFull = Cashiers.Count > 0
                && Cashiers.All(static cashier => cashier.CollectionZone is { IsFull: true });
            return areAllFull ? Cashiers[0].CollectionZone : null;
        }
    }

    public ICounterAddedReactiveSystem CounterAddedReactiveSystem { get; private set; } = null!;

    public void Construct(GameData gameData, IPlayerService playerService,
        ICounterAddedReactiveSystem counterAddedReactiveSystem)
    {
        _gameData = gameData;
        _playerService = playerService;
        CounterAddedReactiveSystem = counterAddedReactiveSystem;
    }

    public override void Init()
    {
        base.Init();
        if (!HasValidData())
        {
            Log.Error($"{nameof(OcCounter)} Init error data for building : {Object.Name}", this);
            return;
        }

        Entity.AddCounter(this);
        foreach (var point in BotsPoints)
            _customerByPoint.Add(point, null);
    }

    /// <summary>Returns the data of the counter, which is the same at every level.</summary>
    public CounterLevelData? GetDataByBuildingLevel(int level) =>
        _gameData.GetDataBase<MarketsData>().GetCounterData(BuildingId);

    public bool HasValidData() => GetDataByBuildingLevel(0) is not null;

    public IReadOnlyList<TradeTentResourceLevelData>? GetResourceLevelDataAvailableByLevel(int level) =>
        GetDataByBuildingLevel(level)?.ResourceLevelData;

    /// <summary>Returns the goods that customers order at the player's current level.</summary>
    public IReadOnlyList<TradeTentResourceLevelData> GetResourceLevelDataAvailableByPlayerLevel(int counterBuildingLevel)
    {
        var playerLevel = _playerService.Player.Level.CurrentValue;
        var currencies = _gameData.GetDataBase<CurrenciesData>();
        var resources = GetResourceLevelDataAvailableByLevel(counterBuildingLevel) ?? [];
        return [.. resources.Where(resource => currencies.GetDataById(resource.Currency.Id) is { } row
            && row.UnlockLevel <= playerLevel && playerLevel < row.UnusedLevel)];
    }

    public override IReadOnlyList<CurrencyGroupLevelData>? GetCurrencyGroupLevelData(int level)
    {
        if (level == 0)
            return null;

        _groups ??= AsGroups(GetResourceLevelDataAvailableByLevel(level) ?? []);
        return _groups;
    }

    /// <summary>Returns a random free position or, if all are taken, a random one of those.</summary>
    public Transform? GetRandomFreeBotPoint()
    {
        var freePoints = BotsPoints.Where(point => _customerByPoint[point] is null).ToArray();
        var candidates = freePoints.Length > 0 ? freePoints : BotsPoints;
        return candidates.Count == 0 ? null : candidates[Loop.Random.Next(candidates.Count)];
    }

    public void ReserveBotPoint(Transform point, CcCounterTrader trader) => _customerByPoint[point] = trader;

    public void FreeBotPoint(Transform point) => _customerByPoint[point] = null;
}
