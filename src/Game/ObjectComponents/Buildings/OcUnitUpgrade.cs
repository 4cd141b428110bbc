using Game.Models.GameZones;
using Game.UiViews;

namespace Game.ObjectComponents.Buildings;

/// <summary>Here soldiers are trained further.</summary>
public class OcUnitUpgrade : ObjectComponent
{
    public TriggerZone? ActivateTriggerZone { get; init; }

    /// <summary>The barracks whose soldiers learn here.</summary>
    public IReadOnlyList<OcProductionCharacter> ProductionCharacters { get; init; } = [];

    public UiUnitUpgradeView? UiUnitUpgradeView { get; init; }

    public override void Init()
    {
        base.Init();
        Entity.AddUnitUpgrade(this);
    }
}
