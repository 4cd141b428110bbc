using Game.Units;

namespace Game.Battle;

/// <summary>
/// Finds the buildings of one side that can fall, or that strike. Each query fills a list of its own again: whoever
/// keeps it, or changes buildings on the way through, copies it.
/// </summary>
public interface ITargetBuildingProvider
{
    List<OcBuildingTarget> GetEnemyTarget(bool isEnemy);

    List<OcBuildingAttack> GetBuildingsAttack(bool isEnemy);

    /// <summary>Those marked as important, then those that strike.</summary>
    List<OcBuildingTarget> GetNearestPriorityBuildings(bool isEnemy);
}
