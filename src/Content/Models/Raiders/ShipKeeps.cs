using Content.Models.Ships;
using static Content.Models.Baked;
using static Content.Models.Ships.Hulls;
using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Driftwood Bay: a ship on land.</summary>
public static class ShipKeeps
{
    private static readonly Rib[] KeepRibs =
    [
        new(-6.7f, 0.12f, 0.6f, 4.5f), new(-5.6f, 1.15f, -1, 3.8f), new(-4, 2, -2, 3.1f), new(-2.2f, 2.5f, -2.4f, 2.75f),
        new(0, 2.7f, -2.4f, 2.65f), new(2.2f, 2.65f, -2.4f, 2.75f),
        new(4, 2.5f, -2.2f, 3), new(5.2f, 2.3f, -1.8f, 3.3f), new(6, 2.1f, -1.6f, 3.6f),
    ];

    /// <summary>
    /// A ship on land that has become a castle, with a gate in its side, and a hall and towers on its deck.
    /// </summary>
    public static Mesh ShipKeep => Once("Ship keep", () =>
    {
        var wood = Color.Hex("#B9794F");
        var dark = Color.Hex("#7B4A3C");
        var cut = Color.Hex("#F0C58A");
        var hull = Planked(KeepRibs, 11, (rib, row, side) =>
        {
            var color = row switch
            {
                10 => Palette.Crimson,
                9 => Color.Hex("#F6DFB4"),
                _ => row % 2 == 0 ? wood : wood.Shade(0.82f),
            };
            return color.Shade(0.93f + 0.12f * SeededRandom.At(rib, row, side, 4));
        });

        // A rail on each side.
        foreach (var side in (int[])[-1, 1])
            hull.Add(Tube(6, [.. KeepRibs.Select(rib => (PointAt(rib, 1, 0.02f, side), 0.16f))]).Paint(Palette.Gold));

        // The stern ends in a wall with windows.
        hull.Add(Box(0.3f, 4.2f, 3.7f, 0.05f).At(6, -0.4f, 0).Paint(dark, wood));
        hull.Add(Box(0.1f, 0.36f, 3.62f, 0.03f).At(6.16f, -0.32f, 0).Repeat(6, 0, 0.4f, 0).Paint(wood.Shade(0.85f), wood));
        hull.Add(Box(0.2f, 0.12f, 3.84f, 0.03f).At(6.2f, 2.12f, 0).Repeat(2, 0, 1.02f, 0).Paint(Palette.Gold));
        hull.Add(Parts.Window(0.62f, 0.62f).Turn(0, 90, 0).At(6.16f, 2.36f, -1.1f).Repeat(3, 0, 0, 1.1f));
        hull.Add(Box(0.12f, 0.36f, 3.72f, 0.03f).At(6.16f, 3.28f, 0).Paint(Palette.Crimson));

        // The beam at the bow.
        hull.Add(Tube(6, (new(-5.9f, -0.4f, 0), 0.24f), (new(-6.6f, 2, 0), 0.25f), (new(-6.85f, 4.4f, 0), 0.22f),
            (new(-6.55f, 5.1f, 0), 0.3f)).Paint(dark, Palette.Gold));
        return
        [
            hull,
            Deck(cut),
            // The gate.
            Extrude(Parts.Arch(1.3f, 2.35f), 0.8f).At(0, -0.1f, 2.72f).Paint(dark, Color.Hex("#C98B5C")),
            KeepParts.Portcullis(Color.Hex("#FF9A4A"), 1.08f).At(0, -0.1f, 3.14f),
            KeepParts.Skull(1.2f).At(0, 2.15f, 3.2f),
            Porthole().At(2.2f, 1.25f, 2.62f).Repeat(2, 1.5f, 0.08f, -0.1f),
            Porthole().At(-2.3f, 1.25f, 2.5f).Repeat(2, -1.4f, 0.12f, -0.4f),
            // Sand that the wind has piled against it.
            Ball(1, 10, 5).Scale(2.6f, 0.55f, 1.3f).At(-4.4f, -0.05f, 1.9f)
                .Paint(Color.Hex("#EBD3A0"), Color.Hex("#F4E0B2")),
            Ball(1, 10, 5).Scale(2.4f, 0.6f, 1.2f).At(4.6f, -0.05f, 2.4f)
                .Paint(Color.Hex("#EBD3A0"), Color.Hex("#F4E0B2")),
            // A striped awning, and what a crew needs.
            Coverings.Awning(2.3f, 1.7f, Palette.Crimson, 8, 5).At(-2, 4.05f, 0.4f),
            Parts.Barrel(0.7f).At(2.35f, 2.35f, -0.2f),
            Parts.Barrel(0.6f).At(2.75f, 2.35f, 0.55f),
            Parts.Crate(0.6f).At(-4.7f, 2.6f, -0.7f),
            // The hall on the deck, and the captain's at the stern.
            Box(3.4f, 1.2f, 2.5f, 0.05f).At(-0.2f, 2.4f, -0.7f).Paint(wood, cut.Shade(0.95f)),
            HipRoof(3.4f, 1.3f, 2.5f, 0.4f, 3).At(-0.2f, 3.6f, -0.7f).Shingled(Palette.Crimson),
            Parts.Window(0.5f, 0.5f).At(-1.1f, 2.75f, 0.57f).Repeat(3, 0.9f, 0, 0),
            Box(2.5f, 1.25f, 3.3f, 0.05f).At(4.7f, 2.7f, 0).Paint(wood, cut.Shade(0.95f)),
            HipRoof(2.5f, 1.25f, 3.3f, 0.4f, 3).At(4.7f, 3.95f, 0).Shingled(Palette.Crimson),
            Parts.Window(0.5f, 0.5f).At(4.2f, 3.1f, 1.67f).Repeat(2, 0.95f, 0, 0),
            // The mast with its look-out.
            Cylinder(0.2f, 3.4f, 7, 0).At(-3.4f, 2.4f, 0).Paint(dark, wood),
            Lathe(8, (0.4f, 4.2f), (0.72f, 4.4f), (0.78f, 4.95f), (0.66f, 4.95f), (0.6f, 4.5f)).At(-3.4f, 0, 0)
                .Paint(dark, cut),
            Parts.Flag(Palette.Crimson, 1.2f).At(-3.4f, 5.6f, 0),
            // The threshold.
            Box(3, 0.24f, 1, 0.04f).At(0, -0.1f, 3.6f).Paint(cut.Shade(0.8f), cut),
        ];
    });

    /// <summary>Boards from bow to stern, on a dark surface that is visible in the gaps.</summary>
    private static Shape Deck(Color wood)
    {
        const int boards = 9;
        const float joint = 0.07f;
        var deck = new Shape { Strip(0, 1, 0.04f, 0, KeepRibs.Length - 1).Paint(wood.Shade(0.5f)) };
        for (var board = 0; board < boards; board++)
        {
            // Each board is up to three ribs long, and boards next to each other end at different ribs.
            var from = 0;
            var to = 1 + board % 3;
            while (from < KeepRibs.Length - 1)
            {
                deck.Add(Strip((board + joint) / boards, (board + 1 - joint) / boards, 0, from, to)
                    .Paint(wood.Shade(0.74f + 0.2f * SeededRandom.At(board, from, 0, 3))));
                from = to;
                to = Math.Min(to + 3, KeepRibs.Length - 1);
            }
        }

        return deck;

        static Shape Strip(float left, float right, float depth, int from, int to)
        {
            var strip = new Shape();
            for (var rib = from; rib <= to; rib++)
            {
                var port = PointAt(KeepRibs[rib], 0.9f, -0.02f, -1);
                var starboard = PointAt(KeepRibs[rib], 0.9f, -0.02f, 1);
                strip.AddPoint(Vector3.Lerp(port, starboard, left) - Vector3.UnitY * depth);
                strip.AddPoint(Vector3.Lerp(port, starboard, right) - Vector3.UnitY * depth);
            }

            for (var number = 0; number < to - from; number++)
                strip.AddQuad(number * 2, number * 2 + 1, number * 2 + 3, number * 2 + 2, crease: 40);
            return strip;
        }
    }

    private static Shape Porthole() =>
    [
        Cylinder(0.42f, 0.24f, 10, 0.03f).Turn(90, 0, 0).Paint(Palette.Gold),
        Cylinder(0.28f, 0.28f, 10, 0).Turn(90, 0, 0).Paint(Color.Hex("#7A3B2E"), Color.Hex("#FFD36A")),
    ];
}
