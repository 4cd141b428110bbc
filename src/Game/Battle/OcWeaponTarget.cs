using Game.Entities;
using Game.Equipment;

namespace Game.Battle;

/// <summary>Only this weapon or tool is of use here: units change to it.</summary>
public class OcWeaponTarget : ObjectComponent
{
    public WeaponData? WeaponData { get; init; }

    public override void Init() => Entity.AddWeaponTarget(this);
}
