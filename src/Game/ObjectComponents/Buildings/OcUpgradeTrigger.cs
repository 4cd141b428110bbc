/*
 * Registers itself on its entity as the upgrade trigger during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcUpgradeTrigger : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddUpgradeTrigger(this);
    }
}
