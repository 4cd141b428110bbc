/*
 * Registers itself on its entity as the resource converter during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcResourceConverter : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddResourceConverter(this);
    }
}
