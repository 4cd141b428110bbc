using Game.Buildings;

namespace Game.Upgrades;

/// <summary>The part of a building that opens the window with the hero's upgrades.</summary>
public class OcCharacterUpgrade : OcWindowZoneBase
{
    public override void Init()
    {
        Entity.AddBuildingCharacterUpgrade(this);
        if (ActivateTriggerZone is null)
            Log.Error($"error not set ActivateTriggerZone for {Object.Name}", this);
    }
}
