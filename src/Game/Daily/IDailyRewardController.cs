using Game.Rewards;
using R3;

namespace Game.Daily;

/// <summary>
/// Daily rewards in weeks of seven days. Days on which the player is absent don't count: he always gets the next reward.
/// </summary>
public interface IDailyRewardController
{
    /// <summary>Raised with the number of the last claimed day. For the developer console.</summary>
    Observable<int> OnSkipDailyRewardDay { get; }

    int NumberDaysInWeek { get; }

    /// <summary>Returns the day that can be claimed next, or the one that was claimed today.</summary>
    int GetCurrentDay();

    /// <summary>Returns the day on which the last chest was opened.</summary>
    int GetChestApplyRewardDay();

    /// <summary>Returns the first and the last day of this week.</summary>
    (int First, int Last) GetActualDays();

    DailyRewardsScheme? GetItemDataScheme(string id);

    /// <summary>Returns the reward ids by day, at least until the end of this week.</summary>
    IReadOnlyDictionary<int, string> GetItemsByDayNumber();

    /// <summary>
    /// Returns the chests of this week, with their index in the sequence. It continues after the chest that was opened last.
    /// </summary>
    IReadOnlyList<(int Day, string Id, int Index)> GetChests();

    void ApplyDailyReward(string id, RewardsListItem rewardsListItem);

    void ApplyDailyRewardChest(string id, RewardsListItem rewardsListItem, int chestIndexInSequence);

    RewardsListWithLootCollection? GetRewardListWithCollectionById(string id);

    /// <returns>False if the next reward is available.</returns>
    bool HasLeftTime(out TimeSpan leftTime);

    /// <summary>For the developer console.</summary>
    void SkipDailyRewardDay();

    /// <summary>For the developer console.</summary>
    void ResetTimer();

    /// <summary>Whether a reward or a chest can be claimed.</summary>
    bool HasAttention();
}
