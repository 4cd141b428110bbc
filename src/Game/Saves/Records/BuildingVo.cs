using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class BuildingVo : IToJsonWithOutObject
{
    public int Level { get; set; }

    public bool ShouldTransfer { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        Level.ToJson(nameof(Level), writer);
        ShouldTransfer.ToJson(nameof(ShouldTransfer), writer);
    }

    public override string ToString() => $"Level: {Level}";
}
