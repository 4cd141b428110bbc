using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Various objects on land and at the shore.</summary>
public static class Props
{
    /// <summary>The gaps between the planks have to look like lines from a distance, not like rows of dots.</summary>
    private const float PlankWidth = 0.4f;

    /// <summary>Thick enough to hide the water in the gaps.</summary>
    private const float PlankHeight = 0.22f;

    /// <summary>A pier that starts at the origin and leads out over the water along Z.</summary>
    public static Mesh LandingStage => field ??= new Shape
    {
        // The planks of the pier, on two beams and four pairs of posts.
        Box(2.6f, PlankHeight, PlankWidth, 0.02f).At(0, 0.47f, 0.25f).Repeat(12, 0, 0, 0.47f).Paint(Palette.PaleWood)
            .Mottle(0.08f),
        Box(0.16f, 0.16f, 7.1f, 0).At(1.05f, 0.4f, 3.55f).BothSides().Paint(Palette.DarkWood),
        Lathe(6, (0.15f, -1.6f), (0.15f, 1), (0.1f, 1.1f)).At(1.3f, 0, 0.5f).Repeat(4, 0, 0, 2.05f).BothSides()
            .Paint(Palette.DarkWood, Palette.Wood),
        // The wider end of the pier.
        Box(3.9f, PlankHeight, PlankWidth, 0.02f).At(0, 0.47f, 5.89f).Repeat(4, 0, 0, 0.47f).Paint(Palette.PaleWood)
            .Mottle(0.08f, 2),
        Box(3.7f, 0.26f, 0.14f, 0).At(0, 0.32f, 7.36f).Paint(Palette.DarkWood),
        Lathe(6, (0.15f, -1.6f), (0.15f, 0.62f)).At(1.7f, 0, 7.36f).BothSides().Paint(Palette.DarkWood, Palette.Wood),
        Parts.Barrel(0.6f).At(1.5f, 0.68f, 6.6f),
        Lantern().At(-1.6f, 0.66f, 6.95f),
    }.ToMesh("Landing stage", Finish.Loose);

    /// <summary>Connects a pier with the beach. Its upper end is at the origin, and it descends along Z.</summary>
    public static Mesh PierSlope => field ??= new Shape
    {
        Box(2.6f, PlankHeight, PlankWidth, 0.02f).At(0, -PlankHeight, 0.22f).Repeat(4, 0, 0, 0.47f)
            .Paint(Palette.PaleWood).Mottle(0.08f, 3),
        Box(0.16f, 0.16f, 1.85f, 0).At(1.05f, -0.29f, 0.95f).BothSides().Paint(Palette.DarkWood),
    }.ToMesh("Pier slope", Finish.Loose);

    /// <summary>A boat in the water, with its bow towards Z.</summary>
    public static Mesh Boat => field ??= new Shape
    {
        Hull().Paint((point, _) => point.Y switch
        {
            > 0.62f => Palette.Gold,
            > 0.3f => Palette.Blue,
            _ => Palette.DarkWood,
        }),
        // The floor and two benches.
        Box(1.5f, 0.1f, 3.4f, 0).At(0, 0.28f, -0.1f).Paint(Palette.PaleWood),
        Box(1.7f, 0.1f, 0.3f, 0.02f).At(0, 0.55f, -0.8f).Repeat(2, 0, 0, 1.5f).Paint(Palette.Wood),
        // The mast with its yard, sail and flag.
        Cylinder(0.09f, 3.6f, 6, 0).At(0, 0.2f, 0.25f).Paint(Palette.DarkWood),
        Cylinder(0.06f, 2.4f, 5, 0).Turn(0, 0, 90).At(1.2f, 3.3f, 0.3f).Paint(Palette.DarkWood),
        Sail().At(0, 1.1f, 0.35f),
        Parts.Flag(Palette.Gold, 0.8f).At(0, 3.7f, 0.25f),
    }.ToMesh("Boat", Finish.Loose);

    /// <summary>A ruined wall that blocks a building plot.</summary>
    public static Mesh OldWall => field ??= new Shape
    {
        // The wall, with loose stones on it and in front of it.
        Loft(0.08f, (2.4f, 0.7f, 0), (2.2f, 0.6f, 0.75f)).Jitter(0.06f, 3).Paint(Palette.Rock, Palette.Stone),
        Box(0.7f, 0.5f, 0.5f, 0.06f).Turn(8).At(-0.6f, 0.72f, 0).Paint(Palette.Stone),
        Box(0.6f, 0.35f, 0.5f, 0.06f).Turn(-12).At(0.35f, 0.72f, 0).Paint(Palette.Rock),
        Box(0.4f, 0.3f, 0.35f, 0.05f).Turn(35).At(0.9f, 0, 0.62f).Paint(Palette.Stone),
        // A bush.
        Icosphere(0.26f).Jitter(0.04f).At(-1, 0.12f, 0.5f).Paint(Palette.Leaves, Palette.LightLeaves),
    }.ToMesh("Old wall");

    /// <summary>The block that holds the first tool of the player.</summary>
    public static Mesh ChoppingBlock => field ??= new Shape
    {
        Lathe(8, (0.52f, 0), (0.4f, 0.2f), (0.38f, 0.5f)).Paint(Palette.DarkWood, Palette.Wood),
        Lathe(8, (0.35f, 0.505f), (0, 0.51f)).Open(0, -1, 0).Paint(Color.Hex("#F0CB8D")),
    }.ToMesh("Chopping block");

    public static Mesh RubbleHeap => field ??= new Shape
    {
        Icosphere(0.5f).Jitter(0.08f, 2).Scale(1.1f, 0.7f, 1).Up(0.15f),
        Icosphere(0.32f).Jitter(0.06f, 3).At(0.55f, 0.1f, 0.2f),
        Icosphere(0.28f).Jitter(0.05f, 4).At(-0.45f, 0.1f, 0.35f),
    }.Paint(Palette.Rock.Shade(0.85f), Color.Hex("#D3DCE6")).ToMesh("Rubble heap");

    /// <summary>Position of the lid of a chest, at the back edge of its box.</summary>
    public static readonly Vector3 ChestHinge = new(0, 0.5f, -0.38f);

    /// <summary>The lower part of a chest.</summary>
    public static Mesh ChestBox => field ??= ChestShape(Palette.Wood, Palette.Gold).ToMesh("Chest", Finish.Standing);

    public static Mesh SilverChestBox => field ??= ChestShape(Palette.Blue, Palette.Iron)
        .ToMesh("Silver chest", Finish.Standing);

    public static Mesh GoldChestBox => field ??= ChestShape(Color.Hex("#F5B32E"), Color.Hex("#FFF3CF"))
        .ToMesh("Gold chest", Finish.Standing);

    public static Mesh GoldChestLid => field ??= LidShape(Color.Hex("#F5B32E"), Color.Hex("#FFF3CF"))
        .ToMesh("Gold chest lid", Finish.Loose);

    public static Mesh ChestLid => field ??= LidShape(Palette.Wood, Palette.Gold).ToMesh("Chest lid", Finish.Loose);

    public static Mesh SilverChestLid => field ??= LidShape(Palette.Blue, Palette.Iron)
        .ToMesh("Silver chest lid", Finish.Loose);

    /// <summary>A folded shirt with a cloth for the head, which lie in a chest.</summary>
    public static Mesh SailorClothes => field ??= new Shape
    {
        // The striped shirt.
        Box(0.62f, 0.16f, 0.42f, 0.04f).Paint(Palette.Linen),
        Box(0.64f, 0.17f, 0.06f, 0).At(0, 0.005f, -0.12f).Repeat(3, 0, 0, 0.12f).Paint(Palette.Blue),
        // The cloth.
        Icosphere(0.15f).Scale(1.2f, 0.75f, 1).Smooth().At(0.05f, 0.2f, 0)
            .Paint(Palette.Crimson.Shade(0.85f), Palette.Crimson),
    }.ToMesh("Sailor's clothes", Finish.Loose);

    public static Mesh Cart => field ??= new Shape
    {
        // The box, the wheels and the shafts.
        Box(1.3f, 0.55f, 1.7f, 0.05f).Up(0.5f).Paint(Palette.Blue.Shade(0.9f), Palette.Blue),
        Box(1.42f, 0.12f, 1.82f, 0.03f).Up(1).Paint(Palette.Gold),
        Parts.Wheel(0.5f).Turn(90).At(0.78f, 0.5f, 0).BothSides(),
        Box(0.1f, 0.1f, 1.2f, 0).Turn(8, 0, 0).At(0.45f, 0.55f, 1.35f).BothSides().Paint(Palette.DarkWood),
        // The load.
        Parts.Sack(0.7f, Palette.Cloth).At(0.25f, 0.95f, 0.3f),
        Parts.Crate(0.55f).Turn(15).At(-0.25f, 0.95f, -0.35f),
    }.ToMesh("Cart");

    /// <summary>What is left of the cart when it has burst.</summary>
    public static Mesh BrokenCart => field ??= new Shape
    {
        // Wheels, boards and a piece of the golden edge.
        Parts.Wheel(0.5f).Turn(78, 0, 0).At(0.7f, 0.14f, -0.35f),
        Parts.Wheel(0.5f).Turn(90, 0, 0).At(-0.65f, 0.07f, 0.45f),
        Box(1.3f, 0.1f, 0.34f, 0.03f).Turn(0, 24, 7).At(-0.1f, 0.08f, -0.35f).Paint(Palette.Blue),
        Box(1.1f, 0.1f, 0.34f, 0.03f).Turn(0, -35, 0).At(0.35f, 0.04f, 0.4f).Paint(Palette.Blue.Shade(0.9f)),
        Box(0.12f, 0.12f, 1.5f, 0.03f).Turn(6, 65, 0).At(0, 0.2f, 0.05f).Paint(Palette.Gold),
    }.ToMesh("Broken cart");

    /// <summary>A sign with a sack on it, and some goods.</summary>
    public static Mesh PorterPost => field ??= new Shape
    {
        Parts.Post(1.9f).At(-0.3f, 0, 0),
        Box(1.1f, 0.75f, 0.1f, 0.03f).At(-0.3f, 1.3f, -0.14f).Paint(Palette.Wood, Palette.Gold),
        Parts.Sack(0.42f, Palette.Cloth).At(-0.3f, 1.42f, -0.26f),
        Parts.Crate(0.55f).Turn(12).At(-0.75f, 0, -0.35f),
        Parts.Barrel(0.5f).At(0.2f, 0, 0.3f),
    }.ToMesh("Porter post");

    public static Mesh WeaponStand => field ??= new Shape
    {
        Lathe(8, (0.9f, 0), (0.85f, 0.2f), (0.6f, 0.22f), (0.55f, 0.45f)).Paint(Palette.Rock, Palette.Stone),
        Lathe(8, (0.58f, 0.42f), (0.58f, 0.52f)).Paint(Palette.Gold),
    }.ToMesh("Weapon stand");

    public static Mesh Well => field ??= new Shape
    {
        // The wall and the water.
        Lathe(9, (0.8f, 0), (0.75f, 0.7f), (0.82f, 0.72f), (0.82f, 0.86f), (0.55f, 0.86f), (0.5f, 0.5f))
            .Paint(Palette.Rock, Palette.Stone),
        Lathe(9, (0.56f, 0.55f), (0, 0.56f)).Open(0, -1, 0).Paint(Color.Hex("#3E9BD0")),
        // The roof on two posts.
        Box(0.14f, 1.2f, 0.14f, 0).At(0.7f, 0.75f, 0).BothSides().Paint(Palette.DarkWood),
        GableRoof(1.1f, 0.6f, 1.7f, 0.15f, 0.14f, 2).Turn(90).Up(1.85f).Shingled(Palette.Blue),
        // The winch and the bucket.
        Cylinder(0.1f, 1.3f, 6, 0).Turn(0, 0, 90).At(0.65f, 1.45f, 0).Paint(Palette.Wood),
        Lathe(7, (0.14f, 0), (0.2f, 0.26f)).At(0, 0.95f, 0).Paint(Palette.PaleWood),
    }.ToMesh("Well");

    public static Mesh Lamp => field ??= Homestead.LampShape().ToMesh("Lamp");

    /// <summary>The whole ballista, at rest.</summary>
    public static readonly StagedModel Ballista = new("Ballista", 1, 3, level => new Shape
    {
        BallistaFoot(level), BallistaArms(level).Up(BallistaBowHeight(level)),
    });

    /// <summary>The fixed part of the ballista, on which the bow turns.</summary>
    public static readonly StagedModel BallistaBase = new("Ballista base", 1, 3, BallistaFoot);

    /// <summary>The part of the ballista that turns. It faces Z, with its pivot at the bottom.</summary>
    public static readonly StagedModel BallistaBow = new("Ballista bow", 1, 3, BallistaArms);

    /// <summary>Height at which the bow is attached.</summary>
    public static float BallistaBowHeight(int level) => 0.66f + 0.25f * level;

    private static Shape BallistaFoot(int level) =>
    [
        // The round base and its upper edge.
        Lathe(8, (1.9f, 0), (1.7f, 0.4f), (1.5f, 0.45f), (1.4f, 0.55f + 0.25f * level))
            .Paint(Palette.Rock, Palette.Stone),
        Lathe(8, (1.48f, 0.5f + 0.25f * level), (1.48f, 0.66f + 0.25f * level))
            .Paint(level == 3 ? Palette.Gold : Palette.Wood),
        // At the back, since the hero stands at the front to shoot.
        Parts.Barrel(0.6f).At(1.9f, 0, -0.9f),
        level < 2 ? [] : Parts.Banner(Palette.Blue, 0.6f, 0.8f).At(0, 0.5f + 0.25f * level, 1.4f).Around(4),
    ];

    private static Shape BallistaArms(int level) => new()
    {
        // The pivot and the stock.
        Cylinder(0.3f, 0.6f, 8, 0).Paint(Palette.DarkWood, Palette.Wood),
        Box(0.42f, 0.3f, 2.7f, 0.04f).At(0, 0.6f, 0.1f).Paint(Palette.Wood, Palette.PaleWood),
        // The bow and its string.
        Tube(6, (new(0, 0.8f, 1.15f), 0.17f), (new(0.8f, 0.84f, 1.05f), 0.13f), (new(1.5f, 0.9f, 0.55f), 0.08f),
            (new(1.72f, 0.9f, 0.2f), 0.05f))
            .BothSides().Paint(level > 1 ? Palette.Blue : Palette.DarkWood),
        Tube(3, (new(1.72f, 0.9f, 0.2f), 0.025f), (new(0, 0.94f, -0.75f), 0.025f)).BothSides().Paint(Color.White),
        // The bolt.
        new Shape
        {
            Cylinder(0.07f, 2, 5, 0).Turn(90, 0, 0).At(0, 0.98f, -0.75f).Paint(Palette.PaleWood),
            Lathe(4, (0.18f, 0), (0, 0.5f)).Turn(90, 0, 0).At(0, 0.98f, 1.2f).Paint(Palette.Iron, Color.White),
        }.Piece(ModelPieces.Bolt),
        // The wheels that draw the string.
        Parts.Wheel(0.36f).Turn(90).At(0.34f, 0.75f, -0.75f).BothSides(),
        level < 3 ? [] : Icosphere(0.2f).At(1.76f, 0.92f, 0.16f).BothSides().Paint(Palette.Gold),
    };

    private static Shape Hull()
    {
        var hull = new Shape();
        (float Z, float Width, float Lift)[] ribs = [(-2, 0.75f, 0.12f), (-1.1f, 1, 0), (0.4f, 1.05f, 0),
            (1.5f, 0.72f, 0.08f), (2.4f, 0.06f, 0.38f)];

        // Eight points around each rib: first the outer side, then the inner one.
        foreach (var (z, width, lift) in ribs)
        {
            hull.AddPoint(new(width, 0.7f + lift, z));
            hull.AddPoint(new(width * 0.72f, -0.25f + lift, z));
            hull.AddPoint(new(-width * 0.72f, -0.25f + lift, z));
            hull.AddPoint(new(-width, 0.7f + lift, z));
            hull.AddPoint(new(-width * 0.84f, 0.7f + lift, z));
            hull.AddPoint(new(-width * 0.62f, 0.2f + lift, z));
            hull.AddPoint(new(width * 0.62f, 0.2f + lift, z));
            hull.AddPoint(new(width * 0.84f, 0.7f + lift, z));
        }

        for (var rib = 0; rib + 1 < ribs.Length; rib++)
        {
            for (var point = 0; point < 8; point++)
            {
                var current = rib * 8 + point;
                var next = rib * 8 + (point + 1) % 8;
                hull.AddQuad(current + 8, next + 8, next, current, crease: 40);
            }
        }

        // The stern.
        hull.AddQuad(0, 1, 2, 3, crease: 20);
        return hull;
    }

    /// <summary>Each stripe is a separate shape, as colours would blend within a single one.</summary>
    private static Shape Sail() => new Shape
    {
        Loft(0, (2.2f, 0.05f, 0), (2.3f, 0.05f, 0.7f)).Paint(Palette.Cloth),
        Loft(0, (2.3f, 0.05f, 0.7f), (2.3f, 0.05f, 1.1f), (2.3f, 0.05f, 1.5f)).Paint(Palette.Blue),
        Loft(0, (2.3f, 0.05f, 1.5f), (2.1f, 0.05f, 2.2f)).Paint(Palette.Cloth),
    }.Warp(point => point with
    {
        Z = point.Z + 0.35f * MathF.Sin(point.Y / 2.2f * MathF.PI) * (1 - point.X * point.X / 2.2f)
    });

    private static Shape Lantern() =>
    [
        // The post with its arm, the light and the cap above it.
        Box(0.14f, 1.7f, 0.14f, 0).Paint(Palette.DarkWood),
        Box(0.1f, 0.1f, 0.5f, 0).At(0, 1.55f, 0.2f).Paint(Palette.DarkWood),
        Box(0.2f, 0.26f, 0.2f, 0.02f).At(0, 1.2f, 0.4f).Paint(Color.Hex("#FFC84D"), Color.Hex("#FFF1A8")),
        Lathe(4, (0.2f, 0), (0, 0.14f)).At(0, 1.45f, 0.4f).Paint(Palette.DarkIron),
    ];

    private static Shape ChestShape(Color wood, Color metal) =>
    [
        // The box and its fittings.
        Loft(0.06f, (1, 0.66f, 0), (1.12f, 0.76f, 0.5f)).Paint(wood.Shade(0.82f), wood),
        Box(0.14f, 0.52f, 0.82f, 0.02f).At(0.42f, 0, 0).BothSides().Paint(metal),
        Box(1.16f, 0.1f, 0.82f, 0.02f).Up(0.42f).Paint(metal),
        // The coins inside.
        Panel(0.9f, 0.5f).Turn(-90, 0, 0).At(0, 0.54f, 0.25f).Paint(Color.Hex("#FFD84D")),
    ];

    private static Shape LidShape(Color wood, Color metal) => new Shape
    {
        // The upper halves of a barrel and of two bands around it.
        Cylinder(0.38f, 1.12f, 10, 0).Turn(0, 0, 90).At(0.56f, 0, 0)
            .Warp(point => point with { Y = MathF.Max(0, point.Y) }).Paint(wood, wood.Shade(1.12f)),
        Cylinder(0.41f, 0.14f, 10, 0).Turn(0, 0, 90).At(0.49f, 0, 0)
            .Warp(point => point with { Y = MathF.Max(0.01f, point.Y) }).BothSides().Paint(metal),
        // The lock and its keyhole.
        Box(0.24f, 0.3f, 0.12f, 0.03f).At(0, -0.12f, 0.4f).Paint(metal.Shade(1.1f)),
        Parts.Slab(0.07f, 0.12f, 0.02f).At(0, -0.04f, 0.46f).Paint(Palette.Ink),
    }.At(0, 0, 0.38f);
}
