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
        yield return new CameraFlight(
            From: new CameraOrbit(gate, Distance: 27, Pitch: 24, Turn: -38),
            To: new CameraOrbit(gate, Distance: 22, Pitch: 15, Turn: -4));

        var middle = new Vector3(0, 1, island.Gate.Y / 2);
        yield return new CameraFlight(
            From: new CameraOrbit(middle, Distance: 62, Pitch: 38, Turn: 34),
            To: new CameraOrbit(middle, Distance: 50, Pitch: 26, Turn: 8));
        yield return new CameraFlight(
            From: new CameraOrbit(gate, Distance: 25, Pitch: 18, Turn: 46),
            To: new CameraOrbit(gate, Distance: 21, Pitch: 22, Turn: 14));
    }
}
