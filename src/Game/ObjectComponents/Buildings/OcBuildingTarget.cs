/*
 * Registers itself on its entity as the building target during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcBuildingTarget : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddBuildingTarget(this);
    }
}
