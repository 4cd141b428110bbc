using Content.Models;

namespace Content.Levels;

/// <summary>A pier with a ramp down to the beach.</summary>
public static class Piers
{
    private const float Height = 0.69f;
    private const float Length = 1.9f;
    private const float HalfWidth = 1.3f;

    /// <summary>The surfaces that units walk on. <see cref="AddPier"/> adds the models.</summary>
    public static Deck[] Decks(float x, float z) =>
    [
        new(new(x, z), new(x, z - 7.3f), 1.3f) { Level = Height },
        new(new(x, z + 1.7f), new(x, z - 0.5f), 1.1f) { ToLevel = Height },
    ];

    public static void AddPier(this LevelBuilder level, float x, float z)
    {
        level.Put(Props.LandingStage, x, z, 180, onSea: true);
        var rise = Height - level.Land.EarthAt(x, z + Length);
        var lift = Height + FindMaxBulge(level.Land, x, z, rise);
        var tilt = MathF.Asin(rise / Length) * 180 / MathF.PI;
        level.Put(Props.PierSlope, x, z, 0, 1, lift, tilt: new(tilt, 0), onSea: true);
    }

    /// <summary>
    /// Returns how far the uneven beach rises above the ramp. The ramp is raised by that, so that no planks are buried.
    /// </summary>
    private static float FindMaxBulge(Landscape land, float x, float z, float rise)
    {
        var bulge = 0f;
        for (var along = 0.1f; along < Length; along += 0.4f)
        {
            for (var across = -HalfWidth; across <= HalfWidth; across += HalfWidth / 2)
                bulge = MathF.Max(bulge, land.EarthAt(x + across, z + along) - Height + rise * along / Length + 0.02f);
        }

        return bulge;
    }
}
