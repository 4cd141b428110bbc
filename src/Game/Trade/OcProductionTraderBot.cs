using Game.Buildings;

namespace Game.Trade;

/// <summary>Customers of the stalls live here.</summary>
public class OcProductionTraderBot : OcShopVisitorsHome
{
    /// <summary>By building level.</summary>
    public IReadOnlyList<CharacterSpawnLevelData> ProductionTraderBotLevelData { get; init; } = [];

    public override void Init() => Entity.AddProductionTraderBot(this);

    public CharacterSpawnLevelData? GetProductionTraderBotLevelData(int level) =>
        ProductionTraderBotLevelData.OfLevel(level);
}
