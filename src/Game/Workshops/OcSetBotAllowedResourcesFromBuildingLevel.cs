using Game.Buildings;
using Game.Units;

namespace Game.Workshops;

/// <summary>Lets the workers harvest or carry more kinds of resources at higher levels of the building.</summary>
public class OcSetBotAllowedResourcesFromBuildingLevel : OcSetBotByBuildingLevelBase<string>
{
    // Shared by all workers, so that a change applies to all of them at once.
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

    protected override void Apply(CharacterView bot, int level) =>
        bot.Get<CcCarrierBase>()?.AllowedResources = GetAllowedResources(level);

    protected override void ApplyToAll(int level)
    {
        base.ApplyToAll(level);

        // The stock shows the icon of the resource that was added last.
        if (Entity.HasBuildingCollectionZone && GetAllowedResources(level) is [.., var newestId]
            && GameData.GetCurrencyData(newestId) is { } currency)
        {
            Entity.BuildingCollectionZone.Data.SetIconResource(currency.Icon);
        }
    }
}
