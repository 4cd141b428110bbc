using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>What the hero wears, as it lies in the backpack.</summary>
public static class Armour
{
    public static Mesh Helmet => field ??= new Shape
    {
        Lathe(10, (0.3f, 0), (0.31f, 0.16f), (0.25f, 0.36f), (0.12f, 0.47f), (0, 0.5f)).Smooth(70)
            .Paint(Palette.Iron.Shade(0.85f), Color.White),
        Ring(0.31f, 0.035f, 10, 5).Turn(90, 0, 0).Up(0.02f).Paint(Palette.Gold),
        // Eyes look out beside the nose guard. The slits lie close to the round steel.
        Box(0.17f, 0.1f, 0.05f, 0.02f).Turn(26).At(0.128f, 0.11f, 0.262f).Paint(Palette.Ink).BothSides(),
        Box(0.075f, 0.3f, 0.07f, 0.02f).At(0, 0.02f, 0.3f).Paint(Palette.Gold),
        Box(0.16f, 0.2f, 0.05f, 0.02f).Turn(52).At(0.25f, -0.13f, 0.19f).Paint(Palette.Iron, Color.White).BothSides(),
        Lathe(6, (0, 0), (0.09f, 0.08f), (0.07f, 0.24f), (0, 0.34f)).Turn(-28, 0, 0).At(0, 0.47f, -0.03f)
            .Paint(Palette.DarkBlue, Palette.Blue),
    }.ToMesh("Helmet", Finish.Loose);

    public static Mesh Breastplate => field ??= new Shape
    {
        Loft(0.1f, (0.4f, 0.28f, 0), (0.46f, 0.34f, 0.2f), (0.56f, 0.38f, 0.4f), (0.42f, 0.28f, 0.55f))
            .Paint(Palette.Iron.Shade(0.85f), Color.White),
        Loft(0.08f, (0.43f, 0.31f, 0), (0.44f, 0.32f, 0.08f)).Paint(Palette.Soil),
        Box(0.1f, 0.09f, 0.04f, 0.01f).At(0, 0, 0.16f).Paint(Palette.Gold),
        Ball(0.13f, 8, 5).Scale(1, 0.75f, 1).At(0.28f, 0.45f, 0).Paint(Palette.Gold).BothSides(),
        Ring(0.15f, 0.04f, 9, 5).Turn(90, 0, 0).Up(0.55f).Paint(Palette.Gold),
        Extrude([new(0, 0.12f), new(0.08f, 0), new(0, -0.12f), new(-0.08f, 0)], 0.05f, 0.01f).At(0, 0.34f, 0.2f)
            .Paint(Palette.Blue),
    }.ToMesh("Breastplate", Finish.Loose);

    public static Mesh Boots => field ??= new Shape
    {
        Boot().At(0.15f, 0, 0.04f),
        Boot().Turn(-14).At(-0.16f, 0, -0.04f),
    }.ToMesh("Boots", Finish.Loose);

    private static Shape Boot() =>
    [
        Loft(0.05f, (0.2f, 0.22f, 0), (0.17f, 0.19f, 0.12f), (0.18f, 0.2f, 0.4f)).Paint(Palette.Soil, Palette.Wood),
        Loft(0.05f, (0.21f, 0.42f, 0), (0.19f, 0.36f, 0.1f), (0.13f, 0.2f, 0.16f)).At(0, 0, 0.1f)
            .Paint(Palette.Soil, Palette.Wood),
        Loft(0.05f, (0.23f, 0.25f, 0), (0.23f, 0.25f, 0.08f)).Up(0.36f).Paint(Palette.Cloth),
        Box(0.23f, 0.05f, 0.46f, 0.01f).At(0, -0.03f, 0.09f).Paint(Palette.Ink),
        Box(0.2f, 0.05f, 0.22f, 0.01f).At(0, 0.2f, 0).Paint(Palette.Gold),
    ];
}
