using Game.Entities;
using Game.Goods;
using Game.Workshops;
using Game.World;
using Zindle.Animator;

namespace Game.Trade;

/// <summary>Base class of counters and market stalls.</summary>
public abstract class OcShopBase : ObjectComponent, ICurrencyGroupDataProvider
{
    public Stock Stock { get; } = new();

    /// <summary>
    /// The pile of money if it is full, otherwise null. Customers don't buy anything until the player has taken it.
    /// </summary>
    public abstract OcCollectionZone? FullTill { get; }

    public TriggerZone? PlayerActivateTriggerZone { get; init; }

    public TriggerZone? CollectTriggerZone { get; init; }

    public Transform? CollectDropPoint { get; init; }

    /// <summary>One shelf for each group of goods, in the order of the groups.</summary>
    public IReadOnlyList<StockFormation> StockFormations { get; init; } = [];

    public UiBuildingMarketCapacityView? UiBuildingMarketCapacityView { get; init; }

    public bool ShouldShowUiBuildingMarketCapacityView { get; init; } = true;

    public ZindleAnimator? ZindleAnimatorIconStand { get; init; }

    /// <inheritdoc/>
    public int MaxResourcesShow { get; init; } = 5;

    public bool EntityTriggerUiActive { get; set; }

    protected string BuildingId => Entity.Building.BuildingData.Id;

    public abstract IReadOnlyList<CurrencyGroupLevelData>? GetCurrencyGroupLevelData(int level);

    public override void Init()
    {
        // ShopDisplay shows the list and the icon when they are needed.
        UiBuildingMarketCapacityView?.Object.Active = false;
        ZindleAnimatorIconStand?.Object.Active = false;
        foreach (var shelf in StockFormations)
            shelf.Init();
    }

    protected static List<CurrencyGroupLevelData> AsGroups(IEnumerable<TradeTentResourceLevelData> resources) =>
    [
        .. resources.Select(static resource =>
            new CurrencyGroupLevelData(resource.Currency, resource.CurrencyGroup, resource.MaxCapacity)),
    ];
}
