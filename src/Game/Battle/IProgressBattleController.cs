using Game.Goods;
using R3;

namespace Game.Battle;

/// <summary>How much of an island's strength is broken, and what that earns.</summary>
public interface IProgressBattleController
{
    /// <summary>Percent.</summary>
    Observable<float> OnUpdateProgress { get; }

    Observable<int> OnUpdateStarsCount { get; }

    float GetCurrentProgress();

    int GetCurrentStarsCount();

    /// <summary>Nobody and nothing is left.</summary>
    void Complete();

    /// <summary>What the player has gained during the battle. The list is filled anew by the next call.</summary>
    IReadOnlyList<CurrencyAmount> GetCollectedResources();

    /// <inheritdoc cref="GetCollectedResources"/>
    IReadOnlyList<CurrencyAmount> GetCollectedResourcesWithReward();

    IReadOnlyList<CurrencyAmount> GetRewardFromLevel();

    /// <summary>From now on gains are rewards, and count no more.</summary>
    void StopCollectResource();

    /// <summary>Rolls the island's loot collection. Both are null if it has none.</summary>
    void GetLootCollectionReward(out List<KeyValuePair<string, int>>? rewardItems,
        out List<CurrencyAmount>? rewardCurrencies);
}
