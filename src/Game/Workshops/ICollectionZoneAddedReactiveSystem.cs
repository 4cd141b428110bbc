using Game.Goods;
using Game.Tables;

namespace Game.Workshops;

/// <summary>Manages the piles of goods in front of buildings.</summary>
public interface ICollectionZoneAddedReactiveSystem
{
    /// <summary>Replaces the contents of the pile.</summary>
    void SetCollectionStockZoneData(GameEntity entity, IReadOnlyList<CurrencyAmount> data);

    /// <summary>Removes all goods of these currencies from the pile.</summary>
    void RemoveCollectionStockZoneData(GameEntity entity, IReadOnlyList<CurrencyAmount> data);

    /// <summary>Starts to move the pile to the hero. While the building is being upgraded, this waits.</summary>
    void TriggerActivate(GameEntity entity, Collider? collider);

    void TriggerDeactivate(GameEntity entity, Collider? collider);

    void ClearStockFormation(StockFormation stockFormation);
}
