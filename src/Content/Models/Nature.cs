using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Rocks, bushes and animals.</summary>
public static class Nature
{
    private static readonly Color DarkRock = Color.Hex("#83818E");
    private static readonly Color LightRock = Color.Hex("#D9D2CC");

    /// <summary>The stages of mining a rock, from 0 (whole) to 3 (rubble).</summary>
    public static readonly StagedModel Rock = new("Rock", 0, 4, Boulders);

    /// <summary>A rock with gold in it. The rubble has none.</summary>
    public static readonly StagedModel Vein = new("Vein", 0, 4, stage => stage == 3
        ? Boulders(stage)
        : [Boulders(stage), Nuggets(0.84f - stage * 0.17f).Up(0.42f - stage * 0.12f)]);

    public static Mesh Bush => field ??= new Shape
    {
        Foliage.Crown([new(0, 0.3f, 0, 0.5f), new(0.46f, 0.2f, 0.12f, 0.36f), new(-0.42f, 0.18f, 0.16f, 0.34f)],
            Foliage.Deep, Foliage.Fresh, 12, 1),
        // Berries.
        Icosphere(0.06f).At(0.1f, 0.62f, 0.36f).Paint(Palette.Crimson),
        Icosphere(0.06f).At(-0.22f, 0.46f, 0.42f).Paint(Palette.Crimson),
        Icosphere(0.06f).At(0.5f, 0.42f, 0.38f).Paint(Palette.Crimson),
    }.ToMesh("Bush");

    /// <summary>A thicket that blocks a building plot until it is cut down.</summary>
    public static Mesh Thicket => field ??= new Shape
    {
        Foliage.Crown([new(-0.5f, 0.4f, 0, 0.7f), new(0.5f, 0.35f, 0.1f, 0.62f), new(0, 0.85f, -0.15f, 0.5f)],
            Foliage.Deep, Foliage.Fresh, 12, 4),
        // Thorns.
        Lathe(4, (0.05f, 0), (0, 0.5f)).Turn(50, 0, 0).At(0, 0.55f, 0.6f).Around(5)
            .Paint(Palette.DarkWood, Palette.Straw),
    }.ToMesh("Thicket");

    /// <summary>The body with its wool and tail. Head and legs are separate.</summary>
    public static Mesh SheepBody => field ??= new Shape
    {
        Ball(0.42f, 9, 6).Scale(0.95f, 0.85f, 1.25f).Jitter(0.035f, 4).Smooth(35).Up(0.36f)
            .Paint(Color.Hex("#D8D0E4"), Color.White),
        Icosphere(0.13f).At(0, 0.5f, -0.53f).Paint(Color.White),
    }.ToMesh("Sheep body", Finish.Loose);

    public static Mesh ShornSheepBody => field ??= new Shape
    {
        Ball(0.33f, 8, 5).Scale(1, 0.9f, 1.42f).Up(0.32f).Paint(Color.Hex("#D9CBB8"), Color.Hex("#F5ECDC")),
        Icosphere(0.09f).At(0, 0.44f, -0.45f).Paint(Color.White),
    }.ToMesh("Shorn sheep body", Finish.Loose);

    public static Mesh SheepHead => field ??= new Shape
    {
        // The face, the wool above it, the ears and the eyes.
        Ball(0.2f, 8, 5).Scale(0.9f, 0.95f, 1.25f).At(0, 0.06f, 0.14f)
            .Paint(Color.Hex("#3F3550"), Color.Hex("#5B4D6E")),
        Icosphere(0.17f).Scale(1.1f, 0.75f, 1).At(0, 0.23f, 0.03f).Paint(Color.Hex("#E8E2F0"), Color.White),
        Icosphere(0.09f).Scale(1.7f, 0.6f, 0.8f).Turn(0, 0, -18).At(0.25f, 0.13f, 0.04f).BothSides()
            .Paint(Color.Hex("#4C405E")),
        Icosphere(0.055f).Smooth().At(0.12f, 0.14f, 0.26f).BothSides().Paint(Color.White),
        Icosphere(0.034f).At(0.142f, 0.15f, 0.29f).BothSides().Paint(Palette.Ink),
    }.ToMesh("Sheep head", Finish.Loose with { Darkening = 0.3f });

    public static Mesh SheepLeg => field ??= new Shape
    {
        Lathe(5, (0.07f, -0.26f), (0.065f, 0.1f)).Paint(Palette.Ink, Color.Hex("#5B4D6E")),
    }.ToMesh("Sheep leg", Finish.Loose);

    /// <summary>Fish in a circle just below the surface, which show where the player can fish.</summary>
    public static Mesh Shoal => field ??= new Shape
    {
        Fish(1).At(0.62f, 0, 0.1f), Fish(0.85f).At(0.5f, 0, 0).Turn(75), Fish(1.1f).At(0.66f, 0, 0).Turn(150),
        Fish(0.8f).At(0.42f, 0, 0).Turn(215), Fish(0.95f).At(0.7f, 0, 0).Turn(285),
    }.Up(0.04f).ToMesh("Shoal", Finish.Bright);

    /// <summary>A fish seen from above, with its tail bent.</summary>
    private static Shape Fish(float size) => Card(
        [
            new(0, 0.3f), new(0.085f, 0.2f), new(0.11f, 0.06f), new(0.08f, -0.1f), new(0.05f, -0.2f), new(0.16f, -0.36f),
            new(0.05f, -0.31f), new(-0.04f, -0.37f), new(0, -0.2f), new(-0.06f, -0.1f), new(-0.11f, 0.06f),
            new(-0.085f, 0.2f),
        ]).Turn(-90, 0, 0).Scale(size).Paint(Color.Hex("#1B5C8C"));

    private static Shape Boulders(int stage) => stage == 3
        ? Rubble()
        :
        [
            Boulder(0.9f - stage * 0.17f, 1).Up(0.42f - stage * 0.12f),
            stage > 1 ? [] : Boulder(0.58f, 2).At(0.72f, 0.22f, 0.28f),
            stage > 0 ? [] : Boulder(0.5f, 3).At(-0.66f, 0.2f, 0.42f),
            Boulder(0.2f, 6).At(0.2f, 0.04f, 0.95f),
        ];

    /// <summary>
    /// What remains of a mined rock. The stones are half buried, since loose ones would look like something that was
    /// dropped there.
    /// </summary>
    private static Shape Rubble() =>
    [
        Boulder(0.52f, 4).Scale(1, 0.45f, 0.9f),
        Boulder(0.2f, 5).At(0.46f, 0.02f, 0.22f),
        Boulder(0.14f, 6).At(-0.36f, 0.02f, 0.42f),
    ];

    /// <summary>Gold around a boulder, some of which is visible from every side.</summary>
    private static Shape Nuggets(float radius) => new Shape
    {
        Enumerable.Range(0, 9).Select(number =>
        {
            var (sin, cos) = MathF.SinCos(number * Spiral.GoldenAngle);

            // In a spiral, from the bottom to the top.
            var up = 0.12f + 0.09f * number;
            var distance = MathF.Sqrt(1 - up * up) * radius;
            var size = 0.16f + 0.04f * (number % 3);
            return Lathe(4, (0, -size), (size, 0), (0, size)).Turn(number * 40, 0, 25)
                .Paint(Palette.Gold.Shade(0.85f), Palette.Gold)
                .At(sin * distance, up * radius * 0.82f, cos * distance * 0.95f);
        }),
    };

    private static Shape Boulder(float radius, int seed) => Icosphere(radius, fine: radius > 0.7f)
        .Scale(1.05f, 0.82f, 0.95f).Jitter(radius * 0.15f, seed).Turn(seed * 47)
        // The top isn't green: moss in the colour of the grass would look like holes.
        .Paint((point, normal) => normal.Y > 0.74f
            ? LightRock.Shade(1.06f)
            : Color.Lerp(DarkRock, LightRock, Math.Clamp(point.Y / radius * 0.6f + 0.5f, 0, 1))).Mottle(0.07f, seed);
}
