using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Creates the orchards, which differ only in their fruit.</summary>
internal static class OrchardModel
{
    /// <summary>Fruit trees behind a fence. The first levels add one tree each.</summary>
    /// <param name="crops">The fruit on each level. The last one stays for all higher levels.</param>
    public static StagedModel Of(string name, params Func<Shape>[] crops) => BuildingModel.Of(name,
        level => FruitGarden(Math.Min(level, 3), crops[level - 1]), distinctLevels: crops.Length, backOffset: 0.5f);

    private static Shape FruitGarden(int level, Func<Shape> crop)
    {
        var garden = new Shape
        {
            Loft(0.5f, (4.2f, 3.4f, 0), (4, 3.2f, 0.2f))
                .Paint(static (_, normal) => normal.Y > 0.9f ? Palette.Grass : Palette.Soil),
            Weeds().Up(0.2f),
            Parts.Fence(4.2f, 3).At(0, 0, -1.7f),
            Parts.Fence(3.4f, 2).Turn(90).At(2.1f, 0, 0).BothSides(),
            Parts.Fence(1.2f, 2).At(1.5f, 0, 1.7f).BothSides(),
        };
        (float X, float Z)[] treePositions = [(-1.1f, -0.55f), (1.15f, -0.5f), (0, 0.75f)];
        for (var tree = 0; tree < treePositions.Length; tree++)
        {
            garden.Add(new Shape { BareSoil(), tree < level ? FruitTree(crop, tree + 1) : Sprout() }
                .At(treePositions[tree].X, 0.18f, treePositions[tree].Z));
        }

        garden.Add(Basket(crop).At(-1.35f, 0.18f, 1.15f));
        return garden;
    }

    /// <summary>Grass and flowers between the trees and along the fence.</summary>
    private static Shape Weeds()
    {
        var weeds = new Shape();
        ReadOnlySpan<(float X, float Z)> tufts =
        [
            (-1.7f, 0.35f), (-0.35f, -1.2f), (0.2f, -0.2f), (0.95f, 0.45f), (1.75f, 0.25f), (1.5f, 1.3f),
            (-0.65f, 1.35f), (-1.75f, -1.25f), (1.8f, -1.3f), (-0.5f, 0.3f), (0.75f, 1.35f),
        ];
        foreach (var (x, z) in tufts)
            weeds.Add(Undergrowth.Blades(0.34f, 4).Turn(180).At(x, 0, z));

        ReadOnlySpan<(float X, float Z)> flowers = [(1.3f, 0.85f), (-1.2f, 0.45f)];
        foreach (var (x, z) in flowers)
            weeds.Add(new Shape { Undergrowth.Flowers(kind: 0, count: 4) }.Turn(180).At(x, 0, z));
        return weeds;
    }

    /// <summary>Bare soil around a tree.</summary>
    private static Shape BareSoil() => Lathe(8, (0.5f, 0), (0, 0.07f)).Open(0, -1, 0).Paint(Palette.Soil);

    private static Shape FruitTree(Func<Shape> crop, int seed) =>
    [
        Lathe(6, (0.26f, 0), (0.15f, 0.3f), (0.13f, 1)).Paint(Palette.DarkWood, Palette.Wood),
        Foliage.Crown([new(0, 1.6f, -0.08f, 0.68f), new(-0.4f, 1.4f, 0.2f, 0.47f), new(0.42f, 1.45f, 0.14f, 0.47f)],
            Foliage.Deep, Foliage.Fresh, 12, seed),
        // On the visible side.
        crop().At(0, 1.58f, 0.68f),
        crop().At(0, 1.66f, 0.78f).Turn(74).BothSides(),
        crop().At(0, 1.94f, 0.56f).Turn(32).BothSides(),
    ];

    private static Shape Sprout() =>
    [
        // A heap of soil, the stem and two leaves.
        Lathe(6, (0.3f, 0), (0, 0.14f)).Paint(Palette.Soil),
        Lathe(4, (0.03f, 0), (0.02f, 0.4f)).Paint(Palette.Leaves),
        Icosphere(0.13f).Scale(1.4f, 0.4f, 0.7f).At(0.13f, 0.42f, 0).BothSides().Paint(Palette.LightLeaves),
    ];

    private static Shape Basket(Func<Shape> crop) =>
    [
        // The basket and the fruit in it.
        Lathe(8, (0.26f, 0), (0.36f, 0.3f), (0.3f, 0.3f)).Paint(Palette.Wood, Palette.Straw),
        crop().Scale(0.87f).At(0, 0.36f, 0.14f).Around(4),
        crop().Scale(0.87f).Up(0.44f),
    ];
}
