/*
 * Registers itself on its entity as the castle during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcCastle : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddCastle(this);
    }
}
