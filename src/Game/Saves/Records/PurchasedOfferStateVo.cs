using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class PurchasedOfferStateVo : IToJsonWithOutObject
{
    public PurchasedOfferStateVo(string id, long purchaseTimeS)
    {
        Id = id;
        PurchaseTimeS = purchaseTimeS;
    }

    [JsonConstructor]
    private PurchasedOfferStateVo()
    {
    }

    [JsonProperty("id")]
    public string Id { get; set; } = "";

    /// <summary>Time of the purchase, in seconds since the start of the year 1 (UTC).</summary>
    [JsonProperty("pt")]
    public long PurchaseTimeS { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        Id.ToJson("id", writer);
        PurchaseTimeS.ToJson("pt", writer);
    }
}
