using Content.Models.Ships;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Ship Graveyard: the sterns of three ships, which lean against each other on land.</summary>
public static class SternKeeps
{
    private static readonly Color Wood = Hulks.Wood;
    private static readonly Color Worn = Hulks.Worn;

    public static Shape Keep() =>
    [
        // The base, made of ballast and beams.
        Loft(0.9f, (10.4f, 6.6f, -0.6f), (9.6f, 5.8f, 0.5f)).Jitter(0.06f, 4)
            .Paint(Color.Hex("#5E7A84"), Color.Hex("#A8BDB4")).Mottle(0.07f),
        // The three sterns.
        Hulks.Stern(4.2f, 5.4f, Wood, Palette.Crimson).At(0, 0.3f, -0.6f),
        Hulks.Stern(3.1f, 3.7f, Wood.Shade(0.9f), Palette.Crimson).Turn(0, 0, -5).Turn(24).At(3.2f, 0.3f, 0.5f),
        Hulks.Stern(3.1f, 4.1f, Wood.Shade(1.08f), Palette.Crimson).Turn(0, 0, 6).Turn(-26).At(-3.2f, 0.3f, 0.4f),
        KeepParts.KeepGate(Wood, Color.Hex("#FFA24A")).At(0, 0, 2.5f),
        LookOut(7.6f, 1).Turn(0, 0, -7).At(1.9f, 0, -1.9f),
        LookOut(6.4f, 2).Turn(0, 0, 10).At(-2.9f, 0, -1.9f),
        // Ropes that tie them together.
        Tube(3, (new(2.8f, 6.8f, -1.9f), 0.04f), (new(4.9f, 0.6f, 1.2f), 0.04f)).Paint(RaiderColors.Rope),
        Tube(3, (new(-3.9f, 5.6f, -1.9f), 0.04f), (new(-5.1f, 0.6f, 1.2f), 0.04f)).Paint(RaiderColors.Rope),
        Tube(3, (new(2.8f, 6.8f, -1.9f), 0.04f), (new(-3.9f, 5.6f, -1.9f), 0.04f)).Paint(RaiderColors.Rope),
    ];

    /// <summary>A mast with a basket for an archer, at a height of 3 units.</summary>
    public static Mesh CrowsNest => Baked.Once("Crow's nest", static () =>
    [
        // The mast, with ropes from its top to the ground.
        Tube(7, (new(0, -0.5f, 0), 0.34f), (new(0, 2.8f, 0), 0.26f)).Paint(Wood.Shade(0.6f), Worn),
        Tube(4, (new(1.15f, -0.2f, 0), 0.07f), (new(0.5f, 2.8f, 0), 0.06f)).Around(5).Paint(RaiderColors.Rope),
        // The basket with a crimson band.
        Lathe(9, (0.5f, 2.5f), (1.05f, 2.85f), (1.2f, 3.5f), (1.08f, 3.5f), (0.95f, 3)).Paint(Wood.Shade(0.7f), Worn),
        Lathe(9, (1.17f, 3.15f), (1.2f, 3.36f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Crimson),
        Parts.Banner(Palette.Crimson, 0.9f, 1.4f).At(0, 3.3f, 1.1f),
        Parts.Flag(Palette.Crimson, 1.6f).At(0.8f, 3, -0.8f),
    ]);

    private static Shape LookOut(float height, int kind) =>
    [
        // The mast with its basket, and the yard with a cloth.
        Tube(7, (new(0, 0, 0), 0.26f), (new(0, height, 0), 0.13f)).Paint(Wood.Shade(0.6f), Worn),
        Hulks.Nest().Scale(1.15f).Up(height - 1.5f),
        Tube(5, (new(-1.5f, height - 2, 0.2f), 0.07f), (new(1.5f, height - 2, 0.2f), 0.07f)).Paint(Wood.Shade(0.7f), Worn),
        CampGear.Cloth(1.3f, 1.7f).At(0.7f - 0.1f * kind, height - 2, 0.3f),
        Parts.Flag(Palette.Crimson, 1.2f).Up(height - 0.3f),
    ];
}
