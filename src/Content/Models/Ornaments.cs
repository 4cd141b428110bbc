using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>The colours of one rank of equipment.</summary>
/// <param name="Metal">Blades.</param>
/// <param name="Plate">Armour. Blades are brighter, since they are smaller.</param>
/// <param name="Edge">Polished edges.</param>
/// <param name="Fitting">What holds the parts together.</param>
/// <param name="Wrap">Plumes and cloth, lighter than the grip.</param>
internal sealed record Trim(Color Metal, Color Edge, Color Plate, Color Fitting, Color Grip, Color Wrap, Color Gem)
{
    /// <summary>Each rank contrasts with the colour of its cell in the UI.</summary>
    private static readonly Trim[] Ranks =
    [
        new(Palette.Iron.Shade(0.86f), Color.Hex("#E9EEF4"), Palette.Iron.Shade(1.1f), Palette.DarkIron, Palette.Wood,
            Palette.Leather, Palette.Iron),
        new(Color.Hex("#CFE3F6"), Color.White, Color.Hex("#A9D1FB"), Palette.Gold, Palette.DarkWood, Color.Hex("#FFB24A"),
            Color.Hex("#37C8FF")),
        new(Color.Hex("#F3C9FF"), Color.White, Color.Hex("#A873EA"), Palette.Gold, Color.Hex("#43207A"),
            Color.Hex("#FF9BE3"), Color.Hex("#FF4FD0")),
        new(Color.Hex("#5FD4FF"), Color.White, Color.Hex("#48BFF5"), Color.Hex("#FFC933"), Palette.DarkCrimson,
            Palette.Crimson, Color.Hex("#FF3B4E")),
        new(Color.Hex("#FFE9A8"), Color.White, Color.Hex("#FFD04A"), Color.Hex("#FFF6DC"), Color.Hex("#3B2A7E"),
            Color.Hex("#6A4BD8"), Color.Hex("#23E08C")),
    ];

    public static int Count => Ranks.Length;

    public static Trim Of(int rank) => Ranks[rank];
}

/// <summary>Decoration of precious equipment.</summary>
internal static class Ornaments
{
    /// <summary>A cut gem that faces Z.</summary>
    public static Shape Gem(float radius, Trim trim) =>
        Lathe(6, (radius, 0), (radius * 0.55f, radius * 0.4f)).Open(0, -1, 0).Flat().Turn(90, 0, 0)
            .Paint((point, _) => Color.Lerp(trim.Gem, Color.White, point.Y > radius * 0.3f ? 0.5f : 0));

    /// <summary>Gems on both sides of something flat.</summary>
    /// <param name="lift">Distance of the gems from its middle.</param>
    public static Shape Gems(float radius, Trim trim, float lift = 0.03f) => Gem(radius, trim).At(0, 0, lift).Around(2);

    public static Shape Spike(float radius, float height) => Lathe(5, (radius, 0), (0, height)).Flat();

    /// <summary>Three feathers, spread to the right.</summary>
    public static Shape Wing() => Extrude(
    [
        new(0, 0), new(0.2f, 0.02f), new(0.36f, 0.13f), new(0.46f, 0.36f), new(0.31f, 0.25f), new(0.33f, 0.4f),
        new(0.19f, 0.27f), new(0.18f, 0.36f), new(0, 0.17f),
    ], 0.08f);
}
