namespace Game.Units;

public readonly record struct DamageData(float Damage, IAttacking? Damaging);

/// <summary>All that one shot hit.</summary>
public readonly record struct HitData(DamageData DamageData, IReadOnlyList<ITargetDamage> TargetDamages);
