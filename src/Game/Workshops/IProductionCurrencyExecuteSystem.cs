using R3;

namespace Game.Workshops;

/// <summary>Lets buildings make their goods, for as long as there is room for them.</summary>
public interface IProductionCurrencyExecuteSystem
{
    Observable<GameEntity> OnProduceStart { get; }

    /// <summary>Something new is on its way to the pile.</summary>
    Observable<GameEntity> OnProduceComplete { get; }

    Observable<GameEntity> OnProduceUpdate { get; }

    /// <param name="checkResourceConverter">Whether a workshop also needs its material.</param>
    bool CanProduce(GameEntity entity, bool checkResourceConverter);

    bool HasProduceProcess(GameEntity entity);

    bool IsFull(GameEntity entity);

    /// <summary>Seconds.</summary>
    float GetProduceInterval(GameEntity entity);

    void Produce(GameEntity entity, int count);

    /// <summary>What the material of a workshop is enough for.</summary>
    long GetAvailableProduceCount(GameEntity entity);

    /// <summary>Hurries the building for a while. One that hurries already does so no longer.</summary>
    void AddSpeedMultiplier(GameEntity entity);

    bool CheckSpeedMultiplier(GameEntity entity, out int leftTime, out float speedMultiplier);
}
