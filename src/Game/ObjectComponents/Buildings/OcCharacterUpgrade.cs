using Game.Models.GameZones;

namespace Game.ObjectComponents.Buildings;

/// <summary>Here the hero learns and gets better tools.</summary>
public class OcCharacterUpgrade : ObjectComponent
{
    public TriggerZone? ActivateTriggerZone { get; init; }

    public override void Init()
    {
        base.Init();
        Entity.AddBuildingCharacterUpgrade(this);
    }
}
