/*
 * Registers itself on its entity as the open island component during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcOpenIsland : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddOpenIsland(this);
    }
}
