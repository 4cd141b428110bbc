/*
 * Joins its entity with no accumulated time and no collider yet.
 */
namespace Game.ObjectComponents.Buildings;

public class OcProductionCurrency : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddProductionCurrency(this, newAccumulatedTime: 0, newCollider: null);
    }
}
