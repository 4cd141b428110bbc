using Newtonsoft.Json;

namespace Game.Tables;

/// <summary>A building that is required at a minimum level.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class RequiredBuildingData
{
    private string _id = "";

    [JsonProperty("_id")]
    public string BuildingId
    {
        get => _id.Length > 0 ? _id : Building?.Id ?? "";
        set => _id = value ?? "";
    }

    /// <summary>
    /// Null if there is no building with this id. The requirement can't be met then, and an error is logged when a level
    /// starts.
    /// </summary>
    public BuildingData? Building { get; init; }

    [JsonProperty]
    public int Level { get; init; }

    /// <summary>Adds the definition to a requirement from a table, which only has the id of the building.</summary>
    public RequiredBuildingData WithDefinition(GameData gameData) =>
        new() { BuildingId = BuildingId, Building = gameData.GetBuildingData(BuildingId), Level = Level };

    public override string ToString() => $"BuildingId: {BuildingId}, Level: {Level}";
}
