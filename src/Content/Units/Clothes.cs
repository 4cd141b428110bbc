using Content.Models;
using static Engine.Modelling.Shapes;

namespace Content.Units;

/// <summary>
/// Clothes that are worn over the coat. Positions are relative to the hips, and those of pauldrons to the shoulder.
/// </summary>
internal static class Clothes
{
    public static Shape Collar(Color color) =>
        Loft(0.15f, (0.61f, 0.48f, 0.45f), (0.4f, 0.34f, 0.61f)).Open(0, -1, 0).Smooth(80).Paint(color);

    public static Shape FurCollar() =>
        Lathe(8, (0.3f, 0.4f), (0.48f, 0.46f), (0.42f, 0.6f), (0.2f, 0.64f)).Scale(1.1f, 1, 0.8f).Jitter(0.05f, 4)
            .Flat().Open(0, -1, 0).Paint(Color.Hex("#8C7A72"), Color.Hex("#C4B2A4"));

    public static Shape Cape(Color color) =>
        Loft(0, (0.74f, 0.06f, -0.28f), (0.58f, 0.08f, 0.12f), (0.42f, 0.08f, 0.56f)).Bend(14).At(0, 0, -0.3f)
            .Smooth(70).Paint(color.Shade(0.82f), color);

    /// <summary>The upper part of a hero's cape, with a crest. It has two parts, so that it can bend when it flies.</summary>
    public static Shape CapeTop(Color color) => new Shape
    {
        Loft(0, (0.66f, 0.05f, -0.46f), (0.6f, 0.06f, -0.2f), (0.44f, 0.07f, 0)).Smooth(70)
            .Paint(color.Shade(0.92f), color),
        Parts.Slab(0.23f, 0.23f, 0.02f).Up(-0.115f).Turn(0, 0, 45).Turn(180).At(0, -0.25f, -0.03f).Paint(Palette.Gold),
    };

    /// <summary>The lower part of the cape, attached to the lower edge of <see cref="CapeTop"/>.</summary>
    public static Shape CapeHem(Color color) =>
    [
        Loft(0, (0.76f, 0.045f, -0.28f), (0.66f, 0.05f, 0.02f)).Smooth(70)
            .Paint(color.Shade(0.82f), color.Shade(0.92f)),
        Loft(0, (0.8f, 0.055f, -0.35f), (0.765f, 0.055f, -0.27f)).Paint(Palette.Gold),
    ];

    /// <summary>The stripes of a sailor's shirt.</summary>
    public static Shape Stripes(Color color) => new Shape
    {
        Loft(0.15f, (0.6f, 0.48f, 0.2f), (0.6f, 0.48f, 0.27f)),
        Loft(0.15f, (0.59f, 0.47f, 0.34f), (0.57f, 0.45f, 0.41f)),
        Loft(0.15f, (0.52f, 0.41f, 0.49f), (0.44f, 0.35f, 0.55f)),
    }.Open(0, 1, 0).Open(0, -1, 0).Smooth(80).Paint(color);

    /// <summary>The crest on a tabard.</summary>
    public static Shape Crest() =>
        Parts.Slab(0.15f, 0.15f, 0.03f).Up(-0.075f).Turn(0, 0, 45).At(0, 0.386f, 0.24f).Paint(Palette.Gold);

    public static Shape Braces(Color color) =>
        Loft(0, (0.07f, 0.49f, 0.1f), (0.07f, 0.51f, 0.32f), (0.07f, 0.43f, 0.53f)).Open(0, -1, 0).At(0.13f, 0, 0)
            .BothSides().Paint(color);

    public static Shape Fleece() =>
        Loft(0.14f, (0.64f, 0.5f, 0.18f), (0.66f, 0.52f, 0.36f), (0.46f, 0.38f, 0.58f)).Jitter(0.04f, 6).Flat()
            .Open(0, -1, 0).Paint(Palette.Linen, Color.White);

    /// <summary>The arrows stick out over the shoulder, so that they are visible from above.</summary>
    public static Shape Quiver(Color color, Color rim) => new Shape
    {
        Cylinder(0.11f, 0.56f, 6, 0).Paint(color),
        Lathe(6, (0.13f, 0.46f), (0.13f, 0.58f)).Open(0, -1, 0).Paint(rim),
        Box(0.07f, 0.26f, 0.07f, 0).Open(0, -1, 0).At(0.05f, 0.58f, 0.03f).BothSides().Paint(Color.White),
        Box(0.07f, 0.3f, 0.07f, 0).Open(0, -1, 0).At(0, 0.58f, -0.05f).Paint(Palette.Crimson),
    }.Turn(-8, 0, -32).At(-0.06f, 0.02f, -0.28f);

    public static Shape Pack() => new Shape
    {
        Box(0.5f, 0.08f, 0.34f, 0.02f).Paint(Palette.Leather),
        Box(0.07f, 0.7f, 0.07f, 0).At(0.2f, 0, 0.14f).BothSides().Paint(Palette.Wood),
        Box(0.5f, 0.07f, 0.06f, 0).At(0, 0.62f, 0.14f).Paint(Palette.Wood),
    }.At(0, 0, -0.38f);

    public static Shape Pauldron(Color color, float size = 1) =>
        Lathe(6, (0.18f, -0.07f), (0.16f, 0.07f), (0, 0.19f)).Scale(size).At(0.02f, 0, 0)
            .Paint(color.Shade(0.88f), color.Shade(1.05f));
}
