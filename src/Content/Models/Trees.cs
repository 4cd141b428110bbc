using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Trees in the steps of being felled: 0 is whole.</summary>
public static class Trees
{
    /// <summary>The same as the whole one, but its crown is closed below too.</summary>
    public const int Falling = 1;

    public const int Stump = 2;

    private static readonly Color Bark = Color.Hex("#8F5A34");
    private static readonly Color CutWood = Color.Hex("#F0CB8D");

    public static readonly StagedModel Oak = new("Oak", 0, 3, stage => stage == Stump
        ? CutStump(0.3f)
        : [Trunk(0.26f, 1.5f), Crown(stage, Color.Hex("#2E8448"), Color.Hex("#A4DB52"))
            .At(0.04f, 1.95f, 0)]);

    public static readonly StagedModel Pine = new("Pine", 0, 3, stage => stage == Stump
        ? CutStump(0.26f)
        : new Shape
        {
            Trunk(0.2f, 1.0f),
            Enumerable.Range(0, 4).Select(static tier => Tier(1.12f * MathF.Pow(0.77f, tier), tier)
                .Up(0.66f + tier * 0.6f)),
        });

    public static readonly StagedModel Blossom = new("Blossom", 0, 3, stage => stage == Stump
        ? CutStump(0.24f)
        : [Trunk(0.2f, 1.5f), Crown(stage, Color.Hex("#D9609A"), Color.Hex("#FFD0DE"), Color.White).Scale(0.9f)
            .Flat().Mottle(0.07f).Turn(100)
            .At(0.04f, 1.85f, 0)]);

    private static Shape Trunk(float radius, float height) => Lathe(5,
        (radius * 1.7f, 0), (radius * 1.05f, height * 0.22f), (radius * 0.75f, height)).Bend(7)
            .Paint(Bark.Shade(0.8f), Bark);

    /// <summary>Balls of leaves round a large one.</summary>
    private static Shape Crown(int stage, Color low, Color high, Color? specks = null)
    {
        System.Numerics.Vector4[] balls =
        [
            new(0, 0.1f, 0, 0.84f), new(0.04f, 0.68f, 0.02f, 0.54f),
            new(-0.72f, 0, 0.24f, 0.52f), new(0.74f, -0.06f, 0.22f, 0.5f),
            new(-0.4f, 0.16f, -0.56f, 0.47f), new(0.42f, 0.2f, -0.56f, 0.46f), new(0.08f, -0.16f, 0.72f, 0.45f),
        ];
        // While it falls nobody misses the smallest.
        return stage == Falling ? Foliage.Crown(balls.AsSpan(..^1), low, high, 3, 3, specks, isClosed: true)
            : Foliage.Crown(balls, low, high, 28, 3, specks);
    }

    /// <summary>Light at its rim, dark where the next one hangs over it.</summary>
    private static Shape Tier(float radius, int seed)
    {
        var (low, high) = (Color.Hex("#1F7350"), Color.Hex("#7CCB78"));
        return Lathe(8, (radius * 0.4f, 0.08f), (radius, -0.08f), (radius * 0.5f, 0.46f), (0, 1.12f)).Turn(seed * 22)
            .Jitter(0.05f, seed).Smooth(50)
            .Paint((point, _) => Color.Lerp(high, low, Math.Clamp((point.Y + 0.08f) * 1.5f, 0, 1)));
    }

    private static Shape CutStump(float radius) =>
    [
        Lathe(7, (radius * 1.55f, 0), (radius * 1.08f, 0.16f), (radius, 0.4f)).Paint(Bark.Shade(0.8f), Bark),
        Lathe(7, (radius, 0.4f), (radius * 0.82f, 0.44f)).Paint(CutWood),
        Lathe(7, (radius * 0.45f, 0.442f), (radius * 0.3f, 0.446f)).Paint(Palette.Wood),
    ];
}
