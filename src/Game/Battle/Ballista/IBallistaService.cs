using Game.World;
using R3;

namespace Game.Battle;

/// <summary>Level and experience of the ballista. It gains experience each time it is used.</summary>
public interface IBallistaService
{
    int BallistaLevel { get; }

    int BallistaXpValue { get; }

    /// <summary>Raised once after loading, when level and experience are known.</summary>
    Observable<int> OnSetBallistaLevel { get; }

    Observable<OnXpUpdateData> OnXpUpdate { get; }

    /// <summary>Raised for each level gained.</summary>
    Observable<int> OnLevelUp { get; }

    /// <summary>
    /// Returns the level that the current experience is enough for. If it is above <see cref="BallistaLevel"/>, it can be too
    /// high: raise the level by one and call this again.
    /// </summary>
    /// <param name="nextLevelBound">Experience needed for the level after the returned one.</param>
    int GetLevelByXp(out int nextLevelBound);

    /// <summary>
    /// Returns the experience gained since the last level-up. It is negative at first: the requirement of level 1 has to be
    /// earned as well, although the ballista starts with this level.
    /// </summary>
    int GetDifferenceXp();

    /// <summary>Sets level and experience to 0. Used by the debug console.</summary>
    void Reset();

    /// <summary>Whether the ballista can be used now, either for free or for a ticket or advertisement.</summary>
    bool CanActivateBallista(GameEntity entity);
}
