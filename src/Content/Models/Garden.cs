using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Hedges, flower beds, tubs and vegetables.</summary>
public static class Garden
{
    /// <summary>A clipped hedge with blossoms, two units long along X.</summary>
    public static Mesh Hedge => field ??= HedgeShape(hasRoses: false).ToMesh("Hedge");

    public static Mesh RoseHedge => field ??= HedgeShape(hasRoses: true).ToMesh("Rose hedge");

    /// <summary>A clipped tree in a tub, for both sides of a door.</summary>
    public static Mesh Topiary => field ??= new Shape
    {
        // The tub with its golden hoop, the trunk and two balls of leaves.
        Lathe(8, (0.3f, 0), (0.4f, 0.42f), (0.44f, 0.42f), (0.44f, 0.52f), (0.34f, 0.5f))
            .Paint(Palette.Blue.Shade(0.82f), Palette.Blue),
        Lathe(8, (0.46f, 0.4f), (0.46f, 0.53f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Gold),
        Lathe(5, (0.07f, 0.45f), (0.06f, 1)).Open(0, -1, 0).Open(0, 1, 0).Paint(Palette.Wood),
        Foliage.Crown([new(0, 1.25f, 0, 0.48f), new(0, 1.86f, 0, 0.3f)], Foliage.Deep, Foliage.Fresh, 16, 3),
    }.ToMesh("Topiary");

    /// <summary>A round bed in a ring of stones.</summary>
    public static Mesh RoundBed => field ??= new Shape
    {
        // The ring of stones, the soil, the flowers and a bush in the middle.
        Lathe(12, (1.12f, 0), (1.1f, 0.24f), (0.92f, 0.26f), (0.9f, 0.16f))
            .Paint((_, normal) => normal.Y > 0.8f ? Color.Hex("#F6EAD0") : Color.Hex("#D9C7A6"))
            .Mottle(0.05f),
        Lathe(10, (0.92f, 0.17f), (0, 0.26f)).Open(0, -1, 0).Paint(Color.Hex("#7A5536")),
        Blossoms.Flowers(26, 0.86f, 0, 2, 1).Up(0.17f),
        Foliage.Crown([new(0, 0.52f, 0, 0.3f)], Foliage.Deep, Foliage.Fresh, 8, 2),
    }.ToMesh("Round bed");

    /// <summary>A long bed along X, framed with wood.</summary>
    public static Mesh LongBed => field ??= new Shape
    {
        Loft(0.02f, (2.5f, 0.95f, 0), (2.44f, 0.9f, 0.26f))
            .Paint((_, normal) => normal.Y > 0.8f ? Color.Hex("#7A5536") : Palette.PaleWood),
        Blossoms.Rows(11, 2.1f, 0.56f, 4, 0).Up(0.24f),
    }.ToMesh("Long bed");

    /// <summary>Rows of cabbages, carrots and pumpkins behind a woven fence.</summary>
    public static Mesh KitchenGarden => field ??= KitchenGardenShape().ToMesh("Kitchen garden");

    private static Shape HedgeShape(bool hasRoses)
    {
        const float length = 2.05f;
        var hedge = new Shape
        {
            Loft(0.16f, (length, 0.62f, 0), (length, 0.72f, 0.3f), (length, 0.6f, 0.66f),
                (length - 0.16f, 0.36f, 0.76f)).Smooth(70).Jitter(0.03f, hasRoses ? 5 : 4)
                .Paint(Foliage.Deep.Shade(0.95f), Color.Hex("#86CB52")),
        };

        // Every second leaf lies on top. The others are on the two long sides, in turn.
        for (var leaf = 0; leaf < 16; leaf++)
        {
            var x = (leaf / 15f - 0.5f) * (length - 0.2f);
            var y = leaf % 2 == 0 ? 0.5f + 0.08f * (leaf % 3) : 0.77f;
            var z = (leaf % 4) switch
            {
                0 => 0.34f,
                2 => -0.34f,
                _ => 0.1f * (leaf % 3 - 1),
            };
            var normal = Vector3.Normalize(new Vector3(0.2f * (leaf % 3 - 1), leaf % 2 == 0 ? 0.5f : 1, z * 2.4f));
            hedge.Add(Foliage.Leaf(new Vector3(x, y, z), normal, 0.15f, leaf * 1.9f)
                .Paint(leaf % 3 == 0 ? Foliage.Fresh.Shade(1.08f) : Foliage.Fresh.Shade(0.95f)));
        }

        if (!hasRoses)
            return hedge;

        for (var rose = 0; rose < 9; rose++)
        {
            // On the two long sides and on top, in turn.
            var (angle, y, z) = (rose % 3) switch
            {
                0 => (-42, 0.64f, -0.27f),
                1 => (35, 0.64f, 0.25f),
                _ => (0, 0.74f, 0f),
            };
            hedge.Add(Lathe(5, (0.11f, 0), (0.07f, 0.07f), (0, 0.08f)).Open(0, -1, 0).Turn(angle, 0, 0)
                .At((rose / 8f - 0.5f) * (length - 0.3f), y, z).Paint(Blossoms.Colors(rose % 4 == 3 ? 1 : 0).Petals));
        }

        return hedge;
    }

    private static Shape KitchenGardenShape()
    {
        var soil = Color.Hex("#8A5C3A");
        var garden = new Shape
        {
            Loft(0.3f, (4.1f, 3, 0), (3.9f, 2.8f, 0.1f)).Jitter(0.04f, 3).Paint(soil.Shade(0.85f), soil),
        };

        for (var row = 0; row < 4; row++)
        {
            var z = -0.96f + row * 0.64f;
            garden.Add(Loft(0.02f, (3.5f, 0.4f, 0.08f), (3.4f, 0.2f, 0.2f)).At(0, 0, z)
                .Paint(soil, Color.Hex("#A87449")));
            for (var column = 0; column < 6; column++)
            {
                var x = -1.45f + column * 0.58f;
                garden.Add(Vegetable(row, column, x, z));
            }
        }

        ReadOnlySpan<(float X, float Z, float Turn, float Length)> fences =
            [(0, 1.62f, 0, 4.2f), (-2.12f, 0, 90, 3.2f), (2.12f, 0, 90, 3.2f)];
        foreach (var (x, z, turn, length) in fences)
            garden.Add(Wattle(length).Turn(turn).At(x, 0, z));

        // At the front. At the back it would hide people who walk by.
        garden.Add(Scarecrow().At(1.16f, 0.1f, 0.64f));
        return garden;
    }

    /// <summary>Cabbages, carrots, pumpkins and red cabbages: each row has its own kind.</summary>
    private static Shape Vegetable(int row, int number, float x, float z) => row switch
    {
        // Cabbages.
        0 => Lathe(6, (0.12f, 0.14f), (0.27f, 0.26f), (0.2f, 0.42f), (0, 0.46f)).Turn(number * 30)
            .Paint(Color.Hex("#5FAE5A"), Color.Hex("#C9EFA0")).At(x, 0, z),
        // Carrots, which stick out of the soil, and their leaves.
        1 => new Shape
        {
            Lathe(5, (0.1f, 0.1f), (0.08f, 0.26f), (0, 0.28f)).Paint(Color.Hex("#F58A2E")),
            Lathe(3, (0.05f, 0), (0, 0.34f)).Open(0, -1, 0).Turn(28, 0, 0).Around(4).Up(0.24f)
                .Paint(Color.Hex("#4FA64A"), Color.Hex("#A5E06A")),
        }.At(x, 0, z),
        // Every second pumpkin is still hidden by its leaves.
        2 when number % 2 == 1 => Lathe(3, (0.05f, 0), (0, 0.3f)).Open(0, -1, 0).Turn(40, 0, 0).Around(4)
            .At(x, 0.16f, z).Paint(Color.Hex("#4FA64A"), Color.Hex("#A5E06A")),
        // Pumpkins with stalks.
        2 => new Shape
        {
            Ball(0.26f, 8, 4).Scale(1.1f, 0.78f, 1.1f).Up(0.34f)
                .Paint(Color.Hex("#E8702A"), Color.Hex("#FFB03A")),
            Lathe(4, (0.05f, 0.5f), (0.03f, 0.64f)).Paint(Color.Hex("#5E8E3A")),
        }.At(x, 0, z),
        // Red cabbages.
        _ => Lathe(5, (0.05f, 0.14f), (0.17f, 0.22f), (0.12f, 0.4f), (0, 0.44f)).Turn(number * 40)
            .Paint(Color.Hex("#8A4FA0"), Color.Hex("#D59BE8")).At(x, 0, z),
    };

    /// <summary>A fence of twigs woven around stakes.</summary>
    private static Shape Wattle(float length)
    {
        var count = (int)(length / 0.7f) + 1;
        var fence = new Shape
        {
            // The stakes.
            Lathe(4, (0.07f, 0), (0.06f, 0.62f), (0, 0.72f)).Open(0, -1, 0).At(-length / 2, 0, 0)
                .Repeat(count, length / (count - 1), 0, 0).Paint(Palette.DarkWood, Palette.PaleWood),
        };

        for (var row = 0; row < 3; row++)
        {
            fence.Add(Box(length, 0.1f, 0.09f, 0).Open(0, -1, 0)
                .At(0, 0.12f + 0.16f * row, row % 2 == 0 ? 0.05f : -0.05f)
                .Paint(row % 2 == 0 ? Color.Hex("#C98F58") : Color.Hex("#DDAA72")));
        }

        return fence;
    }

    private static Shape Scarecrow() =>
    [
        // A cross of two poles.
        Box(0.1f, 1.5f, 0.1f, 0).Paint(Palette.DarkWood),
        Box(1.2f, 0.1f, 0.1f, 0).Up(1).Paint(Palette.DarkWood),
        // The coat and its sleeves.
        Lathe(6, (0.3f, 0.5f), (0.2f, 1.1f), (0, 1.15f)).Paint(Palette.Blue.Shade(0.8f), Palette.Blue),
        Box(0.44f, 0.2f, 0.2f, 0).At(0.36f, 0.95f, 0).BothSides().Paint(Palette.Blue),
        // The head and a straw hat.
        Ball(0.2f, 7, 4).Up(1.34f).Paint(Palette.Linen),
        Lathe(8, (0.42f, 1.44f), (0.2f, 1.5f), (0.16f, 1.74f), (0, 1.78f))
            .Paint(Palette.Straw.Shade(0.85f), Palette.Straw),
    ];
}
