using Content.Models;
using Engine.Landscapes;

namespace Content.Levels;

/// <summary>A pier whose end slopes down to the beach.</summary>
public static class Piers
{
    private const float Height = 0.69f;
    private const float Length = 1.9f;

    /// <summary>To be walked on; <see cref="Pier"/> shows them.</summary>
    public static Deck[] Decks(float x, float z) =>
    [
        new(new(x, z), new(x, z - 7.3f), 1.3f) { Level = Height },
        new(new(x, z + 1.7f), new(x, z - 0.5f), 1.1f) { ToLevel = Height },
    ];

    public static void Pier(this LevelBuilder level, float x, float z)
    {
        level.Put(Props.LandingStage, x, z, 180, onSea: true);
        var rise = Height - level.Land.EarthAt(x, z + Length);
        level.Put(Props.PierSlope, x, z, 0, 1, Height, tilt: new(MathF.Asin(rise / Length) * 180 / MathF.PI, 0), onSea: true);
    }
}
