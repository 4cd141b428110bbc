/*
 * Registers itself on its entity as the building character level during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcBuildingCharacterLevel : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddBuildingCharacterLevel(this);
    }
}
