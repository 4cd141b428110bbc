using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class SkinDataVo : IToJsonWithOutObject
{
    public string Id { get; set; } = "";

    /// <summary>Whether the player has ever selected the skin. Saved games contain the misspelled name.</summary>
    [JsonProperty("HasAplly")]
    public bool HasApplied { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        Id.ToJson(nameof(Id), writer);
        HasApplied.ToJson("HasAplly", writer);
    }
}
