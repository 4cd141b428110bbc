using R3;

namespace Game.World;

/// <summary>Manages the player's levels, which are reached by experience, and the energy for battles.</summary>
public interface IPlayerService
{
    IPlayer Player { get; }

    Observable<OnXpUpdateData> OnXpUpdate { get; }

    /// <summary>Raised with the new level. If several are reached at once, it is raised for each of them.</summary>
    Observable<int> OnLevelUp { get; }

    /// <summary>Returns the level for the current experience.</summary>
    /// <param name="nextLevelBound">Experience between this level and the next one.</param>
    int GetLevelByXp(out int nextLevelBound);

    /// <summary>Returns the experience earned within the current level.</summary>
    int GetDifferenceXp();

    /// <param name="leftTimeSeconds">Seconds until the next point of energy, or 0 if the energy is full.</param>
    int GetBattleEnergy(out int maxEnergy, out double leftTimeSeconds);

    bool HasBattleEnergyForBattle { get; }

    void SpendBattleEnergyBattleCost();

    void SpendBattleEnergy(int value);

    void AddRewardBattleEnergy();

    void AddBattleEnergy(int value);
}
