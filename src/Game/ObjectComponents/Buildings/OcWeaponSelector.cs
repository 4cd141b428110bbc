/*
 * Registers itself on its entity as the building weapon selector during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcWeaponSelector : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddBuildingWeaponSelector(this);
    }
}
