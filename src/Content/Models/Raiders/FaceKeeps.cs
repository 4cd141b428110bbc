/*
 * Builds one castle model from primitive shapes, with its front towards positive z. FaceKeep first
 * makes a wide base, then adds two towers to that same shape in a loop, and last returns it in a
 * new shape together with the parts in the middle: gate, teeth, bridge, hall and flag. Those
 * middle parts are placed from the castle's centre, while everything in a tower is placed from
 * that tower's own axis.
 */
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>The Twins: a castle with a pale tower and a dark one.</summary>
public static class FaceKeeps
{
    /// <summary>
    /// Colour of the shared base only, kept between the two wall colours so that it suits both
    /// towers.
    /// </summary>
    private static readonly Color Low = Color.Hex("#8A7C9C");

    /// <summary>The two towers with a gate between them. From a distance, they look like a horned face.</summary>
    public static Shape FaceKeep()
    {
        var pale = Color.Hex("#E6DAD6");
        var dark = Color.Hex("#66587E");
        // Used for the upper part of the horns and for the row of four teeth over the gate, at x
        // -0.66, -0.22, 0.22 and 0.66.
        var bone = Color.Hex("#F6E8CE");
        // The base spans heights -0.6 to 0.4. The towers start at -0.3, inside it, so no gap shows
        // under them.
        var keep = new Shape
        {
            Loft(0.8f, (11.6f, 6.4f, -0.6f), (11, 5.8f, 0.4f)).Jitter(0.05f, 4)
                .Paint(Low.Shade(0.8f), Low.Shade(1.1f)).Mottle(0.05f),
        };

        // The cast gives the list a type, which foreach needs here. The sign mirrors x positions
        // and the tilt of the brow.
        foreach (var side in (int[])[-1, 1])
        {
            var wall = side > 0 ? pale : dark;
            var light = wall.Shade(1.16f);
            // The horn's tip is at 3.7 from the tower's axis, so the final shift of 3.2 puts it at
            // x 6.9 or -6.9. Its colour blend is clamped because the tip, at height 4.9, would
            // give 1.56.
            keep.Add(new Shape
            {
                // The tower, with stones that stick out and a golden band.
                Lathe(13, (2.6f, -0.3f), (2.2f, 0.7f), (1.95f, 2.75f), (2.35f, 3.1f), (2.35f, 3.4f), (2.1f, 3.4f))
                    .Paint(wall.Shade(0.74f), wall),
                Parts.Slab(0.6f, 0.28f, 0.21f).At(0, 0.75f, 2.05f).Around(9).Paint(light),
                Lathe(13, (2.17f, 1.28f), (2.16f, 1.5f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Gold),
                Box(0.5f, 0.5f, 0.3f, 0).Open(0, -1, 0).At(0, 3.38f, 2.2f).Around(12).Paint(light),
                Coverings.ConeRoof(2, 2.15f, Palette.Crimson, 3).Up(3.3f),
                // An eye that glows.
                new Shape
                {
                    Cylinder(0.95f, 0.5f, 12, 0.05f).Turn(90, 0, 0).Paint(Palette.Gold.Shade(0.8f), Palette.Gold),
                    Cylinder(0.72f, 0.56f, 12, 0).Turn(90, 0, 0).Paint(Color.Hex("#FF7A2E"), Color.Hex("#FFE27A")),
                    Icosphere(0.3f).Scale(0.6f, 1.3f, 0.5f).At(0, 0, 0.5f).Paint(Palette.Ink),
                    Box(2.3f, 0.34f, 0.6f, 0.05f).Turn(0, 0, side * 18).At(-side * 0.05f, 0.68f, 0.32f)
                        .Paint(wall.Shade(0.7f), wall.Shade(0.92f)),
                }.Turn(-30, 0, 0).At(0, 1.95f, 1.95f),
                // A horn in its golden socket.
                Tube(8, (new(side * 1.5f, 2.5f, 0.7f), 0.56f), (new(side * 2.9f, 2.5f, 1), 0.5f),
                    (new(side * 3.8f, 3, 1.2f), 0.38f), (new(side * 4.1f, 4, 1.3f), 0.24f),
                    (new(side * 3.7f, 4.9f, 1.3f), 0))
                    .Paint((point, _) => Color.Lerp(Palette.Straw.Shade(0.8f), bone,
                        Math.Clamp((point.Y - 2.4f) / 1.6f, 0, 1))),
                Cylinder(0.56f, 0.3f, 9, 0.04f).Turn(0, 0, 90).At(side * 2.3f, 2.5f, 0.86f).Paint(Palette.Gold),
            }.At(side * 3.2f, 0, 0));
        }

        // The mouth between them, and a covered bridge above.
        return
        [
            keep,
            KeepParts.KeepGate(Color.Hex("#A293B2"), Color.Hex("#FFA24A")).At(0, 0, 1.4f),
            Lathe(4, (0, -0.62f), (0.17f, 0)).At(-0.66f, 1.78f, 2.4f).Repeat(4, 0.44f, 0, 0).Paint(bone),
            Box(2.6f, 0.14f, 1.5f, 0.03f).At(0, 3.06f, 0.1f).Paint(Color.Hex("#7A4B3F"), Color.Hex("#D99A5C")),
            Box(2.4f, 2.9f, 1.6f, 0.05f).At(0, 0.4f, -1.2f).Paint(Color.Hex("#7A4B3F"), Color.Hex("#D99A5C")),
            Roofs.HipRoof(2.4f, 0.8f, 1.6f, 0.3f, 2).At(0, 3.2f, -1.2f).Shingled(Palette.Crimson),
            Parts.Flag(Palette.Crimson, 1.1f).At(0, 3.7f, -1.2f),
        ];
    }
}
