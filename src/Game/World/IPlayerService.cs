using R3;

namespace Game.World;

/// <summary>Makes levels out of experience, and keeps the strength for battles.</summary>
public interface IPlayerService
{
    IPlayer Player { get; }

    Observable<OnXpUpdateData> OnXpUpdate { get; }

    /// <summary>Every level of its own, with its number.</summary>
    Observable<int> OnLevelUp { get; }

    /// <summary>The level that the experience is enough for.</summary>
    int GetLevelByXp(out int nextLevelBound);

    /// <summary>The experience earned within the level.</summary>
    int GetDifferenceXp();

    int GetBattleEnergy(out int maxEnergy, out double leftTimeSeconds);

    bool HasBattleEnergyForBattle { get; }

    void SpendBattleEnergyBattleCost();

    void SpendBattleEnergy(int value);

    void AddRewardBattleEnergy();

    void AddBattleEnergy(int value);
}
