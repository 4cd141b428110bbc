/*
 * Lets a building without the resource component pass at once, and any other only when
 * IsAllResourcesCollected is true.
 */
using Game.Models.Buildings;

namespace Game.Controllers.Buildings.UnlockRules;

/// <summary>The plot has to be clear.</summary>
public sealed class UnlockBuildingByResourceRule : IUnlockBuildingRule
{
    public bool Match(BuildingView view) => !view.Entity.HasUnlockBuildingByDestroyResources
        || view.Entity.UnlockBuildingByDestroyResources.Value.IsAllResourcesCollected;
}
