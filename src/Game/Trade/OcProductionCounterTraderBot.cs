using Game.Buildings;

namespace Game.Trade;

/// <summary>Customers of the market hall live here.</summary>
public class OcProductionCounterTraderBot : OcShopVisitorsHome
{
    /// <summary>By building level.</summary>
    public IReadOnlyList<CharacterSpawnLevelData> CharacterSpawnLevelData { get; init; } = [];

    public override void Init() => Entity.AddProductionCounterTraderBot(this);

    public CharacterSpawnLevelData? GetCharacterSpawnLevelData(int level) => CharacterSpawnLevelData.OfLevel(level);
}
