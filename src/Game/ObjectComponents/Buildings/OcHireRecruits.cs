/*
 * Registers itself on its entity as the hire recruits component during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcHireRecruits : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddHireRecruits(this);
    }
}
