using Game.Units;

namespace Game.Battle;

/// <summary>The barracks train their squads.</summary>
public interface IProductionAdvanceCharacterExecuteSystem
{
    /// <summary>One more may be trained, and paid for.</summary>
    bool Check(GameEntity entity);

    /// <summary>Of the soldier who is in training, from 0 to 1.</summary>
    float GetProgress(GameEntity entity);

    bool ReadyForProduction(GameEntity entity);

    /// <summary>One who has come along from home takes the next free place; null if there is none.</summary>
    CharacterView? ProduceFromTransferData(GameEntity entity, string characterId, SquadFormation squadFormation);
}

public interface IProductionAdvanceCharacterAddedReactiveSystem
{
    void HideSquadFormations(GameEntity entity);
}
