using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>The houses of the player's soldiers. Each kind has its own silhouette.</summary>
public static class Barracks
{
    /// <summary>A straw dummy for sword practice.</summary>
    public static Mesh Dummy => field ??= DummyShape().ToMesh("Dummy", Finish.Loose);

    /// <summary>A long house behind a palisade, with a dummy for practice.</summary>
    public static readonly StagedModel Militia = BuildingModel.Of("Militia barracks", level =>
    [
        Parts.Hall(3.2f, 1.6f, 3, 1.5f, level > 2 ? Palette.Stone : Palette.PaleWood,
            level > 1 ? Palette.Blue : Palette.Straw),
        Parts.Door(1).At(0, 0, 1.5f),
        Parts.Shield(Palette.Blue, 1).At(0, 2.25f, 1.62f),
        Spears().Scale(0.55f).At(0, 2.05f, 1.58f),
        DummyShape().At(2.35f, 0, 1.1f),
        Stakes(4).At(-2.45f, 0, 1.3f),
        level < 2 ? [] : Lookout(2.9f).At(-2.55f, 0, -0.6f),
        level < 3 ? [] :
        [
            Parts.Banner(Palette.Blue).At(1.1f, 1.65f, 1.5f).BothSides(),
            Parts.Flag(Palette.Gold, 1.6f).At(0, 2.95f, -1.4f),
        ],
    ]);

    /// <summary>A tower with a gallery at the top and targets next to it.</summary>
    public static readonly StagedModel Archers = BuildingModel.Of("Archer barracks", level =>
    {
        var height = 2.3f + 0.5f * level;
        return
        [
            // The tower.
            Loft(0.3f, (2.6f, 2.6f, 0), (2.2f, 2.2f, height)).Paint(Palette.Rock, Palette.Stone),
            Parts.Stones(1.9f, height - 0.6f, Palette.Rock, 7, 5, lean: 0.16f).At(0, 0.2f, 1.28f),
            // The gallery, with a railing and a roof on posts.
            Box(3, 0.2f, 3, 0.04f).Up(height).Paint(Palette.Wood),
            Box(2.95f, 0.5f, 0.12f, 0.02f).At(0, height + 0.18f, 1.4f).Around(4).Paint(Palette.PaleWood),
            Parts.Post(1.35f, 0.17f).At(1.3f, height + 0.15f, 1.3f).Around(4),
            HipRoof(2.7f, 1.5f, 2.7f, 0.35f, 2).Up(height + 1.45f).Shingled(level > 1 ? Palette.Blue : Palette.Straw),
            // The front of the tower.
            Parts.Door().At(0, 0, 1.27f),
            Parts.Slit().At(0, height - 1, 1.15f),
            Target(0.6f).Turn(-15).At(2.3f, 0, 1.1f),
            level < 2 ? [] : Target(0.5f).Turn(15).At(-2.2f, 0, 1.2f),
            level < 3 ? [] :
            [
                Parts.Banner(Palette.Blue, 0.6f, 1.2f).At(0.75f, height - 0.1f, 1.16f).BothSides(),
                Parts.Flag(Palette.Gold).Up(height + 2.7f),
            ],
        ];
    });

    /// <summary>A stone hall with a huge steel helmet as its roof.</summary>
    public static readonly StagedModel Knights = BuildingModel.Of("Knight barracks", level =>
    [
        // The walls.
        Loft(0.2f, (3.9f, 3.3f, 0), (3.6f, 3, 2.2f), (3.8f, 3.2f, 2.4f), (3.8f, 3.2f, 2.6f))
            .Paint(Palette.Stone.Shade(0.9f), Palette.Stone),
        Parts.Battlements(3.8f, 3.2f, Palette.Stone, 0.5f).Up(2.6f),
        Parts.Stones(3, 1.5f, Palette.Rock, 6, 9, lean: 0.1f).At(0, 0.2f, 1.63f),
        // The gate.
        Extrude(Parts.Arch(0.75f, 1.6f), 0.24f).At(0, 0, 1.6f).Paint(Palette.Rock),
        Card(Parts.Arch(0.6f, 1.42f)).At(0, 0, 1.74f).Paint(Palette.DarkWood, Palette.Wood),
        Helmet().Scale(0.85f + 0.1f * level).At(0, 2.6f, -0.02f),
        Parts.Banner(Palette.Blue, 0.6f, 1.4f).At(1.25f, 2.2f, 1.58f).BothSides(),
        level < 2 ? [] : Turret().At(1.9f, 0, -1.5f).BothSides(),
        level < 3 ? [] : Turret().At(1.9f, 0, 1.4f).BothSides(),
    ]);

    private static Shape Stakes(int count) =>
        Lathe(5, (0.17f, 0), (0.16f, 1), (0, 1.4f)).Flat().Open(0, -1, 0).Repeat(count, 0.12f, 0, -0.36f)
            .Paint(Palette.DarkWood, Palette.PaleWood);

    private static Shape Spears()
    {
        var spear = new Shape
        {
            Box(0.09f, 2, 0.06f, 0).Up(-1).Paint(Palette.DarkWood),
            Extrude([new(-0.13f, 0.95f), new(0, 0.85f), new(0.13f, 0.95f), new(0, 1.35f)], 0.07f).Paint(Palette.Iron),
        };
        return [spear.Copy().Turn(0, 0, 40), spear.Turn(0, 0, -40)];
    }

    private static Shape DummyShape() =>
    [
        // A cross of two poles.
        Parts.Post(1.7f, 0.17f),
        Box(1.2f, 0.12f, 0.12f, 0).Up(1.05f).Paint(Palette.Wood),
        // The body, the head and a belt, all of straw.
        Lathe(7, (0.24f, 0.55f), (0.34f, 0.85f), (0.22f, 1.25f)).Paint(Palette.Straw.Shade(0.85f), Palette.Straw),
        Icosphere(0.24f).Smooth(50).Up(1.55f).Paint(Palette.Straw),
        Cylinder(0.3f, 0.1f, 7, 0).Up(0.8f).Paint(Palette.Crimson),
    ];

    private static Shape Lookout(float height) =>
    [
        // Four posts that carry a platform with a railing and a roof.
        Parts.Post(height + 1.2f, 0.17f).At(0.5f, 0, 0.5f).Around(4),
        Box(1.6f, 0.16f, 1.6f, 0.03f).Up(height).Paint(Palette.PaleWood),
        Box(1.5f, 0.42f, 0.1f, 0).At(0, height + 0.15f, 0.72f).Around(4).Paint(Palette.Wood),
        HipRoof(1.3f, 0.9f, 1.3f, 0.3f, 2).Up(height + 1.2f).Shingled(Palette.Blue),
        // A diagonal brace.
        Parts.Beam(-0.6f, 0.3f, 0.6f, height - 0.2f, 0.1f).At(0, 0, 0.66f),
    ];

    private static Shape Target(float radius) =>
    [
        // The stand, the rings, and an arrow that sticks in them.
        Parts.Post(radius * 2.4f, 0.17f).Turn(14, 0, 0).At(0.25f, 0, -0.3f).BothSides(),
        new Shape
        {
            Cylinder(radius, 0.16f, 10, 0.02f).Paint(Color.White),
            Cylinder(radius * 0.7f, 0.19f, 10, 0).Paint(Palette.Blue),
            Cylinder(radius * 0.38f, 0.22f, 8, 0).Paint(Palette.Gold),
        }.Turn(80, 0, 0).At(0, radius * 1.5f, 0),
        Box(0.04f, 0.04f, 0.7f, 0).At(0.12f, radius * 1.6f, 0.5f).Paint(Palette.PaleWood),
    ];

    private static Shape Helmet() =>
    [
        // The dome and its golden band.
        Lathe(10, (0.95f, 0), (1, 0.6f), (0.85f, 1.15f), (0.45f, 1.5f), (0, 1.6f)).Smooth(70)
            .Paint(Palette.DarkIron, Palette.Iron),
        Lathe(10, (1.03f, 0.5f), (1.03f, 0.68f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Gold),
        // The slit for the eyes, and the nasal.
        Box(1.45f, 0.26f, 0.5f, 0).At(0, 0.2f, 0.78f).Paint(Palette.Ink),
        Box(0.16f, 0.75f, 0.2f, 0.02f).At(0, 0.05f, 0.98f).Paint(Palette.Gold),
        // The plume.
        Tube(6, (new(0, 1.5f, 0.35f), 0.12f), (new(0, 1.95f, 0.2f), 0.24f), (new(0, 1.9f, -0.45f), 0.26f),
            (new(0, 1.25f, -1), 0.1f))
            .Paint(Palette.DarkBlue, Palette.Blue.Shade(1.15f)),
    ];

    private static Shape Turret() =>
    [
        Parts.RoundTower(0.62f, 2.9f, Palette.Stone, 4),
        Coverings.ConeRoof(0.65f, 1.4f, Palette.Blue).Up(3.26f),
    ];
}
