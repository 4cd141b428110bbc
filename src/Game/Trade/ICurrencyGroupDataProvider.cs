using Game.Goods;
using Game.Workshops;
using Game.World;
using Zindle.Animator;

namespace Game.Trade;

/// <summary>A shop with shelves, which the hero and porters fill.</summary>
public interface ICurrencyGroupDataProvider
{
    /// <summary>The goods on the shelves.</summary>
    Stock Stock { get; }

    /// <summary>The zone in which the hero sees a list of the goods over the shop.</summary>
    TriggerZone? PlayerActivateTriggerZone { get; }

    TriggerZone? CollectTriggerZone { get; }

    /// <summary>The point that delivered goods fly to.</summary>
    Transform? CollectDropPoint { get; }

    IReadOnlyList<CurrencyGroupLevelData>? GetCurrencyGroupLevelData(int level);

    IReadOnlyList<StockFormation> StockFormations { get; }

    UiBuildingMarketCapacityView? UiBuildingMarketCapacityView { get; }

    /// <summary>Whether the goods are listed over the shop. Otherwise, they are only seen on the shelves.</summary>
    bool ShouldShowUiBuildingMarketCapacityView { get; }

    /// <summary>Maximum number of list entries.</summary>
    int MaxResourcesShow { get; }

    /// <summary>Whether the hero is in <see cref="PlayerActivateTriggerZone"/>.</summary>
    bool EntityTriggerUiActive { get; set; }

    ZindleAnimator? ZindleAnimatorIconStand { get; }
}
