/*
 * Registers itself on its entity as the RwCard component during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcRwCard : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddRwCard(this);
    }
}
