using Game.Missions;
using Game.Rewards;
using Game.Tables;

namespace Game.Daily;

/// <summary>
/// The daily missions, the chests that their points unlock, and the contents of the chests. All three are lists in the same
/// table.
/// </summary>
public sealed class DailyMissionsData : DataContainerBase
{
    public List<DailyMissionsScheme> TableData { get; } = [];

    public List<MissionData> MissionsDatas { get; } = [];

    public IReadOnlyDictionary<string, List<DailyRewardDataStruct>> DailyRewardDataStruct { get; private set; } =
        new Dictionary<string, List<DailyRewardDataStruct>>();

    public IReadOnlyDictionary<string, RewardsListWithLootCollection> DailyRewardListById { get; private set; } =
        new Dictionary<string, RewardsListWithLootCollection>();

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
    /// <summary>A daily mission. Saved games refer to it by its number. Its reward is a number of points.</summary>
    [Column("")]
    public MissionData Mission { get; } = new();

    /// <summary>A chest that the player can unlock, as an <see cref="IdChest"/>.</summary>
    public string ChestSequence { get; init; } = "";

    /// <summary>Points of daily missions that unlock this chest.</summary>
    public int Points { get; init; }

    /// <summary>Id of a chest. Its contents are in this row and in the following ones without an id.</summary>
    public string IdChest { get; init; } = "";

    public string Type { get; init; } = "";

    public string Content { get; init; } = "";

    public int Value { get; init; }
}
