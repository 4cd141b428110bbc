using static Content.Models.Baked;
using static Content.Models.Wilds.Rocks;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Saltmarsh: a windmill on stilts.</summary>
public static class MillKeeps
{
    public static readonly Color Board = Color.Hex("#B79A84");

    public const float MillX = -3.5f;

    /// <summary>
    /// The mill itself, which is on the right for attackers. Its sails are a separate mesh, so that they can turn.
    /// </summary>
    public static Shape Mill()
    {
        var wood = Color.Hex("#7A4B3F");
        var cut = Color.Hex("#E9C394");
        var wall = Color.Hex("#EFE2DC");
        return new Shape
        {
            // The wall, with stones that stick out and a crimson band.
            Lathe(12, (2.75f, -0.4f), (2.45f, 0.9f), (1.72f, 3.5f), (1.6f, 3.74f)).Paint(wall.Shade(0.78f), wall),
            Parts.Slab(0.62f, 0.26f, 0.21f).At(0, 1.35f, 2.21f).Turn(16).Around(10).Paint(Salt),
            Parts.Slab(0.5f, 0.24f, 0.21f).At(0, 2.4f, 1.91f).Turn(34).Around(9).Paint(Salt),
            Lathe(12, (1.9f, 3.05f), (1.78f, 3.72f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Crimson),
            // The roof, the door and two windows.
            Coverings.ConeRoof(1.85f, 1.45f, Palette.Crimson, 3).Up(3.76f),
            Parts.Door(0.8f, 1.2f).At(0, 1.1f, 2.3f),
            Parts.Window(0.5f, 0.55f).Turn(-16, 0, 0).At(0, 1.75f, 2.2f).Turn(62),
            Parts.Window(0.5f, 0.55f).Turn(-16, 0, 0).At(0, 1.75f, 2.2f).Turn(-62),
            // The axle of the sails.
            Cylinder(0.28f, 1.6f, 8, 0).Turn(82, 0, 0).At(0, 3.6f, 1.1f).Paint(wood, cut),
        }.At(MillX, 0, -0.5f).Piece(ModelPieces.Outwork);
    }

    /// <summary>A deck on stilts around the mill, with a gate, a shed and heaps of salt.</summary>
    public static Shape MillKeep()
    {
        var wood = Color.Hex("#7A4B3F");
        var cut = Color.Hex("#E9C394");
        var deck = new Shape();
        for (var plank = 0; plank < 22; plank++)
        {
            deck.Add(Box(0.56f, 0.18f, 6.2f + 0.5f * SeededRandom.At(plank, 0, 0, 2), 0.03f)
                .At(-6.05f + plank * 0.576f, 0.95f, 0)
                .Paint(Board.Shade(0.86f + 0.2f * SeededRandom.At(plank, 1, 0, 2))));
        }

        Shape Shed(float width) =>
        [
            Box(width, 1.1f, 1.9f, 0.05f).Paint(wood, cut),
            Roofs.HipRoof(width, 1.15f, 1.9f, 0.42f, 4).Up(1.1f).Shingled(Palette.Crimson),
            Parts.Window(0.46f, 0.5f).At(-width * 0.22f, 0.35f, 0.98f).Repeat(2, width * 0.44f, 0, 0),
            Lathe(4, (0.05f, 0), (0.14f, 0.16f), (0, 0.5f)).Up(2.2f).Paint(Palette.Gold),
        ];

        return
        [
            deck,
            // The beam below the deck, the stilts and a fence.
            Box(12.9f, 0.26f, 0.26f, 0).At(0, 0.74f, 2.95f).Paint(wood.Shade(0.9f)),
            Lathe(7, (0.24f, -1.2f), (0.2f, 1)).At(-6, 0, 2.95f).Repeat(7, 2, 0, 0)
                .Paint((point, _) => point.Y < 0.25f ? Salt : wood),
            Lathe(6, (0.16f, 0), (0.15f, 0.75f), (0, 1)).At(-6.1f, 1.1f, 3).Repeat(8, 0.5f, 0, 0).BothSides()
                .Paint((point, _) => point.Y > 1.75f ? Salt : wood),
            // The gate, under a roof of its own.
            Extrude(Parts.Arch(1.4f, 2.5f), 1.1f).At(0, 0, 2.9f).Paint(wood, cut.Shade(0.9f)),
            KeepParts.Portcullis(Color.Hex("#FF9A4A"), 1.1f).At(0, 0, 3.47f),
            Box(0.26f, 2.9f, 0.26f, 0.03f).At(1.5f, 0, 3.3f).BothSides().Paint(wood),
            Roofs.HipRoof(2.9f, 0.95f, 1.5f, 0.4f, 3).At(0, 2.75f, 2.7f).Shingled(Palette.Crimson),
            KeepParts.Skull(1.3f).At(0, 2.02f, 3.66f),
            // A long drying shed, and heaps of salt.
            Shed(4.4f).At(3.4f, 1.1f, -1),
            Lathe(8, (0.95f, 1.1f), (0.9f, 1.2f), (0.3f, 1.95f), (0, 2.2f)).Flat().At(2.4f, 0, 1.4f)
                .Paint(SaltShade, Salt),
            Lathe(8, (0.72f, 1.1f), (0.66f, 1.2f), (0.22f, 1.75f), (0, 1.95f)).Flat().At(3.7f, 0, 1.9f)
                .Paint(SaltShade, Salt),
            Parts.Barrel(0.7f).At(5.1f, 1.12f, 1.2f), Parts.Barrel(0.62f).At(5.5f, 1.12f, 1.9f),
            Parts.Crate(0.7f).At(4.7f, 1.12f, 2.1f),
            Parts.Banner(Palette.Crimson, 0.95f, 1.4f).At(2.5f, 0.85f, 3.16f).BothSides(),
        ];
    }

    public static Mesh Sails => Once("Mill sails", static () => Wheel(4), Finish.Loose with { Darkening = 0.2f });

    /// <summary>Sails of slats and cloth around a golden hub, 3.5 units long.</summary>
    public static Shape Wheel(int count)
    {
        var wood = Color.Hex("#7A4B3F");
        var cut = Color.Hex("#F0C58A");
        var blade = new Shape
        {
            // The spar, the slats and the cloth on them.
            Box(0.17f, 3.3f, 0.15f, 0).Up(0.2f).Paint(wood, cut),
            Box(0.95f, 0.08f, 0.08f, 0).At(0.42f, 0.85f, 0.02f).Repeat(7, 0, 0.42f, 0).Paint(cut),
            Box(0.08f, 2.6f, 0.08f, 0).At(0.88f, 0.85f, 0.02f).Paint(cut),
            Box(0.72f, 1.5f, 0.05f, 0).At(0.48f, 0.9f, 0.08f).Paint(Color.Hex("#FFF0DC")),
            Box(0.72f, 0.5f, 0.05f, 0).At(0.48f, 2.4f, 0.08f).Paint(Palette.Crimson),
            Box(0.72f, 0.5f, 0.05f, 0).At(0.48f, 2.9f, 0.08f).Paint(Color.Hex("#FFF0DC")),
        };

        var sails = new Shape
        {
            Cylinder(0.42f, 0.4f, 9, 0.05f).Turn(90, 0, 0).At(0, 0, -0.15f)
                .Paint(Palette.Gold.Shade(0.85f), Palette.Gold),
        };

        for (var number = 0; number < count; number++)
            sails.Add(blade.Copy().Turn(0, 0, number * 360f / count));
        return sails.Piece(ModelPieces.Outwork);
    }
}
