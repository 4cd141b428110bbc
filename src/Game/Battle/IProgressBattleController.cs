using Game.Tables;
using R3;

namespace Game.Battle;

/// <summary>
/// Progress of the battle on an island: the destroyed part of the enemies' total health, and the stars and rewards for it.
/// </summary>
public interface IProgressBattleController
{
    /// <summary>Raised when the progress has changed. In percent.</summary>
    Observable<float> OnUpdateProgress { get; }

    Observable<int> OnUpdateStarsCount { get; }

    float GetCurrentProgress();

    int GetCurrentStarsCount();

    /// <summary>Sets the progress to 100 percent.</summary>
    void Complete();

    /// <summary>Returns what the player has gained during the battle. The list is reused by the next call.</summary>
    IReadOnlyList<CurrencyAmount> GetCollectedResources();

    /// <summary>
    /// Returns the rewards for the stars, together with what the player has gained during the battle. The list is reused by the
    /// next call.
    /// </summary>
    IReadOnlyList<CurrencyAmount> GetCollectedResourcesWithReward();

    /// <summary>Returns only the rewards for the stars.</summary>
    IReadOnlyList<CurrencyAmount> GetRewardFromLevel();

    /// <summary>Stops counting gains, since later ones are rewards.</summary>
    void StopCollectResource();

    /// <summary>Chooses random rewards from the island's loot collection. Both lists are null if it has none.</summary>
    void GetLootCollectionReward(out List<KeyValuePair<string, int>>? rewardItems,
        out List<CurrencyAmount>? rewardCurrencies);
}
