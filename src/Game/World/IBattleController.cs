using R3;

namespace Game.World;

/// <summary>Controls a level from its start to its end, including the result of the battle.</summary>
public interface IBattleController
{
    /// <summary>Whether the level is ready and the player can start.</summary>
    bool IsLevelPrepareComplete { get; }

    /// <summary>Whether the battle was won or lost.</summary>
    bool IsBattleComplete { get; }

    Observable<Unit> OnTravelLose { get; }

    bool IsBattleWinInTravel { get; }

    void SaveCompleteLevelStarsCount();

    /// <summary>Ends the battle as a defeat.</summary>
    void Retreat();
}
