using Game.Models.Currency;

namespace Game.Systems.Buildings;

/// <summary>The piles in front of buildings.</summary>
public interface ICollectionZoneAddedReactiveSystem
{
    /// <summary>Piles up these amounts instead of what lies there.</summary>
    void SetCollectionStockZoneData(GameEntity entity, IReadOnlyList<CurrencyAmount> data);

    /// <summary>Takes everything of these currencies from the pile.</summary>
    void RemoveCollectionStockZoneData(GameEntity entity, IReadOnlyList<CurrencyAmount> data);
}
