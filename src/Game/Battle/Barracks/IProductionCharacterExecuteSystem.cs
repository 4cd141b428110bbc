namespace Game.Battle;

/// <summary>The barracks that train one soldier at a time for a gathering ground.</summary>
public interface IProductionCharacterExecuteSystem
{
    /// <summary>One more may be trained, and paid for.</summary>
    bool Check(GameEntity entity);

    /// <summary>Of the soldier who is in training, from 0 to 1.</summary>
    float GetProgress(GameEntity entity);

    bool ReadyForProduction(GameEntity entity);
}
