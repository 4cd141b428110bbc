using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public struct BuffState : IToJsonWithOutObject
{
    public EBuffType Type { get; set; }

    /// <summary>Remaining time in seconds, or null if the buff doesn't end.</summary>
    public float? Duration { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        Type.ToJson(nameof(Type), writer);
        Duration.ToJson(nameof(Duration), writer);
    }
}
