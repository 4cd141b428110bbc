/*
 * Registers itself on its entity as the building info during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcBuildingInfo : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddBuildingInfo(this);
    }
}
