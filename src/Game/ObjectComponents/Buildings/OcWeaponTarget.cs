using Game.Models.Weapons;

namespace Game.ObjectComponents.Buildings;

/// <summary>Only this weapon or tool is of use here: units change to it.</summary>
public class OcWeaponTarget : ObjectComponent
{
    public WeaponData? WeaponData { get; init; }

    public override void Init()
    {
        base.Init();
        Entity.AddWeaponTarget(this);
    }
}
