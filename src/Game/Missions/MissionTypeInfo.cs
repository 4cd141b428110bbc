using Game.Tables;

namespace Game.Missions;

public sealed record MissionTypeInfo
{
    /// <summary>A single mission type, despite the name of the column.</summary>
    [Unique]
    [Refers(ReferenceKind.MissionType)]
    public string AllowedMissionTypes { get; init; } = "";

    /// <summary>Text key of the caption, which has placeholders for the parameters.</summary>
    [Refers(ReferenceKind.Text)]
    public string CaptionTemplate { get; init; } = "";
}
