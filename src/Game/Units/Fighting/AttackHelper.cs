namespace Game.Units;

/// <summary>
/// Checks whether the attacker and the target of an attack still exist. Both can die between its start and the hit.
/// </summary>
public static class AttackHelper
{
    public static bool IsValidAttackSource(IAttacking? attacking) =>
        (attacking is not SceneComponent component || component.Exists()) && attacking?.AttackingTransform.Exists() == true;

    public static bool IsValidAttackTarget(ITargetDamage? target) =>
        (target is not SceneComponent component || component.Exists()) && target?.TargetGo.Exists() == true;

    public static bool IsValidAttackParams(IAttacking? attacking, ITargetDamage? target) =>
        IsValidAttackSource(attacking) && IsValidAttackTarget(target);
}
