/*
 * Tracks the player's day in the daily reward calendar and grants the day's reward and its chest.
 * The record stores the number of days taken or skipped and the time of the last reward;
 * HasLeftTime derives the remaining wait from that time, and GetCurrentDay derives the day from
 * both. Items and chests are looked up for the seven-day week around that day. Table contents are
 * cached on first use, while progress is read from the record.
 */
using Game.App;
using Game.Rewards;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.Daily;

/// <inheritdoc/>
public sealed class DailyRewardController(
    SignalBus signalBus,
    GameData gameData,
    RewardBundles rewardBundles,
    ITimeProvider timeProvider,
    IFeatureUnlockController featureUnlockController,
    IGameDataController gameDataController)
    : IDailyRewardController
{
    private readonly Subject<int> _onSkipDailyRewardDay = new();
    private OrderedDictionary<int, string>? _itemsByDay;
    private string[]? _sequence;

    public Observable<int> OnSkipDailyRewardDay => _onSkipDailyRewardDay;

    public int NumberDaysInWeek => 7;

    private DailyRewardDto Record => gameDataController.CurrentGameData.DailyReward;

    private DailyRewardsData Table => gameData.GetDataBase<DailyRewardsData>();

    /// <summary>
    /// The next day begins when the wait ends: with CurrentDay 3 this is 3 during the wait and 4
    /// after it. Claiming then raises CurrentDay to 4 and restarts the wait, so the result stays 4.
    /// </summary>
    public int GetCurrentDay() => Record.CurrentDay + (HasLeftTime(out _) ? 0 : 1);

    public int GetChestApplyRewardDay() => Record.ChestApplyRewardDay;

    public (int First, int Last) GetActualDays()
    {
        // Rounds up to whole weeks: day 7 gives 13 / 7 = 1 and days 1 to 7, day 8 gives 14 / 7 = 2
        // and days 8 to 14. Day 0 counts as day 1.
        var week = (Math.Max(1, GetCurrentDay()) + NumberDaysInWeek - 1) / NumberDaysInWeek;
        var lastDay = week * NumberDaysInWeek;
        return (lastDay - NumberDaysInWeek + 1, lastDay);
    }

    public DailyRewardsScheme? GetItemDataScheme(string id) => Table.TableData.Find(row => row.IdDr == id);

    public IReadOnlyDictionary<int, string> GetItemsByDayNumber()
    {
        _itemsByDay ??= ReadItemsByDay();
        var (first, last) = GetActualDays();
        if (_itemsByDay.ContainsKey(last) || _itemsByDay.Count < NumberDaysInWeek)
            return _itemsByDay;

        // After the end of the table, the last week is repeated.
        string[] lastWeek = [.. _itemsByDay.Values.TakeLast(NumberDaysInWeek)];
        // Extends the cached dictionary itself. If the table ends at day 28, day 29 adds days 29
        // to 35 with the items of days 22 to 28. The next call finds day 35 and returns early.
        for (var i = 0; i < lastWeek.Length; i++)
            _itemsByDay[first + i] = lastWeek[i];
        return _itemsByDay;
    }

    public IReadOnlyList<(int Day, string Id, int Index)> GetChests()
    {
        _sequence ??= [.. Table.TableData.Select(static row => row.ChestSequence).Where(static id => id.Length > 0)];
        var chests = new List<(int, string, int)>();
        var (firstDay, lastDay) = GetActualDays();
        if (_sequence.Length == 0)
            return chests;

        // Also sets where the repetition starts: with 10 chests and a maximum of 3, it goes back
        // to index 6 and repeats 6 to 9. For short sequences, the clamp keeps the index at 0 or
        // above.
        var maxCount = gameData.dailyRewardMaxChestsCount;
        var openedIndex = Record.ChestApplyIndex;
        // 0 can also mean that no chest was opened yet, so the first chest may come twice.
        var index = openedIndex > 0 ? openedIndex + 1 : 0;

        // There are chests on even days.
        var firstEvenDay = firstDay + (firstDay % 2);
        for (var day = firstEvenDay; day <= lastDay && chests.Count < maxCount; day += 2)
        {
            // The day whose chest was opened keeps showing that chest. If index 3 was opened on
            // day 8, counting starts at 4, returns to 3 for day 8, and day 10 gets 4.
            if (day == GetChestApplyRewardDay())
                index = openedIndex;

            // After the end of the sequence, its last chests are repeated: one more than are shown in a week.
            if (index >= _sequence.Length)
                index = Math.Clamp(_sequence.Length - 1 - maxCount, 0, _sequence.Length - 1);

            chests.Add((day, _sequence[index], index));
            index++;
        }

        return chests;
    }

    public void ApplyDailyReward(string id, RewardsListItem rewardsListItem)
    {
        Record.LastUsedDateTime = timeProvider.UtcNow;
        Record.CurrentDay++;
        Grant(rewardsListItem);
    }

    public void ApplyDailyRewardChest(string id, RewardsListItem rewardsListItem, int chestIndexInSequence)
    {
        // GetChests and HasAttention use this day to recognize the opened chest, and GetChests
        // continues the sequence from the index.
        Record.ChestApplyRewardDay = GetCurrentDay();
        Record.ChestApplyIndex = chestIndexInSequence;
        Grant(rewardsListItem);
    }

    public RewardsListWithLootCollection? GetRewardListWithCollectionById(string id) =>
        Table.DailyRewardListById.GetValueOrDefault(id);

    public bool HasLeftTime(out TimeSpan leftTime)
    {
        var lastUsedTime = timeProvider.GetStart(Record.LastUsedDateTime);
        // Writes the adjusted time back, so even this query changes the record, though it doesn't
        // request a save.
        Record.LastUsedDateTime = lastUsedTime;
        leftTime = lastUsedTime.AddMinutes(timeProvider.GetResetTimeMinute(lastUsedTime)) - timeProvider.UtcNow;
        return leftTime > TimeSpan.Zero;
    }

    public void SkipDailyRewardDay()
    {
        Record.CurrentDay++;
        ResetTimer();
        // Sends the already increased CurrentDay, after the timer was cleared.
        _onSkipDailyRewardDay.OnNext(Record.CurrentDay);
    }

    public void ResetTimer()
    {
        Record.LastUsedDateTime = default;
        signalBus.Fire<SignalSaveGame>();
    }

    public bool HasAttention()
    {
        if (!featureUnlockController.IsFeatureActive(EFeatureUnlockType.DailyReward))
            return false;

        var day = GetCurrentDay();
        // The end of the wait means that a reward can be taken. During the wait, only an unopened
        // chest of the current day counts.
        if (!HasLeftTime(out _))
            return true;

        return Record.ChestApplyRewardDay != day && GetChests().Any(chest => chest.Day == day);
    }

    /// <summary>
    /// Callers update the record first, so the save signal covers both the record and the granted
    /// bundle.
    /// </summary>
    private void Grant(RewardsListItem bundle)
    {
        rewardBundles.Grant(bundle);
        signalBus.Fire<SignalSaveGame>();
    }

    private OrderedDictionary<int, string> ReadItemsByDay()
    {
        var days = new OrderedDictionary<int, string>();
        foreach (var row in Table.TableData)
        {
            // For duplicate days, TryAdd keeps the first row. Insertion order matters, since
            // GetItemsByDayNumber takes the last seven entries as the last week.
            if (row is { DayNumber: > 0, IdByDayNumber.Length: > 0 })
                days.TryAdd(row.DayNumber, row.IdByDayNumber);
        }

        return days;
    }
}
