/*
 * Registers itself on its entity as the upgrade by castle level up component.
 */
namespace Game.ObjectComponents.Buildings;

public class OcUpgradeByCastleLevelUp : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddUpgradeByCastleLevelUp(this);
    }
}
