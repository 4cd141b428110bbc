using Game.Tables;

namespace Game.Missions;

public sealed record MissionTypeInfo
{
    /// <summary>One type of mission.</summary>
    [Unique]
    [Refers(To.MissionType)]
    public string AllowedMissionTypes { get; init; } = "";

    /// <summary>The key of its text, which has places for what the mission is about.</summary>
    [Refers(To.Text)]
    public string CaptionTemplate { get; init; } = "";
}
