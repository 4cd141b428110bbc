using Game.Buildings;

namespace Content.Levels;

/// <summary>What the player sees of his holm while he rests: wide views, and what he has built himself.</summary>
public static class HomeFlights
{
    private const float UsualHeight = 4;

    /// <summary>They hardly differ from the ground around them.</summary>
    private static readonly string[] TooSmall = ["Castle", "BuildingBlacksmithUnlock", "BuildingCashier", "BuildingScales"];

    public static IReadOnlyList<Flight> Wide { get; } =
    [
        // The castle over the roofs of its village.
        new(new(new Vector3(0, 4, 4), 50, 21, -24), new(new Vector3(0, 5.5f, 4), 40, 14, 6)),
        // Coming home from the sea.
        new(new(new Vector3(2, 1, -37), 30, 21, -34), new(new Vector3(0, 3, -30), 27, 13, -8)),
        // The western fields.
        new(new(new Vector3(-14, 1, 2), 33, 30, -62), new(new Vector3(-18, 1, 8), 28, 19, -34)),
        // The castle from the west.
        new(new(new Vector3(16, 1, 4), 36, 24, 62), new(new Vector3(8, 2, 4), 32, 17, 34)),
        // The whole holm.
        new(new(new Vector3(0, 0, -4), 78, 36, 28), new(new Vector3(0, 0, 0), 66, 27, 4)),
    ];

    /// <summary>One of what he has built, then a wide one, in turn.</summary>
    public static IEnumerable<Flight> Of(IEnumerable<BuildingView> buildings)
    {
        var (wide, count) = (0, 0);
        foreach (var building in buildings)
        {
            if (building.Level == 0 || TooSmall.Contains(building.BuildingData.Id))
                continue;
            if (count++ % 2 == 0)
                yield return Wide[wide++ % Wide.Count];
            yield return Flight.Round(building.Transform.Position, UsualHeight);
        }

        for (; wide < Wide.Count; wide++)
            yield return Wide[wide];
    }
}
