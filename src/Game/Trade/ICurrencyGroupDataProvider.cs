using Game.Goods;
using Game.Workshops;
using Game.World;
using Zindle.Animator;

namespace Game.Trade;

/// <summary>A shop with shelves, which the hero and his carriers fill.</summary>
public interface ICurrencyGroupDataProvider
{
    /// <summary>What lies on the shelves.</summary>
    Stock Stock { get; }

    /// <summary>Standing here shows what lies on the shelves.</summary>
    TriggerZone? PlayerActivateTriggerZone { get; }

    TriggerZone? CollectTriggerZone { get; }

    /// <summary>Where goods fly to.</summary>
    Transform? CollectDropPoint { get; }

    IReadOnlyList<CurrencyGroupLevelData>? GetCurrencyGroupLevelData(int level);

    IReadOnlyList<StockFormation> StockFormations { get; }

    UiBuildingMarketCapacityView? UiBuildingMarketCapacityView { get; }

    /// <summary>Some shops show what they have on their shelves alone.</summary>
    bool ShouldShowUiBuildingMarketCapacityView => true;

    /// <summary>How many kinds of goods the view lists.</summary>
    int MaxResourcesShow { get; }

    /// <summary>The hero stands there.</summary>
    bool EntityTriggerUiActive { get; set; }

    ZindleAnimator? ZindleAnimatorIconStand { get; }
}
