using static Content.Models.Baked;
using static Content.Models.Raiders.KeepParts;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Stormhold: an irregular castle, and the towers on the path to it.</summary>
public static class StormCastles
{
    public static readonly Color Low = Color.Hex("#5B6D8E");
    public static readonly Color High = Color.Hex("#A9BCD4");
    private static readonly Color Wall = Color.Hex("#8FA1BE");

    /// <summary>A round tower of pale stone, with space for an archer at a height of 3.1 units.</summary>
    public static Mesh Tower => Once("Storm tower", () =>
    [
        // The wall with its merlons.
        Lathe(10, (1.75f, -0.6f), (1.4f, 0.5f), (1.25f, 2.5f), (1.6f, 2.95f), (1.6f, 3.15f))
            .Paint(Low.Shade(0.85f), High),
        Parts.Stones(1.2f, 1.6f, High, 5, 4).At(0, 0.7f, 1.26f).Turn(60).Around(4),
        Box(0.5f, 0.5f, 0.26f, 0).Open(0, -1, 0).At(0, 3.15f, 1.42f).Around(9).Paint(High.Shade(1.08f)),
        // A crimson band.
        Lathe(10, (1.3f, 1.9f), (1.29f, 2.15f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Crimson),
        Parts.Banner(Palette.Crimson, 1, 1.5f).At(0, 2.85f, 1.42f),
        Parts.Door(0.7f, 1.1f).At(0, 0.2f, 1.4f),
    ]);

    /// <summary>The commander's tower: higher than the others, with a roof and a flag.</summary>
    public static Mesh WarTower => Once("War tower", static () =>
    [
        RoundTower(Wall, Palette.Crimson, Color.Hex("#FFE08A"), 1.35f, 3.3f, 1.8f),
        Parts.Banner(Palette.Crimson, 1.1f, 1.7f).At(0, 2.7f, 1.35f),
        Parts.Flag(Palette.Crimson, 1.2f).Up(5.2f),
    ]);

    /// <summary>An old castle with a wide tower, a long hall and a wall that has begun to crumble.</summary>
    public static Shape Castle()
    {
        var wall = Wall;
        var roof = Palette.Crimson;
        var light = Color.Hex("#FFE08A");
        var dark = wall.Shade(0.72f);
        var pale = wall.Shade(1.18f);
        return
        [
            // The ground, and the wall in front of the buildings.
            Loft(0.7f, (10.6f, 7.4f, -0.6f), (9.9f, 6.7f, 0.45f)).Jitter(0.05f, 4).Paint(dark, wall).Mottle(0.05f),
            Loft(0.2f, (8.6f, 1.3f, 0.3f), (8.3f, 1.1f, 2.1f), (8.5f, 1.3f, 2.25f), (8.5f, 1.3f, 2.45f)).At(0, 0, 2.1f)
                .Paint(dark, pale),
            Parts.Battlements(8.5f, 1.3f, pale, 0.44f).At(0, 2.45f, 2.1f),
            Parts.Stones(7, 1.3f, pale.Shade(1.06f), 16, 3).At(0, 0.6f, 2.7f),
            KeepParts.KeepGate(wall, Color.Hex("#FFA24A")).At(0, 0, 2.6f),
            // The wide tower, which is on the right for attackers.
            Lathe(12, (2.5f, -0.3f), (2.1f, 0.7f), (1.95f, 3.1f), (2.35f, 3.5f), (2.35f, 3.85f)).At(-2.9f, 0, -0.7f)
                .Paint(dark, pale),
            Parts.Slab(0.5f, 0.24f, 0.2f).At(0, 1.2f, 1.92f).Turn(20).Around(8).At(-2.9f, 0, -0.7f)
                .Paint(pale.Shade(1.06f)),
            Parts.Slab(0.42f, 0.22f, 0.2f).At(0, 2.3f, 1.85f).Turn(40).Around(7).At(-2.9f, 0, -0.7f)
                .Paint(pale.Shade(1.06f)),
            Lathe(12, (2.02f, 2.65f), (2, 2.9f)).Open(0, 1, 0).Open(0, -1, 0).At(-2.9f, 0, -0.7f).Paint(Palette.Gold),
            Coverings.ConeRoof(2.1f, 1.7f, roof, 3).At(-2.9f, 3.7f, -0.7f),
            Box(0.5f, 0.5f, 0.28f, 0).Open(0, -1, 0).At(0, 3.85f, 2.18f).Around(11).At(-2.9f, 0, -0.7f).Paint(pale),
            // The hall, its ridge along the wall.
            Box(4.2f, 2.9f, 2.8f, 0.06f).At(1.75f, 0.4f, -1).Paint(dark, pale),
            Roofs.HipRoof(4.2f, 1.5f, 2.8f, 0.4f, 4).At(1.75f, 3.3f, -1).Shingled(roof),
            Parts.Window(0.5f, 0.6f).At(0.4f, 2.5f, 0.42f).Repeat(4, 0.9f, 0, 0),
            Lathe(4, (0.05f, 0), (0.16f, 0.18f), (0, 0.7f)).At(1.1f, 4.7f, -1).Repeat(2, 1.3f, 0, 0)
                .Paint(Palette.Gold),
            KeepParts.RoundTower(wall, roof, light, 0.95f, 2.9f, 1.5f).At(4.3f, 0, 2.3f),
            // A corner that has begun to collapse.
            Lathe(9, (1.2f, -0.3f), (0.95f, 0.6f), (0.92f, 1.7f), (0.9f, 2.2f))
                .Warp(point => point.Y > 1.5f
                    ? point with { Y = point.Y - 0.45f * point.X + 0.2f * MathF.Sin(point.Z * 5) }
                    : point).At(-4.3f, 0, 2.3f).Paint(dark, pale),
            Box(0.5f, 0.4f, 0.4f, 0.05f).Turn(20, 30, 12).At(-5.2f, 0, 3.5f).Paint(pale),
            Box(0.42f, 0.34f, 0.4f, 0.05f).Turn(0, 70, 24).At(-4.5f, 0, 3.9f).Paint(wall),
            Box(0.36f, 0.3f, 0.32f, 0.05f).Turn(30, 10, 0).At(-3.7f, 0, 3.6f).Paint(pale),
            Parts.Banner(Palette.Crimson, 0.85f, 1.5f).At(2.5f, 2.1f, 2.72f).BothSides(),
        ];
    }
}
