namespace Game.Buildings;

/// <summary>Requires that all harvestable objects on the plot have been removed.</summary>
public sealed class UnlockBuildingByResourceRule : IUnlockBuildingRule
{
    public bool Match(BuildingView view) => !view.Entity.HasUnlockBuildingByDestroyResources
        || view.Entity.UnlockBuildingByDestroyResources.Value.IsAllResourcesCollected;
}
