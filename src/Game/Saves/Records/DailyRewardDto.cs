using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class DailyRewardDto : IToJsonObject
{
    /// <summary>The last day whose reward was claimed, starting at 1.</summary>
    public int CurrentDay { get; set; }

    /// <summary>The day on which the last chest was opened.</summary>
    public int ChestApplyRewardDay { get; set; }

    /// <summary>Index of the last opened chest in the sequence of all chests.</summary>
    public int ChestApplyIndex { get; set; }

    public DateTime LastUsedDateTime { get; set; }

    public void ToJsonObject(string name, JsonWriter writer)
    {
        writer.WritePropertyName(name);
        writer.WriteStartObject();
        CurrentDay.ToJson(nameof(CurrentDay), writer);
        ChestApplyRewardDay.ToJson(nameof(ChestApplyRewardDay), writer);
        ChestApplyIndex.ToJson(nameof(ChestApplyIndex), writer);
        LastUsedDateTime.ToJson(nameof(LastUsedDateTime), writer);
        writer.WriteEndObject();
    }
}
