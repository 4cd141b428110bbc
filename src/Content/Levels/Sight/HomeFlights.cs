using Game.Buildings;

namespace Content.Levels;

/// <summary>Camera flights over the home island while the player rests: wide views, and the buildings that he owns.</summary>
public static class HomeFlights
{
    private const float BuildingHeight = 4;

    /// <summary>
    /// Buildings that aren't shown, since they hardly stand out from the ground. The castle is part of the wide views.
    /// </summary>
    private static readonly string[] Excluded = ["Castle", "BuildingBlacksmithUnlock", "BuildingCashier", "BuildingScales"];

    /// <summary>
    /// Each view is given by the point that the camera looks at, the distance from it, the pitch and the direction.
    /// </summary>
    public static IReadOnlyList<CameraFlight> Wide { get; } =
    [
        // The castle over the roofs of its village.
        new(new CameraOrbit(new(0, 4, 4), 50, 21, -24), new CameraOrbit(new(0, 5.5f, 4), 40, 14, 6)),
        // Coming home from the sea.
        new(new CameraOrbit(new(2, 1, -37), 30, 21, -34), new CameraOrbit(new(0, 3, -30), 27, 13, -8)),
        // The western fields.
        new(new CameraOrbit(new(-14, 1, 2), 33, 30, -62), new CameraOrbit(new(-18, 1, 8), 28, 19, -34)),
        // The castle from the west.
        new(new CameraOrbit(new(16, 1, 4), 36, 24, 62), new CameraOrbit(new(8, 2, 4), 32, 17, 34)),
        // The whole home island.
        new(new CameraOrbit(new(0, 0, -4), 78, 36, 28), new CameraOrbit(new(0, 0, 0), 66, 27, 4)),
    ];

    /// <summary>Returns a wide view before every two buildings, and the remaining wide views at the end.</summary>
    public static IEnumerable<CameraFlight> Of(IEnumerable<BuildingView> buildings)
    {
        var wideIndex = 0;
        var buildingCount = 0;
        foreach (var building in buildings)
        {
            if (building.Level == 0 || Excluded.Contains(building.BuildingData.Id))
                continue;

            if (buildingCount % 2 == 0)
            {
                yield return Wide[wideIndex % Wide.Count];
                wideIndex++;
            }

            buildingCount++;
            yield return CameraFlight.Around(building.Transform.Position, BuildingHeight);
        }

        for (; wideIndex < Wide.Count; wideIndex++)
            yield return Wide[wideIndex];
    }
}
