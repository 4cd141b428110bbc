/*
 * Registers itself on its entity as the unlock by castle level up component.
 */
namespace Game.ObjectComponents.Buildings;

public class OcUnlockByCastleLevelUp : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddUnlockByCastleLevelUp(this);
    }
}
