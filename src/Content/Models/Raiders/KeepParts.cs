using static Content.Models.Raiders.RaiderColors;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Parts that several castles have in common.</summary>
public static class KeepParts
{
    /// <summary>A round tower with a cone roof, and single stones that stick out of its wall.</summary>
    public static Shape RoundTower(Color wall, Color roof, Color light, float radius, float height, float roofHeight) =>
    [
        // The wall, which is wider at the top.
        Lathe(9, (radius * 1.25f, -0.5f), (radius, 0.6f), (radius * 0.94f, height - 0.5f),
            (radius * 1.2f, height - 0.1f), (radius * 1.2f, height + 0.25f))
            .Paint(wall.Shade(0.72f), wall),
        // Two rows of stones that stick out. They reach into the wall, or they would hang in the air in front of its
        // flat sides.
        Parts.Slab(0.42f, 0.2f, 0.15f).At(0, height * 0.3f, radius * 1.02f - 0.1f).Turn(25).Around(6)
            .Paint(wall.Shade(1.18f)),
        Parts.Slab(0.34f, 0.18f, 0.15f).At(0, height * 0.76f, radius * 0.94f - 0.1f).Turn(50).Around(5)
            .Paint(wall.Shade(1.18f)),
        // A golden band, and the roof.
        Lathe(9, (radius * 1.02f, height * 0.52f), (radius * 1.01f, height * 0.52f + 0.2f)).Open(0, 1, 0).Open(0, -1, 0)
            .Paint(Palette.Gold),
        Coverings.ConeRoof(radius * 1.36f, roofHeight, roof, 3).Up(height + 0.24f),
        // A lit window.
        Parts.Slab(0.4f, 0.78f, 0.05f).At(0, height * 0.62f, radius * 0.98f).Paint(wall.Shade(0.55f)),
        Panel(0.22f, 0.6f).At(0, height * 0.62f + 0.09f, radius * 0.98f + 0.055f).Paint(Color.Hex("#FFC45E"), light),
        // Spikes. None of them is above the window, where it would look like a loose part.
        Spike(0.5f).At(0, height - 0.15f, radius * 1.15f).Turn(36).Around(5),
    ];

    /// <summary>
    /// The entrance of a castle: an arch with a portcullis and a horned skull. Its front is 1 unit in front of the
    /// origin.
    /// </summary>
    public static Shape KeepGate(Color wall, Color light, bool hasBattlements = true) =>
    [
        // The gatehouse.
        Loft(0.2f, (3.5f, 1.5f, -0.2f), (3.1f, 1.3f, 2.75f), (3.4f, 1.5f, 2.9f), (3.4f, 1.5f, 3.1f))
            .Paint(wall.Shade(0.72f), wall.Shade(1.18f)),
        hasBattlements ? Parts.Battlements(3.4f, 1.5f, wall.Shade(1.18f), 0.42f).Up(3.1f) : [],
        hasBattlements ? Parts.Stones(0.5f, 2, wall.Shade(1.3f), 5, 6).At(1.42f, 0.4f, 0.66f).BothSides() : [],
        // The gate itself.
        Extrude(Parts.Arch(1.15f, 2.2f), 0.3f).At(0, 0, 0.65f).Paint(wall.Shade(1.28f)),
        Portcullis(light).At(0, 0, 0.82f),
        Skull(1.2f).At(0, 2.15f, 0.9f),
        // The threshold.
        Loft(0.2f, (3.2f, 1, -0.2f), (3, 0.9f, 0.24f)).At(0, 0, 1.3f).Paint(wall, wall.Shade(1.18f)),
    ];

    /// <summary>Bars in front of the light inside. They fall when the gate is broken open.</summary>
    public static Shape Portcullis(Color light, float size = 1) => new Shape
    {
        Card(Parts.Arch(0.92f, 1.95f)).Paint(light, Palette.DarkCrimson),
        Box(0.1f, 1.75f, 0.07f, 0).At(-0.6f, 0, 0.04f).Repeat(4, 0.4f, 0, 0).Paint(Palette.Ink),
        Box(1.7f, 0.09f, 0.07f, 0).At(0, 0.5f, 0.06f).Repeat(2, 0, 0.6f, 0).Paint(Palette.Ink),
    }.Scale(size, size, 1).Piece(ModelPieces.Gate);

    /// <summary>The emblem of the raiders. It disappears when the castle is captured.</summary>
    public static Shape Skull(float size) => new Shape
    {
        // The skull with its jaw, the eyes and the horns.
        Icosphere(0.5f, fine: true).Smooth(180).Scale(1, 0.9f, 0.75f).Up(0.5f).Paint(Bone.Shade(0.9f), Bone),
        Box(0.5f, 0.3f, 0.4f, 0.05f).At(0, -0.02f, 0.08f).Paint(Bone.Shade(0.92f)),
        Icosphere(0.15f).Scale(1, 1.2f, 0.6f).At(0.2f, 0.47f, 0.35f).BothSides().Paint(Palette.Ink),
        Tube(6, (new(0.4f, 0.7f, 0), 0.13f), (new(0.8f, 0.85f, 0), 0.1f), (new(0.95f, 1.3f, 0.05f), 0)).BothSides()
            .Paint(Palette.Straw, Bone),
    }.Scale(size).Piece(ModelPieces.Skull);

    private static Shape Spike(float length) =>
        Lathe(4, (0.1f, 0), (0, length)).Open(0, -1, 0).Turn(72, 0, 0).Paint(Palette.Straw, Bone);
}
