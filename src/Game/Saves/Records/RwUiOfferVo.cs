using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class RwUiOfferVo : IToJsonObject
{
    public bool IsActive { get; set; }

    /// <summary>Start of the offer or of the cooldown, in seconds played in the home level.</summary>
    public long LastUsedTime { get; set; }

    public void ToJsonObject(string name, JsonWriter writer)
    {
        writer.WritePropertyName(name);
        writer.WriteStartObject();
        IsActive.ToJson(nameof(IsActive), writer);
        LastUsedTime.ToJson(nameof(LastUsedTime), writer);
        writer.WriteEndObject();
    }

    public override string ToString() => $"IsActive: {IsActive}, LastUsedTime: {LastUsedTime}";
}
