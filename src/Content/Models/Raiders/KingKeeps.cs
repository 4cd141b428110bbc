using Content.Models.Landmarks;
using static Content.Models.Baked;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>King's Causeway: a citadel with three tiers and the king's helmet on top.</summary>
public static class KingKeeps
{
    private static readonly Color Wall = Color.Hex("#9C8CC4");
    private static readonly Color Light = Color.Hex("#FFE08A");
    private static readonly Color Glow = Color.Hex("#FF9A3C");
    private static readonly Color Gold = CrownKeeps.Gold;

    /// <summary>A wall that supports a tier. It fills 2.2 units, and its outer side faces Z.</summary>
    /// <param name="top">Height of the ground behind it, above the sea.</param>
    public static Mesh Rampart(int kind, float top) => Once($"Rampart {kind} {top}", () =>
    [
        // The wall, with a golden kerb and merlons.
        Loft(0, (2.5f, 1.1f, -0.8f), (2.32f, 0.86f, 0.3f), (2.26f, 0.66f, top)).Paint(Causeway.Low.Shade(0.85f), Wall),
        Parts.Stones(1.9f, top - 0.5f, Causeway.High, 6, kind + 5).At(0, 0.3f, 0.36f),
        Box(2.34f, 0.2f, 0.94f, 0.04f).Up(top - 0.1f).Paint(Gold.Shade(0.72f), Gold.Shade(0.9f)),
        Box(0.62f, 0.62f, 0.46f, 0.05f).At(-0.56f, top + 0.08f, 0.12f).Repeat(2, 1.12f, 0, 0).Paint(Wall, Causeway.High),
        // A banner, or a lit window.
        kind == 0
            ? Parts.Banner(Palette.Crimson, 0.9f, MathF.Min(1.6f, top * 0.72f)).At(0, top - 0.2f, 0.36f)
            : new Shape
            {
                Extrude(Parts.Arch(0.36f, 0.9f), 0.12f).Paint(Causeway.High),
                Card(Parts.Arch(0.26f, 0.76f)).At(0, 0.05f, 0.07f).Paint(Glow, Light),
            }.At(0, top - 1.35f, 0.42f),
    ]);

    /// <summary>The raised drawbridge, 4.4 units wide. Its planks block the path.</summary>
    public static Mesh Drawbridge => Once("Drawbridge", static () =>
    [
        Planks().Turn(-84, 0, 0).At(0, 0.1f, 0.1f),
        KeepParts.Skull(1.7f).At(0, 1.35f, 0.5f),
        Parts.Shield(Palette.Crimson, 0.95f).At(1.45f, 1.5f, 0.36f).BothSides(),
    ]);

    /// <summary>A post that holds one of the drawbridge's chains.</summary>
    public static Mesh Pylon => Once("Pylon", static () =>
    [
        Loft(0.25f, (1.5f, 1.5f, -1), (1.15f, 1.15f, 0.6f), (0.95f, 0.95f, 3.3f), (1.3f, 1.3f, 3.5f), (1.3f, 1.3f, 3.8f))
            .Paint(Causeway.Low, Causeway.High),
        Coverings.ConeRoof(0.85f, 1.3f, Palette.Crimson, 2).Up(3.75f),
        Parts.Banner(Palette.Crimson, 0.7f, 1.5f).At(0, 3.1f, 0.52f),
    ]);

    /// <summary>The lowered drawbridge, with its far end towards Z.</summary>
    public static Mesh LoweredDrawbridge => Once("Drawbridge, let down", static () => [Planks().Up(0.06f)]);

    private static Shape Planks() =>
    [
        // Seven planks, and two golden strips on them.
        Box(4.3f, 0.12f, 0.5f, 0.03f).At(0, 0, 0.3f).Repeat(7, 0, 0, 0.54f)
            .Paint(RaiderColors.Timber, RaiderColors.Cut.Shade(0.8f))
            .Mottle(0.08f),
        Box(0.26f, 0.06f, 3.7f, 0).At(1.5f, 0.1f, 1.9f).BothSides().Paint(Gold.Shade(0.8f)),
    ];

    /// <summary>A tower with space for an archer, at a height of 3.2 units.</summary>
    public static Mesh Tower => Once("King's tower", static () =>
    [
        Parts.RoundTower(1.3f, 2.9f, Wall, 8),
        Lathe(9, (1.34f, 1.95f), (1.32f, 2.2f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Gold),
        Parts.Banner(Palette.Crimson, 0.9f, 1.5f).At(0, 2.7f, 1.3f),
        Parts.Slit(0.6f, Causeway.High, Light).At(0, 0.7f, 1.34f).Turn(40).Around(3),
    ]);

    /// <summary>The highest tower.</summary>
    public static Mesh Spire => Once("King's spire", static () =>
        KeepParts.RoundTower(Wall, Palette.Crimson, Light, 1.9f, 4.4f, 2.4f).Piece(ModelPieces.Outwork));

    /// <summary>Halls on top of each other, lit from inside, with a horned helmet at the top.</summary>
    /// <param name="widthFactor">1 fills the horizon. For the map it has to be narrower, or it would look too low.</param>
    public static Shape Citadel(float widthFactor = 1)
    {
        var dark = Wall.Shade(0.68f);
        var pale = Wall.Shade(1.22f);
        var keep = new Shape
        {
            // The ground and two square tiers.
            Loft(0.7f, (19.4f * widthFactor, 7.4f, -0.6f), (18.8f * widthFactor, 6.8f, 0.4f)).Paint(dark, Wall),
            Tier(16.4f * widthFactor, 5, 0.3f, 1.9f, (int)(14 * widthFactor)),
            Tier(11 * widthFactor, 3.6f, 1.9f, 2.9f, (int)(8 * widthFactor)).At(0, 0, -0.3f),
            // A round tier with the helmet.
            Lathe(14, (2, 2.8f), (1.75f, 3), (1.7f, 3.2f), (1.85f, 3.3f)).At(0, 0, -0.5f).Paint(Wall, pale),
            Causeway.Helmet(1.62f).At(0, 3.2f, -0.5f),
            // A round window above the gate.
            new Shape
            {
                Cylinder(0.86f, 0.24f, 16, 0.04f).Turn(90, 0, 0).Paint(Gold.Shade(0.8f), Gold),
                Cylinder(0.66f, 0.3f, 16, 0).Turn(90, 0, 0).Paint(Glow, Color.Hex("#FFF0A8")),
                new Shape { Box(0.08f, 1.34f, 0.1f, 0).At(0, -0.67f, 0.3f), Box(1.34f, 0.08f, 0.1f, 0).At(0, -0.04f, 0.3f) }
                    .Paint(Gold.Shade(0.7f)),
            }.At(0, 2.95f, 1.6f),
            KeepParts.KeepGate(Wall, Glow).Scale(1.05f, 0.72f, 1).At(0, 0, 2.9f),
        };

        // The towers, from the outer ones to the inner ones. The innermost stay beside the gate at any width.
        ReadOnlySpan<(float X, float Z, float Radius, float Height)> towers =
            [(8.4f, 2.2f, 1.15f, 2.4f), (8.2f, -1.9f, 1.05f, 3.3f), (5.4f, 1.3f, 0.8f, 3), (2.7f, 2.7f, 0.6f, 2.3f)];
        foreach (var (x, z, radius, height) in towers)
        {
            keep.Add(KeepParts.RoundTower(Wall, Palette.Crimson, Light, radius, height, radius * 1.6f)
                .At(x < 3 ? x : x * widthFactor, 0, z).BothSides());
        }

        return keep;

        Shape Tier(float width, float depth, float low, float high, int windows)
        {
            var step = (width - 1) / windows;
            return
            [
                Loft(0.3f, (width, depth, low), (width - 0.4f, depth - 0.4f, high - 0.3f), (width, depth, high - 0.1f),
                    (width, depth, high + 0.12f)).Paint(dark, pale),
                Parts.Battlements(width, depth, pale, 0.4f).Up(high + 0.12f),
                new Shape
                {
                    Extrude(Parts.Arch(0.34f, 0.95f), 0.2f).Paint(pale),
                    Card(Parts.Arch(0.24f, 0.8f)).At(0, 0.05f, 0.12f).Paint(Glow, Light),
                }.At(-step * (windows - 1) / 2, low + 0.42f, depth / 2 - 0.14f).Repeat(windows, step, 0, 0),
            ];
        }
    }
}
