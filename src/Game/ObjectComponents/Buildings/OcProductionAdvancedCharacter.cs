/*
 * Joins its entity with an empty production queue, unable to produce yet, and with the timer at 0,
 * not at an interval.
 */
namespace Game.ObjectComponents.Buildings;

public class OcProductionAdvancedCharacter : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddProductionAdvancedCharacter(this, newQueueProduction: 0, newCanProduce: false,
            newIsInProduceProcess: false, newProductionTimer: 0);
    }
}
