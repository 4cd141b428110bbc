using Game.Tables;

namespace Game.World;

/// <summary>The regions of the map, each with up to five castles.</summary>
public sealed class MapData : DataContainerBase
{
    public List<MapScheme> TableData { get; } = [];

    public static string GetCastleBgVisualFromIndex(int index, MapScheme row) => index switch
    {
        0 => row.Spot1,
        1 => row.Spot2,
        2 => row.Spot3,
        3 => row.Spot4,
        4 => row.Spot5,
        _ => "",
    };
}

/// <summary>A region of the map. All strings are names of images. Regions without a background aren't drawn.</summary>
public sealed record MapScheme
{
    public int LandId { get; init; }

    public string Background { get; init; } = "";

    /// <summary>The path to the next region.</summary>
    public string Connector { get; init; } = "";

    public string Spot1 { get; init; } = "";

    public string Spot2 { get; init; } = "";

    public string Spot3 { get; init; } = "";

    public string Spot4 { get; init; } = "";

    public string Spot5 { get; init; } = "";
}
