using R3;

namespace Game.Units;

/// <summary>Manages the harvestable objects of the level, and removes those that don't grow again.</summary>
public interface ICollectedResourceController
{
    /// <summary>Raised when an object has grown again.</summary>
    Observable<CollectedResource> OnRepair { get; }

    /// <summary>Raised with all remaining objects at the start of the level.</summary>
    Observable<IReadOnlyList<CollectedResource>> OnCheckCollectedResourceDestroyed { get; }

    Observable<CollectedResource> OnInitLevelView { get; }

    /// <param name="filter">Objects for which it returns false are ignored.</param>
    CollectedResource? GetNearestMiningResource(Vector3 position, Func<CollectedResource, bool>? filter = null);

    /// <summary>
    /// Returns the nearest object that the unit can harvest. If there is none, it can be one that still has to grow again.
    /// </summary>
    CollectedResource? GetNearestMiningResourceByType(Vector3 position, string currencyId, CharacterView characterView);

    /// <summary>Returns the objects within a cone. The list is reused by the next call.</summary>
    /// <param name="angleRange">Full angle of the cone, in degrees.</param>
    IReadOnlyList<CollectedResource> GetNearestMiningResourcesByAngleRange(Vector3 position, Vector3 forwardVector,
        float range, float angleRange);

    void DestroyAllNonRepairCollectedResources();

    void InteractiveObjectDestroyGuid(string guid);

    void InitCollectedResource(CollectedResource resource);
}
