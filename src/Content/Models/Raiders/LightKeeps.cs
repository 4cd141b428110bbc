/*
 * Builds the model of a striped lighthouse joined to a storehouse by a harbour wall with a gate.
 * The lighthouse is assembled first, around its own vertical axis, and only then moved into the
 * scene with the other buildings. Positions and sizes are plain numbers that have to agree with
 * each other, so moving one part usually means moving its neighbours too. Nothing is cached here:
 * each call builds a new shape.
 */
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Old Quay: a lighthouse and its storehouse.</summary>
public static class LightKeeps
{
    /// <summary>
    /// The dark and pale stone shades are derived from this colour, so changing it recolours the
    /// masonry together.
    /// </summary>
    private static readonly Color Wall = Color.Hex("#9C9DB4");

    /// <summary>A wide, striped lighthouse, and a long storehouse on the harbour wall next to it.</summary>
    public static Shape LightKeep()
    {
        var wall = Wall;
        var white = Color.Hex("#F6EEE8");
        var dark = wall.Shade(0.7f);
        var pale = wall.Shade(1.2f);
        var tower = new Shape { Lathe(13, (2.75f, -0.3f), (2.5f, 0.9f), (2.6f, 1), (2.6f, 1.2f)).Paint(dark, pale) };

        // Each band starts at the height and radius where the previous one ends, which keeps the
        // outline unbroken. The last has band = 3: it rises from 3.06 to 3.68 and narrows from 1.7
        // to 1.5.
        for (var band = 0; band < 4; band++)
        {
            var low = 1.2f + band * 0.62f;
            var high = 1.2f + (band + 1) * 0.62f;
            var color = band % 2 == 0 ? white : Palette.Crimson;
            tower.Add(Lathe(13, (2.3f - 0.2f * band, low), (2.3f - 0.2f * (band + 1), high)).Open(0, 1, 0)
                .Open(0, -1, 0).Paint(color.Shade(0.86f), color));
        }

        // The gallery starts at 3.6, slightly below the top of the bands at 3.68, so no gap shows.
        // Windows are moved outwards before they are turned, which swings them around the tower's
        // axis; their distances follow the narrowing wall, about 2.25 at height 1.35 and 1.88 at
        // 2.5.
        tower.Add(
        [
            // The gallery with its railing.
            Lathe(13, (1.5f, 3.6f), (1.95f, 3.78f), (1.95f, 3.95f)).Paint(pale, white),
            Lathe(4, (0.08f, 3.9f), (0.07f, 4.35f)).At(0, 0, 1.82f).Around(12).Paint(Palette.Gold),
            Ring(1.82f, 0.05f, 16, 4).Turn(90, 0, 0).Up(4.34f).Paint(Palette.Gold),
            // The lantern room.
            Box(0.1f, 0.95f, 0.1f, 0).At(0, 3.95f, 1.08f).Around(8).Paint(Palette.Ink),
            Coverings.ConeRoof(1.35f, 1, Palette.Crimson, 2).Up(4.85f),
            // Two windows.
            Parts.Window(0.5f, 0.6f).At(0, 1.35f, 2.22f).Turn(28),
            Parts.Window(0.5f, 0.6f).At(0, 2.5f, 1.92f).Turn(-20),
        ]);
        // The battlements repeat the harbour wall's width, depth and offset, and stand on its top
        // at 2.1.
        return
        [
            // The ground with the lighthouse.
            Loft(0.8f, (12.4f, 7, -0.6f), (11.8f, 6.4f, 0.4f)).Paint(dark, wall).Mottle(0.05f),
            tower.At(3.5f, 0.1f, -0.2f),
            // The harbour wall with its gate.
            Loft(0.2f, (8.8f, 1.3f, 0.3f), (8.5f, 1.1f, 1.75f), (8.8f, 1.4f, 1.9f), (8.8f, 1.4f, 2.1f))
                .At(-1.3f, 0, 2.1f).Paint(dark, pale),
            Parts.Battlements(8.8f, 1.4f, pale, 0.42f).At(-1.3f, 2.1f, 2.1f),
            Parts.Stones(3.2f, 1.1f, pale.Shade(1.08f), 9, 3).At(-3.7f, 0.5f, 2.74f),
            KeepParts.KeepGate(wall, Color.Hex("#FFA24A")).At(0, 0, 2.7f),
            // The storehouse, with a dormer in its roof.
            Box(5.4f, 2.1f, 3, 0.06f).At(-2.6f, 0.3f, -0.9f).Paint(Color.Hex("#C9A98E"), Color.Hex("#F3DCC0")),
            Box(0.16f, 2.1f, 0.1f, 0).At(-5.1f, 0.3f, 0.64f).Repeat(5, 1.25f, 0, 0).Paint(Color.Hex("#7A5244")),
            Box(5.4f, 0.16f, 0.1f, 0).At(-2.6f, 1.5f, 0.65f).Paint(Color.Hex("#7A5244")),
            Roofs.HipRoof(5.4f, 1.75f, 3, 0.45f, 5).At(-2.6f, 2.4f, -0.9f).Shingled(Palette.Crimson),
            Lathe(4, (0.05f, 0), (0.16f, 0.18f), (0, 0.65f)).At(-4, 4.1f, -0.9f).Repeat(2, 2.8f, 0, 0)
                .Paint(Palette.Gold),
            new Shape
            {
                Box(1.3f, 0.9f, 1.3f, 0.04f).Paint(Color.Hex("#C9A98E"), Color.Hex("#F3DCC0")),
                Roofs.HipRoof(1.3f, 0.8f, 1.3f, 0.3f, 2).Up(0.9f).Shingled(Palette.Crimson),
                Parts.Window(0.5f, 0.5f).At(0, 0.2f, 0.68f),
            }.At(-2.6f, 2.5f, 0.1f),
            KeepParts.RoundTower(wall, Palette.Crimson, Palette.Glass, 0.95f, 2.5f, 1.45f).At(-5.5f, 0, 2),
            Parts.Banner(Palette.Crimson, 0.95f, 1.4f).At(-2.4f, 1.9f, 2.85f),
            Parts.Banner(Palette.Crimson, 0.95f, 1.4f).At(2.35f, 1.9f, 2.85f),
            Parts.Barrel(0.8f).At(-4, 0.3f, 3.4f), Parts.Crate(0.8f).Turn(20).At(-4.9f, 0.2f, 3.6f),
            Parts.Crate(0.6f).Turn(50).At(-4.8f, 1, 3.6f),
        ];
    }
}
