using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class SkinDataVo : IToJsonWithOutObject
{
    public string Id { get; set; } = "";

    /// <summary>The player has tried it on. Saved games spell it so.</summary>
    public bool HasAplly { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        Id.ToJson(nameof(Id), writer);
        HasAplly.ToJson(nameof(HasAplly), writer);
    }
}
