/*
 * Carries a blow's damage and its striker by value, so SetDamage changes only the copy it is
 * called on.
 */
namespace Game.Models.AttackSettings;

public record struct DamageData(float Damage, IAttacking? Damaging)
{
    public void SetDamage(float damage) => Damage = damage;
}

/// <summary>All that one shot hit.</summary>
public readonly record struct HitData(DamageData DamageData, IReadOnlyList<ITargetDamage> TargetDamages);
