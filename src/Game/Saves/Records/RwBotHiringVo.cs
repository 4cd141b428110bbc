using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class RwBotHiringVo : IToJsonWithOutObject
{
    /// <summary>Time of the last use, in seconds played in the home level.</summary>
    public long LastUsedTime { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        LastUsedTime.ToJson(nameof(LastUsedTime), writer);
    }
}
