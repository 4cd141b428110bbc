using static Content.Models.Baked;
using static Content.Models.Raiders.RaiderColors;
using static Content.Models.Ships.Hulls;
using static Engine.Modelling.Shapes;

namespace Content.Models.Ships;

/// <summary>Ships and boats.</summary>
public static class Fleet
{
    private static readonly Rib[] Ribs =
    [
        new(-3.5f, 0.12f, 0.55f, 1.75f), new(-2.9f, 0.62f, 0, 1.2f), new(-2, 1.02f, -0.3f, 0.92f),
        new(-0.8f, 1.24f, -0.4f, 0.78f), new(0.6f, 1.26f, -0.4f, 0.78f), new(1.9f, 1.05f, -0.3f, 0.9f),
        new(2.9f, 0.62f, 0, 1.2f), new(3.6f, 0.1f, 0.6f, 1.85f),
    ];

    /// <summary>
    /// Height of the deck above the water. If it were lower, the sea would show inside the hull when the ship leans.
    /// </summary>
    public const float DeckHeight = 0.35f;

    /// <summary>A longship in the water along Z, with the bow ahead, shields on its sides and a striped sail.</summary>
    public static Mesh Longship => Ship("Longship", Palette.Blue, Palette.Cloth, Color.Hex("#B9773E"));

    /// <summary>
    /// A longship with tailwind. Its sail bulges towards the bow, as people see it from the home shore.
    /// </summary>
    public static Mesh Outbound => Ship("Longship, outbound", Palette.Blue, Palette.Cloth, Color.Hex("#B9773E"), wind: 1);

    /// <summary>A longship far out at sea, without details that would be too small to see.</summary>
    public static Mesh Distant =>
        Ship("Longship, far out", Palette.Blue, Palette.Cloth, Color.Hex("#B9773E"), wind: 1, isDistant: true);

    /// <summary>A longship at its berth. The sail is rolled up, so that it doesn't hide people on the shore.</summary>
    public static Mesh Moored => Ship("Longship, moored", Palette.Blue, Palette.Cloth, Color.Hex("#B9773E"), wind: 0);

    /// <summary>A longship in the colours of the raiders.</summary>
    public static Mesh Raidship => Ship("Raidship", Palette.Crimson, Color.Hex("#FFE2B0"), Color.Hex("#7A4B3F"));

    /// <param name="wind">1 for tailwind, -1 for headwind, and 0 if the sail is rolled up.</param>
    public static Mesh Ship(string name, Color main, Color other, Color wood, int wind = -1,
        bool isDistant = false) => Once(name, () =>
    {
        var cut = Color.Lerp(wood, Color.Hex("#FFD9A0"), 0.6f);
        var ship = Planked(Ribs, 5, (rib, row, _) =>
        {
            var plank = row % 2 == 0 ? wood.Shade(0.8f) : wood;
            return row switch
            {
                4 => main,
                3 => other,
                _ => plank.Shade(0.94f + 0.1f * SeededRandom.At(rib, row, 0, 3)),
            };
        });

        // The golden rail, with shields below it.
        foreach (var side in (int[])[-1, 1])
        {
            ship.Add(Tube(5, [.. Ribs.Select(rib => (PointAt(rib, 1, 0, side), 0.075f))]).Paint(Palette.Gold));
            for (var number = 0; number < 5; number++)
            {
                var x = -1.9f + number * 0.95f;
                var closestRib = Ribs.MinBy(rib => MathF.Abs(rib.X - x)) with { X = x };
                var edge = number % 2 == 0 ? Palette.Gold : Color.White;
                var field = number % 2 == 0 ? main : main.Shade(0.75f);
                var shield = isDistant ? Lathe(6, (0.36f, 0), (0.26f, 0.13f)).Paint(edge, field) : Shield(edge, field);
                ship.Add(shield.Turn(side * 78, 0, 0).At(PointAt(closestRib, 0.93f, 0.06f, side)));
            }
        }

        ship.Add(Bilge().Paint(wood.Shade(0.45f)));
        if (!isDistant)
            ship.Add(Deck(wood, cut));

        // The curved ends of bow and stern.
        ship.Add(Tube(6, (new(3.4f, 0.5f, 0), 0.15f), (new(3.75f, 1.7f, 0), 0.15f), (new(3.7f, 2.5f, 0), 0.14f),
            (new(4, 2.85f, 0), 0.17f), (new(4.45f, 2.7f, 0), 0.06f)).Paint(wood, Palette.Gold));
        ship.Add(Tube(6, (new(-3.3f, 0.5f, 0), 0.14f), (new(-3.7f, 1.6f, 0), 0.14f), (new(-3.5f, 2.2f, 0), 0.05f))
            .Paint(wood, Palette.Gold));

        // The mast with its yard, pennant and sail.
        ship.Add(Lathe(7, (0.13f, 0), (0.08f, 3.9f)).At(0.2f, 0, 0).Paint(wood.Shade(0.7f), wood));
        ship.Add(Cylinder(0.07f, 3.5f, 5, 0).Turn(90, 0, 0).At(0.32f, 3.45f, -1.75f).Paint(wood.Shade(0.8f)));
        ship.Add(Parts.Flag(Palette.Gold, 0.8f).Turn(60).At(0.2f, 3.8f, 0).Piece(ModelPieces.Pennant));

        var sail = wind == 0 ? RolledSail(main, other) : Sail(main, other, wind);
        ship.Add(sail.Piece(ModelPieces.Sail));
        return ship.Turn(-90);
    }, Finish.Loose);

    private static Shape Shield(Color edge, Color field) => new()
    {
        Cylinder(0.36f, 0.1f, 10, 0.02f).Paint(edge),
        Cylinder(0.27f, 0.13f, 10, 0.02f).Paint(field),
        Icosphere(0.09f).Up(0.13f).Paint(Palette.Gold),
    };

    /// <summary>The deck with its benches and some cargo.</summary>
    private static Shape Deck(Color wood, Color cut)
    {
        const float halfPlank = 0.23f;
        var deck = new Shape();
        for (var plank = 0; plank < 11; plank++)
        {
            var x = -2.5f + plank * 0.5f;

            // As wide as the hull at the narrower end of the plank. Otherwise, its corners would stick out.
            var halfWidth = MathF.Min(HalfWidthAt(x - halfPlank, DeckHeight), HalfWidthAt(x + halfPlank, DeckHeight));
            var color = plank % 2 == 0 ? cut : cut.Shade(0.9f);
            deck.Add(Box(2 * halfPlank, 0.08f, 2 * halfWidth, 0).At(x, DeckHeight, 0).Paint(color));
        }

        deck.Add(Box(0.3f, 0.1f, 2.1f, 0.02f).At(-1.5f, DeckHeight + 0.35f, 0).Repeat(2, 2.9f, 0, 0).Paint(wood));
        deck.Add(Parts.Barrel(0.55f).At(-2.35f, DeckHeight, 0.25f));
        deck.Add(Parts.Sack(0.55f, Palette.Cloth).At(-2.3f, DeckHeight, -0.35f));
        return deck;
    }

    /// <summary>A surface between the deck and the water, which would be visible between the planks.</summary>
    private static Shape Bilge()
    {
        const float height = DeckHeight - 0.05f;
        const float end = 2.9f;
        const int pieces = 12;
        var bilge = new Shape();
        for (var step = 0; step <= pieces; step++)
        {
            var x = end * (2f * step / pieces - 1);

            // Rises beyond the last plank of the deck, since bow and stern dip deepest.
            var y = step is 0 or pieces ? height + 0.35f : height;

            // Reaches into the planks of the hull, so that there is no gap.
            var half = HalfWidthAt(x, y) + 0.08f;
            bilge.AddPoint(new(x, y, -half));
            bilge.AddPoint(new(x, y, half));
            if (step > 0)
                bilge.AddQuad(2 * step - 2, 2 * step - 1, 2 * step + 1, 2 * step);
        }

        return bilge;
    }

    /// <summary>Distance from the middle of the ship to the inner side of its planks.</summary>
    private static float HalfWidthAt(float x, float height)
    {
        var next = Array.FindIndex(Ribs, rib => rib.X > x);
        var before = Ribs[next - 1];
        var after = Ribs[next];
        return float.Lerp(InnerHalfWidth(before), InnerHalfWidth(after), (x - before.X) / (after.X - before.X));

        float InnerHalfWidth(Rib rib) =>
            MathF.Max(0, PointAt(rib, (height - rib.Keel) / (rib.Top - rib.Keel), -0.09f, 1).Z);
    }

    private static Shape Sail(Color main, Color other, int wind)
    {
        var sail = new Shape();

        // Each piece is a separate shape, as the stripes would blend within a single one.
        for (var strip = 0; strip < 6; strip++)
        {
            for (var row = 0; row < 4; row++)
            {
                var piece = new Shape();
                piece.AddPoint(CornerAt(strip, row));
                piece.AddPoint(CornerAt(strip + 1, row));
                piece.AddPoint(CornerAt(strip + 1, row + 1));
                piece.AddPoint(CornerAt(strip, row + 1));
                piece.AddQuad(0, 1, 2, 3, crease: 80);
                piece.AddQuad(3, 2, 1, 0, crease: 80);
                sail.Add(piece.Paint(strip % 2 == 0 ? main.Shade(1 + 0.05f * row) : other.Shade(1 - 0.03f * row)));
            }
        }

        return sail;

        // A corner of the pieces on the bulging sail.
        Vector3 CornerAt(int column, int row)
        {
            var across = column / 6f * 2 - 1;
            var down = row / 4f;
            var belly = 0.95f * down + 0.4f * MathF.Sin(down * 2.9f) * (1 - 0.5f * across * across);
            return new Vector3(0.25f + wind * belly, 3.42f - 2.45f * down, across * (1.66f - 0.1f * down));
        }
    }

    private static Shape RolledSail(Color main, Color other)
    {
        var sail = new Shape();
        for (var strip = 0; strip < 6; strip++)
        {
            var from = strip * 0.54f - 1.62f;
            var color = strip % 2 == 0 ? main : other;

            // Ropes pull it in between the strips.
            sail.Add(Tube(7, (new(0.34f, 3.24f, from), 0.15f), (new(0.34f, 3.2f, from + 0.27f), 0.23f),
                (new(0.34f, 3.24f, from + 0.54f), 0.15f)).Paint(color.Shade(0.85f), color));
        }

        return sail;
    }

    /// <summary>A rowboat on a beach.</summary>
    public static Mesh Rowboat(int kind) => Once($"Rowboat {kind}", () =>
    {
        var boat = new Shape();
        (float Z, float Width, float Lift)[] ribs =
            [(-1.7f, 0.5f, 0.16f), (-0.9f, 0.8f, 0), (0.3f, 0.84f, 0), (1.2f, 0.6f, 0.1f), (1.95f, 0.06f, 0.36f)];

        // Eight points around each rib: first the outer side, then the inner one.
        foreach (var (z, width, lift) in ribs)
        {
            ReadOnlySpan<(float X, float Y)> outline =
            [
                (1, 0.62f), (0.62f, -0.1f), (-0.62f, -0.1f), (-1, 0.62f), (-0.84f, 0.62f), (-0.52f, 0.08f),
                (0.52f, 0.08f), (0.84f, 0.62f),
            ];
            foreach (var (x, y) in outline)
                boat.AddPoint(new(x * width, y + lift, z));
        }

        for (var rib = 0; rib + 1 < ribs.Length; rib++)
        {
            for (var point = 0; point < 8; point++)
            {
                var current = rib * 8 + point;
                var next = rib * 8 + (point + 1) % 8;
                boat.AddQuad(current + 8, next + 8, next, current, crease: 40);
            }
        }

        // The stern.
        boat.AddQuad(0, 1, 2, 3, crease: 20);

        var railColor = kind == 0 ? Palette.Crimson : Cut;
        boat.Paint((point, _) => point.Y switch
        {
            > 0.55f => railColor,
            > 0.2f => Timber.Shade(1.15f),
            _ => Timber.Shade(0.8f),
        });
        return
        [
            boat,
            // Two benches and an oar.
            Box(1.4f, 0.09f, 0.3f, 0.02f).At(0, 0.42f, -0.6f).Repeat(2, 0, 0, 1.1f).Paint(Cut.Shade(0.9f)),
            Tube(5, (new(0.95f, 0.62f, -0.9f), 0.045f), (new(0.3f, 0.7f, 1), 0.045f)).Paint(Cut),
            Box(0.2f, 0.05f, 0.6f, 0).Turn(0, 20, 0).At(1.02f, 0.6f, -1.1f).Paint(Cut),
        ];
    }, Finish.Loose);
}
