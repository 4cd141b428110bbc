/*
 * Runs the training timers of one kind of barracks and creates a soldier when a timer has run out.
 * Update calls Train for each entity, and Train asks Check whether soldiers are needed and can be
 * paid for before it lowers the timer. Subclasses supply the training state and the count of
 * existing soldiers, and add conditions of their own by overriding Check or NeedsSoldiers.
 */
using Game.Units;

namespace Game.Battle;

/// <summary>Trains the soldiers of all barracks of one kind, one after the other.</summary>
public abstract class SoldierProductionSystem<TBarracks>(Group<GameEntity> barracks, SoldierTraining soldierTraining,
    Clock clock) : IUpdateSystem where TBarracks : OcProductionBase
{
    public void Update()
    {
        // Iterates over a copy, since training adds entities to the group.
        using (barracks.GetEntities(out var entities))
        {
            foreach (var entity in entities)
                Train(entity);
        }
    }

    public bool ReadyForProduction(GameEntity entity) => entity.Building.Level > 0;

    /// <summary>
    /// With 2 left of an interval of 8, the progress is 1 - 2 / 8 = 0.75.
    /// </summary>
    public float GetProgress(GameEntity entity) => GetTraining(entity) is { IsInProduceProcess: true } training
        ? 1 - training.ProductionTimer / training.Data.ProductionInterval
        : 0;

    /// <summary>
    /// NeedsSoldiers has to come first: it returns false for barracks without a character, which is
    /// why Character can't be null afterwards.
    /// </summary>
    public virtual bool Check(GameEntity entity) =>
        NeedsSoldiers(entity) && soldierTraining.CanPay(GetTraining(entity).Data.Character!.Sample);

    protected abstract SoldierProductionComponent<TBarracks> GetTraining(GameEntity entity);

    /// <summary>Returns how many of these soldiers there are already.</summary>
    protected abstract int Count(TBarracks barracks, CharacterView soldier);

    protected virtual bool NeedsSoldiers(GameEntity entity)
    {
        var training = GetTraining(entity);
        if (!ReadyForProduction(entity) || training.Data.Character?.Sample is not { } soldier)
            return false;

        // Ordered soldiers are trained even if there are enough: the negative number is always below the maximum.
        var count = training.Data.AutoProduction ? Count(training.Data, soldier) : -training.QueueProduction;
        return count < training.Data.GetMaxUnits;
    }

    protected virtual void Train(GameEntity entity)
    {
        var training = GetTraining(entity);
        // Checked during each update, so training can stop midway. The timer isn't reset then and
        // continues from the same value later.
        training.IsInProduceProcess = CheckCanProduce(entity, training);
        if (!training.IsInProduceProcess)
            return;

        training.ProductionTimer -= clock.Delta;
        training.Data.CanvasProgressBar?.Slider?.Value = GetProgress(entity);
        if (training.ProductionTimer > 0)
            return;

        if (training.Data.GetSquadFormation() is { } formation)
            Produce(training.Data, formation);
        training.QueueProduction--;
        // Checks again after the new soldier has been created and the queue lowered. If the count
        // went from 4 to 5 with a maximum of 5, no other can follow, and the timer is set to
        // FirstInterval for the next time one is needed.
        training.ProductionTimer = CheckCanProduce(entity, training)
            ? training.Data.ProductionInterval
            : training.Data.FirstInterval;
    }

    protected virtual void Produce(TBarracks barracks, SquadFormation formation) =>
        soldierTraining.CreateSoldier(barracks, formation);

    private bool CheckCanProduce(GameEntity entity, SoldierProductionComponent<TBarracks> training)
    {
        // The queue needs a check of its own, because NeedsSoldiers compares 0 with the maximum
        // when nothing is ordered, and would allow training.
        training.CanProduce = Check(entity) && (training.Data.AutoProduction || training.QueueProduction > 0);
        training.Data.CanvasProgressBar?.Object.Active = training.CanProduce;
        return training.CanProduce;
    }
}
