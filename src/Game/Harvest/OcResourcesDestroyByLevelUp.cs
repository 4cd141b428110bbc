using Game.Entities;
using Game.Units;

namespace Game.Harvest;

/// <summary>Removes harvestable objects that are in the way of higher building levels.</summary>
public class OcResourcesDestroyByLevelUp : ObjectComponent
{
    /// <summary>The objects to remove, by the building level that needs their space.</summary>
    public IReadOnlyDictionary<int, IReadOnlyList<CollectedResource>> ResourcesDestroyByLevel { get; init; } =
        new Dictionary<int, IReadOnlyList<CollectedResource>>();

    public override void Init() => Entity.AddResourcesDestroyByLevelUp(this);
}
