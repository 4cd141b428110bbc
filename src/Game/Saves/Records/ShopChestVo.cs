/*
 * Keeps the last use of a shop chest beside its count for the day. Nothing here resets the count
 * when the day changes.
 */
using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class ShopChestVo : IToJsonWithOutObject
{
    public DateTime LastUsedDateTime { get; set; }

    /// <summary>Number of times that the chest was opened today.</summary>
    public int Count { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        LastUsedDateTime.ToJson(nameof(LastUsedDateTime), writer);
        Count.ToJson(nameof(Count), writer);
    }

    public override string ToString() => $"LastUsedDateTime: {LastUsedDateTime}, Count: {Count}";
}
