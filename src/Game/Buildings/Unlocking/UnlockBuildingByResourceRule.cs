namespace Game.Buildings;

/// <summary>The plot has to be clear.</summary>
public sealed class UnlockBuildingByResourceRule : IUnlockBuildingRule
{
    public bool Match(BuildingView view) => !view.Entity.HasUnlockBuildingByDestroyResources
        || view.Entity.UnlockBuildingByDestroyResources.Value.IsAllResourcesCollected;
}
