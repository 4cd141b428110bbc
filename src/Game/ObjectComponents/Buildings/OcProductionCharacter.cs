/*
 * Joins its entity with an empty production queue, unable to produce yet and with no production
 * under way.
 */
namespace Game.ObjectComponents.Buildings;

public class OcProductionCharacter : ObjectComponent
{
    /// <summary>Seconds that one unit takes.</summary>
    public float ProductionInterval { get; set; }

    public override void Init()
    {
        base.Init();
        // The timer starts at a full interval, not at 0. ProductionInterval is read here, so a
        // later change doesn't alter this starting value.
        Entity.AddProductionCharacter(this, newQueueProduction: 0, newCanProduce: false, newIsInProduceProcess: false,
            newProductionTimer: ProductionInterval);
    }
}
