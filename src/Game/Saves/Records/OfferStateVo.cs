using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class OfferStateVo : IToJsonWithOutObject
{
    public OfferStateVo(string id, long startTimeS)
    {
        Id = id;
        StartTimeS = startTimeS;
    }

    [JsonConstructor]
    private OfferStateVo()
    {
    }

    [JsonProperty("id")]
    public string Id { get; set; } = "";

    /// <summary>Start of the offer, in seconds since the start of the year 1 (UTC).</summary>
    [JsonProperty("st")]
    public long StartTimeS { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        Id.ToJson("id", writer);
        StartTimeS.ToJson("st", writer);
    }
}
