/*
 * Registers itself on its entity as the unlock building by destroy resources component.
 */
namespace Game.ObjectComponents.Buildings;

public class OcUnlockBuildingByDestroyResources : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddUnlockBuildingByDestroyResources(this);
    }
}
