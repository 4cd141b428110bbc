using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Stalls and other places where goods are sold.</summary>
public static class Stalls
{
    /// <summary>A counter below a striped awning. With each level it is wider and has more decoration.</summary>
    public static readonly StagedModel Stall = BuildingModel.Of("Stall", StallShape);

    /// <summary>A stall with fruit, for icons. In the world, real goods lie on the counter.</summary>
    public static readonly StagedModel StockedStall = new("Stocked stall", 1, 3, level =>
    [
        StallShape(level),
        BoxOf(Fruits.Apple).At(-0.55f, 0.98f, 0.6f),
        BoxOf(Fruits.Orange).At(0.55f, 0.98f, 0.6f),
    ]);

    /// <summary>A long hall on pillars, with two roofs on top of each other.</summary>
    public static readonly StagedModel MarketHall = BuildingModel.Of("Market hall", level =>
    {
        var width = 4.6f + 0.5f * level;
        return
        [
            // The floor, the pillars and the back wall.
            Box(width + 0.5f, 0.3f, 3.7f, 0.08f).Paint(Palette.Rock, Palette.Stone),
            Column().At(width / 2 - 0.2f, 0.28f, 1.45f).BothSides(),
            Column().At(width / 6, 0.28f, 1.45f).BothSides(),
            Column().At(width / 2 - 0.2f, 0.28f, -1.4f).BothSides(),
            Box(width - 0.3f, 1.9f, 0.2f, 0.03f).At(0, 0.28f, -1.4f).Paint(Palette.Plaster),
            // The two roofs.
            HipRoof(width, 1.1f, 3.1f, 0.4f, 2, 0.7f).Up(2.28f).Shingled(Palette.Blue),
            Box(width * 0.5f, 0.7f, 1.2f, 0.04f).Up(3.1f).Paint(Palette.Plaster),
            HipRoof(width * 0.5f, 0.9f, 1.2f, 0.3f, 2, 0.6f).Up(3.64f).Shingled(Palette.Blue),
            // In front of the eaves, so that the goods are visible.
            Counter(width * 0.36f).At(width * 0.22f, 0, 1.5f).BothSides(),
            Display(width / 3 + 0.1f, 0.84f).At(0, 0.28f, 1.35f),
            level < 2 ? [] : Parts.Flag(Palette.Gold, 1.4f).At(width * 0.25f, 4.1f, 0).BothSides(),
            level < 3 ? [] : Clock().At(0, 4.16f, 0.88f),
        ];
    });

    /// <summary>A round kiosk that can be recognised by the coin on its roof.</summary>
    public static readonly StagedModel Cashier = BuildingModel.Of("Cashier", level =>
    [
        // The base, the round counter and its top.
        Lathe(8, (1.35f, 0), (1.3f, 0.25f), (1.15f, 0.27f)).Paint(Palette.Rock, Palette.Stone),
        Lathe(8, (1.02f, 0.2f), (1.05f, 0.95f)).Paint(Palette.DarkWood, Palette.Wood),
        Lathe(8, (1.2f, 0.95f), (1.2f, 1.08f)).Paint(Palette.PaleWood),
        // The roof on eight posts, with the coin.
        Parts.Post(1.15f, 0.15f).At(0, 1.05f, 1).Turn(22.5f).Around(8),
        Coverings.ConeRoof(1.55f, 1.2f, level > 1 ? Palette.Blue : Palette.Straw).Up(2.1f),
        Goods.CoinShape().Scale(1.7f + 0.4f * level).Up(3.18f),
        Parts.Sack(0.45f, Palette.Straw).At(0.35f, 1.05f, 0.6f),
        level < 3 ? [] : Lathe(9, (1.5f, 1.98f), (1.63f, 2.05f), (1.5f, 2.14f)).Paint(Palette.Gold),
    ]);

    /// <summary>A huge pair of scales.</summary>
    public static readonly StagedModel Scales = BuildingModel.Of("Scales", level =>
    {
        var metal = level == 1 ? Color.Hex("#C98B4A") : Palette.Gold;
        return
        [
            // The base, the column and the beam.
            Loft(0.4f, (2.6f, 1.9f, 0), (2.5f, 1.8f, 0.28f), (1.6f, 1.2f, 0.3f), (1.5f, 1.1f, 0.55f))
                .Paint(Palette.Rock, Palette.Stone),
            Lathe(8, (0.3f, 0.5f), (0.14f, 0.8f), (0.11f, 2.5f), (0.2f, 2.65f), (0, 2.95f))
                .Paint(metal.Shade(0.85f), metal),
            Box(2.7f, 0.16f, 0.16f, 0.03f).Turn(0, 0, 7).Up(2.45f).Paint(metal),
            Pan(metal, Palette.Blue).At(1.25f, 1.3f, 0),
            Pan(metal, Palette.Crimson).At(-1.25f, 0.98f, 0),
            level < 2 ? [] : Parts.Crate(0.5f).Turn(20).At(1.55f, 0, 0.75f),
            level < 2 ? [] : Parts.Barrel(0.6f).At(-1.55f, 0, 0.6f),
            level < 3 ? [] :
            [
                Coverings.Awning(2.8f, 1.3f, Palette.Blue, 12, 7).At(0, 3.25f, -0.85f),
                Parts.Post(3.1f, 0.15f).At(1.3f, 0, -0.78f).BothSides(),
            ],
        ];
    });

    /// <summary>
    /// The stall of the trader from overseas: wide, and high enough for a person who stands close in front of it.
    /// </summary>
    public static Mesh TradersStall => field ??= new Shape
    {
        // The counter, with a cloth that hangs down at the front.
        Box(4.3f, 0.86f, 0.6f, 0.04f).At(0, 0, 0.6f).Paint(Palette.Wood.Shade(0.82f), Palette.Wood),
        Box(4.5f, 0.12f, 0.84f, 0.03f).At(0, 0.85f, 0.6f).Paint(Palette.PaleWood),
        Coverings.Awning(4.44f, 0.36f, Palette.Crimson, 80, 15).At(0, 0.93f, 0.98f),
        // The awning on four posts.
        Parts.Post(2.95f, 0.17f).At(2.08f, 0, 0.3f).BothSides(),
        Parts.Post(3.34f, 0.17f).At(2.08f, 0, -0.95f).BothSides(),
        Coverings.Awning(4.8f, 1.7f, Palette.Blue, 17, 9).At(0, 3.42f, -1.1f),
        Parts.Crate(0.56f).Turn(12).At(2.5f, 0, 0.55f),
        Parts.Barrel(0.8f).At(-2.5f, 0, 0.35f),
        Parts.Sack(0.78f, Palette.Cloth).At(-1.95f, 0, 1.3f),
    }.ToMesh("Trader's stall", Finish.Loose);

    private static Shape StallShape(int level)
    {
        var width = 2.3f + 0.5f * level;
        var cloth = level > 1 ? Palette.Blue : Palette.Straw;
        return
        [
            Counter(width),
            Display(0.9f, 1.12f),
            Display(0.9f, 0.42f).At(0, 0, 1.2f),
            // Two awnings on posts: a long one at the front, a steep one at the back.
            Parts.Post(2.1f, 0.15f).At(width / 2 - 0.1f, 0, 0.72f).BothSides(),
            Parts.Post(2.65f, 0.15f).At(width / 2 - 0.08f, 0, -0.85f).BothSides(),
            Coverings.Awning(width + 0.4f, 2.1f, cloth, 17, 4 + level).At(0, 2.78f, -1f),
            Coverings.Awning(width + 0.4f, 0.75f, cloth, 50, 4 + level).Turn(180).At(0, 2.79f, -0.98f),
            Parts.Crate(0.5f).Turn(12).At(width / 2 + 0.32f, 0, 0.4f),
            level < 2 ? [] :
            [
                Parts.Barrel(0.7f).At(-width / 2 - 0.34f, 0, 0.2f),
                // Low and small, so that it doesn't hide prices and people behind the stall.
                Parts.Flag(Palette.Gold, 1.1f).Scale(0.65f).At(width / 2, 2.3f, -0.95f).BothSides(),
            ],
            level < 3 ? [] :
            [
                Parts.Sack(0.7f, Palette.Cloth).At(-width / 2 - 0.1f, 0, 0.95f),
                Box(width + 0.5f, 0.12f, 0.12f, 0.02f).At(0, 2.76f, -1.02f).Paint(Palette.Gold),
            ],
        ];
    }

    private static Shape Counter(float width) =>
    [
        // The counter, its top and a diagonal beam on its front.
        Box(width, 0.85f, 0.6f, 0.04f).At(0, 0, 0.6f).Paint(Palette.Wood.Shade(0.82f), Palette.Wood),
        Box(width + 0.2f, 0.12f, 0.8f, 0.03f).At(0, 0.85f, 0.6f).Paint(Palette.PaleWood),
        Parts.Beam(-width / 2 + 0.1f, 0.1f, width / 2 - 0.1f, 0.72f, 0.1f).At(0, 0, 0.9f),
    ];

    private static Shape Column() =>
        Lathe(7, (0.24f, 0), (0.17f, 0.16f), (0.15f, 1.75f), (0.25f, 2.02f)).Paint(Palette.Stone, Palette.Plaster);

    private static Shape BoxOf(Func<Shape> fruit) =>
    [
        Box(0.66f, 0.18f, 0.5f, 0).Paint(Palette.DarkWood),
        fruit().Scale(0.85f).At(-0.19f, 0.2f, 0.1f).Repeat(3, 0.19f, 0.01f, 0),
        fruit().Scale(0.85f).At(-0.1f, 0.27f, -0.07f).Repeat(2, 0.2f, 0, 0),
    ];

    /// <summary>
    /// Boxes of fruit around a counter, so that it looks like a market before the player has delivered any goods.
    /// </summary>
    private static Shape Display(float spacing, float height) =>
    [
        Box(0.8f, height, 0.5f, 0).Repeat(3, spacing, 0, 0).At(-spacing, 0, 0).Paint(Palette.DarkWood, Palette.PaleWood),
        Heap(Color.Hex("#E8453C")).At(-spacing, height, 0),
        Heap(Color.Hex("#FFB02E")).At(0, height, 0),
        Heap(Color.Hex("#8FD05A")).At(spacing, height, 0),
    ];

    /// <summary>Fruit that is visible from a distance.</summary>
    private static Shape Heap(Color fruit) => Lathe(5, (0.18f, 0), (0.15f, 0.15f), (0, 0.22f)).Open(0, -1, 0)
        .Paint(fruit.Shade(0.86f), fruit.Shade(1.08f))
        .At(-0.17f, 0, 0.15f).Repeat(2, 0.34f, 0, 0).Repeat(2, 0, 0.06f, -0.3f);

    private static Shape Clock() =>
    [
        // The golden case, the face and the hands.
        Cylinder(0.42f, 0.14f, 10, 0.02f).Turn(90, 0, 0).Paint(Palette.Gold),
        Cylinder(0.33f, 0.03f, 10, 0).Turn(90, 0, 0).At(0, 0, 0.14f).Paint(Color.White),
        Parts.Slab(0.05f, 0.26f, 0.02f).At(0, 0, 0.17f).Paint(Palette.Ink),
        Parts.Slab(0.05f, 0.2f, 0.02f).Turn(0, 0, -70).At(0, 0, 0.17f).Paint(Palette.Ink),
    ];

    private static Shape Pan(Color metal, Color goods) =>
    [
        // The pan, three chains and a sack.
        Lathe(8, (0.14f, 0), (0.46f, 0.12f), (0.5f, 0.2f), (0, 0.13f)).Paint(metal.Shade(0.85f), metal),
        Lathe(3, (0.02f, 0.15f), (0.02f, 1.15f))
            .Warp(point => point with { X = point.X + 0.42f * (1.15f - point.Y) })
            .Around(3).Paint(Palette.DarkIron),
        Parts.Sack(0.42f, goods).Up(0.12f),
    ];
}
