using Game.Models.Buildings;

namespace Game.Models.GameZones;

/// <summary>The castle of an island: stepping into its zone completes the island.</summary>
public class CompleteLevelTriggerZone : BuildingView
{
    public override bool IsSaved => false;
}
