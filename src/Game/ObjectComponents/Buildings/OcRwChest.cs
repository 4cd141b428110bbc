/*
 * Registers itself on its entity as the RwChest component during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcRwChest : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddRwChest(this);
    }
}
