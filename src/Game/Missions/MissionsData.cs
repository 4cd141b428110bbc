using Game.Tables;

namespace Game.Missions;

/// <summary>The chain of tasks that leads the player through the game, and the caption of each type of task.</summary>
public sealed class MissionsData : DataContainerBase
{
    private Dictionary<string, string>? _captions;

    public List<MissionData> MissionsDatas { get; } = [];

    public List<MissionTypeInfo> MissionTypeInfos { get; } = [];

    public override void ApplyData() => _captions = null;

    /// <summary>The key of the caption; null for an unknown type.</summary>
    public string? FindCaptionTemplate(string missionType)
    {
        _captions ??= MissionTypeInfos.Where(static info => info.AllowedMissionTypes.Length > 0)
            .ToDictionary(static info => info.AllowedMissionTypes, static info => info.CaptionTemplate);
        return _captions.GetValueOrDefault(missionType);
    }
}
