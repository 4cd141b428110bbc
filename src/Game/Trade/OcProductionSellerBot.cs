using Game.Buildings;

namespace Game.Trade;

/// <summary>Sellers live here: one more with each level.</summary>
public class OcProductionSellerBot : OcShopVisitorsHome
{
    /// <summary>The n-th comes with level n.</summary>
    public IReadOnlyList<CharacterSpawnData> LevelData { get; init; } = [];

    public override void Init() => Entity.AddProductionSellerBot(this);

    public bool HasLevelData(int level) => level <= LevelData.Count;

    public CharacterSpawnData? GetLevelData(int level) => LevelData.OfLevel(level);
}
