using Engine.Drawing;
using Engine.Landscapes;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>The ground of all islands: its colours, and what grows on it for the eye alone.</summary>
public static class Scenery
{
    public static readonly LandscapeStyle Green = new()
    {
        Grass = Palette.Grass,
        DarkGrass = Palette.DarkGrass,
        Path = Palette.Path,
        Sand = Palette.Sand,
        Rock = Palette.Rock,
        SeaBed = Color.Hex("#4FA9C9"),
        Covers =
        [
            new GroundCover(Tuft(), Ground.Grass, 0.85f),
            new GroundCover(Flower(Color.Hex("#FFFFFF"), Palette.Gold), Ground.Grass, 0.13f),
            new GroundCover(Flower(Palette.Gold, Palette.Wood), Ground.Grass, 0.1f),
            new GroundCover(Flower(Palette.Blossom, Palette.Gold), Ground.Grass, 0.1f),
            new GroundCover(Pebbles(), Ground.Grass, 0.1f),
            new GroundCover(Pebbles(), Ground.Sand, 0.22f),
            new GroundCover(Tuft().Scale(1.2f), Ground.Sand, 0.05f),
        ],
    };

    /// <summary>Five blades, lit at their tips.</summary>
    private static Shape Tuft()
    {
        var tuft = new Shape();
        for (var blade = 0; blade < 5; blade++)
        {
            var (height, lean) = (0.3f + 0.06f * (blade % 3), 24 + 9 * (blade % 2));
            tuft.Add(Lathe(3, (0.06f, 0), (0, height)).Open(0, -1, 0).Turn(lean, 0, 0).Turn(blade * 72 + 20));
        }

        return tuft.Paint(Palette.DarkGrass, Color.Hex("#A9DC6C"));
    }

    private static Shape Flower(Color petals, Color heart) =>
    [
        Lathe(3, (0.025f, 0), (0.02f, 0.2f)).Paint(Palette.DarkGrass),
        Lathe(5, (0.03f, 0.17f), (0.12f, 0.23f), (0, 0.22f)).Paint(petals),
        Lathe(4, (0.045f, 0.22f), (0, 0.27f)).Paint(heart),
    ];

    private static Shape Pebbles() =>
    [
        Lump(0.13f).Scale(1.2f, 0.7f, 1).Jitter(0.02f, 4).Paint(Palette.Rock, Palette.Stone),
        Lump(0.08f).Scale(1, 0.7f, 1.2f).At(0.2f, 0, 0.06f).Paint(Palette.Rock, Palette.Stone),
    ];
}
