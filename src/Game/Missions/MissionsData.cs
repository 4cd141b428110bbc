using Game.Tables;

namespace Game.Missions;

/// <summary>The main missions in their order, and the caption of each mission type.</summary>
public sealed class MissionsData : DataContainerBase
{
    private Dictionary<string, string>? _captions;

    public List<MissionData> MissionsDatas { get; } = [];

    public List<MissionTypeInfo> MissionTypeInfos { get; } = [];

    public override void ApplyData() => _captions = null;

    /// <summary>Returns the text key of the caption, or null for an unknown type.</summary>
    public string? FindCaptionTemplate(string missionType)
    {
        _captions ??= MissionTypeInfos.Where(static info => info.AllowedMissionTypes.Length > 0)
            .ToDictionary(static info => info.AllowedMissionTypes, static info => info.CaptionTemplate);
        return _captions.GetValueOrDefault(missionType);
    }
}
