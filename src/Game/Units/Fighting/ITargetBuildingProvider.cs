namespace Game.Units;

/// <summary>
/// Finds buildings of one side that can be destroyed or that attack. Each method reuses its list for the next call. Copy it
/// to keep it, or to destroy buildings while iterating.
/// </summary>
public interface ITargetBuildingProvider
{
    /// <summary>Returns the buildings of this side that can be destroyed.</summary>
    /// <param name="isEnemy">The side that owns the buildings, not the one that attacks them.</param>
    List<OcBuildingTarget> GetEnemyTarget(bool isEnemy);

    List<OcBuildingAttack> GetBuildingsAttack(bool isEnemy);

    /// <summary>Returns the buildings that are marked as priority targets, followed by those that attack.</summary>
    List<OcBuildingTarget> GetNearestPriorityBuildings(bool isEnemy);
}
