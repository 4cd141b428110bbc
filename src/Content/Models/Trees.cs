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
        : new Shape
        {
            Trunk(0.24f, 1.5f),
            Crown(0.95f - stage * 0.2f, 1).At(0.05f, 2.05f, 0),
            stage > 0 ? [] : Crown(0.6f, 2).At(0.72f, 1.65f, 0.2f),
            stage > 1 ? [] : Crown(0.55f, 3).At(-0.66f, 1.7f, -0.3f),
        });

    public static readonly StagedModel Pine = new("Pine", 0, 4, stage => stage == Stump
        ? CutStump(0.26f)
        : new Shape
        {
            Trunk(0.2f, 1.0f),
            Enumerable.Range(0, 3 - stage).Select(tier => Tier(1.05f - tier * 0.24f, tier).Up(0.6f + tier * 0.72f)),
        });

    public static readonly StagedModel Blossom = new("Blossom", 0, 4, stage => stage == Stump
        ? CutStump(0.24f)
        : new Shape
        {
            Trunk(0.18f, 1.5f),
            Petals(0.85f - stage * 0.18f, 1).At(-0.1f, 2.0f, 0),
            stage > 0 ? [] : Petals(0.5f, 2).At(0.62f, 1.72f, -0.15f),
            stage > 1 ? [] : Petals(0.48f, 3).At(-0.3f, 1.6f, 0.62f),
        });

    private static Shape Trunk(float radius, float height) => Lathe(6,
        (radius * 1.7f, 0), (radius * 1.05f, height * 0.22f), (radius * 0.75f, height)).Bend(7).Paint(Bark.Shade(0.8f), Bark);

    private static Shape Crown(float radius, int seed) => Leafy(radius, seed, Palette.Leaves, Palette.LightLeaves);

    private static Shape Petals(float radius, int seed) =>
        Leafy(radius, seed, Color.Hex("#E07FA6"), Color.Hex("#FFC6D6"));

    private static Shape Leafy(float radius, int seed, Color low, Color high) =>
        Lump(radius, fine: radius > 0.65f).Jitter(radius * 0.09f, seed).Scale(1, 0.88f, 1).Paint(low, high)
            .Mottle(0.05f, seed).Smooth(30);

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
