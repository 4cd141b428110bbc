using Game.Units;

namespace Game.Battle;

/// <summary>Trains the soldiers of barracks that have a complete squad.</summary>
public interface IProductionAdvanceCharacterExecuteSystem
{
    /// <summary>Whether another soldier can be trained and paid for.</summary>
    bool Check(GameEntity entity);

    /// <summary>Returns the training progress of the current soldier, from 0 to 1.</summary>
    float GetProgress(GameEntity entity);

    /// <summary>Whether the barracks is built, even if it can't train another soldier now.</summary>
    bool ReadyForProduction(GameEntity entity);

    /// <summary>
    /// Creates a soldier who has come along from home at the next free position. Returns null if there is none.
    /// </summary>
    CharacterView? ProduceFromTransferData(GameEntity entity, string characterId, SquadFormation squadFormation);
}

public interface IProductionAdvanceCharacterAddedReactiveSystem
{
    void HideSquadFormations(GameEntity entity);
}
