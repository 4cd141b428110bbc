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

    /// <summary>Returns the level that the current experience is enough for.</summary>
    int GetLevelByXp(out int nextLevelBound);

    /// <summary>Returns the experience gained since the last level-up.</summary>
    int GetDifferenceXp();

    /// <summary>Resets level and experience. Used by the debug console.</summary>
    void Reset();

    /// <summary>Whether the ballista can be used now, either for free or for a ticket or advertisement.</summary>
    bool CanActivateBallista(GameEntity entity);
}
