/*
 * Registers itself on its entity as the production counter trader bot during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcProductionCounterTraderBot : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddProductionCounterTraderBot(this);
    }
}
