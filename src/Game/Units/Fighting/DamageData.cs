using Game.Effects;

namespace Game.Units;

/// <param name="Sound">Of what struck, if it doesn't sound like a blade.</param>
public readonly record struct DamageData(float Damage, IAttacking? Damaging, SoundFxData? Sound = null);

/// <summary>All that one shot hit.</summary>
public readonly record struct HitData(DamageData DamageData, IReadOnlyList<ITargetDamage> TargetDamages);
