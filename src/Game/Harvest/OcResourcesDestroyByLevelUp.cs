using Game.Entities;

namespace Game.Harvest;

/// <summary>Makes room for itself as it grows.</summary>
public class OcResourcesDestroyByLevelUp : ObjectComponent
{
    /// <summary>What has to be gone, by the level that needs the room.</summary>
    public IReadOnlyDictionary<int, IReadOnlyList<CollectedResource>> ResourcesDestroyByLevel { get; init; } =
        new Dictionary<int, IReadOnlyList<CollectedResource>>();

    public override void Init() => Entity.AddResourcesDestroyByLevelUp(this);
}
