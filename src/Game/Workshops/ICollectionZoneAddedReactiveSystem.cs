using Game.Goods;

namespace Game.Workshops;

/// <summary>The piles in front of buildings.</summary>
public interface ICollectionZoneAddedReactiveSystem
{
    /// <summary>Piles up these amounts instead of what lies there.</summary>
    void SetCollectionStockZoneData(GameEntity entity, IReadOnlyList<CurrencyAmount> data);

    /// <summary>Takes everything of these currencies from the pile.</summary>
    void RemoveCollectionStockZoneData(GameEntity entity, IReadOnlyList<CurrencyAmount> data);

    /// <summary>The hero has come to the pile. A building that is being upgraded gives nothing.</summary>
    void TriggerActivate(GameEntity entity, Collider? collider);

    void TriggerDeactivate(GameEntity entity, Collider? collider);

    void ClearStockFormation(StockFormation stockFormation);
}
