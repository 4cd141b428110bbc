using Game.Units;
using R3;

namespace Game.Harvest;

/// <summary>Knows everything that can be harvested in the level, and keeps what is gone for good away.</summary>
public interface ICollectedResourceController
{
    /// <summary>It has grown again.</summary>
    Observable<CollectedResource> OnRepair { get; }

    /// <summary>All that is left at the start of the level.</summary>
    Observable<IReadOnlyList<CollectedResource>> OnCheckCollectedResourceDestroyed { get; }

    Observable<CollectedResource> OnInitLevelView { get; }

    /// <param name="suits">Leaves out what it says no to.</param>
    CollectedResource? GetNearestMiningResource(Vector3 position, Func<CollectedResource, bool>? suits = null);

    /// <summary>Something that the unit is able to strike; one that still has to grow if there is nothing else.</summary>
    CollectedResource? GetNearestMiningResourceByType(Vector3 position, string currencyId, CharacterView characterView);

    /// <summary>What lies before somebody. The list is good until the next question.</summary>
    /// <param name="angleRange">Degrees from its one side to the other.</param>
    IReadOnlyList<CollectedResource> GetNearestMiningResourcesByAngleRange(Vector3 position, Vector3 forwardVector,
        float range, float angleRange);

    void DestroyAllNonRepairCollectedResources();

    void InteractiveObjectDestroyGuid(string guid);

    void InitCollectedResource(CollectedResource resource);
}
