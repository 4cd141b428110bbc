using Game.Units;
using Game.World;

namespace Game.Battle;

/// <summary>Winch that opens a gate when the hero stands next to it. The gate can't be destroyed in any other way.</summary>
public sealed class Winch : SceneComponent
{
    public required TriggerZone TriggerZone { get; init; }

    public required OcBuildingTarget Gate { get; init; }

    // Indestructible gates still take damage that has no attacker.
    protected override void OnCreated() => TriggerZone.OnActivateEvent += () =>
        Gate.ApplyDamage(new DamageData(Gate.MaxHealth, Damaging: null), isBaseTarget: true);

    protected override void OnUpdate()
    {
        if (Gate.Exists() && Gate.CurrentHealth > 0)
            return;

        TriggerZone.Show(false);
        Enabled = false;
    }
}
