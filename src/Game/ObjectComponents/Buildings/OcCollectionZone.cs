/*
 * Registers itself on its entity as the building collection zone during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcCollectionZone : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddBuildingCollectionZone(this);
    }
}
