/*
 * Registers itself on its entity as the resources destroy by level up component.
 */
namespace Game.ObjectComponents.Buildings;

public class OcResourcesDestroyByLevelUp : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddResourcesDestroyByLevelUp(this);
    }
}
