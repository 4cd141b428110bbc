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

    /// <summary>Four blades, lit at their tips.</summary>
    private static Shape Tuft()
    {
        var tuft = new Shape();
        for (var blade = 0; blade < 4; blade++)
        {
            var (height, lean) = (0.3f + 0.06f * (blade % 3), 24 + 9 * (blade % 2));
            tuft.Add(Lathe(3, (0.06f, 0), (0, height)).Open(0, -1, 0).Turn(lean, 0, 0).Turn(blade * 90 + 20));
        }

        return tuft.Paint(Palette.DarkGrass.Shade(0.92f), Color.Hex("#B4E372"));
    }

    private static Shape Flower(Color petals, Color heart) =>
    [
        Lathe(3, (0.03f, 0), (0, 0.24f)).Open(0, -1, 0).Paint(Palette.DarkGrass),
        Lathe(5, (0.14f, 0.2f), (0, 0.25f)).Open(0, -1, 0).Paint(petals),
        Lathe(3, (0.055f, 0.235f), (0, 0.3f)).Open(0, -1, 0).Paint(heart),
    ];

    private static Shape Pebbles() =>
    [
        Lathe(5, (0.16f, 0), (0.1f, 0.1f), (0, 0.12f)).Open(0, -1, 0).Jitter(0.03f, 4).Flat()
            .Paint(Palette.Rock, Palette.Stone),
        Lathe(4, (0.09f, 0), (0, 0.08f)).Open(0, -1, 0).At(0.2f, 0, 0.06f).Flat().Paint(Palette.Rock, Palette.Stone),
    ];
}
