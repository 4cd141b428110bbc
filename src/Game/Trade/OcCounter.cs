using Game.Entities;
using Game.Goods;
using Game.Tables;
using Game.Workshops;
using Game.World;
using Zindle.Animator;

namespace Game.Trade;

/// <summary>A counter of the market hall: customers take its goods and pay at a desk.</summary>
public class OcCounter : ObjectComponent, ICurrencyGroupDataProvider
{
    private readonly Dictionary<Transform, CcCounterTrader?> _botsPointsReserved = [];
    private GameData _gameData = null!;
    private IPlayerService _playerService = null!;
    private List<CurrencyGroupLevelData>? _groups;

    public Stock Stock { get; } = new();

    public TriggerZone? PlayerActivateTriggerZone { get; init; }

    public TriggerZone? CollectTriggerZone { get; init; }

    public Transform? CollectDropPoint { get; init; }

    public IReadOnlyList<StockFormation> StockFormations { get; init; } = [];

    public UiBuildingMarketCapacityView? UiBuildingMarketCapacityView { get; init; }

    public bool ShouldShowUiBuildingMarketCapacityView { get; init; } = true;

    public int MaxResourcesShow => 5;

    public bool EntityTriggerUiActive { get; set; }

    public ZindleAnimator? ZindleAnimatorIconStand { get; init; }

    /// <summary>Where customers stand to choose.</summary>
    public IReadOnlyList<Transform> BotsPoints { get; init; } = [];

    public ICounterAddedReactiveSystem CounterAddedReactiveSystem { get; private set; } = null!;

    private string BuildingId => Entity.BuildingView.BuildingView.BuildingData.Id;

    public void Construct(GameData gameData, IPlayerService playerService,
        ICounterAddedReactiveSystem counterAddedReactiveSystem)
    {
        (_gameData, _playerService) = (gameData, playerService);
        CounterAddedReactiveSystem = counterAddedReactiveSystem;
    }

    public override void Init()
    {
        base.Init();
        this.HideSigns();
        if (!HasValidData())
        {
            Log.Error($"{nameof(OcCounter)} Init error data for building : {Object.Name}", this);
            return;
        }

        Entity.AddCounter(this);
        foreach (var shelf in StockFormations)
            shelf.Init();
        foreach (var point in BotsPoints)
            _botsPointsReserved.Add(point, null);
    }

    /// <summary>The same at every level.</summary>
    public CounterLevelData? GetDataByBuildingLevel(int level) =>
        _gameData.GetDataBase<MarketsData>().GetCounterData(BuildingId);

    public bool HasValidData() => GetDataByBuildingLevel(0) is not null;

    public IReadOnlyList<TradeTentResourceLevelData>? GetResourceLevelDataAvailableByLevel(int level) =>
        GetDataByBuildingLevel(level)?.ResourceLevelData;

    /// <summary>What customers ask for at the player's level.</summary>
    public IReadOnlyList<TradeTentResourceLevelData> GetResourceLevelDataAvailableByPlayerLevel(int counterBuildingLevel)
    {
        var playerLevel = _playerService.Player.Level.CurrentValue;
        var currencies = _gameData.GetDataBase<CurrenciesData>();
        return
        [
            .. (GetResourceLevelDataAvailableByLevel(counterBuildingLevel) ?? []).Where(resource =>
                currencies.GetDataById(resource.Currency.Id) is { } row
                && row.UnlockLevel <= playerLevel && playerLevel < row.UnusedLevel),
        ];
    }

    public IReadOnlyList<CurrencyGroupLevelData>? GetCurrencyGroupLevelData(int level) => level == 0
        ? null
        : _groups ??= [.. (GetResourceLevelDataAvailableByLevel(level) ?? []).AsGroups()];

    /// <summary>Any point when all are taken: customers crowd rather than turn back.</summary>
    public Transform? GetRandomFreeBotPoint()
    {
        var free = BotsPoints.Where(point => _botsPointsReserved[point] is null).ToArray();
        var choice = free.Length > 0 ? free : BotsPoints;
        return choice.Count == 0 ? null : choice[Loop.Random.Next(choice.Count)];
    }

    public void ReserveBotPoint(Transform point, CcCounterTrader trader) => _botsPointsReserved[point] = trader;

    public void FreeBotPoint(Transform point) => _botsPointsReserved[point] = null;
}
