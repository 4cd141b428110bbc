using Game.Rewards;
using R3;

namespace Game.Daily;

/// <summary>
/// A calendar of gifts in weeks of seven days. A day is claimed once, and none is ever skipped: who stays away goes on
/// where he was.
/// </summary>
public interface IDailyRewardController
{
    /// <summary>For the developer console; tells the last claimed day.</summary>
    Observable<int> OnSkipDailyRewardDay { get; }

    int NumberDaysInWeek { get; }

    /// <summary>The day that is claimed next, or was claimed today.</summary>
    int GetCurrentDay();

    /// <summary>The day on which the last chest was opened.</summary>
    int GetChestApplyRewardDay();

    /// <summary>The first and the last day of this week.</summary>
    (int First, int Last) GetActualDays();

    DailyRewardsScheme? GetItemDataScheme(string id);

    /// <summary>What each day gives, at least to the end of this week.</summary>
    IReadOnlyDictionary<int, string> GetItemsByDayNumber();

    /// <summary>
    /// Where there are chests this week, which, and their places in the sequence. They go on from the one that was opened last.
    /// </summary>
    IReadOnlyList<(int Day, string Id, int Index)> GetChests();

    void ApplyDailyReward(string id, RewardsListItem rewardsListItem);

    void ApplyDailyRewardChest(string id, RewardsListItem rewardsListItem, int chestIndexInSequence);

    RewardsListWithLootCollection? GetRewardListWithCollectionById(string id);

    /// <returns>False if the next gift is there already.</returns>
    bool HasLeftTime(out TimeSpan leftTime);

    /// <summary>For the developer console.</summary>
    void SkipDailyRewardDay();

    /// <summary>For the developer console.</summary>
    void ResetTimer();

    /// <summary>Something can be claimed.</summary>
    bool HasAttention();
}
