using Content.Models.Raiders;
using static Content.Models.Baked;
using static Content.Models.Wilds.Greenery;
using static Engine.Modelling.Shapes;

namespace Content.Models.Landmarks;

/// <summary>The treasures of the last island.</summary>
public static class Regalia
{
    private static readonly Color Gold = CrownKeeps.Gold;

    /// <summary>A heap of gold and jewels.</summary>
    public static Mesh Heap => Once("Hoard", Hoard, Finish.Standing with { Darkening = 0.3f });

    private static Shape Hoard()
    {
        // Dark, so that the coins stand out from each other.
        var hoard = new Shape { Lathe(12, (1.5f, -0.1f), (1.2f, 0.26f), (0.66f, 0.66f), (0, 0.86f)).Paint(Color.Hex("#8A4A1E")) };
        Color[] golds = [Gold, Gold.Shade(0.8f), Color.Hex("#FFE08A"), Gold.Shade(0.92f)];

        // Coins in a spiral, each turned by the golden angle. The slope gets steeper towards the edge of the heap, and the last
        // coins lie on the ground around it.
        for (var coin = 0; coin < 90; coin++)
        {
            var angle = coin * 137.5f;
            var distance = 0.19f * MathF.Sqrt(coin + 0.5f);
            var slope = distance > 1.55f ? 0 : 14 + 20 * distance;
            hoard.Add(Lathe(7, (0.2f, 0), (0.2f, 0.07f)).Open(0, -1, 0)
                .Turn(slope + 24 * (SeededRandom.At(coin, 1, 0, 3) - 0.5f), 0, 24 * (SeededRandom.At(coin, 2, 0, 3) - 0.5f))
                .At(0, MathF.Max(0.02f, 0.9f - 0.26f * distance - 0.2f * distance * distance), distance)
                .Turn(angle).Paint(golds[coin % 4]));
        }

        return
        [
            hoard,
            // A goblet, a crown and three jewels.
            Lathe(8, (0.24f, 0), (0.06f, 0.1f), (0.06f, 0.3f), (0.26f, 0.48f), (0.28f, 0.72f), (0.22f, 0.72f),
                (0.18f, 0.52f)).Turn(18, 0, 24).At(0.55f, 0.6f, 0.5f).Paint(Gold.Shade(0.8f), Color.Hex("#FFF0A8")),
            CrownKeeps.Diadem(0.36f, 6, 0.32f).Turn(24, 0, -14).At(-0.45f, 0.78f, 0.35f),
            Icosphere(0.17f).At(0.2f, 0.98f, 0.1f).Paint(Color.Hex("#C22B4A"), Color.Hex("#FF8A9C")),
            Icosphere(0.14f).At(-0.9f, 0.42f, 0.7f).Paint(Color.Hex("#2F97D0"), Color.Hex("#B6E8FF")),
            Icosphere(0.13f).At(1, 0.34f, 0.75f).Paint(Color.Hex("#3FAF6A"), Color.Hex("#C0FFC8")),
        ];
    }

    /// <summary>A red carpet with golden hems, along Z.</summary>
    public static Mesh Carpet => Once("Carpet", () => new Shape
    {
        Box(2.1f, 0.05f, 4.4f, 0).Paint(Palette.Crimson),
        Box(0.16f, 0.06f, 4.4f, 0).At(0.94f, 0, 0).BothSides().Paint(Gold),
    }.Piece(ModelPieces.Outwork), Finish.Bright);

    /// <summary>The golden crown in the middle of the square.</summary>
    public static Mesh Emblem => Once("Emblem", () =>
    [
        // A golden ring, a red disc, and the crown.
        Lathe(30, (2.32f, 0), (2.3f, 0.04f)).Open(0, -1, 0).Paint(Gold),
        Lathe(30, (2.1f, 0.04f), (2.08f, 0.055f)).Open(0, -1, 0).Paint(Color.Hex("#A8324E")),
        Extrude([new(-1.2f, -0.95f), new(1.2f, -0.95f), new(1.5f, 0.7f), new(0.72f, 0.05f), new(0, 1.15f),
            new(-0.72f, 0.05f), new(-1.5f, 0.7f)], 0.05f).Turn(-90, 0, 0).Up(0.06f).Paint(Gold),
    ], Finish.Bright);

    public static Mesh Bell => Once("Bell", static () =>
    [
        // The bell, its ring and a crimson band.
        Lathe(12, (0.75f, 0), (0.62f, 0.14f), (0.5f, 0.6f), (0.42f, 0.95f), (0.2f, 1.12f), (0, 1.14f))
            .Paint(Gold.Shade(0.8f), Gold.Shade(1.05f)),
        Ring(0.16f, 0.05f, 8, 4).Up(1.24f).Paint(Gold),
        Lathe(12, (0.64f, 0.2f), (0.6f, 0.3f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Crimson),
    ]);

    /// <summary>A gangway from a ship down to the beach, along Z.</summary>
    public static Mesh Gangway => Once("Gangway", static () =>
    [
        Box(0.95f, 0.1f, 3.4f, 0.02f).Paint(Color.Hex("#C08A5A"), Color.Hex("#F0C58A")),
        Box(0.95f, 0.07f, 0.1f, 0).At(0, 0.09f, -1.3f).Repeat(6, 0, 0, 0.52f).Paint(Color.Hex("#7A4B3F")),
    ], Finish.Loose);

    public static Shape ClippedCone(Color yew) =>
        [Lathe(10, (0.62f, 0.42f), (0.66f, 0.6f), (0.34f, 1.5f), (0, 2.2f)).Paint(yew.Shade(0.55f), yew.Shade(1.15f)),
            Tub()];

    public static Shape ClippedBalls(Color yew) =>
    [
        Crown(0.6f, yew.Shade(0.55f), yew.Shade(1.2f), 2, 0.95f, 0).Up(0.95f),
        Crown(0.36f, yew.Shade(0.6f), yew.Shade(1.25f), 3, 0.95f, 0).Up(1.72f), Tub(),
    ];

    private static Shape Tub() => Loft(0.1f, (0.8f, 0.8f, -0.1f), (1, 1, 0.45f), (1.1f, 1.1f, 0.55f))
        .Paint(CrownKeeps.Marble.Shade(0.8f), CrownKeeps.High);
}
