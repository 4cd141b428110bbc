using Dao;
using Game.Buffs;
using Newtonsoft.Json;

namespace Game.Saves;

public struct BuffState : IToJsonWithOutObject
{
    public EBuffType Type { get; set; }

    /// <summary>Seconds left; null for one that stays.</summary>
    public float? Duration { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        Type.ToJson(nameof(Type), writer);
        Duration.ToJson(nameof(Duration), writer);
    }
}
