using static Content.Models.Baked;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Sunken Temple: a pyramid with a temple on top.</summary>
public static class TempleKeeps
{
    public static readonly Color Low = Color.Hex("#BC7A5C");
    public static readonly Color High = Color.Hex("#FFE2B6");
    public static readonly Color Tile = Color.Hex("#1FB0A8");

    /// <summary>Height of a step of the pyramid.</summary>
    public const float Rise = 1.15f;

    /// <summary>Horizontal length of a flight of stairs.</summary>
    public const float Run = 2.2f;

    /// <summary>A wall that supports a step of the pyramid. It is 2 units long, and its outer side faces Z.</summary>
    public static Mesh Wall(int kind) => Once($"Temple wall {kind}", () =>
    [
        // The wall, its kerb, and a band of turquoise tiles.
        Stonework.Courses(2.02f, Rise - 0.16f, 3, Low, High, kind),
        Box(2.04f, 0.24f, 1.15f, 0.05f).Up(Rise - 0.18f).Paint(High.Shade(0.96f), High.Shade(1.05f)),
        Parts.Slab(2.02f, 0.2f, 0.13f).At(0, Rise - 0.4f, 0.45f).Paint(Tile),
        kind % 5 == 3 ? Parts.Banner(Palette.Crimson, 0.95f, 1.05f).At(0, Rise - 0.2f, 0.52f) : [],
    ]);

    /// <summary>A low wall beside a flight of stairs, with a bowl of fire at the lower end.</summary>
    public static Mesh StairWall => Once("Temple cheek", static () =>
    [
        // The wall, which slopes like the stairs.
        Extrude([new(-0.3f, Rise + 0.34f), new(0, Rise + 0.34f), new(Run, 0.34f), new(Run, -0.7f),
            new(-0.3f, -0.7f)], 0.8f, 0.05f).Turn(-90).Paint(Low.Shade(0.9f), High),
        Box(0.84f, 0.1f, 0.24f, 0).At(0, Rise + 0.3f, -0.1f).Paint(Tile),
        // The pillar with the bowl.
        Loft(0.05f, (1, 1, -0.7f), (0.94f, 0.94f, 0.66f), (1.1f, 1.1f, 0.74f), (1.1f, 1.1f, 0.9f)).At(0, 0, Run - 0.1f)
            .Paint(Low.Shade(0.9f), High),
        Lathe(8, (0.2f, 0.88f), (0.42f, 1.06f), (0.48f, 1.2f), (0.36f, 1.2f)).At(0, 0, Run - 0.1f)
            .Paint(Palette.Gold.Shade(0.7f), Palette.Gold),
    ]);

    /// <summary>A stone wheel that blocks the stairs. Swords can't damage it.</summary>
    public static Mesh SunWheel => Once("Sun wheel", static () =>
    {
        var rays = new Shape();
        for (var ray = 0; ray < 14; ray++)
            rays.Add(Extrude([new(-0.2f, 1.2f), new(0.2f, 1.2f), new(0, 1.74f)], 0.1f).Turn(0, 0, (ray + 0.5f) * 360f / 14));
        return
        [
            // The wheel, with a golden sun and a skull.
            Cylinder(1.95f, 0.6f, 20, 0.08f).Turn(90, 0, 0).At(0, 1.7f, -0.3f).Paint(Low, High),
            rays.At(0, 1.7f, 0.32f).Paint(Palette.Gold),
            Ring(1.08f, 0.09f, 20, 5).At(0, 1.7f, 0.32f).Paint(Palette.Crimson),
            KeepParts.Skull(1.35f).At(0, 1.05f, 0.3f),
            // It stands in a groove between two stones.
            Loft(0.06f, (1.1f, 1.5f, -0.3f), (0.9f, 1.2f, 1.15f)).At(2.05f, 0, 0).BothSides().Paint(Low.Shade(0.8f), High),
        ];
    });

    /// <summary>The temple. Turquoise was the colour of its builders, and the raiders have painted the roof.</summary>
    public static Shape Temple()
    {
        Shape Pylon(float height) =>
        [
            Loft(0.06f, (1.9f, 1.9f, -0.3f), (1.5f, 1.5f, height - 0.2f), (1.85f, 1.85f, height),
                (1.85f, 1.85f, height + 0.2f)).Paint(Low, High),
            Box(1.66f, 0.2f, 1.66f, 0).Up(height * 0.6f).Paint(Tile),
            Parts.Slit(0.6f, High, Palette.Glass).At(0, height * 0.2f, 0.88f),
            Loft(0, (1.7f, 1.7f, height + 0.2f), (0.16f, 0.16f, height + 1.15f))
                .Paint(Palette.Crimson.Shade(0.85f), Palette.Crimson.Shade(1.1f)),
            Lathe(4, (0.05f, 0), (0.15f, 0.15f), (0, 0.42f)).Up(height + 1.08f).Paint(Palette.Gold),
        ];

        return
        [
            // Two steps.
            Loft(0, (11.2f, 7.4f, -0.4f), (11.1f, 7.3f, 0.34f)).Paint(Low, High.Shade(0.94f)),
            Loft(0, (9.6f, 6.2f, 0.3f), (9.5f, 6.1f, 0.7f)).Paint(Low, High),
            // The house behind its columns.
            Loft(0.05f, (7.7f, 4.4f, 0.7f), (7.1f, 3.9f, 2.3f)).At(0, 0, -0.5f).Paint(Low.Shade(0.8f), High.Shade(0.92f)),
            Lathe(9, (0.34f, 0.7f), (0.26f, 0.95f), (0.24f, 1.9f), (0.46f, 2.2f)).At(2.35f, 0, 2.4f).Repeat(2, 1.25f, 0, 0)
                .BothSides().Paint((point, _) => point.Y > 1.85f ? Tile : High),
            Box(8.4f, 0.4f, 5.9f, 0.06f).At(0, 2.2f, -0.1f).Paint(High.Shade(0.9f), High.Shade(1.04f)),
            Box(8.44f, 0.14f, 0.08f, 0).At(0, 2.32f, 2.88f).Paint(Tile),
            // A roof in steps, like the hill it stands on.
            Box(6.6f, 0.44f, 4.4f, 0.06f).At(0, 2.6f, -0.3f).Paint(Palette.Crimson.Shade(0.92f)),
            Box(4.7f, 0.44f, 3.1f, 0.06f).At(0, 3.04f, -0.3f).Paint(Palette.Crimson),
            Box(2.8f, 0.4f, 1.8f, 0.06f).At(0, 3.48f, -0.3f).Paint(Palette.Crimson.Shade(1.08f)),
            Cylinder(0.62f, 0.2f, 14, 0.05f).Turn(90, 0, 0).At(0, 3.5f, 1.2f).Paint(Palette.Gold.Shade(1.2f)),
            Pylon(2.5f).At(4.75f, 0, 2.5f).BothSides(),
            Pylon(2.2f).At(4.5f, 0, -2.4f).BothSides(),
            KeepParts.KeepGate(High.Shade(0.82f), Color.Hex("#FFB04A"), hasBattlements: false).Scale(0.95f, 0.82f, 1)
                .At(0, 0, 3.5f),
            Parts.Banner(Palette.Crimson, 0.9f, 1.3f).At(2.98f, 2.15f, 2.86f).BothSides(),
        ];
    }
}
