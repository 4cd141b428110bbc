/*
 * Registers itself on its entity as the warehouse during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcWarehouse : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddWarehouse(this);
    }
}
