using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

/// <summary>The units of a building that the player takes to an island.</summary>
public sealed class ArmyTransferVo : IToJsonWithOutObject
{
    public string BuildingId { get; set; } = "";

    /// <summary>The ids of the units.</summary>
    public List<string>? Characters { get; set; }

    public int SquadIndex { get; set; }

    /// <summary>The level of the building.</summary>
    public int Level { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        BuildingId.ToJson(nameof(BuildingId), writer);
        Characters.ToJson(nameof(Characters), writer);
        SquadIndex.ToJson(nameof(SquadIndex), writer);
        Level.ToJson(nameof(Level), writer);
    }

    public override string ToString() =>
        $"BuildingId: {BuildingId}, Characters: {Characters?.Count ?? 0}, SquadIndex: {SquadIndex}";
}
