using Game.Buildings;

namespace Game.Trade;

/// <summary>A house of sellers, with one more at each level.</summary>
public class OcProductionSellerBot : OcShopVisitorsHome
{
    /// <summary>The sellers, of which one arrives with each level.</summary>
    public IReadOnlyList<CharacterSpawnData> LevelData { get; init; } = [];

    public override void Init() => Entity.AddProductionSellerBot(this);

    public bool HasLevelData(int level) => level <= LevelData.Count;

    public CharacterSpawnData? GetLevelData(int level) => LevelData.OfLevel(level);
}
