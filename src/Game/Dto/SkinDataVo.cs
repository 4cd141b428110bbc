/*
 * Holds a skin's id and a flag, and writes both to JSON under their property names.
 */
using Dao;
using Newtonsoft.Json;

namespace Game.Dto;

public sealed class SkinDataVo : IToJsonWithOutObject
{
    public string Id { get; set; } = "";

    public bool HasAplly { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        Id.ToJson(nameof(Id), writer);
        HasAplly.ToJson(nameof(HasAplly), writer);
    }
}
