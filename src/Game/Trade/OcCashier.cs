using Game.Entities;
using Game.Tables;
using Game.Workshops;
using R3;

namespace Game.Trade;

/// <summary>A place with queues where customers pay: a cashier desk of the market hall, or the till of a stall.</summary>
public class OcCashier : ObjectComponent, ICharacterFormationProvider
{
    private readonly Subject<Unit> _onPurchaseProcessComplete = new();
    private GameData _gameData = null!;
    private ShopQueues? _queues;

    /// <summary>The pile of money that customers have paid.</summary>
    public OcCollectionZone? CollectionZone { get; init; }

    /// <summary>The queues, of which one opens with each level.</summary>
    public IReadOnlyList<OcTradeTentLevelData> VisualLevelData { get; init; } = [];

    public Observable<Unit> OnPurchaseProcessComplete => _onPurchaseProcessComplete;

    public long Money => CollectionZone?.StockZone?.StockFormation?.GetSumCurrencyAmountsFromLootAnimations() ?? 0;

    public int MaxQueueLength => GetDataByBuildingLevel(Level)?.MaximumQueueSize ?? 0;

    /// <summary>Duration of a payment, in seconds.</summary>
    public float ServiceTime => GetDataByBuildingLevel(Level)?.ServiceSpeedBot ?? 1;

    private ShopQueues Queues => _queues ??= new ShopQueues(VisualLevelData);

    private int Level => Entity.Building.Level;

    public void Construct(GameData gameData) => _gameData = gameData;

    public override void Init()
    {
        Entity.AddCashier(this);
        Queues.HideStates();
    }

    public CharacterFormation? GetCharacterFormationByMinOrder() => Queues.GetShortest(Level);

    public IReadOnlyList<CharacterFormation> GetAvailableCharacterFormations() => Queues.GetOpen(Level);

    public OcTradeTentLevelData? GetDataByCharacterFormation(CharacterFormation characterFormation) =>
        Queues.Find(characterFormation);

    public void PurchaseProcessComplete() => _onPurchaseProcessComplete.OnNext(Unit.Default);

    private CashierLevelData? GetDataByBuildingLevel(int level)
    {
        if (level == 0)
            return null;

        return _gameData.GetDataBase<MarketsData>().GetCashierLevelData(Entity.Building.BuildingData.Id, level);
    }
}
