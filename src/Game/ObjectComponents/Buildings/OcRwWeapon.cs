/*
 * Registers itself on its entity as the RwWeapon component during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcRwWeapon : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddRwWeapon(this);
    }
}
