/*
 * Holds what the training of a barracks has to remember between two updates, with a subclass for
 * each kind of barracks, so that each is a component type of its own.
 */
namespace Game.Battle;

/// <summary>Progress of the training in a barracks.</summary>
public abstract class SoldierProductionComponent<TBarracks> : IComponent where TBarracks : OcProductionBase
{
    public TBarracks Data = null!;
    public int QueueProduction;
    public bool CanProduce;
    public bool IsInProduceProcess;
    /// <summary>
    /// Time left until the next soldier, counting down.
    /// </summary>
    public float ProductionTimer;
}

public sealed class ProductionCharacterComponent : SoldierProductionComponent<OcProductionCharacter>;

public sealed class ProductionAdvancedCharacterComponent : SoldierProductionComponent<OcProductionAdvancedCharacter>;
