/*
 * Registers itself on its entity as the ballista during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcBallista : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddBallista(this);
    }
}
