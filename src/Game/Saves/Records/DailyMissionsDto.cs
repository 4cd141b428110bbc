using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class DailyMissionsDto : IToJsonObject
{
    /// <summary>Start of the next day, in UTC.</summary>
    public DateTime ResetTime { get; set; }

    public int AccumulatedPoints { get; set; }

    /// <summary>The keys are the numbers of the missions.</summary>
    public Dictionary<int, DailyMissionProgressDto> MissionsStates { get; set; } = [];

    /// <summary>The chests that were opened today, by their index in the list.</summary>
    public Dictionary<int, string> ChestApplyIndex { get; set; } = [];

    public void ToJsonObject(string name, JsonWriter writer)
    {
        writer.WritePropertyName(name);
        writer.WriteStartObject();
        ResetTime.ToJson(nameof(ResetTime), writer);
        AccumulatedPoints.ToJson(nameof(AccumulatedPoints), writer);
        MissionsStates.ToJsonIntKeyClass(nameof(MissionsStates), writer);
        ChestApplyIndex.ToJsonIntKeyString(nameof(ChestApplyIndex), writer);
        writer.WriteEndObject();
    }
}
