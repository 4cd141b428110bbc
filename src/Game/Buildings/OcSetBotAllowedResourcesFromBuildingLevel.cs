using Game.Units;
using Game.Workshops;

namespace Game.Buildings;

/// <summary>The workers learn to harvest or carry more, the higher the building stands.</summary>
public class OcSetBotAllowedResourcesFromBuildingLevel : OcSetBotByBuildingLevelBase<string>
{
    // One list for all of them: what they may carry changes at once.
    private readonly List<string> _botAllowedResourcesByLevel = [];

    public IReadOnlyList<string> GetAllowedResources(int level)
    {
        _botAllowedResourcesByLevel.Clear();
        _botAllowedResourcesByLevel.AddRange(Rows.Take(level).Distinct());
        return _botAllowedResourcesByLevel;
    }

    protected override IReadOnlyDictionary<string, List<string>>? FindRows() =>
        GameData.GetDataBase<CharUpgradeData>().GetBotAllowedResources();

    protected override void AddComponent() => Entity.AddSetBotAllowedResourcesFromBuildingLevel(this);

    protected override void Apply(CharacterView bot, int level)
    {
        if (bot.Get<CcCarrierBase>() is { } carrier)
            carrier.AllowedResources = GetAllowedResources(level);
    }

    protected override void ApplyToAll(int level)
    {
        base.ApplyToAll(level);
        // The pile shows what was learned last.
        if (Entity.HasBuildingCollectionZone && GetAllowedResources(level) is [.., var newest]
            && GameData.GetCurrencyData(newest) is { } currency)
            Entity.BuildingCollectionZone.Data.SetIconResource(currency.Icon);
    }
}
