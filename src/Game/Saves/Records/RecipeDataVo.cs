/*
 * Records which recipe was started and when. It stores no duration or end, so the remaining time
 * has to be worked out elsewhere.
 */
using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class RecipeDataVo : IToJsonWithOutObject
{
    public string RecipeId { get; set; } = "";

    public DateTime StartDateTime { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        RecipeId.ToJson(nameof(RecipeId), writer);
        StartDateTime.ToJson(nameof(StartDateTime), writer);
    }

    public override string ToString() => $"RecipeId: {RecipeId}, StartDateTime: {StartDateTime}";
}
