using Newtonsoft.Json;

namespace Game.Buildings;

/// <summary>A building that has to stand at a level before something else may happen.</summary>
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

    /// <summary>None if the id names no building: the requirement can't be met, and the start of a level says so.</summary>
    public BuildingData? Building { get; init; }

    [JsonProperty]
    public int Level { get; init; }

    public override string ToString() => $"BuildingId: {BuildingId}, Level: {Level}";
}
