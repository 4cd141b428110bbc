using Game.Buildings;

namespace Game.Trade;

/// <summary>A house whose residents are customers of the market hall.</summary>
public class OcProductionCounterTraderBot : OcShopVisitorsHome
{
    /// <summary>The residents at each building level.</summary>
    public IReadOnlyList<CharacterSpawnLevelData> CharacterSpawnLevelData { get; init; } = [];

    public override void Init() => Entity.AddProductionCounterTraderBot(this);

    public CharacterSpawnLevelData? GetCharacterSpawnLevelData(int level) => CharacterSpawnLevelData.OfLevel(level);
}
