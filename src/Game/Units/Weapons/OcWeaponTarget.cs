using Game.Entities;

namespace Game.Units;

/// <summary>The weapon or tool that has to be used for this object. Units switch to it automatically.</summary>
public class OcWeaponTarget : ObjectComponent
{
    public WeaponData? WeaponData { get; init; }

    public override void Init() => Entity.AddWeaponTarget(this);
}
