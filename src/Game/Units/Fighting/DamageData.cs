using Game.Tables;

namespace Game.Units;

/// <param name="Sound">Sound of the hit. If it is null, the usual sound of the target is played.</param>
public readonly record struct DamageData(float Damage, IAttacking? Damaging, SoundFxData? Sound = null);

/// <summary>All targets that were hit by one shot.</summary>
public readonly record struct HitData(DamageData DamageData, IReadOnlyList<ITargetDamage> TargetDamages);
