/*
 * Registers its building as an attacker when Init runs, and passes its attack settings to the
 * container for injection.
 */
using Game.Entities;

namespace Game.Units;

/// <summary>Marks a building that attacks units, such as a tower.</summary>
public class OcBuildingAttack : ObjectComponent
{
    public IAttackSettings? AttackSetting { get; init; }

    public float AttackDistance { get; set; } = 5;

    /// <summary>Seconds between two attacks.</summary>
    public float AttackSpeed { get; init; } = 2;

    public float Damage { get; init; } = 5;

    public void Construct(Container container)
    {
        if (AttackSetting is not null)
            container.Inject(AttackSetting);
    }

    public override void Init()
    {
        // Registration comes first, so a building without settings is registered too, and the
        // error is only logged.
        Entity.AddBuildingAttack(this, newAttackTimer: 0);
        if (AttackSetting is null)
            Log.Error($"error {Object.Name} not set AttackSettings", this);
    }
}
