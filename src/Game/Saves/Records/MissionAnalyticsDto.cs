/*
 * Collects deaths, castle count and building lists for one mission number and writes them into the
 * saved game as a named JSON object.
 */
using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

/// <summary>Events since the start of the current mission, for analytics.</summary>
public sealed class MissionAnalyticsDto : IToJsonObject
{
    /// <summary>
    /// There is no parameterless constructor, so Json.NET would create the object through this one,
    /// matching the saved value to the parameter by name, ignoring case.
    /// </summary>
    public MissionAnalyticsDto(int missionDataNumber) => MissionDataNumber = missionDataNumber;

    public int MissionDataNumber { get; set; }

    public int DeathCount { get; set; }

    public int HeroDeathCount { get; set; }

    public int CastleCount { get; set; }

    public List<string> BuildingsBuilds { get; set; } = [];

    public List<string> BuildingsUpgrade { get; set; } = [];

    /// <summary>
    /// Starts with a property name, so the writer must already be inside an open object.
    /// </summary>
    public void ToJsonObject(string name, JsonWriter writer)
    {
        writer.WritePropertyName(name);
        writer.WriteStartObject();
        MissionDataNumber.ToJson(nameof(MissionDataNumber), writer);
        DeathCount.ToJson(nameof(DeathCount), writer);
        HeroDeathCount.ToJson(nameof(HeroDeathCount), writer);
        CastleCount.ToJson(nameof(CastleCount), writer);
        BuildingsBuilds.ToJson(nameof(BuildingsBuilds), writer);
        BuildingsUpgrade.ToJson(nameof(BuildingsUpgrade), writer);
        writer.WriteEndObject();
    }

    /// <summary>
    /// Leaves out both building lists, which are saved nevertheless.
    /// </summary>
    public override string ToString() =>
        $"MissionDataNumber: {MissionDataNumber}, DeathCount: {DeathCount}, "
        + $"HeroDeathCount: {HeroDeathCount}, CastleCount: {CastleCount}";
}
