using Content.Models;

namespace Content.Levels;

/// <summary>A pier with a ramp down to the beach.</summary>
public static class Piers
{
    /// <summary>Height of the pier above the sea, in world units.</summary>
    private const float Height = 0.69f;

    /// <summary>Length of the ramp, in world units.</summary>
    private const float RampLength = 1.9f;

    /// <summary>Half the width of the ramp, in world units.</summary>
    private const float HalfRampWidth = 1.3f;

    /// <summary>Minimum height of the ramp above the beach, in world units.</summary>
    private const float RampClearance = 0.02f;

    /// <summary>
    /// Returns the surfaces of the pier and its ramp, on which units walk. The pier begins at (x, z) and leads south.
    /// <see cref="AddPier"/> adds the models.
    /// </summary>
    public static Deck[] Decks(float x, float z) =>
    [
        new(new(x, z), new(x, z - 7.3f), 1.3f) { Level = Height },
        new(new(x, z + 1.7f), new(x, z - 0.5f), 1.1f) { ToLevel = Height },
    ];

    /// <summary>Adds the models of the pier and its ramp.</summary>
    public static void AddPier(this LevelBuilder level, float x, float z)
    {
        level.Put(Props.LandingStage, x, z, 180, onSea: true);
        var rise = Height - level.Land.GroundHeightAt(x, z + RampLength);
        var lift = Height + FindMaxBulge(level.Land, x, z, rise);
        var tilt = MathF.Asin(rise / RampLength) * 180 / MathF.PI;
        level.Put(Props.PierSlope, x, z, lift: lift, tilt: new(tilt, 0), onSea: true);
    }

    /// <summary>
    /// Returns how far the uneven beach rises above the ramp. The ramp is raised by that, so that no planks are buried.
    /// </summary>
    private static float FindMaxBulge(Landscape land, float x, float z, float rise)
    {
        var bulge = 0f;
        for (var along = 0.1f; along < RampLength; along += 0.4f)
        {
            for (var across = -HalfRampWidth; across <= HalfRampWidth; across += HalfRampWidth / 2)
            {
                var heightAbovePier = land.GroundHeightAt(x + across, z + along) - Height;
                var rampDescent = rise * along / RampLength;
                bulge = MathF.Max(bulge, heightAbovePier + rampDescent + RampClearance);
            }
        }

        return bulge;
    }
}
