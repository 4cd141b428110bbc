using Game.Entities;
using Game.Units;
using Game.World;

namespace Game.Rewards;

/// <summary>A stand with a better weapon, which the hero can use until he leaves the island.</summary>
public class OcRwWeapon : ObjectComponent, IClickable
{
    public const float AttackIncrementPercent = 50;

    public const float HealthIncrementPercent = 100;

    public TriggerZone? ActivateTriggerZone { get; init; }

    public WeaponData? WeaponData { get; init; }

    /// <summary>Whether the hero has taken the weapon. Stays true after the hero's death.</summary>
    public bool HasReward { get; set; }

    SceneComponent? IClickable.VisiblePart => ActivateTriggerZone is { IsRunning: true } ? this : null;

    (float Height, float Radius) IClickable.ClickArea => (2, 1.2f);

    TriggerZone? IClickable.Zone => ActivateTriggerZone;

    public override void Init() => Entity.AddRwWeapon(this);
}
