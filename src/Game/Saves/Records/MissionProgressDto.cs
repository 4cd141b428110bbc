/*
 * Pairs a mission type with its progress and writes both as a named JSON object.
 */
using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class MissionProgressDto : IToJsonObject
{
    /// <summary>
    /// Json.NET matches saved values to these parameters by name, ignoring case, as there is no
    /// other constructor. The progress isn't clamped here.
    /// </summary>
    public MissionProgressDto(string missionType, float progress)
    {
        MissionType = missionType;
        Progress = progress;
    }

    public string MissionType { get; set; } = "";

    /// <summary>Progress of the mission, normally from 0 to 1.</summary>
    public float Progress { get; set; }

    public void ToJsonObject(string name, JsonWriter writer)
    {
        writer.WritePropertyName(name);
        writer.WriteStartObject();
        MissionType.ToJson(nameof(MissionType), writer);
        Progress.ToJson(nameof(Progress), writer);
        writer.WriteEndObject();
    }

    public override string ToString() => $"MissionType: {MissionType}, Progress: {Progress}";
}
