/*
 * Keeps two values of saved games intact by holding them and writing them back under the same
 * names.
 */
using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

/// <summary>The game doesn't use these values, but saved games contain them.</summary>
public sealed class NoAdsOfferVo : IToJsonObject
{
    public bool IsActiveDiscount { get; set; }

    public long LastUsedTime { get; set; }

    /// <summary>
    /// The names come from nameof, so renaming a property also changes the key in saved games.
    /// </summary>
    public void ToJsonObject(string name, JsonWriter writer)
    {
        writer.WritePropertyName(name);
        writer.WriteStartObject();
        IsActiveDiscount.ToJson(nameof(IsActiveDiscount), writer);
        LastUsedTime.ToJson(nameof(LastUsedTime), writer);
        writer.WriteEndObject();
    }

    public override string ToString() => $"IsActiveDiscount: {IsActiveDiscount}, LastUsedTime: {LastUsedTime}";
}
