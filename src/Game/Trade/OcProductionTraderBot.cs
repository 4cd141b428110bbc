using Game.Buildings;

namespace Game.Trade;

/// <summary>A house whose residents are customers of the market stalls.</summary>
public class OcProductionTraderBot : OcShopVisitorsHome
{
    /// <summary>The residents at each building level.</summary>
    public IReadOnlyList<CharacterSpawnLevelData> ProductionTraderBotLevelData { get; init; } = [];

    public override void Init() => Entity.AddProductionTraderBot(this);

    public CharacterSpawnLevelData? GetProductionTraderBotLevelData(int level) =>
        ProductionTraderBotLevelData.OfLevel(level);
}
