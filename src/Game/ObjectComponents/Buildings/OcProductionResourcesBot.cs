/*
 * Registers itself on its entity as the production resources bot during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcProductionResourcesBot : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddProductionResourcesBot(this);
    }
}
