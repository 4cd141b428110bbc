using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Trees in the stages of being felled. 0 is the whole tree.</summary>
public static class Trees
{
    /// <summary>Stage while the tree falls. It is still whole, and its crown is also closed at the bottom.</summary>
    public const int Falling = 1;

    public const int Stump = 2;

    private static readonly Color Bark = Color.Hex("#8F5A34");
    private static readonly Color CutWood = Color.Hex("#F0CB8D");

    public static readonly StagedModel Oak = Tree("Oak", 0.3f, 0.26f, static stage =>
        Crown(stage, Color.Hex("#2E8448"), Color.Hex("#A4DB52")).At(0.04f, 1.95f, 0));

    public static readonly StagedModel Pine = Tree("Pine", 0.26f, 0.2f, static _ => PineCrown(), trunkHeight: 1);

    public static readonly StagedModel Blossom = Tree("Blossom", 0.24f, 0.2f, static stage =>
        Crown(stage, Color.Hex("#D9609A"), Color.Hex("#FFD0DE"), Color.White).Scale(0.9f).Flat().Mottle(0.07f).Turn(100)
            .At(0.04f, 1.85f, 0));

    private static StagedModel Tree(string name, float stumpRadius, float trunkRadius, Func<int, Shape> crown,
        float trunkHeight = 1.5f) =>
        new(name, 0, 3, stage => stage switch
        {
            Stump => CutStump(stumpRadius),
            _ => [Trunk(trunkRadius, trunkHeight), crown(stage)],
        });

    private static Shape Trunk(float radius, float height) => Lathe(5,
        (radius * 1.7f, 0), (radius * 1.05f, height * 0.22f), (radius * 0.75f, height)).Bend(7)
            .Paint(Bark.Shade(0.8f), Bark);

    /// <summary>A large ball of leaves with smaller ones around it.</summary>
    private static Shape Crown(int stage, Color low, Color high, Color? specks = null)
    {
        Vector4[] balls =
        [
            new(0, 0.1f, 0, 0.84f), new(0.04f, 0.68f, 0.02f, 0.54f),
            new(-0.72f, 0, 0.24f, 0.52f), new(0.74f, -0.06f, 0.22f, 0.5f),
            new(-0.4f, 0.16f, -0.56f, 0.47f), new(0.42f, 0.2f, -0.56f, 0.46f), new(0.08f, -0.16f, 0.72f, 0.45f),
        ];

        // The smallest ball is left out of a falling tree, which is only visible for a moment.
        return stage == Falling
            ? Foliage.Crown(balls.AsSpan(..^1), low, high, 3, 3, specks, isClosed: true)
            : Foliage.Crown(balls, low, high, 28, 3, specks);
    }

    /// <summary>Four tiers, each smaller than the one below.</summary>
    private static Shape PineCrown() => [.. Enumerable.Range(0, 4)
        .Select(static tier => Tier(1.12f * MathF.Pow(0.77f, tier), tier).Up(0.66f + tier * 0.6f))];

    /// <summary>A tier of a pine, which is light at its edge and dark where the next tier hangs over it.</summary>
    private static Shape Tier(float radius, int seed)
    {
        var low = Color.Hex("#1F7350");
        var high = Color.Hex("#7CCB78");
        return Lathe(8, (radius * 0.4f, 0.08f), (radius, -0.08f), (radius * 0.5f, 0.46f), (0, 1.12f)).Turn(seed * 22)
            .Jitter(0.05f, seed).Smooth(50)
            .Paint((point, _) => Color.Lerp(high, low, Math.Clamp((point.Y + 0.08f) * 1.5f, 0, 1)));
    }

    /// <summary>A low stump with a shoot from which the next tree grows.</summary>
    private static Shape CutStump(float radius) =>
    [
        // The stump.
        CutTrunk(radius * 0.85f, 0.2f),
        // The shoot: a stem with three leaves.
        Lathe(4, (0.025f, 0), (0.015f, 0.24f)).Turn(0, 0, -8).At(radius * 0.55f, 0.16f, 0).Paint(Palette.Leaves),
        Icosphere(0.075f).Scale(1.5f, 0.45f, 0.8f).At(0.09f, 0, 0).BothSides().At(radius * 0.55f + 0.03f, 0.38f, 0)
            .Paint(Palette.LightLeaves),
        Icosphere(0.06f).Scale(0.7f, 0.45f, 1.5f).At(radius * 0.55f + 0.03f, 0.43f, 0.05f).Paint(Palette.LightLeaves),
    ];

    private static Shape CutTrunk(float radius, float height) =>
    [
        // The bark, the cut surface and a growth ring on it.
        Lathe(7, (radius * 1.45f, 0), (radius * 1.08f, height * 0.4f), (radius, height)).Paint(Bark.Shade(0.8f), Bark),
        Lathe(7, (radius, height), (radius * 0.82f, height + 0.03f)).Paint(CutWood),
        Lathe(7, (radius * 0.45f, height + 0.032f), (radius * 0.3f, height + 0.036f)).Paint(Palette.Wood),
    ];
}
