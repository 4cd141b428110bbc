namespace Game.Battle;

/// <summary>Trains the soldiers of barracks that send them to an assembly area one by one.</summary>
public interface IProductionCharacterExecuteSystem
{
    /// <summary>Whether another soldier can be trained and paid for.</summary>
    bool Check(GameEntity entity);

    /// <summary>Returns the training progress of the current soldier, from 0 to 1.</summary>
    float GetProgress(GameEntity entity);

    /// <summary>Whether the barracks is built, even if it can't train another soldier now.</summary>
    bool ReadyForProduction(GameEntity entity);
}
