using Content.Models.Wilds;
using static Content.Models.Baked;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Obstacles that block a path until they are broken down.</summary>
public static class Barriers
{
    public static readonly Color Low = Color.Hex("#4B5F68");
    public static readonly Color High = Color.Hex("#9DB0AC");
    public static readonly Color Moss = Color.Hex("#88B04E");
    public static readonly Color DeepMoss = Color.Hex("#558C48");

    public static Mesh Wall(int kind) => Once($"Boulder wall {kind}", () =>
    [
        // The earth below it, and three boulders.
        Loft(0.4f, (2.7f, 2, -0.3f), (2.4f, 1.3f, 0.3f)).Jitter(0.06f, kind)
            .Paint(Color.Hex("#6E6A58"), Color.Hex("#94906E")),
        Rocks.Mossy(0.95f, Low, High.Shade(1.1f), DeepMoss, kind, 0.62f).At(-0.6f, 0.7f, 0),
        Rocks.Mossy(0.86f, Low, High.Shade(1.1f), DeepMoss, kind + 4, 0.62f).At(0.72f, 0.64f, 0.05f),
        Rocks.Mossy(0.74f, Low, High.Shade(1.15f), Moss, kind + 8, 0.7f).At(0.04f, 1.85f, -0.05f),
    ]);

    /// <summary>What raiders have attached to a boulder wall: stakes, a beam and shields.</summary>
    public static Mesh Trophies(int kind) => Once($"Trophies {kind}", () =>
    [
        Lathe(5, (0.14f, 0), (0.13f, 1.5f), (0, 1.95f)).Turn(14, 0, 5).At(-1, 1, -0.35f).Repeat(2, 1.95f, 0.06f, 0)
            .Paint((point, _) => point.Y > 2.4f ? Color.Hex("#F0C58A") : Color.Hex("#7A4B3F")),
        Box(2.35f, 0.2f, 0.16f, 0).Turn(0, 0, 3 - 2 * (kind % 3)).At(0, 1.12f, 0.92f)
            .Paint(Palette.Crimson.Shade(0.85f), Palette.Crimson),
        kind % 2 == 0 ? Parts.Shield(Palette.Crimson, 0.95f).Turn(-12, 0, 0).At(0.02f, 0.95f, 1.02f) : [],
    ]);

    /// <summary>
    /// A wall of cut stone that blocks a path. It has cracked from top to bottom, and only a beam holds it together.
    /// </summary>
    public static Shape CrackedWall()
    {
        var stone = Color.Hex("#D2D2BE");
        var wall = new Shape();
        foreach (var side in (int[])[-1, 1])
        {
            var half = new Shape();
            for (var row = 0; row < 5; row++)
            {
                // The crack has steps and widens towards the top. It shows that the wall can collapse, but is too
                // narrow to pass.
                var length = 2.12f + side * (row % 2 == 0 ? 0.16f : -0.16f) - 0.01f * row;
                for (var block = 0; block < 2; block++)
                {
                    var random = SeededRandom.At(block, row, side, 5);
                    half.Add(Box(length * (block == 0 ? 0.56f : 0.42f), 0.54f, 0.95f, 0.07f).Turn(0, 5 * (random - 0.5f), 0)
                        .At(side * (2.15f - length * (block == 0 ? 0.28f : 0.78f)), row * 0.55f, 0.08f * (random - 0.5f))
                        .Paint(stone.Shade(0.72f + 0.1f * random), stone.Shade(0.92f + 0.14f * random)));
                }
            }

            // A crimson stripe, and moss on top.
            half.Add(Parts.Slab(1.4f, 0.26f, 0.1f).At(side * 1.2f, 2.28f, 0.5f).Paint(Palette.Crimson));
            half.Add(Rocks.Mossy(0.5f, Low, High, Moss, side + 4, 1.3f).Scale(1.3f, 0.4f, 1).At(side * 1.5f, 2.72f, 0));
            wall.Add(half.At(-side * 2.15f, 0, 0).Turn(0, side * -2, side * -0.5f).At(side * 2.18f, -0.05f, 0));
        }

        return
        [
            wall,
            // The dark inside of the crack.
            Box(1, 2.6f, 0.5f, 0).Paint(stone.Shade(0.4f)),
            // The beam with a shield.
            Box(3.1f, 0.3f, 0.2f, 0.04f).Turn(0, 0, 4).At(0, 1.2f, 0.56f).Paint(Color.Hex("#7A4B3F"), Color.Hex("#A0674A")),
            Parts.Shield(Palette.Crimson, 1.05f).Turn(-8, 0, 0).At(0, 0.95f, 0.72f),
            // Fallen stones.
            Box(0.5f, 0.36f, 0.44f, 0.06f).Turn(20, 30, 12).At(0.35f, 0, 0.9f).Paint(stone.Shade(0.9f)),
            Box(0.4f, 0.3f, 0.4f, 0.06f).Turn(0, 70, 24).At(-0.4f, 0, 1.1f).Paint(stone),
        ];
    }

    /// <summary>Planks on posts for people who look over a wall. The origin is where they stand.</summary>
    public static Mesh FiringStep => Once("Firing step", static () =>
    [
        Box(1.25f, 0.12f, 0.95f, 0).At(0, -0.12f, 0).Paint(Palette.DarkWood, Palette.Wood),
        Box(0.14f, 2.2f, 0.14f, 0).At(0.5f, -2.3f, 0.3f).BothSides().Paint(Palette.DarkWood),
        Box(0.14f, 2.2f, 0.14f, 0).At(0.5f, -2.3f, -0.3f).BothSides().Paint(Palette.DarkWood),
    ], Finish.Loose);

    /// <summary>The bronze doors of a harbour.</summary>
    public static Mesh Doors => Once("Harbour doors", () =>
    {
        var bronze = Color.Hex("#B98A52");
        var door = new Shape
        {
            Box(2.2f, 3.1f, 0.34f, 0.04f).At(1.13f, 0, 0).Paint(Color.Hex("#4E5468"), Color.Hex("#7A829A")),
        };

        // Bands with golden rivets.
        for (var row = 0; row < 4; row++)
        {
            door.Add(Box(2.2f, 0.2f, 0.1f, 0).At(1.13f, 0.2f + row * 0.82f, 0.2f).Paint(bronze.Shade(0.8f), bronze));
            door.Add(Lathe(5, (0.13f, 0), (0, 0.22f)).Turn(90, 0, 0).At(0.35f, 0.62f + row * 0.82f, 0.17f)
                .Repeat(3, 0.76f, 0, 0).Paint(Palette.Gold));
        }

        return
        [
            door.BothSides(),
            Ring(0.34f, 0.09f, 10, 5).At(0.5f, 1.15f, 0.38f).BothSides().Paint(Palette.Gold),
            // The mark of a ballista bolt.
            Lathe(7, (0.62f, 0), (0.4f, 0.05f), (0, 0.03f)).Turn(90, 0, 0).At(-0.95f, 1.75f, 0.2f).Paint(Palette.Ink),
        ];
    });

    /// <summary>Planks and stakes in a gate that is 3.3 units wide.</summary>
    public static Mesh Barricade => Once("Barricade", static () =>
    {
        var wood = Color.Hex("#7A4B3F");
        var cut = Color.Hex("#F0C58A");
        var barricade = new Shape();
        for (var stake = 0; stake < 6; stake++)
        {
            var random = SeededRandom.At(stake, 2, 0, 3);
            barricade.Add(new Shape
            {
                Lathe(6, (0.2f, -0.2f), (0.18f, 1.35f + 0.5f * random)).Paint(wood.Shade(0.7f), wood),
                Lathe(6, (0.18f, 1.35f + 0.5f * random), (0, 1.85f + 0.5f * random)).Open(0, -1, 0).Flat()
                    .Paint(cut.Shade(0.88f), cut),
            }.Turn(-14 - 8 * random, 0, 12 * (random - 0.5f)).At(-1.32f + stake * 0.53f, 0, 0.1f));
        }

        return
        [
            barricade,
            // Two crossed planks, a shield, and what the raiders have piled up.
            Box(3.3f, 0.3f, 0.14f, 0.02f).Turn(0, 0, 7).At(0, 0.55f, 0.42f).Paint(wood, cut.Shade(0.9f)),
            Box(3.2f, 0.28f, 0.14f, 0.02f).Turn(0, 0, -9).At(0, 1.05f, 0.36f).Paint(wood, cut.Shade(0.82f)),
            Parts.Shield(Palette.Crimson, 1.05f).Turn(-10, 0, 8).At(0.1f, 0.75f, 0.56f),
            Parts.Barrel(0.8f).At(-1.15f, 0, 0.75f), Parts.Crate(0.7f).Turn(24).At(1.1f, 0, 0.8f),
        ];
    });
}
