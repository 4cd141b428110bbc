using Game.Goods;
using Game.Missions;
using Game.Rewards;
using Game.Tables;

namespace Game.Daily;

/// <summary>The tasks of the day, the chests along their points, and what the chests hold, one below the other.</summary>
public sealed class DailyMissionsData : DataContainerBase
{
    public List<DailyMissionsScheme> TableData { get; } = [];

    public List<MissionData> MissionsDatas { get; } = [];

    public IReadOnlyDictionary<string, List<DailyRewardDataStruct>> DailyRewardDataStruct { get; private set; } =
        new Dictionary<string, List<DailyRewardDataStruct>>();

    public IReadOnlyDictionary<string, RewardsListWithLootCollection> DailyRewardListById { get; private set; } =
        new Dictionary<string, RewardsListWithLootCollection>();

    /// <summary>
    /// Rows with one number are one wish. They stand in the order in which a player comes to know what is wished for, and the
    /// latest three of those that he knows take turns, a day each.
    /// </summary>
    public bool IsWishOf(DateTime day, MissionData row, int playerLevel)
    {
        var (rows, goods) = (MissionsDatas.FindAll(other => other.Number == row.Number), GameData.GetDataBase<CurrenciesData>());
        var known = rows.Count(other => (goods.GetDataById(other.ParamY)?.UnlockLevel ?? 0) < playerLevel);
        return row == rows[Math.Max(known - 1 - DateOnly.FromDateTime(day).DayNumber % 3, 0)];
    }

    public override void ApplyData()
    {
        DailyRewardDataStruct = TableData.InRecords(static row => row.IdChest, static row => row.Type)
            .GroupRewards(static row => row.IdChest, static row => new(row.Type, row.Content, row.Value));
        DailyRewardListById = GameData.ParseRewardList(DailyRewardDataStruct);
        MissionsDatas.Clear();
        MissionsDatas.AddRange(TableData.Select(static row => row.Mission)
            .TakeWhile(static mission => mission.MissionType.Length > 0));
    }
}

public sealed record DailyMissionsScheme
{
    /// <summary>Saved games know the task by its number, and its reward counts as points.</summary>
    [Column("")]
    public MissionData Mission { get; } = new();

    public string ChestSequence { get; init; } = "";

    public int Points { get; init; }

    public string IdChest { get; init; } = "";

    public string Type { get; init; } = "";

    public string Content { get; init; } = "";

    public int Value { get; init; }
}
