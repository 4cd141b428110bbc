using Content.Models.Raiders;
using static Content.Models.Baked;
using static Content.Models.Wilds.Herbage;
using static Engine.Modelling.Shapes;

namespace Content.Models.Landmarks;

/// <summary>The plants of a farm, and what the farmers had to leave behind.</summary>
public static class Fields
{
    private static readonly Color Straw = Color.Hex("#F2C24E");
    private static readonly Color DarkStraw = Color.Hex("#C98A34");
    public static readonly Color Low = Color.Hex("#A08A8E");
    public static readonly Color High = Color.Hex("#F0E2CC");

    /// <summary>Stalks with heavy ears.</summary>
    public static Shape Wheat()
    {
        var wheat = new Shape();
        for (var stalk = 0; stalk < 4; stalk++)
        {
            wheat.Add(Lathe(3, (0.05f, 0), (0.1f, 0.42f), (0, 0.76f)).Open(0, -1, 0).Bend(10 + 7 * (stalk % 3))
                .At(0, 0, 0.16f).Turn(stalk * 90));
        }

        return wheat.Paint(DarkStraw, Color.Hex("#FFDF7A")).Soft();
    }

    public static Shape Lavender()
    {
        var bush = new Shape
        {
            Lathe(6, (0.3f, 0), (0.36f, 0.2f), (0, 0.42f)).Open(0, -1, 0)
                .Paint(Color.Hex("#5E8A62"), Color.Hex("#8A66D0")),
        };

        for (var stalk = 0; stalk < 6; stalk++)
        {
            bush.Add(Lathe(3, (0.1f, 0.2f), (0, 0.66f)).Open(0, -1, 0).Turn(30, stalk * 60, 0)
                .Paint(Color.Hex("#7A54CC"), Color.Hex("#CFA8FF")));
        }

        return bush.Soft();
    }

    /// <summary>A wall that supports a field on a slope. It is 2.4 units long, and its outer side faces Z.</summary>
    public static Mesh Wall(int kind) => Once($"Field wall {kind % 6}", () =>
    [
        // The wall with two large stones on top.
        Stonework.Courses(2.44f, 0.7f, 3, Low, High, kind % 6),
        Box(1.28f, 0.16f, 0.94f, 0.05f).Turn(0, 3 - kind % 3, 0).At(-0.6f, 0.62f, 0.02f).Paint(High.Shade(0.92f)),
        Box(1.16f, 0.16f, 0.94f, 0.05f).Turn(0, kind % 3 - 2, 0).At(0.62f, 0.6f, 0).Paint(High),
        kind % 2 == 0 ? [] : Thyme().At(0.4f * (kind % 3 - 1), 0.76f, 0.3f),
    ]);

    /// <summary>Thyme that grows in the joints of a wall and hangs over its edge.</summary>
    private static Shape Thyme() => new Shape
    {
        Icosphere(0.4f).Scale(1.5f, 0.4f, 0.9f),
        Icosphere(0.3f).Scale(1.2f, 1, 0.5f).At(0.2f, -0.24f, 0.24f),
    }.Paint(Color.Hex("#6C8C4C"), Color.Hex("#D48CE4"));

    /// <summary>A round bale of straw along X.</summary>
    public static Mesh Bale => Once("Bale", static () => Roll(0.78f, 1.25f));

    private static Shape Roll(float radius, float length)
    {
        var roll = new Shape
        {
            // The bale and two ropes.
            Cylinder(radius, length, 13, 0.08f).Turn(0, 0, 90).At(length / 2, radius, 0).Paint(DarkStraw.Shade(1.1f), Straw),
            Cylinder(radius * 1.02f, 0.07f, 13, 0).Turn(0, 0, 90).At(0.28f * length, radius, 0).BothSides()
                .Paint(RaiderColors.Rope.Shade(0.8f)),
        };

        // Rings that show how it was rolled up.
        foreach (var ring in (ReadOnlySpan<float>)[0.68f, 0.36f])
            roll.Add(Ring(radius * ring, 0.035f, 12, 3).Turn(90).At(length / 2, radius, 0).BothSides().Paint(DarkStraw));
        return roll;
    }

    /// <summary>Bales that block a path 4.4 units wide.</summary>
    public static Mesh Heap => Once("Heap of bales", static () =>
    [
        // Three bales on the ground, and two on top of them.
        Roll(0.86f, 1.5f).Turn(4).At(-1.5f, 0, 0), Roll(0.82f, 1.5f).Turn(-5).At(0.06f, 0, 0.05f),
        Roll(0.88f, 1.4f).Turn(3).At(1.56f, 0, -0.04f), Roll(0.6f, 1.5f).Turn(8).At(-0.7f, 1.42f, 0),
        Roll(0.56f, 1.4f).Turn(-10).At(0.86f, 1.38f, 0),
        Parts.Shield(Palette.Crimson, 1.05f).Turn(-14, 0, 6).At(0.1f, 0.95f, 0.98f),
        Fork().Turn(14, 0, 18).At(-1.7f, 0.5f, 0.9f), Fork().Turn(10, 0, -22).At(1.7f, 0.5f, 0.9f),
    ]);

    /// <summary>A haystack with space for an archer, at a height of 1.8 units.</summary>
    public static Mesh Stack => Once("Haystack", static () =>
    [
        // The hay, with a crimson rope around it.
        Lathe(12, (1.2f, -0.2f), (1.4f, 0.45f), (1.3f, 1.2f), (1, 1.7f), (0, 1.82f)).Jitter(0.07f, 5)
            .Paint(DarkStraw.Shade(1.05f), Straw).Mottle(0.08f),
        Ring(1.36f, 0.08f, 14, 4).Turn(86, 0, 0).Up(0.95f).Paint(Palette.Crimson),
        Parts.Flag(Palette.Crimson, 1.9f).At(0.75f, 1.4f, -0.6f),
        // A ladder at the back.
        Box(0.08f, 2.3f, 0.08f, 0).Turn(-18, 0, 0).At(-0.2f, 0, -1.75f).Repeat(2, 0.46f, 0, 0)
            .Paint(RaiderColors.Cut.Shade(0.8f)),
        Parts.Shield(Palette.Crimson, 0.95f).Turn(-8, 0, 0).At(0, 0.85f, 1.38f),
    ]);

    private static Shape Fork() =>
    [
        Cylinder(0.05f, 1.7f, 5, 0).Paint(Palette.Wood, Palette.PaleWood),
        Box(0.42f, 0.06f, 0.06f, 0).Up(1.66f).Paint(Palette.DarkIron),
        Lathe(4, (0.04f, 0), (0, 0.5f)).At(-0.18f, 1.68f, 0).Repeat(3, 0.18f, 0, 0).Paint(Palette.Iron),
    ];

    /// <summary>A scarecrow that wears the lost equipment of a raider.</summary>
    public static Mesh Scarecrow => Once("Scarecrow", static () =>
    [
        // A cross of two poles.
        Cylinder(0.1f, 3, 6, 0).Paint(RaiderColors.DarkTimber, RaiderColors.Timber),
        Cylinder(0.08f, 2.6f, 6, 0).Turn(0, 0, 88).At(1.3f, 2, 0).Paint(RaiderColors.Timber),
        // The coat, with sleeves full of straw and a belt.
        Lathe(8, (0.62f, 0.75f), (0.5f, 1.2f), (0.42f, 2.05f), (0.2f, 2.25f)).Flat()
            .Paint(Palette.DarkCrimson, Palette.Crimson),
        Lathe(6, (0.26f, -0.3f), (0.2f, 0.5f)).Turn(0, 0, 90).At(0.95f, 2, 0).BothSides().Paint(Palette.Crimson.Shade(0.9f)),
        Lathe(5, (0.16f, 0), (0.04f, 0.34f)).Turn(0, 0, 90).At(-1.04f, 2, 0).BothSides().Paint(Straw),
        Box(1.04f, 0.12f, 1.04f, 0).Up(1.15f).Paint(Palette.Gold.Shade(0.8f)),
        // The head, with its eyes and mouth, and a horned helmet.
        Ball(0.42f, 9, 6).Up(2.62f).Paint(Color.Hex("#D8B07A"), Color.Hex("#F6DDB0")),
        Icosphere(0.07f).At(0.15f, 2.7f, 0.38f).BothSides().Paint(Palette.Ink),
        Box(0.34f, 0.04f, 0.04f, 0).Turn(0, 0, 8).At(0, 2.47f, 0.38f).Paint(Palette.Ink),
        Lathe(9, (0.47f, 2.78f), (0.42f, 3), (0.2f, 3.2f), (0, 3.24f)).Paint(Palette.DarkIron, Palette.Iron),
        Tube(5, (new(0.38f, 2.95f, 0), 0.1f), (new(0.72f, 3.05f, 0), 0.08f), (new(0.8f, 3.4f, 0), 0)).BothSides()
            .Paint(RaiderColors.Bone),
    ]);

    /// <summary>A sunflower as tall as a person, which faces Z.</summary>
    public static Mesh Sunflower(int kind) => Once($"Sunflower {kind}", () =>
    {
        var height = 1.7f + 0.35f * kind;
        var petals = new Shape();
        for (var petal = 0; petal < 12; petal++)
        {
            petals.Add(Card([new(-0.13f, 0.24f), new(0.13f, 0.24f), new(0.08f, 0.52f), new(0, 0.62f), new(-0.08f, 0.52f)])
                .Turn(0, 0, petal * 30).Paint(Color.Hex(petal % 2 == 0 ? "#FFC21E" : "#FFD84A")));
        }

        return new Shape
        {
            // The stem with its leaves.
            Tube(5, (new(0, -0.1f, 0), 0.07f), (new(0.04f, height * 0.6f, -0.03f), 0.06f), (new(0, height, 0), 0.05f))
                .Paint(Color.Hex("#3F7A3C"), Color.Hex("#7FB04A")),
            Rosette(Color.Hex("#3F7A3C"), Color.Hex("#8CC052"), 0.62f, 5).Up(height * 0.3f),
            // The blossom, which is visible from both sides.
            new Shape
            {
                petals, petals.Copy().Scale(0.96f, 0.96f, -1).At(0, 0, -0.02f),
                Lathe(10, (0.3f, 0), (0.26f, 0.08f), (0, 0.11f)).Turn(90, 0, 0)
                    .Paint(Color.Hex("#8A4A2A"), Color.Hex("#5E3224")),
            }.Turn(-16, 0, 0).At(0, height, 0.06f),
        }.Soft();
    });

    /// <summary>An abandoned wagon. Its shaft points along Z.</summary>
    public static Mesh Wagon => Once("Hay wagon", static () =>
    [
        // The floor, the sides and the wheels.
        Box(1.9f, 0.16f, 3.2f, 0.04f).Up(0.75f).Paint(Palette.DarkWood, Palette.Wood),
        Box(0.1f, 0.6f, 3.2f, 0.02f).Turn(0, 0, -12).At(0.98f, 0.86f, 0).BothSides()
            .Paint(Palette.Blue.Shade(0.9f), Palette.Blue),
        Parts.Wheel(0.62f).Turn(90).At(1.12f, 0.6f, 0.95f).Repeat(2, 0, 0, -1.9f).BothSides(),
        // The hay.
        Lathe(10, (0.9f, 0), (1.12f, 0.5f), (0.8f, 1.15f), (0, 1.45f)).Scale(0.92f, 1, 1.45f).Jitter(0.07f, 3).Up(0.88f)
            .Paint(DarkStraw.Shade(1.1f), Straw),
        // The shaft, and a fork in the hay.
        Cylinder(0.07f, 2, 5, 0).Turn(84, 0, 0).At(0, 0.78f, 1.5f).Paint(Palette.Wood),
        Fork().Turn(-20, 0, 14).At(0.3f, 1.5f, 0.2f),
    ]);
}
