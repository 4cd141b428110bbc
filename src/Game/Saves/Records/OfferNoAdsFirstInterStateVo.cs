/*
 * Remembers separately that a first advertisement was closed and that the offer was made, because
 * the offer can be held back when the advertisement closes.
 */
using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class OfferNoAdsFirstInterStateVo : IToJsonObject
{
    public bool HasShowFirstInter { get; set; }

    public bool HasShowFirstInterOffer { get; set; }

    public void ToJsonObject(string name, JsonWriter writer)
    {
        writer.WritePropertyName(name);
        writer.WriteStartObject();
        HasShowFirstInter.ToJson(nameof(HasShowFirstInter), writer);
        HasShowFirstInterOffer.ToJson(nameof(HasShowFirstInterOffer), writer);
        writer.WriteEndObject();
    }
}
