using Game.Buildings;

namespace Game.Trade;

/// <summary>Customers of the market hall live here.</summary>
public class OcProductionCounterTraderBot : BotCreatorBase
{
    /// <summary>By building level.</summary>
    public IReadOnlyList<CharacterSpawnLevelData> CharacterSpawnLevelData { get; init; } = [];

    public IReadOnlyList<OcCounter> Counters { get; init; } = [];

    public IReadOnlyList<OcCashier> Cashiers { get; init; } = [];

    public IReadOnlyList<OcTradeTent> TradeTents { get; init; } = [];

    public override void Init()
    {
        base.Init();
        Entity.AddProductionCounterTraderBot(this);
    }

    public CharacterSpawnLevelData? GetCharacterSpawnLevelData(int level) => CharacterSpawnLevelData.OfLevel(level);
}
