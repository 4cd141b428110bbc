/*
 * Registers itself on its entity as the production trader bot during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcProductionTraderBot : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddProductionTraderBot(this);
    }
}
