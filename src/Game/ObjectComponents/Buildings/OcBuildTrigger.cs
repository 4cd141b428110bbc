/*
 * Registers itself on its entity as the build trigger during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcBuildTrigger : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddBuildTrigger(this);
    }
}
