/*
 * Registers itself on its entity as the production seller bot during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcProductionSellerBot : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddProductionSellerBot(this);
    }
}
