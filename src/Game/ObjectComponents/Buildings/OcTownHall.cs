/*
 * Registers itself on its entity as the town hall during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcTownHall : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddTownHall(this);
    }
}
