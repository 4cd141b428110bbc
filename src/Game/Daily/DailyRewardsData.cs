using Game.Rewards;
using Game.Tables;

namespace Game.Daily;

/// <summary>
/// The reward of each day, the chests in between, and the contents of both. All three are lists in the same table.
/// </summary>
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
    /// <summary>Id of a reward or chest. Its contents are in this row and in the following ones without an id.</summary>
    public string IdDr { get; init; } = "";

    public string Type { get; init; } = "";

    public string Content { get; init; } = "";

    public int Value { get; init; }

    /// <summary>Number of the day. The numbers start from 1 and have no gaps.</summary>
    public int DayNumber { get; init; }

    /// <summary>The reward of this day, as an <see cref="IdDr"/>.</summary>
    public string IdByDayNumber { get; init; } = "";

    /// <summary>A chest, as an <see cref="IdDr"/>. The chests appear in the order of their rows.</summary>
    public string ChestSequence { get; init; } = "";
}
