using Content.Islands;

namespace Content.Levels;

/// <summary>
/// Camera flights over an island while the player rests there: the keep, and the whole island from the sea.
/// </summary>
public static class IslandFlights
{
    public static IEnumerable<CameraFlight> Of(Island island)
    {
        var gate = island.Land.OnGround(island.Gate) + new Vector3(0, 3, 3);
        yield return new CameraFlight(new CameraOrbit(gate, 27, 24, -38), new CameraOrbit(gate, 22, 15, -4));
        var middle = new Vector3(0, 1, island.Gate.Y / 2);
        yield return new CameraFlight(new CameraOrbit(middle, 62, 38, 34), new CameraOrbit(middle, 50, 26, 8));
        yield return new CameraFlight(new CameraOrbit(gate, 25, 18, 46), new CameraOrbit(gate, 21, 22, 14));
    }
}
