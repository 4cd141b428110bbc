using Game.Rewards;
using Game.Tables;

namespace Game.Daily;

/// <summary>The daily rewards: their contents, the reward of each day, and the chests in between.</summary>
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

    /// <summary>Number of the day. The numbers start from 1 and have no gaps.</summary>
    public int DayNumber { get; init; }

    public string IdByDayNumber { get; init; } = "";

    public string ChestSequence { get; init; } = "";
}
