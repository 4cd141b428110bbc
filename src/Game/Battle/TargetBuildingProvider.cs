/*
 * Collects the data of the buildings on one side of a battle from two entity groups, which leave
 * out destroyed buildings. Each query clears its own list, fills it again and returns that same
 * list, so a result only holds until the next call of the same query. The priority query runs the
 * other two and thus overwrites their lists as well. A caller that needs a result for longer has
 * to copy it.
 */
using Game.Units;

namespace Game.Battle;

public sealed class TargetBuildingProvider(GameContext gameContext) : ITargetBuildingProvider
{
    private readonly Group<GameEntity> _groupBuildingTarget = gameContext.GetGroup(
        GameMatcher.AllOf(GameMatcher.BuildingTarget, GameMatcher.BuildingView).NoneOf(GameMatcher.Destroyed));
    private readonly Group<GameEntity> _groupBuildingAttack = gameContext.GetGroup(
        GameMatcher.AllOf(GameMatcher.BuildingAttack, GameMatcher.BuildingView).NoneOf(GameMatcher.Destroyed));
    private readonly List<OcBuildingTarget> _enemyTargetCache = [];
    private readonly List<OcBuildingAttack> _enemyBuildingAttackCache = [];
    private readonly List<OcBuildingTarget> _nearestPriorityBuildingCache = [];

    public List<OcBuildingTarget> GetEnemyTarget(bool isEnemy)
    {
        _enemyTargetCache.Clear();
        foreach (var entity in _groupBuildingTarget)
        {
            if (!entity.BuildingTarget.Data.IsNonDestructible && IsOnSide(entity, isEnemy))
                _enemyTargetCache.Add(entity.BuildingTarget.Data);
        }

        return _enemyTargetCache;
    }

    public List<OcBuildingAttack> GetBuildingsAttack(bool isEnemy)
    {
        _enemyBuildingAttackCache.Clear();
        foreach (var entity in _groupBuildingAttack)
        {
            // An attacking building without a BuildingTarget is kept; only one whose target is
            // marked as indestructible is dropped.
            if (!(entity.HasBuildingTarget && entity.BuildingTarget.Data.IsNonDestructible)
                && IsOnSide(entity, isEnemy))
            {
                _enemyBuildingAttackCache.Add(entity.BuildingAttack.Data);
            }
        }

        return _enemyBuildingAttackCache;
    }

    /// <summary>
    /// Joins the targets flagged IsHeightPriorityTarget and then those of the attacking buildings,
    /// in group order and without comparing distances. A building that meets both conditions can be
    /// listed twice.
    /// </summary>
    public List<OcBuildingTarget> GetNearestPriorityBuildings(bool isEnemy)
    {
        _nearestPriorityBuildingCache.Clear();
        foreach (var target in GetEnemyTarget(isEnemy))
        {
            if (target.IsHeightPriorityTarget)
                _nearestPriorityBuildingCache.Add(target);
        }

        foreach (var attack in GetBuildingsAttack(isEnemy))
        {
            if (attack.Entity.HasBuildingTarget)
                _nearestPriorityBuildingCache.Add(attack.Entity.BuildingTarget.Data);
        }

        return _nearestPriorityBuildingCache;
    }

    private static bool IsOnSide(GameEntity entity, bool isEnemy) =>
        entity.Building.IsEnemy == isEnemy;
}
