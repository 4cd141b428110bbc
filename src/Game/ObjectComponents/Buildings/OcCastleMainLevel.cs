/*
 * Registers itself on its entity as the castle main level during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcCastleMainLevel : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddCastleMainLevel(this);
    }
}
