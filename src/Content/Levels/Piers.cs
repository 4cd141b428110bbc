using Content.Models;
using Engine.Landscapes;
using Engine.Modelling;
using static Content.Models.Baked;

namespace Content.Levels;

/// <summary>A pier, and the boards that lead from it down to the beach.</summary>
public static class Piers
{
    /// <summary>To be walked on; <see cref="Pier"/> shows them.</summary>
    public static Deck[] Decks(float x, float z) =>
    [
        new(new(x, z), new(x, z - 7.3f), 1.3f) { Level = 0.69f },
        new(new(x, z + 1.7f), new(x, z - 0.5f), 1.1f) { ToLevel = 0.69f },
    ];

    public static void Pier(this LevelBuilder level, float x, float z)
    {
        level.Put(Props.LandingStage, x, z, 180, onSea: true);
        var board = Once("Gangboard", () => Shapes.Box(2.2f, 0.1f, 0.36f, 0.02f).Paint(Palette.PaleWood).Mottle(0.08f));
        for (var i = 0; i < 4; i++)
            level.Put(board, x, z + 0.2f + i * 0.42f, 0, 1, -0.1f, tilt: new(15, 0));
    }
}
