using R3;

namespace Game.Battle;

/// <summary>Leads a level from its beginning to its end.</summary>
public interface IBattleController
{
    /// <summary>The player can play.</summary>
    bool IsLevelPrepareComplete { get; }

    /// <summary>It is decided: won or lost.</summary>
    bool IsBattleComplete { get; }

    Observable<Unit> OnTravelLose { get; }

    bool IsBattleWinInTravel { get; }

    void SaveCompleteLevelStarsCount();

    /// <summary>Gives the island up: the battle is lost.</summary>
    void Retreat();
}
