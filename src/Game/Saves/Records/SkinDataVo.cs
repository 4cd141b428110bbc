using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class SkinDataVo : IToJsonWithOutObject
{
    public string Id { get; set; } = "";

    /// <summary>The player has tried it on. Saved games know it by the old spelling.</summary>
    [JsonProperty("HasAplly")]
    public bool HasApplied { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        Id.ToJson(nameof(Id), writer);
        HasApplied.ToJson("HasAplly", writer);
    }
}
