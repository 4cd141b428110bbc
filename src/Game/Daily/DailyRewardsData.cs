using Game.Rewards;
using Game.Tables;

namespace Game.Daily;

/// <summary>The calendar of gifts: what the gifts hold, which day gives which, and the chests between them.</summary>
public sealed class DailyRewardsData : DataContainerBase
{
    public List<DailyRewardsScheme> TableData { get; } = [];

    public IReadOnlyDictionary<string, List<DailyRewardDataStruct>> DailyRewardDataStruct { get; private set; } =
        new Dictionary<string, List<DailyRewardDataStruct>>();

    public IReadOnlyDictionary<string, RewardsListWithLootCollection> DailyRewardListById { get; private set; } =
        new Dictionary<string, RewardsListWithLootCollection>();

    public override void ApplyData()
    {
        DailyRewardDataStruct = TableData.InRecords(static row => row.IdDr, static row => row.Type)
            .GroupRewards(static row => row.IdDr, static row => new(row.Type, row.Content, row.Value));
        DailyRewardListById = GameData.ParseRewardList(DailyRewardDataStruct);
    }
}

public sealed record DailyRewardsScheme
{
    public string IdDr { get; init; } = "";

    public string Type { get; init; } = "";

    public string Content { get; init; } = "";

    public int Value { get; init; }

    /// <summary>From 1, without gaps.</summary>
    public int DayNumber { get; init; }

    public string IdByDayNumber { get; init; } = "";

    public string ChestSequence { get; init; } = "";
}
