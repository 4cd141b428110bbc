using R3;

namespace Game.Workshops;

/// <summary>Runs the production of buildings as long as their piles have space.</summary>
public interface IProductionCurrencyExecuteSystem
{
    Observable<GameEntity> OnProduceStart { get; }

    /// <summary>Raised when a product is finished. It is still flying to the pile then.</summary>
    Observable<GameEntity> OnProduceComplete { get; }

    Observable<GameEntity> OnProduceUpdate { get; }

    /// <param name="checkResourceConverter">Whether to require that a workshop has enough material.</param>
    bool CanProduce(GameEntity entity, bool checkResourceConverter);

    bool HasProduceProcess(GameEntity entity);

    bool IsFull(GameEntity entity);

    /// <summary>Returns the time for one product, in seconds.</summary>
    float GetProduceInterval(GameEntity entity);

    /// <summary>
    /// Makes products immediately. <see cref="OnProduceComplete"/> is raised once for all of them, so that a workshop only
    /// uses the material for one.
    /// </summary>
    void Produce(GameEntity entity, int count);

    /// <summary>Returns how many products a workshop has material for.</summary>
    long GetAvailableProduceCount(GameEntity entity);

    /// <summary>Speeds up the building for a while. This has no effect if it is already sped up.</summary>
    void AddSpeedMultiplier(GameEntity entity);

    /// <summary>Whether the building was sped up. Also true for a moment after that has ended.</summary>
    bool HasSpeedMultiplier(GameEntity entity);

    /// <summary>Whether the building is sped up now.</summary>
    /// <param name="leftTime">Remaining time in seconds.</param>
    /// <param name="speedMultiplier">1 if the building isn't sped up.</param>
    bool CheckSpeedMultiplier(GameEntity entity, out int leftTime, out float speedMultiplier);
}
