using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class RwCartVo : IToJsonWithOutObject
{
    /// <summary>Seconds of play on the home level.</summary>
    public long LastUsedTime { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        LastUsedTime.ToJson(nameof(LastUsedTime), writer);
    }
}
