using static Content.Models.Baked;
using static Content.Models.Raiders.KeepParts;
using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Gull Rock: a wall with four towers and a hall.</summary>
public static class StoneKeep
{
    /// <summary>
    /// The castle that has to be captured on an island. It is low and wide, so that the camera shows all of it. Each
    /// island has its own walls, roof and details.
    /// </summary>
    /// <param name="more">Creates details that only this castle has.</param>
    /// <param name="hall">Creates the roof of the hall, if it isn't a hip roof.</param>
    public static Mesh Keep(string name, Color wall, Color roof, Color light, Func<Shape>? more = null,
        Func<Shape>? hall = null) => Once($"Keep of {name}", () =>
    {
        var dark = wall.Shade(0.72f);
        var pale = wall.Shade(1.18f);

        return
        [
            // The ground, and the wall with its battlements.
            Loft(0.7f, (9.6f, 7, -0.6f), (8.9f, 6.3f, 0.45f)).Jitter(0.05f, 4).Paint(dark, wall).Mottle(0.05f),
            Loft(0.3f, (7.7f, 5, 0.4f), (7.2f, 4.6f, 2.3f), (7.6f, 5, 2.5f), (7.6f, 5, 2.8f)).Paint(dark, pale),
            Parts.Battlements(7.6f, 5, pale, 0.46f).Up(2.8f),
            Parts.Stones(6.2f, 1.5f, pale.Shade(1.06f), 16, 3).At(0, 0.6f, 2.42f),
            Parts.Stones(0.5f, 2, pale.Shade(1.1f), 5, 6).At(1.42f, 0.4f, 3.26f).BothSides(),
            // The hall.
            Loft(0.15f, (4.2f, 3, 2.6f), (4, 2.8f, 3.7f)).At(0, 0, -0.5f).Paint(wall, pale),
            hall?.Invoke() ?? HipRoof(4, 1.5f, 2.8f, 0.45f, 4).At(0, 3.7f, -0.5f).Shingled(roof),
            Parts.Window(0.5f, 0.55f).At(-1, 2.95f, 0.93f).Repeat(3, 1, 0, 0),
            hall is null ? Lathe(4, (0.05f, 0), (0.16f, 0.18f), (0, 0.7f)).At(-0.55f, 5.05f, -0.5f)
                .Repeat(2, 1.1f, 0, 0).Paint(Palette.Gold) : [],
            // The gate.
            Loft(0.2f, (3.4f, 1.4f, 0), (3.1f, 1.3f, 2.75f), (3.4f, 1.5f, 2.9f), (3.4f, 1.5f, 3.1f)).At(0, 0, 2.6f)
                .Paint(dark, pale),
            Parts.Battlements(3.4f, 1.5f, pale, 0.42f).At(0, 3.1f, 2.6f),
            Extrude(Parts.Arch(1.15f, 2.2f), 0.3f).At(0, 0, 3.25f).Paint(pale.Shade(1.08f)),
            Portcullis(Color.Hex("#FF8A3C")).At(0, 0, 3.42f),
            Skull(1.15f).At(0, 2.15f, 3.5f),
            // Banners, and the four towers.
            Parts.Banner(Palette.Crimson, 0.8f, 1.5f).At(2.35f, 2.35f, 2.38f).BothSides(),
            Tower(1.05f, 3.2f, 1.75f).At(3.75f, 0, 2.1f).BothSides(),
            Tower(0.9f, 3.3f, 1.6f).At(3.6f, 0, -2.1f).BothSides(),
            // The threshold.
            Loft(0.2f, (3.2f, 1, -0.2f), (3, 0.9f, 0.24f)).At(0, 0, 3.9f).Paint(wall, pale),
            more?.Invoke() ?? [],
        ];

        Shape Tower(float radius, float height, float roofHeight) =>
            RoundTower(wall, roof, light, radius, height, roofHeight);
    });
}
