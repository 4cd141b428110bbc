using Game.Entities;
using Game.Equipment;
using Game.World;

namespace Game.Rewards;

/// <summary>A stand with a better weapon to try.</summary>
public class OcRwWeapon : ObjectComponent
{
    public TriggerZone? ActivateTriggerZone { get; init; }

    public const float AttackIncrementPercent = 50;

    public const float HealthIncrementPercent = 100;

    public WeaponData? WeaponData { get; init; }

    /// <summary>The hero has it, also after he fell.</summary>
    public bool HasReward { get; set; }

    public override void Init() => Entity.AddRwWeapon(this);
}
