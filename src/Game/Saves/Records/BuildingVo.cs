using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class BuildingVo : IToJsonWithOutObject
{
    public int Level { get; set; }

    /// <summary>The game doesn't use this value, but saved games contain it.</summary>
    public bool ShouldTransfer { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        Level.ToJson(nameof(Level), writer);
        ShouldTransfer.ToJson(nameof(ShouldTransfer), writer);
    }

    public override string ToString() => $"Level: {Level}";
}
