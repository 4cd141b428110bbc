/*
 * Registers itself on its entity under the name produce zone during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcProduce : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddProduceZone(this);
    }
}
