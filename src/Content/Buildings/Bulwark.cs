using Game.Models.AttackSettings;
using Game.Models.Buildings;
using Game.ObjectComponents.Buildings;

namespace Content.Buildings;

/// <summary>Closes the way. Swords are slow work on it; a ballista was made for it.</summary>
internal sealed class Bulwark : OcBuildingTarget
{
    /// <summary>Two bolts of the first ballista open the doors of the harbour, which have the most to give.</summary>
    private const float Siege = 9;

    public override void ApplyDamage(DamageData data, bool isBaseTarget) =>
        base.ApplyDamage(data.Damaging is BuildingView ? data with { Damage = data.Damage * Siege } : data, isBaseTarget);
}
