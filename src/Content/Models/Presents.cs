/*
 * Builds a gift box once, on first use, and shares the mesh afterwards. The ribbons are boxes that
 * run through the whole gift and stand out from the lid by 0.01 at the sides and 0.02 on top.
 */
using static Engine.Modelling.Shapes;

namespace Content.Models;

public static class Presents
{
    public static Mesh Gift => field ??= new Shape
    {
        // Box and lid.
        Box(0.62f, 0.42f, 0.62f, 0.04f).Paint(Palette.Blue.Shade(0.9f), Palette.Blue),
        Box(0.7f, 0.14f, 0.7f, 0.03f).Up(0.4f).Paint(Palette.Blue, Palette.Blue.Shade(1.15f)),
        // Ribbons and a bow.
        Box(0.14f, 0.56f, 0.72f, 0.01f).Paint(Palette.Gold),
        Box(0.72f, 0.56f, 0.14f, 0.01f).Paint(Palette.Gold),
        Ring(0.12f, 0.05f, 9, 5).Scale(1.25f, 0.85f, 1).Turn(0, 0, 24).At(0.15f, 0.65f, 0).BothSides()
            .Paint(Palette.Gold),
        Ball(0.07f, 7, 5).Up(0.54f).Paint(Palette.Gold),
    }.ToMesh("Gift", Finish.Loose);
}
