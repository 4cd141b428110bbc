/*
 * Joins its entity as the building attack, with the attack timer at 0.
 */
namespace Game.ObjectComponents.Buildings;

public class OcBuildingAttack : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddBuildingAttack(this, newAttackTimer: 0);
    }
}
