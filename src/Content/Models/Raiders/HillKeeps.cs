using static Content.Models.Baked;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Mill Hill: a windmill as large as a castle, and the farm around it.</summary>
public static class HillKeeps
{
    private static readonly Color Wall = Color.Hex("#F7E8D2");
    private static readonly Color Stone = Color.Hex("#C4A892");

    /// <summary>Height of the hub of the sails above the ground.</summary>
    public const float HubHeight = 3.8f;

    /// <summary>Distance of the sails from the middle of the mill.</summary>
    public const float HubDistance = 4.2f;

    /// <summary>The windmill. It changes to the player's colours when the castle is captured.</summary>
    public static Shape Mill()
    {
        const float heightFactor = 1.09f;
        var wood = Color.Hex("#7A4B3F");
        var cut = Color.Hex("#E9C394");
        return new Shape
        {
            // The wall, with stones that stick out and a crimson band.
            Lathe(14, (3.3f, -0.4f), (3.1f, 0.5f), (2.1f, 4.1f), (2.36f, 4.26f), (2.36f, 4.46f)).Paint(Stone, Wall),
            Parts.Slab(0.7f, 0.3f, 0.2f).At(0, 0.9f, 2.86f).Turn(12).Around(11).Paint(Stone.Shade(1.1f)),
            Parts.Slab(0.5f, 0.26f, 0.2f).At(0, 3.1f, 2.26f).Turn(30).Around(9).Paint(Wall.Shade(0.86f)),
            Lathe(14, (2.62f, 2.5f), (2.5f, 2.95f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Crimson),
            // A gallery from which the miller reached his sails.
            Lathe(14, (2.6f, 1.76f), (3.05f, 1.9f), (3.05f, 2.04f)).Paint(wood, cut),
            Lathe(4, (0.07f, 2), (0.06f, 2.6f)).At(0, 0, 2.97f).Around(14).Paint(wood),
            Ring(2.97f, 0.06f, 20, 4).Turn(90, 0, 0).Up(2.6f).Paint(cut),
            // A cap in the colour of the raiders.
            Lathe(14, (2.62f, 4.36f), (2.4f, 4.86f), (1.72f, 5.32f), (0.7f, 5.6f), (0, 5.64f)).Smooth(50)
                .Paint(Palette.Crimson.Shade(0.78f), Palette.Crimson.Shade(1.1f)),
            Lathe(14, (2.66f, 4.4f), (2.6f, 4.54f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Gold),
            // The axle of the sails, and two windows.
            Cylinder(0.26f, 2.1f, 8, 0).Turn(90, 0, 0).At(0, HubHeight / heightFactor, 1.1f).Paint(wood),
            Parts.Window(0.56f, 0.62f).Turn(-15, 0, 0).At(0, 3.15f, 2.28f).Turn(38),
            Parts.Window(0.56f, 0.62f).Turn(-15, 0, 0).At(0, 3.15f, 2.28f).Turn(-38),
        }.Scale(1.3f, heightFactor, 1.3f).Piece(ModelPieces.Outwork);
    }

    public static Mesh Sails => Once("Great sails", static () => MillKeeps.Wheel(6), Finish.Loose with { Darkening = 0.2f });

    /// <summary>Barns and silos around the mill, connected by a wall.</summary>
    public static Shape Farm()
    {
        Shape Silo(float radius, float height) =>
        [
            Lathe(10, (radius * 1.12f, -0.4f), (radius, 0.5f), (radius, height)).Paint(Stone, Wall),
            Lathe(10, (radius * 1.03f, height * 0.62f), (radius * 1.03f, height * 0.62f + 0.2f)).Open(0, 1, 0).Open(0, -1, 0)
                .Paint(Palette.Gold),
            Coverings.ConeRoof(radius * 1.4f, radius * 1.25f, Palette.Crimson, 3).Up(height),
            Parts.Window(0.42f, 0.5f).At(0, height * 0.24f, radius * 0.97f),
        ];

        Shape Barn() =>
        [
            Box(2.6f, 1.1f, 3, 0.06f).Paint(Stone, Wall),
            Roofs.HipRoof(2.6f, 1.15f, 3, 0.35f, 3).Up(1.1f).Shingled(Palette.Crimson),
            Parts.Window(0.5f, 0.5f).At(0, 0.35f, 1.52f),
        ];

        return
        [
            // The wall with its gate.
            Loft(0.1f, (11.4f, 0.9f, -0.4f), (11.2f, 0.7f, 1), (11.4f, 0.95f, 1.1f), (11.4f, 0.95f, 1.3f)).At(0, 0, 5.25f)
                .Paint(Stone, Wall),
            Parts.Stones(3.6f, 0.6f, Stone.Shade(1.12f), 9, 5).At(-3.4f, 0.2f, 5.61f).BothSides(),
            KeepParts.KeepGate(Stone.Shade(1.06f), Color.Hex("#FFB04A"), hasBattlements: false).Scale(0.9f, 0.79f, 1)
                .At(0, 0, 5.35f),
            Silo(0.8f, 1.2f).At(5.8f, 0, 5).BothSides(),
            Barn().Scale(0.8f).At(6, 0, 0.8f).BothSides(),
            Parts.Banner(Palette.Crimson, 0.9f, 1.1f).At(3.2f, 1.25f, 5.71f).BothSides(),
        ];
    }
}
