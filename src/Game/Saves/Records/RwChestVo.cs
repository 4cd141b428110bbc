using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class RwChestVo : IToJsonWithOutObject
{
    public bool IsActive { get; set; }

    /// <summary>Time of the last use, in seconds played in the home level.</summary>
    public long LastUsedTime { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        IsActive.ToJson(nameof(IsActive), writer);
        LastUsedTime.ToJson(nameof(LastUsedTime), writer);
    }

    public override string ToString() => $"IsActive: {IsActive}, LastUsedTime: {LastUsedTime}";
}
