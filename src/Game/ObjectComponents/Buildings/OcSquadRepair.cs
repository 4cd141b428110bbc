/*
 * Registers itself on its entity as the building squad repair during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcSquadRepair : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddBuildingSquadRepair(this);
    }
}
