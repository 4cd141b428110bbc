/*
 * Registers itself on its entity as the counter during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcCounter : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddCounter(this);
    }
}
