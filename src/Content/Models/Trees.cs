using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Trees in the steps of being felled: 0 is whole, 3 is the stump.</summary>
public static class Trees
{
    public const int Stump = 3;

    private static readonly Color Bark = Color.Hex("#8F5A34");
    private static readonly Color CutWood = Color.Hex("#F0CB8D");

    public static readonly StagedModel Oak = new("Oak", 0, 4, stage => stage == Stump
        ? CutStump(0.3f)
        : [Trunk(0.24f, 1.5f), Crown(stage, Palette.Leaves.Shade(0.9f), Palette.LightLeaves.Shade(1.04f))
            .At(0.04f, 1.95f, 0)]);

    public static readonly StagedModel Pine = new("Pine", 0, 4, stage => stage == Stump
        ? CutStump(0.26f)
        : new Shape
        {
            Trunk(0.2f, 1.0f),
            Enumerable.Range(0, 3 - stage).Select(tier => Tier(1.05f - tier * 0.24f, tier).Up(0.6f + tier * 0.72f)),
        });

    public static readonly StagedModel Blossom = new("Blossom", 0, 4, stage => stage == Stump
        ? CutStump(0.24f)
        : [Trunk(0.18f, 1.5f), Crown(stage, Color.Hex("#DC76A0"), Color.Hex("#FFD3DF")).Scale(0.9f).Turn(100)
            .At(0.04f, 1.85f, 0)]);

    private static Shape Trunk(float radius, float height) => Lathe(5,
        (radius * 1.7f, 0), (radius * 1.05f, height * 0.22f), (radius * 0.75f, height)).Bend(7)
            .Paint(Bark.Shade(0.8f), Bark);

    /// <summary>A large ball of leaves with two small ones at its sides, which fall first.</summary>
    private static Shape Crown(int stage, Color low, Color high)
    {
        var crown = new Shape { Lump(0.98f - stage * 0.2f, fine: true).Scale(1, 0.9f, 1).Jitter(0.06f, 2) };
        if (stage < 1)
            crown.Add(Lump(0.66f).Jitter(0.05f, 3).Turn(30, 25, 0).At(0.6f, -0.28f, 0.24f));
        if (stage < 2)
            crown.Add(Lump(0.6f).Jitter(0.05f, 4).Turn(0, 50, 20).At(-0.56f + stage * 0.15f, -0.3f, 0.2f));
        return crown.Smooth(24).Paint(low, high).Mottle(0.05f);
    }

    private static Shape Tier(float radius, int seed) => Lathe(7,
            (radius, 0), (radius * 0.9f, 0.2f), (radius * 0.42f, 0.72f), (0, 1.15f))
        .Turn(seed * 22).Jitter(0.04f, seed).Paint(Palette.Pine.Shade(0.85f), Color.Hex("#62C07A")).Smooth(30);

    private static Shape CutStump(float radius) =>
    [
        Lathe(7, (radius * 1.55f, 0), (radius * 1.08f, 0.16f), (radius, 0.4f)).Paint(Bark.Shade(0.8f), Bark),
        Lathe(7, (radius, 0.4f), (radius * 0.82f, 0.44f)).Paint(CutWood),
        Lathe(7, (radius * 0.45f, 0.442f), (radius * 0.3f, 0.446f)).Paint(Palette.Wood),
    ];
}
