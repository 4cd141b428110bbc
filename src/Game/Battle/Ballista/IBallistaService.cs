using Game.World;
using R3;

namespace Game.Battle;

/// <summary>The ballista learns only by being used.</summary>
public interface IBallistaService
{
    int BallistaLevel { get; }

    int BallistaXpValue { get; }

    /// <summary>Once a load, when level and experience are known.</summary>
    Observable<int> OnSetBallistaLevel { get; }

    Observable<OnXpUpdateData> OnXpUpdate { get; }

    /// <summary>Once for each level gained.</summary>
    Observable<int> OnLevelUp { get; }

    /// <summary>The level that the present experience is enough for.</summary>
    int GetLevelByXp(out int nextLevelBound);

    /// <summary>Experience gained within the present level.</summary>
    int GetDifferenceXp();

    /// <summary>For those who develop the game.</summary>
    void Reset();

    /// <summary>It is free, or can be paid for.</summary>
    bool CanActivateBallista(GameEntity entity);
}
